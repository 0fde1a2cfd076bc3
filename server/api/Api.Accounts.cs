using System.Security.Cryptography;
using System.Text;
using Net;
using static NetworkManager;

namespace Server;

/// <summary>From the first call of a run to the player's record.</summary>
internal sealed partial class Api
{
    private const ushort FirstStageBanner = 1000;

    private const int LongestName = 8;

    private void AddAccounts()
    {
        Tell<StartUpRequestBodyData, ResStartUp>(StartUp, needsSession: false);
        Tell<AuthRequestBodyData, ResAuth>(SignIn, needsSession: false);
        Change<RegistRequestBodyData, CommonData>(Register, needsSession: false);
        Tell<PlayerRequestBodyData, ResPlayer>((_, visit) => RecordOf(visit.player));
        Change<DateRequestBodyData, ResDate>(BeginDay);
        Tell<CharaBookRequestBodyData, ResCharaBook>(TellBook, needsSession: false);
        Tell<NgWordRequestBodyData, ResNgWord>((request, _) =>
            new ResNgWord { status_code = (int)(tables.IsForbidden(request.word ?? "") ? StatusCode.ContainedNgword : StatusCode.OK) });
        Change<NameRequestBodyData, CommonData>(Rename);
        Tell<NotificationRequestBodyData, CommonData>((_, _) => new CommonData());
        Tell<PublishRequestBodyData, ResPublish>(Publish);
        Change<InputRequestBodyData, ResInput>(TakeOver, needsSession: false);
        Change<LotteryWinConfirmRequestBodyData, ResLotteryWinConfirm>(static (request, visit) =>
        {
            visit.player.record.u_lottery_win.Remove($"{request.lottery_id}");
            return new ResLotteryWinConfirm();
        });
    }

    /// <summary>The tables that don't come in bundles. What isn't built yet stays empty, and so closed.</summary>
    private ResStartUp StartUp(StartUpRequestBodyData request, Visit visit)
    {
        var start = new ResStartUp
        {
            base_url_assetbundle = visit.address + "bundles/", url_support = visit.address + "support",
            chara_list_max_cap = (ushort)MostUnits, friend_list_max_cap = (ushort)MostFriends,
            friend_point_max_cap = (uint)tables.Parameters.maxFriendPoint, g_ticket_max_cap = (ushort)tables.Parameters.maxGashaTicket,
            m_camp_rtpvp2 = new(), m_rtpvp2_open = new(),
        };
        foreach (var opening in tables.Openings) start.m_mission_stage_open[$"{opening.mission_stage_open_id}"] = opening;
        foreach (var limit in tables.MissionLimits) start.m_mission_limited[$"{limit.mission_limited_id}"] = limit;
        foreach (var stage in tables.GemStages) start.m_jewel_limited_mission_stage[$"{stage.jewel_limited_mission_stage_id}"] = stage;
        foreach (var opening in tables.AchievementOpenings) start.m_achievement_open[$"{opening.achievement_open_id}"] = opening;
        foreach (var campaign in tables.MissionCampaigns) start.m_camp_mission[$"{campaign.camp_mission_id}"] = campaign;
        foreach (var campaign in tables.LeagueCampaigns) start.m_camp_rtpvp2[$"{campaign.camp_rtpvp2_id}"] = campaign;
        foreach (var campaign in tables.BonusUnits) start.m_special_attack_open[$"{campaign.special_attack_open_id}"] = campaign;
        foreach (var day in OpenLoginRow()) start.m_loginbonus_continuity[$"{day.login_count}"] = day;
        foreach (var day in OpenLoginDays()) start.m_loginbonus_total[$"{day.login_count}"] = day;
        if (visit.player != null) OfferLetters(start, request.language, visit.player);
        foreach (var explanation in tables.Explanations) start.m_description_open[$"{explanation.description_open_id}"] = explanation;
        Offer(start, request.language);
        OpenArenas(start);
        foreach (var league in OpenLeagues()) start.m_rtpvp2_open[$"{league.rtpvp2_id}"] = league;
        foreach (var banner in tables.HomeBanners)
        {
            (banner.banner_img_url, banner.crc) = pictures.Locate(visit.address, request.language ?? "", $"home_banner_{banner.banner_id}");
            start.m_banner[$"{banner.banner_id}"] = banner;
        }
        foreach (var banner in tables.TitleBanners)
        {
            banner.banner_division = (ushort)GameConfig.BannerType.Title;
            (banner.banner_img_url, banner.crc) = pictures.Locate(visit.address, request.language ?? "", $"title_banner_{banner.banner_id}");
            start.m_banner[$"{banner.banner_id}"] = banner;
        }
        foreach (var banner in tables.DrawBanners)
        {
            banner.banner_division = (ushort)GameConfig.BannerType.GashaBanner;
            (banner.banner_img_url, banner.crc) = pictures.Locate(visit.address, request.language ?? "", $"gasha_banner_{banner.banner_id}");
            start.m_banner[$"{banner.banner_id}"] = banner;
        }
        ShowSeasons(start, visit.address, request.language);
        ushort sent = FirstStageBanner;
        foreach (uint stage in tables.Openings.Select(static opening => opening.mission_stage_id).Distinct())
        {
            var (address, checksum) = pictures.Locate(visit.address, request.language ?? "", $"event_banner_{stage}");
            if (address == "") continue; // most have their picture in the bundles
            var banner = new BannerData { banner_id = sent++, banner_division = (ushort)GameConfig.BannerType.EventMission, banner_img_url = address, crc = checksum };
            banner.popup = string.Format(tables.Parameters.useDownLoadBannerFormat, stage);
            start.m_banner[$"{banner.banner_id}"] = banner;
        }
        foreach (var gem in tables.LimitedGems.Where(static gem => gem.banner_id > 0))
        {
            var banner = new BannerData { banner_id = gem.banner_id, banner_division = (ushort)GameConfig.BannerType.TavoLenLimited };
            (banner.banner_img_url, banner.crc) = pictures.Locate(visit.address, request.language ?? "", $"limited_banner_{banner.banner_id}");
            start.m_banner[$"{banner.banner_id}"] = banner;
        }
        foreach (var ground in tables.Backgrounds)
        {
            (ground.background_img_url, ground.crc) = pictures.Locate(visit.address, request.language ?? "", $"home_background_{ground.background_id}");
            start.m_background[$"{ground.background_id}"] = ground;
        }
        start.gdpr = tables.Consent;
        start.gdpr.summary_url = $"{visit.address}webview/consent/summary.html?p={{0}}";
        foreach (var page in start.gdpr.list.Values) page.url = $"{visit.address}webview/consent/{(page.id == 2 ? "ads" : "statistics")}.html?p={{0}}";
        return start;
    }

    private ResAuth SignIn(AuthRequestBodyData request, Visit visit)
    {
        if (visit.player is not { } player) return Refuse<ResAuth>(StatusCode.RequiredPlayerInfo);
        string session = NewKey();
        sessions[session] = new Session(player.id, Guid.NewGuid());
        return new ResAuth
        {
            ssid = session, box_hash = player.BoxHash, box_count = (uint)player.presents.Count,
            friend_new_count = player.newFriends, friend_accept_count = (uint)player.askedBy.Count, present_info = TellLetter(request, visit),
        };
    }

    private CommonData Register(RegistRequestBodyData request, Visit visit)
    {
        if (visit.player != null) return new CommonData(); // he has a name already
        string name = request.player_name?.Trim() ?? "";
        if (!IsAllowed(name)) return Refuse<CommonData>(StatusCode.ContainedNgwordPlayerName);

        visit.player = MakePlayer(name, request.uuid, request.country);
        Greet(visit.player);
        return new CommonData();
    }

    private Player MakePlayer(string name, string device, string country)
    {
        var now = Clock.Now;
        var record = tables.MakeNewcomer();
        FillGaps(record);
        if (hasLessons) BeginLessons(record);
        else SkipLessons(record);
        var player = new Player { id = store.NextId(), device = device, country = country, registered = now, record = record };
        player.lastUnit = record.u_chara.Values.Max(static unit => unit.chara_no);
        foreach (var unit in record.u_chara.Values) record.u_chara_book[$"{unit.chara_id}"] = new CharaBookData(unit.chara_id, 1);
        (record.player_name, record.public_id, record.tutorial_end_date) = (name, Player.PublicIdOf(player.id), now);
        record.u_status.stamina = tables.Rank(record.u_status.player_rank).stamina;
        (record.u_status.pvp_energy, record.u_status.league_energy) = (GameConfig.PVP_STAMINA_MAX, GameConfig.LEAGUE_STAMINA_MAX);
        player.Recover(tables);
        return player;
    }

    /// <summary>Somebody has written already, and would like to be friends.</summary>
    private void Greet(Player player)
    {
        foreach (var letter in tables.FirstLetters)
        {
            player.letters[$"{++player.lastLetter}"] = new MailData
            {
                mail_no = player.lastLetter, in_date = player.registered, partner_player_id = letter.partner_player_id, message = letter.message, new_flag = 1,
            };
            player.askedBy.Add(letter.partner_player_id);
        }
    }

    private CommonData Rename(NameRequestBodyData request, Visit visit)
    {
        string name = request.player_name?.Trim() ?? "";
        if (!IsAllowed(name)) return Refuse<CommonData>(StatusCode.ContainedNgwordPlayerName);
        visit.player.record.player_name = name;
        return new CommonData();
    }

    private bool IsAllowed(string name) => name.Length is > 0 and <= LongestName && !tables.IsForbidden(name);

    private static ResPlayer RecordOf(Player player)
    {
        (player.record.box_hash, player.record.box_count) = (player.BoxHash, (uint)player.presents.Count);
        for (uint team = 1; team <= ArenaTeams; team++)
        {
            player.record.u_chara_team_pvp.TryAdd($"{team}", new CharaTeamPvPData { team_no = team });
            player.record.u_chara_team_rtpvp2.TryAdd($"{team}", new CharaTeamLeagueData { team_no = team });
        }
        return player.record;
    }

    /// <summary>The title may ask before anybody has signed in.</summary>
    private ResCharaBook TellBook(CharaBookRequestBodyData request, Visit visit) =>
        visit.player is not { record: var record } ? Refuse<ResCharaBook>(StatusCode.RequiredPlayerInfo)
        : record.tutorial_id < (int)GameConfig.TutorialProgress.Gasha ? Refuse<ResCharaBook>(StatusCode.TutorialNotFinished)
        : new ResCharaBook { u_chara_book = record.u_chara_book };

    /// <summary>The code is reckoned from the player's number with a key of this server, so that nobody can read it out of the store.</summary>
    private static ResPublish Publish(PublishRequestBodyData request, Visit visit) =>
        new() { transfer_code = CodeOf(visit.player, ThisMonth), republish_date = ThisMonth.AddMonths(1), expired = ThisMonth.AddMonths(2) };

    private static DateTime ThisMonth => new(Clock.Now.Year, Clock.Now.Month, 1);

    private static string CodeOf(Player player, DateTime month) =>
        Convert.ToHexString(HMACSHA256.HashData(Encoding.UTF8.GetBytes(DeploymentKeys.current.KEY32), Encoding.UTF8.GetBytes($"{player.id}/{month:yyyyMM}")))[..12];

    /// <summary>A player moves to this installation. Whoever was here before can come back by a code of his own.</summary>
    private ResInput TakeOver(InputRequestBodyData request, Visit visit)
    {
        if (failedCodes >= MostFailedCodes) return Refuse<ResInput>(StatusCode.TransferLimited);
        string code = request.transfer_code?.Trim().ToUpperInvariant() ?? "";
        var player = store.FindByPublicId(request.public_id);
        if (string.IsNullOrEmpty(request.uuid) || player == null || !new[] { ThisMonth, ThisMonth.AddMonths(-1) }.Any(month => CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(CodeOf(player, month)), Encoding.UTF8.GetBytes(code))))
        {
            failedCodes++;
            return Refuse<ResInput>(StatusCode.NoDataTransferCode);
        }
        if (player == visit.player) return Refuse<ResInput>(StatusCode.DeniedSelfTransferCode);
        if (visit.player is { } former)
        {
            former.device = $"left by {former.id}";
            visit.others.Add(former);
        }
        (player.device, visit.player) = (request.uuid, player);
        foreach (var (session, _) in sessions.Where(session => session.Value.player == player.id).ToList()) sessions.Remove(session);
        return new ResInput { country = player.country ?? "US" };
    }

    /// <summary>Nobody finds a code by trying.</summary>
    private const int MostFailedCodes = 30;

    private int failedCodes;
}
