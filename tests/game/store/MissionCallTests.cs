using Net;

namespace Tests;

public sealed class MissionCallTests : WorldTest
{
    private static readonly DateTime Noon = new(2026, 5, 4, 12, 0, 0);

    private static NetworkManager Manager => NetworkManager.instance;
    private static UserInfo Player => ExternalData.instance.userInfo;

    /// <summary>A player past the tutorial, with one unit.</summary>
    private static void Begin()
    {
        Player.playerData = new()
        {
            tutorial_id = 7, u_status = new() { player_rank = 1, stone_free = 100, coin = 50 },
            u_chara = new() { ["1"] = new(10013u) { chara_no = 1 } },
            u_chara_team_mission = new() { ["1"] = new() { team_no = 1, member1_chara_no = 1, main_team_flag = 1 } },
        };
    }

    [Fact]
    public void BattleStaysOpenUntilTheServerClosesIt()
    {
        int rejoin = 200;
        using var server = new AnsweringServer((path, _) => path switch
        {
            "api/mission/startsolo.json" => new NetworkManager.ResStartSolo { status_code = 200, date = Noon, hash = "h",
                u_status = new() { stamina = 3 }, enemy_sets = [4], drop_units = [new()] },
            "api/mission/rejoin.json" => new CommonData { status_code = rejoin },
            _ => new CommonData { status_code = 200 },
        });
        Begin();
        var heard = new List<string>();
        ExternalData.instance.missionId = 100001;
        ExternalData.instance.battleMode = GameConfig.BattleMode.Multi;
        Manager.StartSolo(100001, [], 9, 10014, 1, 1, 0, 1, 10, _ => heard.Add("start"));
        StepUntil(() => heard.Count == 1);
        Assert.Equal(("h", 3u, 4u, 1, Noon), (Player.hash, Player.playerData.u_status.stamina, Player.enemySets[0],
            Player.dropUnitsData.Count, Player.specialAttackStartTime));
        Assert.Equal(GameConfig.BattleMode.Normal, ExternalData.instance.battleMode);

        World.Step();
        NextRun.Begin();
        Assert.Equal(1ul, BattleInterruptedData.Load().startUnits[0].chara_no);
        Assert.Equal((ExternalData.MissionPlayMode.Solo, 100001u, 4u, 1),
            (ExternalData.instance.GetMissionPlayMode(), Player.missionId, Player.enemySets[0], Player.dropUnitsData.Count));
        foreach (int status in (int[])[200, 409])
        {
            rejoin = status;
            Manager.RejoinMission(Player.hash, _ => heard.Add("open"), _ => heard.Add("closed"));
            StepUntil(() => heard.Count == (status == 200 ? 2 : 3));
            Assert.Equal(status == 200 ? "h" : "", Player.hash);
        }
        Assert.Equal(["start", "open", "closed"], heard);
    }

    [Fact]
    public void GrowthResultHasTheOldAndTheNewValues()
    {
        using var server = new AnsweringServer((_, _) => new NetworkManager.ResGrowth
        {
            status_code = 200,
            item_save_info = new() { u_status = new() { coin = 20 },
                u_chara = new() { ["1"] = new(10013u) { chara_no = 1, chara_level = 9 } }, delete_chara_no_list = [2] },
        });
        Begin();
        Player.playerData.u_chara["2"] = new(10014u) { chara_no = 2 };
        bool isAnswered = false;
        Manager.CharaGrowth(1, [2], new(), 30, [], _ => isAnswered = true);
        StepUntil(() => isAnswered);
        var result = ExternalData.instance.mixResultData;
        Assert.Equal((1u, 9u), (result.oldCharaData.chara_level, result.newCharaData.chara_level));
        Player.SetItemSaveInfoData(new()); // changes nothing
        Assert.Equal(("1", 20u), (Assert.Single(Player.playerData.u_chara.Keys), Player.playerData.u_status.coin));
    }

    [Fact]
    public void MissionResultShowsTheGains()
    {
        var items = (uint type, uint num) => new EventInfoData { type = type, num = num };
        using var server = new AnsweringServer((_, _) => new NetworkManager.ResResultSolo
        {
            status_code = 200, box_hash = "3", box_count = 3,
            item_save_info = new() { u_status = new() { player_rank = 2, player_exp = 40, stone_free = 130, coin = 80, friend_point = 110 },
                u_chara = new() { ["2"] = new(10014u) { chara_no = 2 } } },
            drop_event_info = new() { ["1"] = new() { type = 1, chara_id = 10014 }, ["2"] = new() { type = 6, num = 5 } },
            drop_luck_event_info = new() { ["1"] = items(2, 10), ["2"] = items(2, 5), ["3"] = items(6, 7), ["4"] = items(7, 100) },
        });
        Begin();
        var model = ExternalData.instance;
        (Player.hash, model.missionId) = ("h", 100001);
        bool isAnswered = false;
        Manager.ResultSolo("h", [], 0, [], [], _ => isAnswered = true);
        StepUntil(() => isAnswered);
        var result = model.missionResultData;
        Assert.Equal((15, 23f, 40f, 1, 2, 1f), (result.getJewel, result.getCoin, result.getExp, result.rankBefore, result.rankAfter, result.expBonusRatio));
        Assert.Equal(10u, result.friendPoints); // what comes from the lucky box is shown with it
        Assert.True(Assert.Single(model.dropResultDataList) is { isNew: true, isFirst: true, isExpress: false });
        Assert.Equal((130u, 2, "", 3u), (Player.playerData.u_status.stone_free, Player.playerData.u_chara.Count, Player.hash, Manager.box_count));
        Assert.True(ExternalData.IsClearMission(model.playerMissions[100001]));
    }

    /// <summary>The tutorial's step is sent first. The caller then gets the answer to its own request.</summary>
    [Fact]
    public void TutorialStepIsReportedBeforeTheCallerContinues()
    {
        using var server = new AnsweringServer((path, _) => new CommonData { status_code = 200, reason_phrase = path });
        Begin();
        Player.playerData.tutorial_id = 3;
        string answered = null;
        Manager.TeamMission(Player.playerData.u_chara_team_mission, answer => answered = answer.reason_phrase, Assert.Fail);
        StepUntil(() => answered != null);
        Assert.Equal("api/chara/teammission.json", answered);
        Assert.Equal(4, (int)Assert.Single(server.Asked, call => call.path == "api/player/tutorial.json").body["tutorial_id"]);
    }

    [Fact]
    public void ArenaBattleEndsWithItsResult()
    {
        using var server = new AnsweringServer((path, _) => path switch
        {
            "api/pvp/start.json" => new NetworkManager.ResPvPStart { status_code = 200, hash = "a", u_status = new() { pvp_energy = 2 },
                opponent_chara_list = new() { ["1"] = new() { chara_id = 10014 } } },
            _ => new CommonData { status_code = 473 },
        });
        Begin();
        var model = ExternalData.instance;
        Player.playerData.u_chara_team_pvp = new() { ["1"] = new() { member1_chara_no = 1, main_team_flag = 1 } };
        model.PvPOopponentData = new() { player_id = 10_000_000_005, player_name = "Kaede" };
        int answers = 0;
        Manager.PvPStart(1, 10_000_000_005, [], _ => answers++);
        StepUntil(() => answers == 1);
        var battle = BattleInterruptedData.Load();
        Assert.Equal(("a", "Kaede", 6, 3, 0ul), (Player.hash, battle.enemyPlayerName, battle.startUnits.Length, battle.startEnemies.Length, battle.phantomId));
        Manager.Result("a", 1, 10, 5, 3, _ => answers++);
        StepUntil(() => answers == 2);
        Assert.Equal("", Player.hash);
    }

    [Fact]
    public void EachPlayerOfARoomBringsTheirUnits()
    {
        var model = ExternalData.instance;
        MultiJoinPlayerData Bring(params uint[] ids) => new() { u_chara_multi = [.. ids.Select(id => new CharaData(id))] };
        uint[] Team() => [.. model.getMultiTeamCharaData.Select(chara => chara.chara_id)];
        model.multi_player_list = new() { multi_host = Bring(1, 2, 3, 4) };
        Assert.Equal([1, 2, 0, 0, 0, 0], Team());
        model.multi_player_list.multi_guest["a"] = Bring(5, 6);
        Assert.Equal([1, 2, 5, 6, 3, 4], Team());
        model.multi_player_list.multi_guest["b"] = Bring(7, 8);
        Assert.Equal([1, 2, 5, 6, 7, 8], Team());
        model.multi_player_list = new() { multi_host = Bring(1, 2, 3), multi_guest = new() { ["a"] = Bring(5, 6) } };
        Assert.Equal([1, 2, 5, 6], Team()); // too few for the last two places
    }

    /// <summary>Units of different players can have the same number, since a server may number each player's units from 1.</summary>
    [Fact]
    public void UnitsOfOthersInARoomAreNotThePlayersOwn()
    {
        var model = ExternalData.instance;
        MultiJoinPlayerData Bring(ulong player, uint unit) => new() { player_id = player, u_chara_multi = [new(unit) { chara_no = 1 }, null] };
        model.userInfo.playerData = new() { u_chara = new() { ["1"] = new(10013u) { chara_no = 1 } } };
        model.multi_player_list = new() { multi_host = Bring(10_000_000_002, 10014), multi_guest = new() { ["a"] = Bring(model.getPlayerId, 10013) } };
        Assert.Equal([10013u], model.getMultiTeamCharaData.Where(model.IsOwnInRoom).Select(static unit => unit.chara_id));
    }

    [Fact]
    public void LeagueStandingIsKeptUntilTheResult()
    {
        using var server = new AnsweringServer((path, _) => path switch
        {
            "api/rtpvp2/top.json" => new NetworkManager.ResRtPvP2Top { status_code = 554,
                u_rtpvp2 = new() { ["4"] = new() { win_count = 3, lose_count = 5, title_id = 6 } } },
            "api/rtpvp2/result.json" => new NetworkManager.ResRtPvP2Result { status_code = 200,
                u_rtpvp2 = new() { ["4"] = new() { win_count = 4 } }, u_status = new() { player_rank = 3 } },
            _ => new CommonData { status_code = 200, date = Noon },
        });
        Begin();
        TimeUtility.SetServerTime(Noon);
        var model = ExternalData.instance;
        model.m_rtpvp_open = new() { ["4"] = new() { rtpvp2_id = 4, ed_date = DateTime.MaxValue } };
        int answers = 0;
        Manager.RtPvP2Top(4, false, _ => answers++);
        StepUntil(() => answers == 1);
        Assert.Equal((1, 6u), (Player.nextMatchingPt, Player.playerData.rtpvp2_title_id));
        Player.hash = "l";
        Manager.RtPvP2StartHost(4, 1, 10_000_000_005, "l", _ => answers++, null);
        StepUntil(() => answers == 2);
        Assert.Equal((true, 3, Noon), (Player.isMatchingHash, (int)Player.rtpvp2Data.win_count, Player.specialAttackStartTime));
        Manager.RtPvP2Result("l", 1, 0, 9, 4, "", _ => answers++);
        StepUntil(() => answers == 3);
        Assert.Equal(("", false, 4, 3u), (Player.hash, Player.isMatchingHash, (int)model.u_rtpvp["4"].win_count, Player.playerData.u_status.player_rank));
    }
}
