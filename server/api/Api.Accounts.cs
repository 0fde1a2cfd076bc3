using System.Security.Cryptography;
using System.Text;
using Net;
using static GameConfig;
using static NetworkManager;
using SeasonType = RTPvPChampSeasonData.SeasonType;

namespace Server;

/// <summary>The requests from the start of a run until the client has the player's record.</summary>
internal sealed partial class Api
{
    private const ushort FirstStageBanner = 1000;

    private const int LongestName = 8, LongestDevice = 200, LongestCountry = 2, MostSessions = 3;

    /// <summary>
    /// The number of installations that can register within a minute. Without a limit, any program on this machine could fill the disk with new players.
    /// </summary>
    private const int MostNewcomers = 10, Minute = 60_000;

    /// <summary>When the latest ones registered, as <see cref="Environment.TickCount64"/>.</summary>
    private readonly Queue<long> newcomers = [];

    /// <summary>The sessions of each player, oldest first.</summary>
    private readonly Dictionary<ulong, Queue<string>> signedIn = [];

    private void AddAccounts()
    {
        Tell<StartUpRequestBodyData, ResStartUp>(StartUp, needsSession: false);
        Tell<AuthRequestBodyData, ResAuth>(SignIn, needsSession: false);
        Change<RegistRequestBodyData, CommonData>(Register, needsSession: false);
        Change<PlayerRequestBodyData, ResPlayer>((request, visit) =>
        {
            // Updates the results of lotteries and of the league first, since home shows them from the record.
            if (!visit.player.HasComeOn(Clock.Now.Date)) DrawLots(visit.player);
            if (visit.player.league.round != 0) EndOldCycle(visit.player);
            visit.player.record.comeback_flag = (byte)(IsBackAgain(visit.player) ? 1 : 0);
            return RecordOf(visit.player);
        });
        Change<DateRequestBodyData, ResDate>(BeginDay);
        Tell<CharaBookRequestBodyData, ResCharaBook>(TellBook, needsSession: false);
        Tell<NgWordRequestBodyData, ResNgWord>((request, _) =>
            new ResNgWord { status_code = (int)(tables.IsForbidden(request.word ?? "") ? StatusCode.ContainedNgword : StatusCode.OK) });
        Change<NameRequestBodyData, CommonData>(Rename);
        Change<NotificationRequestBodyData, CommonData>(static (request, visit) =>
        {
            foreach (uint note in request.notification_id_list ?? []) if (note == FirstWeek) visit.player.readNotes.Add(note);
            return new CommonData();
        });
        Tell<PublishRequestBodyData, ResPublish>(Publish);
        Change<InputRequestBodyData, ResInput>(TakeOver, needsSession: false);
        Change<LotteryWinConfirmRequestBodyData, ResLotteryWinConfirm>(static (request, visit) =>
        {
            visit.player.record.u_lottery_win.Remove($"{request.lottery_id}");
            return new ResLotteryWinConfirm();
        });
    }

    /// <summary>The version of the game that can play on this server.</summary>
    private static string Version => SystemConfig.appAuthKey.Keys.Last();

    /// <summary>Returns the tables that don't come in bundles. A feature whose table is empty is closed.</summary>
    private ResStartUp StartUp(StartUpRequestBodyData request, Visit visit)
    {
        if (!VersionUtility.CompareTo(Version, request.app_version, VersionUtility.Parts)) return Refuse<ResStartUp>(StatusCode.RequiredNewestVersion);
        var start = new ResStartUp
        {
            app_version = Version,
            base_url_assetbundle = visit.address + "bundles/",
            chara_list_max_cap = (ushort)MostUnits, friend_list_max_cap = (ushort)MostFriends,
            friend_point_max_cap = (uint)tables.Parameters.maxFriendPoint, g_ticket_max_cap = (ushort)tables.Parameters.maxGashaTicket,
            m_camp_rtpvp2 = new(), m_rtpvp2_open = new(),
        };
        foreach (var opening in tables.Openings) start.m_mission_stage_open[$"{opening.mission_stage_open_id}"] = opening;
        foreach (var limit in tables.MissionLimits) start.m_mission_limited[$"{limit.mission_limited_id}"] = limit;
        foreach (var stage in tables.GemStages) start.m_jewel_limited_mission_stage[$"{stage.jewel_limited_mission_stage_id}"] = stage;
        foreach (var opening in tables.AchievementOpenings) start.m_achievement_open[$"{opening.achievement_open_id}"] = opening;
        foreach (var campaign in tables.MissionCampaigns) start.m_camp_mission[$"{campaign.camp_mission_id}"] = campaign;
        foreach (var campaign in tables.GrowthCampaigns) start.m_camp_growth[$"{campaign.camp_growth_id}"] = campaign;
        foreach (var campaign in tables.ArenaCampaigns) start.m_camp_pvp[$"{campaign.camp_pvp_id}"] = campaign;
        foreach (var campaign in tables.LeagueCampaigns) start.m_camp_rtpvp2[$"{campaign.camp_rtpvp2_id}"] = campaign;
        foreach (var campaign in tables.BonusUnits) start.m_special_attack_open[$"{campaign.special_attack_open_id}"] = campaign;
        foreach (var day in OpenLoginRow()) start.m_loginbonus_continuity[$"{day.login_count}"] = day;
        foreach (var day in OpenLoginDays()) start.m_loginbonus_total[$"{day.login_count}"] = day;
        if (visit.known != null) OfferLetters(start, request.language, visit.known);
        foreach (var explanation in tables.Explanations) start.m_description_open[$"{explanation.description_open_id}"] = explanation;
        Offer(start, request.language, visit.known);
        Announce(start, request.language, visit.known);
        OpenArenas(start);
        foreach (var league in OpenLeagues()) start.m_rtpvp2_open[$"{league.rtpvp2_id}"] = league;
        start.m_news[$"{LeagueRewardNews}"] = new NewsData { news_id = LeagueRewardNews, page_id = NoPage, op_date = Tables.Always, ed_date = Tables.Never };
        ShowPictures(start, visit.address, request.language ?? "");
        start.gdpr = tables.Consent;
        start.gdpr.summary_url = $"{visit.address}webview/consent/summary.html?p={{0}}";
        foreach (var page in start.gdpr.list.Values) page.url = $"{visit.address}webview/consent/{(page.id == 2 ? "ads" : "statistics")}.html?p={{0}}";
        return start;
    }

    /// <summary>Adds the pictures that are downloaded while the game runs: banners, and the backgrounds of home.</summary>
    private void ShowPictures(ResStartUp start, string site, string language)
    {
        foreach (var banner in tables.HomeBanners) Hang(banner, (BannerType)banner.banner_division, $"home_banner_{banner.banner_id}");
        foreach (var banner in tables.TitleBanners) Hang(banner, BannerType.Title, $"title_banner_{banner.banner_id}");
        foreach (var banner in tables.DrawBanners) Hang(banner, BannerType.GashaBanner, $"gasha_banner_{banner.banner_id}");
        foreach (int season in (SeasonType[])[SeasonType.Academy, SeasonType.Exhibition, SeasonType.Prelim, SeasonType.Final])
            Hang(new() { banner_id = (ushort)(FirstSeasonBanner + season),
                popup = string.Format(tables.Parameters.useDownLoadLeagueBannerFormat, season) }, BannerType.RtPvPChamp, $"league_banner_{season}");
        ushort sent = FirstStageBanner;
        foreach (uint stage in tables.Openings.Select(static opening => opening.mission_stage_id).Distinct())
        {
            Send($"event_banner_{stage}", BannerType.EventMission, tables.Parameters.useDownLoadBannerFormat);
            Send($"tower_banner_{stage}", BannerType.TowerMission, tables.Parameters.useDownLoadTowerBannerFormat);

            void Send(string picture, BannerType kind, string name)
            {
                if (pictures.Locate(site, language, picture).address != "") // most stages have their banners in the bundles
                    Hang(new() { banner_id = sent++, popup = string.Format(name, stage) }, kind, picture);
            }
        }
        foreach (var gem in tables.LimitedGems.Where(static gem => gem.banner_id > 0))
            Hang(new() { banner_id = gem.banner_id }, BannerType.TavoLenLimited, $"limited_banner_{gem.banner_id}");
        foreach (var ground in tables.Backgrounds)
        {
            (ground.background_img_url, ground.crc) = pictures.Locate(site, language, $"home_background_{ground.background_id}");
            start.m_background[$"{ground.background_id}"] = ground;
        }

        void Hang(BannerData banner, BannerType division, string picture)
        {
            (banner.banner_img_url, banner.crc) = pictures.Locate(site, language, picture);
            banner.banner_division = (ushort)division;
            start.m_banner[$"{banner.banner_id}"] = banner;
        }
    }

    private ResAuth SignIn(AuthRequestBodyData request, Visit visit)
    {
        if (!NamesInstallation(request)) return Refuse<ResAuth>(StatusCode.BadRequest);
        if (visit.known is not { } player) return Refuse<ResAuth>(StatusCode.RequiredPlayerInfo);
        return new ResAuth
        {
            ssid = OpenSession(player),
            friend_new_count = player.newFriends, friend_accept_count = (uint)player.askedBy.Count, present_info = [.. TellLetter(request, visit), .. TellFeasts(request, visit)],
            news_flag = (byte)(player.knownNews == NewsNow ? 0 : 1), event_news_flag = (byte)(player.knownEvents == EventsNow ? 0 : 1),
            restored_flag = (byte)(store.TellRestored(player) ? 1 : 0),
        };
    }

    private static readonly string NewsNow = Pages.MarkOf("news"), EventsPage = Pages.MarkOf("events");

    /// <summary>Also changes when an event begins, which counts as news even if the event was there before.</summary>
    private string EventsNow => $"{EventsPage} {tables.Openings.Where(static stage => stage.op_date <= Clock.Now).Max(static stage => stage.op_date):yyyyMMdd}";

    /// <summary>Without this check, all requests without an id would share one player.</summary>
    private static bool NamesInstallation(CommonRequestBodyData request) => request.uuid is { Length: > 0 and <= LongestDevice };

    private static string CountryOf(CommonRequestBodyData request) => request.country is { Length: <= LongestCountry } country ? country : "";

    /// <summary>Keeps a player's latest sessions, so that the game can be open twice.</summary>
    private string OpenSession(Player player)
    {
        string session = NewKey();
        sessions[session] = new Session(player.id, Guid.NewGuid());
        if (!signedIn.TryGetValue(player.id, out var own)) signedIn[player.id] = own = [];
        own.Enqueue(session);
        if (own.Count > MostSessions) sessions.Remove(own.Dequeue());
        return session;
    }

    private void EndSessions(Player player)
    {
        if (!signedIn.Remove(player.id, out var own)) return;
        foreach (string session in own) sessions.Remove(session);
    }

    private CommonData Register(RegistRequestBodyData request, Visit visit)
    {
        if (!NamesInstallation(request)) return Refuse<CommonData>(StatusCode.BadRequest);
        if (visit.known != null) return new CommonData(); // the player is already registered
        string name = request.player_name?.Trim() ?? "";
        if (!IsAllowed(name)) return Refuse<CommonData>(StatusCode.ContainedNgwordPlayerName);

        while (newcomers.TryPeek(out long came) && Environment.TickCount64 - came > Minute) newcomers.Dequeue();
        if (newcomers.Count >= MostNewcomers && !hasEditors) return Refuse<CommonData>(StatusCode.ServiceUnavailablePlayerRegist);
        newcomers.Enqueue(Environment.TickCount64);
        store.Release(request.uuid, LeftDevice());
        visit.known = MakePlayer(name, request.uuid, CountryOf(request));
        Greet(visit.known);
        return new CommonData();
    }

    private Player MakePlayer(string name, string device, string? country)
    {
        var now = Clock.Now;
        var record = tables.MakeNewcomer();
        FillGaps(record);
        if (hasLessons || learners.Remove(device)) BeginLessons(record);
        else SkipLessons(record);
        var player = new Player { id = store.NextId(), device = device, country = country, registered = now, record = record };
        (player.knownNews, player.knownEvents) = (NewsNow, EventsNow); // new players have enough to read
        player.NumberFirstUnits();
        foreach (var unit in record.u_chara.Values) record.u_chara_book[$"{unit.chara_id}"] = new CharaBookData(unit.chara_id, 1);
        (record.player_name, record.public_id, record.tutorial_end_date) = (name, Player.PublicIdOf(player.id), now);
        record.u_status.stamina = tables.Rank(record.u_status.player_rank).stamina;
        (record.u_status.pvp_energy, record.u_status.league_energy) = (GameConfig.PVP_STAMINA_MAX, GameConfig.LEAGUE_STAMINA_MAX);
        player.Recover(tables);
        return player;
    }

    /// <summary>Gives a new player the first messages. Their senders also ask for friendship.</summary>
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

    /// <summary>Refuses brackets, because labels don't show the text in them but treat it as a colour or a link.</summary>
    private bool IsAllowed(string name) => name.Length is > 0 and <= LongestName && !tables.IsForbidden(name)
        && ResourceManager.IsWritable(name) && !name.Any(static letter => char.IsControl(letter) || letter is '[' or ']');

    private static ResPlayer RecordOf(Player player)
    {
        for (uint team = 1; team <= TeamsOfEach; team++)
        {
            player.record.u_chara_team_mission.TryAdd($"{team}", new CharaTeamMissionData { team_no = team });
            player.record.u_chara_team_pvp.TryAdd($"{team}", new CharaTeamPvPData { team_no = team });
            player.record.u_chara_team_rtpvp2.TryAdd($"{team}", new CharaTeamLeagueData { team_no = team });
        }
        return player.record;
    }

    /// <summary>Needs no session, since the title screen may ask for the album before the player signs in.</summary>
    private ResCharaBook TellBook(CharaBookRequestBodyData request, Visit visit) =>
        visit.known is not { record: var record } ? Refuse<ResCharaBook>(StatusCode.RequiredPlayerInfo)
        : record.tutorial_id < (int)GameConfig.TutorialProgress.Gasha ? Refuse<ResCharaBook>(StatusCode.TutorialNotFinished)
        : new ResCharaBook { u_chara_book = record.u_chara_book };

    // ---- moving to another device -------------------------------------------------------------------------------

    /// <summary>The code never changes, so the player can write it down.</summary>
    private ResPublish Publish(PublishRequestBodyData request, Visit visit) =>
        new() { transfer_code = CodeOf(visit.player), republish_date = Tables.Never, expired = Tables.Never };

    /// <summary>
    /// Derived from the player's id with the store's own key, so it can't be calculated from what players know about each other. Its 48 bits can't be found by
    /// trying. Wrong codes aren't counted, because that would allow others to lock the player out.
    /// </summary>
    private string CodeOf(Player player) => Convert.ToHexString(HMACSHA256.HashData(store.key, Encoding.UTF8.GetBytes($"transfer/{player.id}")))[..12];

    /// <summary>Moves a player to this installation. The player who was here before can be moved back with another code.</summary>
    private ResInput TakeOver(InputRequestBodyData request, Visit visit)
    {
        if (!NamesInstallation(request)) return Refuse<ResInput>(StatusCode.BadRequest);
        if (FindByPublicId(request.public_id) is not { } player) return Refuse<ResInput>(StatusCode.NoDataTransferCode);
        if (!CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(CodeOf(player)),
            Encoding.UTF8.GetBytes(request.transfer_code?.Trim().ToUpperInvariant() ?? ""))) return Refuse<ResInput>(StatusCode.NoDataTransferCode);
        if (player == visit.known) return Refuse<ResInput>(StatusCode.DeniedSelfTransferCode);
        if (visit.known is { } former)
        {
            former.device = LeftDevice();
            visit.others.Add(former);
        }
        (player.device, visit.known) = (request.uuid, player);
        EndSessions(player);
        return new ResInput { country = player.country ?? "US", player_name = player.record.player_name };
    }

    private static string LeftDevice() => $"left {NewKey()}";
}
