using Net;
using Server;
using static SceneList;
using static TransitMode;

namespace Viewer;

/// <summary>A player who has already played, with tables, a team, the bars and a server. The player can open any page that exists.</summary>
internal sealed class Visitor(string server)
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);
    private const int RestFrames = 30;
    private const int FirstStage = 1001;
    private const uint FirstMission = 100101;
    private const int FoundCards = 7, Strangers = 6;
    private const int LeagueStage = 9001, LeagueTeamSize = 6;
    private const ulong LeagueOpponent = 206;
    private const uint LeagueSeason = 4, LeagueLevel = 40;

    /// <summary>The scenes that can be opened directly. Those that follow a battle, a purchase or a lost connection are covered by other tests.</summary>
    public static readonly (SceneList scene, TransitMode first)[] Places =
        [(SceneHome, Home_Home), (SceneMission, Mission_Story_Stage_Normal), (SceneFriend, Friend_Top_Support), (SceneLocation, Location_Top),
            (SceneMix, Mix_Top), (SceneEvolve, Evolve_Top),
            (SceneUnitMenu, UnitMenu_Top), (SceneUnit, Unit_Top), (SceneUnitDetail, UnitDetail_Status), (ScenePresentBox, PresentBox_Top),
            (SceneMailBox, MailBox_MailEdit), (SceneGacha, Gasha_Top),
            (SceneOtherMenu, OtherMenu_Top), (SceneAchievements, Achievements_PageTopMenu), (ScenePanelMission, PanelMission_Top),
            (SceneFriendMenu, Friend_Menu_Top), (SceneShop, Shop_MenuTop), (SceneTavolen, Shop_TavolenTop), (SceneArena, Arena_Top),
            (SceneTower, Tower_Top), (SceneLeague, League_Top), (SceneDebugAPI, Debug_APITop)];

    private static NetworkManager nm => NetworkManager.instance;
    private static ExternalData ed => ExternalData.instance;
    private static SceneManager sm => SceneManager.instance;

    /// <summary>Registers a new player if necessary, and opens the home page.</summary>
    public void Arrive(string name)
    {
        SceneManager.GoWithoutOverlay();
        var project = ProjectManager.Create();
        bool isRead = false;
        sm.StartRoutine(Read());
        WaitFor(() => isRead, "the tables");
        nm.kvqURL = server;
        Ask(heard => nm.StartUp(heard, failure => throw failure));
        NetworkManager.assetbundleURL = ""; // the shipped files are enough
        if (Ask(nm.Auth) != (int)StatusCode.OK) Ask(heard => nm.Regist(name, heard));
        Ask(nm.Auth);
        foreach (Action<Action<CommonData>> call in new Action<Action<CommonData>>[] { nm.Date, nm.Player, nm.Mail, nm.AchievementList }) Ask(call);
        ed.ApplyAllStageData();
        ed.userInfo.SetLastAccessDay();
        project.CreateTutorialManager();
        Go(TransitMode.Home_Home); // the bars need a scene
        project.CreateCommonManager();
        project.CreateWebviewManager();
        project.CreateSystemTextManager();
        project.CreatePurchaseManager();
        WaitFor(() => sm.isCommonPage && SystemTextManager.instance.stpm.isReady, "the bars");
        UIManager.instance.InitializePOPUP();
        WebviewPageManager.instance.CloseWebview();
        UIManager.instance.SetSelectStageData(0, ed.GetStageData(FirstStage), static () => { });
        UIManager.instance.SetSelectMissionData(FirstMission, null);
        ed.SetSelectCharaData(ed.userInfo.playerData.u_chara.Values.First());
        Rest();

        System.Collections.IEnumerator Read()
        {
            yield return MasterLoader.Load([.. MasterKind.First, .. MasterKind.Main]);
            isRead = true;
        }
    }

    /// <summary>Gives the player what others have after some weeks: friends, all units, their spirits, and some of everything that can be collected.</summary>
    public void Settle()
    {
        const uint Rank = 28;
        if (ed.getPlayerRank == Rank) return; // this was done in an earlier run
        for (int i = 0; i < Strangers; i++) Ask(nm.AddFriendRequest);
        Ask(nm.AcceptList);
        foreach (string id in nm.acceptListData.accept_list.Keys.Take(Strangers / 2).ToList()) Ask(heard => nm.Accept(ulong.Parse(id), heard));
        Ask(heard => nm.ModPlayerRank(Rank, heard));
        Ask(heard => nm.AddChara(new(ed.teamUnits.Values.Select(static (unit, i) => KeyValuePair.Create($"{i}",
            new EventInfoData { num = 2, type = (uint)GameConfig.PresentItemType.Charactor, chara_id = unit.id }))), heard));
        foreach (var kind in new[] { GameConfig.PresentItemType.Jewel, GameConfig.PresentItemType.Gem, GameConfig.PresentItemType.Gem_Rare,
            GameConfig.PresentItemType.Gem_Special, GameConfig.PresentItemType.Coin })
            Ask(heard => nm.ModItem((uint)kind, 48_000, heard));
        Ask(nm.Player);
    }

    /// <summary>Wins the selected mission without a fight, so that there is a result to show.</summary>
    public void Win()
    {
        ed.SetMissionPlayMode(ExternalData.MissionPlayMode.Solo);
        ed.battleMode = GameConfig.BattleMode.Normal;
        (ed.missionId, ed.stageId) = (FirstMission, FirstStage);
        Ask(nm.SupportList);
        var helper = ed.userInfo.friendData = nm.supportListData.support_list.Values.First();
        var team = ed.getCurrentTeamCharaDatas.Select(chara => chara?.Clone()).ToList();
        uint[] goals = [.. ed.GetMissionInfo(FirstMission).subMission.Select(goal => (uint)goal.id)];
        Ask(heard => nm.StartSolo(FirstMission, [], helper.player_id, helper.chara_id, helper.chara_level, 1, 0, 1, 5, heard));
        Ask(heard => nm.ResultSolo(ed.userInfo.hash, goals, 120, [], [], heard));
        ed.missionResultData.beforeCharas = team;
        var found = ed.teamUnits.Values.Take(FoundCards).Select((unit, i) => KeyValuePair.Create($"{i}", new EventInfoData(0, 1, 1, new CharaData(unit.id))));
        ed.SetCharaDropResultDatas(new(found), isGasha: false);
        ed.limitedTavolenDropDatas.Set(new() { ["1"] = new(0, 2, (uint)GameConfig.PresentItemType.Gem_Limited, 0, 1) }, null, null);
    }

    /// <summary>Starts a mission with a helper, up to the player's first turn.</summary>
    public void Fight()
    {
        ed.SetMissionPlayMode(ExternalData.MissionPlayMode.Solo);
        ed.battleMode = GameConfig.BattleMode.Normal;
        ed.userInfo.isStoryPlay = false; // otherwise, the story would come first
        Ask(nm.SupportList);
        Ask(heard => nm.ModStamina(90, heard)); // each battle costs some
        ed.userInfo.friendData = nm.supportListData.support_list.Values.First();
        Go(TransitMode.Location_Top_mission_Solo_Setting);
        ed.userInfo.isStoryPlay = false; // skips the story
        UIManager.instance.OnClickSelectMissionStageSolo();
        WaitFor(() => GameManager.instance != null && GameManager.instance.GetPhase() == GameManager.Phase.Touch, "the first turn");
    }

    /// <summary>Starts any mission, up to the player's first turn. The server isn't involved.</summary>
    public void Fight(uint mission)
    {
        const uint Level = 50;
        const int Members = 12, TowerTeams = 3;
        ed.SetMissionPlayMode(ExternalData.MissionPlayMode.Solo);
        ed.battleMode = StageKind.Of(ed.GetMissionCategoryId(mission)).mode;
        (ed.missionId, ed.userInfo.enemySets) = (mission, []);
        var info = ed.GetMissionInfo(mission) ?? throw new ArgumentException($"there is no mission {mission}");
        foreach (uint map in info.mapList)
        {
            MapInfo ground = null;
            sm.StartRoutine(ABRManager.instance.LoadMapInfo(map, found => ground = found, null));
            WaitFor(() => ground != null, $"map {map}");
            ed.userInfo.enemySets.Add((uint)ground.enemySetList[^1].enemySetId);
        }
        var scouts = ed.userInfo.playerData.u_chara;
        foreach (var unit in ed.teamUnits.Values.Take(Members))
            scouts[$"{unit.id}"] = new(unit.id) { chara_no = unit.id, chara_level = Level, ability_count = 1 };
        ulong[] team = [.. scouts.Values.TakeLast(5).Select(static scout => scout.chara_no)];
        ed.userInfo.playerData.u_chara_team_mission["1"] = new()
        {
            team_no = 1, main_team_flag = 1, member1_chara_no = team[0], member2_chara_no = team[1], member3_chara_no = team[2],
            member4_chara_no = team[3], member5_chara_no = team[4],
        };
        foreach (var (i, scout) in scouts.Values.TakeLast(Members).Index())
            ed.SetTowerTeamCharaData(scout.chara_no, i / TowerTeams + 1, (uint)(i % TowerTeams + 1));
        sm.Go(TransitMode.Battle_Main);
        WaitFor(() => GameManager.instance != null
            && GameManager.instance.GetPhase() is GameManager.Phase.Touch or GameManager.Phase.ChangeWait, "the first turn");
    }

    /// <summary>Starts a league match against one of the computer's teams, up to the player's first turn.</summary>
    public void FightLeague()
    {
        ed.battleMode = GameConfig.BattleMode.League;
        UIManager.instance.isStartMatchingCpu = true;
        ed.missionId = ed.GetStageData(LeagueStage).missionList[0];
        ed.selectedSeasonId = LeagueSeason;
        bool isLoaded = false;
        sm.StartRoutine(ed.LoadLeagueSeasonResources(1, LeagueSeason, () => isLoaded = true, null));
        WaitFor(() => isLoaded, "the season's items");
        ed.myLeagueTeam = ExternalData.LeagueTeam.ConvertLeagueTeamData(ed);
        ed.myLeagueTeam.teamCharacters = [.. ed.teamUnits.Values.Take(LeagueTeamSize)
            .Select(static (unit, i) => new CharaData(unit.id) { chara_no = (ulong)i + 1, chara_level = LeagueLevel })];
        ed.SetComputerOpponent(LeagueOpponent);
        sm.Go(TransitMode.BattleLoader_PageTop);
        WaitFor(() => GameManager.instance != null && GameManager.instance.GetPhase() == GameManager.Phase.Touch, "the first turn");
    }

    /// <summary>Wins the selected mission, so that it can be skipped, and adds tickets.</summary>
    public void GetTickets()
    {
        Win();
        ed.SetMissionPlayMode(ExternalData.MissionPlayMode.BattleSkip);
        Ask(heard => nm.ModItem((uint)GameConfig.PresentItemType.BattleSkipBill, 12, heard));
        Ask(heard => nm.ModStamina(90, heard));
    }

    /// <summary>Sets the result of a run through the tower, with rewards for some maps.</summary>
    public static void ClimbTower()
    {
        var coins = GameConfig.PresentItemType.Gem;
        MapEventInfoData Map(uint place) => new(place, new() { ["1"] = Line(coins, place * 10), ["2"] = Line(GameConfig.PresentItemType.Coin, 300) });
        var units = ed.userInfo.playerData.u_chara.Values.ToList();
        ed.sroadResultData = new()
        {
            map_event_info = new([KeyValuePair.Create("1", Map(1)), KeyValuePair.Create("2", Map(2)), KeyValuePair.Create("3", Map(3)),
                KeyValuePair.Create("4", Map(4))]),
            map_first_event_info = new() { ["4"] = Map(4) }, rare_map_event_info = new() { ["4"] = Map(4) },
            mission_bonus_event_info = new() { ["1"] = Line(coins, 120) }, hit_bonus_event_info = new() { ["1"] = Line(coins, 45) },
            maxHit = 38, tokkouTavolenCoinCorrection = 1500,
            beforeCharas = [.. Enumerable.Range(0, 18).Select(place => units[place % units.Count])],
            afterCharas = [.. units.Select(unit => new CharaData(unit.chara_id) { chara_no = unit.chara_no,
                chara_level = unit.chara_level + 1, chara_exp = 5 })],
        };
        var maps = ((BattleResultPageManager)sm.GetNowSceneCache()).rareMapRewardInfo;
        for (uint place = 1; place <= 6; place++) maps[(int)place] = new(FirstMission, place, Line(coins, place * 10));

        static EventInfoData Line(GameConfig.PresentItemType type, uint num) => new(0, num, (uint)type, 0, 0);
    }

    /// <summary>Wins against the first opponent in the arena, which leads to the next floor.</summary>
    public static void WinArenaBattle()
    {
        Ask(nm.PvPTop);
        Ask(nm.OpponentList);
        ed.PvPOopponentData = ed.getOpponentDatas[0];
        Ask(heard => nm.PvPStart(ed.getOpenPvPId, ed.PvPOopponentData.player_id, [], heard));
        Ask(static heard => nm.Result(ed.userInfo.hash, (uint)GameConfig.PvPResultType.Win, 100, 100, 5, heard));
    }

    /// <summary>Plays some matches in the league.</summary>
    /// <param name="day">The day of this month, after the player has reached the final. 0 for today, without changing the player.</param>
    public static void HoldMatches(int day = 0)
    {
        if (day != 0) ReachFinal();
        if (day != 0) GoTo(day);
        EnterLeague();
        ed.userInfo.SetLastAccessDay(); // otherwise, the notice about a new day would appear on the way home
        HoldMatch(201, GameConfig.LeagueResultType.Win);
        HoldMatch(202, GameConfig.LeagueResultType.Lose);
        HoldMatch(203, GameConfig.LeagueResultType.Draw);
        Ask(heard => nm.RtPvP2LogCurrent(ed.selectedCycleId, heard));
        ed.ConvertLeagueRecordMatchingInfos();
    }

    private static void HoldMatch(ulong opponent, GameConfig.LeagueResultType result)
    {
        string hash = $"{Guid.NewGuid()}";
        int status = Ask(heard => nm.RtPvP2StartHost(ed.selectedCycleId, ed.selectedSeasonId, opponent, hash, heard, null));
        if (status != (int)StatusCode.OK) return; // only finalists can play in the final
        Clock.Ahead += Api.ShortestVictory;
        Ask(heard => nm.RtPvP2Result(hash, (uint)result, 0, 15, 3, "", heard));
        Clock.Ahead -= Api.ShortestVictory;
    }

    private static void ReachFinal()
    {
        const int Preliminaries = 10;
        const ulong Strongest = 216;
        GoTo(Preliminaries);
        ed.achievementData.u_achievement["1009"] = new(); // the beginners' panels have been completed
        for (EnterLeague(); ed.u_rtpvp[$"{ed.selectedCycleId}"].final_status == 0;) HoldMatch(Strongest, GameConfig.LeagueResultType.Win);
    }

    /// <summary>Sets the time to noon, when the final is open.</summary>
    private static void GoTo(int day) => Clock.Ahead += Clock.Now.Date.AddDays(day - Clock.Now.Day).AddHours(12) - Clock.Now;

    /// <summary>Loads the league's tables and the player's current record in the league.</summary>
    public static void EnterLeague()
    {
        bool isRead = false;
        Ask(nm.Date);
        ed.SetLeagueMissionData();
        ResourceManager.instance.StartRoutine(ResourceManager.instance.LoadLeagueResources(ed.getOpenLeagueCycleId,
            ed.getCurrentLeagueSeasonId, () => isRead = true, () => isRead = true));
        WaitFor(() => isRead, "the league's tables");
        Ask(heard => nm.RtPvP2Top(ed.getOpenLeagueCycleId, false, heard));
    }

    /// <summary>Selects the first unit, whose skill is then shown.</summary>
    public static void ChooseSkill(TransitMode page) => (ed.skillViewerUnitData, ed.skillViewerMode) = (ed.getDetailUnitData, page);

    /// <summary>Sets the result of a won league match that has brought two titles.</summary>
    public static void WinLeagueBattle(RTPvPChampSeasonData.SeasonType season)
    {
        EnterLeague();
        ed.userInfo.leagueSeasonType = (int)season;
        ed.opponentPlayerData = new(ed.getOpenLeagueCycleId);
        var team = ed.userInfo.playerData.u_chara.Values.Take(6).Select(static unit => unit.Clone()).ToArray();
        ed.otherLeagueTeam = new() { playerID = 90000001002, playerName = "Kaede of the Ferry", playerRank = 31, titleId = 4,
            titlePoint = 470, frameId = 3, teamCharacters = team };
        ed.leagueResultData = new(GameConfig.LeagueResultType.Win, ExternalData.LeagueBattleKind.Normal, season, false, 1240, 340, 200, 31, 2)
        {
            preRank = ed.getPlayerRank, nowRank = ed.getPlayerRank + 1, getExp = 90, preTotalExp = ed.userInfo.playerData.u_status.player_exp,
            titlePointCorrection = 1500, rankingPointCorrection = 1000, leagueCoinCorrection = 1000,
        };
        ed.win_result_info = new()
        {
            title_pt = { base_pt = 100, league_b = 20, turn_b = 1500, cattack_b = 1200, wins_b = 10, opponent_b = 15, luck_b = 4,
                total_pt = 200, camp_b = 1500 },
            ranking_pt = { base_pt = 100, turn_b = 1500, cattack_b = 1200, total_pt = 180 },
            jewel_special = { base_pt = 30, wins_b = 5, opponent_b = 10, league_b = 5, total_pt = 50 },
        };
        ed.u_rtpvp = new() { [$"{ed.getOpenLeagueCycleId}"] = new() { rtpvp2_id = ed.getOpenLeagueCycleId, title_pt = 500, title_id = 4,
            ranking_pt = 1420, ranking = 23, final_count = 42 } };
    }

    /// <summary>Returns all pages of a scene.</summary>
    public static IEnumerable<TransitMode> PagesOf(ManagerPageBase scene) =>
        Enum.GetValues<TransitMode>().Where(page => page > TransitMode.Transit_Page && scene.pages.IsKnown(page));

    /// <summary>Opens a page, and waits until it is there and at rest.</summary>
    public void Go(TransitMode page)
    {
        var scene = PageBook.Of(page).scene.scene;
        Rest(); // windows may still open by themselves
        if (WebViewManager.isInstance && WebviewPageManager.instance.isOpenTransitWebview)
            WebviewPageManager.instance.CloseWebview(); // otherwise, it would only go back within the web page
        sm.Go(page);
        WaitFor(() => SceneManager.IsExsistNowScene(scene) && sm.GetNowSceneCache() is var shown && shown != null && shown.isReady
            && !sm.isTransiting, $"{scene} {page}");
        Rest();
    }

    private static void Rest()
    {
        for (int i = 0; i < RestFrames; i++) Step();
    }

    public static int Ask(Action<Action<CommonData>> call)
    {
        int status = 0;
        call(answer => status = answer.status_code);
        WaitFor(() => status != 0, "an answer");
        return status;
    }

    private static void WaitFor(Func<bool> isThere, string what)
    {
        for (var end = DateTime.UtcNow + Patience; !isThere(); Step())
            if (DateTime.UtcNow > end) throw new TimeoutException($"{what} doesn't open: {sm.nowScene?.scene} {sm.nowScene?.to}");
    }

    private static void Step()
    {
        Errands.Await();
        World.Step();
    }
}
