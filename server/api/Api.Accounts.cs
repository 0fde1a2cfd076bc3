using System.Security.Cryptography;
using System.Text;
using static NetworkManager;

namespace Server;

/// <summary>From the first call of a run to the player's record.</summary>
internal sealed partial class Api
{
    private const int LongestName = 8;
    private static readonly uint[] FirstUnits = [10013, 10014, 10113];

    /// <summary>The tutorial's two missions count as played.</summary>
    private static readonly uint[] TutorialMissions = [100001, 100002];

    private static readonly DateTime Always = new(2020, 1, 1), Never = new(9999, 12, 31, 23, 59, 59);

    private void AddAccounts()
    {
        On<StartUpRequestBodyData, ResStartUp>(StartUp, needsSession: false);
        On<AuthRequestBodyData, ResAuth>(SignIn, needsSession: false);
        On<RegistRequestBodyData, CommonData>(Register, needsSession: false);
        On<PlayerRequestBodyData, ResPlayer>((_, visit) => visit.player.record);
        On<DateRequestBodyData, ResDate>(BeginDay);
        On<MailRequestBodyData, ResMail>((_, _) => new ResMail { mail_hash = "0" });
        On<CharaBookRequestBodyData, ResCharaBook>((_, visit) => new ResCharaBook { u_chara_book = visit.player.record.u_chara_book });
        On<NgWordRequestBodyData, ResNgWord>((request, _) =>
            new ResNgWord { status_code = (int)(tables.IsForbidden(request.word ?? "") ? StatusCode.ContainedNgword : StatusCode.OK) });
        On<NameRequestBodyData, CommonData>(Rename);
        On<TutorialRequestBodyData, CommonData>((request, visit) =>
        {
            visit.player.record.tutorial_id = Math.Max(visit.player.record.tutorial_id, (int)request.tutorial_id);
            return new CommonData();
        });
        On<NotificationRequestBodyData, CommonData>((_, _) => new CommonData());
        On<RtPvP2CheckTitleRewardRequestBodyData, ResRtPvP2CheckTitleReward>((_, visit) =>
            new ResRtPvP2CheckTitleReward { box_hash = BoxHash(visit.player), box_count = (ushort)visit.player.presents.Count });
        On<PublishRequestBodyData, ResPublish>(Publish);
    }

    private ResStartUp StartUp(StartUpRequestBodyData request, Visit visit)
    {
        var start = new ResStartUp
        {
            base_url_assetbundle = visit.address + "bundles/",
            chara_list_max_cap = 500, friend_list_max_cap = 100,
            friend_point_max_cap = (uint)tables.Parameters.maxFriendPoint, g_ticket_max_cap = (ushort)tables.Parameters.maxGashaTicket,
            m_camp_rtpvp2 = new(), m_rtpvp2_open = new(),
        };
        ushort number = 0;
        foreach (var stage in tables.Stages.stages.SelectMany(static list => list.stageList).Where(static stage => stage.id != TutorialStage && stage.enabled))
            start.m_mission_stage_open[$"{++number}"] = new StageOpenData
            {
                mission_stage_open_id = number, mission_stage_id = (uint)stage.id, weeks = "1111111", hours = new string('1', 24), group_ids = "1",
                sort_no = number, op_date = Always, ed_date = Never,
            };
        number = 0;
        foreach (var achievement in tables.Achievements.Where(static achievement => achievement.enabled > 0))
            start.m_achievement_open[$"{++number}"] = new AchievementOpenData
            {
                achievement_open_id = number, achievement_id = achievement.id, sort_no = number, op_date = Always, ed_date = Never,
            };
        for (ushort banner = 1; banner <= Pages.HomeBanners; banner++)
            start.m_banner[$"{banner}"] = new BannerData
            {
                banner_id = banner, banner_division = (ushort)GameConfig.BannerType.Home, weeks = "1111111", hours = new string('1', 24),
                sort_no = banner, op_date = Always, ed_date = Never,
            };
        return start;
    }

    private const int TutorialStage = 1000;

    private ResAuth SignIn(AuthRequestBodyData request, Visit visit)
    {
        if (visit.player == null) return Refuse<ResAuth>(StatusCode.RequiredPlayerInfo);
        string session = Convert.ToHexString(RandomNumberGenerator.GetBytes(16));
        sessions[session] = visit.player.id;
        return new ResAuth { ssid = session, box_hash = BoxHash(visit.player), box_count = (uint)visit.player.presents.Count };
    }

    private CommonData Register(RegistRequestBodyData request, Visit visit)
    {
        if (visit.player != null) return new CommonData(); // he has a name already
        string name = request.player_name?.Trim() ?? "";
        if (name.Length is 0 or > LongestName || tables.IsForbidden(name)) return Refuse<CommonData>(StatusCode.ContainedNgwordPlayerName);
        visit.player = CreatePlayer(request.uuid, name);
        return new CommonData();
    }

    private CommonData Rename(NameRequestBodyData request, Visit visit)
    {
        string name = request.player_name?.Trim() ?? "";
        if (name.Length is 0 or > LongestName || tables.IsForbidden(name)) return Refuse<CommonData>(StatusCode.ContainedNgwordPlayerName);
        visit.player.record.player_name = name;
        return new CommonData();
    }

    private Player CreatePlayer(string device, string name)
    {
        var now = Clock.Now;
        var player = new Player { id = store.NextId(), device = device, registered = now, staminaSince = now, energySince = now };
        var record = player.record;
        FillGaps(record);
        record.player_name = name;
        record.public_id = 100_000_000 + player.id % 1_000_000_000;
        (record.group_id, record.tutorial_id, record.tutorial_end_date, record.first_play_flag) = (1, 7, now, true);
        var rank = tables.Rank(1);
        record.u_status = new PlayerStatusData
        {
            player_rank = 1, stamina = rank.stamina, pvp_energy = 5, stone_free = 10, coin = 3000, friend_point = 200, chara_list_max = 100, friend_list_max = 30,
        };
        var members = FirstUnits.Select(unit => player.AddUnit(unit).chara_no).ToArray();
        record.support_chara_no = members[0];
        record.u_chara_team_mission["1"] = new CharaTeamMissionData
            { team_no = 1, member1_chara_no = members[0], member2_chara_no = members[1], member3_chara_no = members[2], main_team_flag = 1 };
        record.u_chara_team_pvp["1"] = new CharaTeamPvPData
            { team_no = 1, member1_chara_no = members[0], member2_chara_no = members[1], member3_chara_no = members[2], main_team_flag = 1 };
        record.u_chara_team_rtpvp2["1"] = new CharaTeamLeagueData
            { team_no = 1, member1_chara_no = members[0], member2_chara_no = members[1], member3_chara_no = members[2], main_team_flag = 1 };
        foreach (uint mission in TutorialMissions) record.u_mission[$"{mission}"] = new MissionData { mission_id = mission, clear_flag = 1 };
        return player;
    }

    /// <summary>Counts the day's first visit.</summary>
    private ResDate BeginDay(DateRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        var today = Clock.Now.Date;
        if (player.lastLogin != today)
        {
            player.loginTotal++;
            player.loginContinuity = player.lastLogin == today.AddDays(-1) ? player.loginContinuity + 1 : 1;
            player.lastLogin = today;
        }
        return new ResDate
        {
            u_status = player.status, box_hash = BoxHash(player), box_count = (uint)player.presents.Count,
            login_total_count = player.loginTotal, login_continuity_count = player.loginContinuity,
        };
    }

    /// <summary>The code is reckoned from the player's number with a key of this server, so that nobody can read it out of the store.</summary>
    private static ResPublish Publish(PublishRequestBodyData request, Visit visit)
    {
        var month = new DateTime(Clock.Now.Year, Clock.Now.Month, 1);
        byte[] code = HMACSHA256.HashData(Encoding.UTF8.GetBytes(DeploymentKeys.current.KEY32), Encoding.UTF8.GetBytes($"{visit.player.id}/{month:yyyyMM}"));
        return new ResPublish { transfer_code = Convert.ToHexString(code)[..12], republish_date = month.AddMonths(1), expired = month.AddMonths(2) };
    }
}
