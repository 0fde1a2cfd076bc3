using Net;
using Viewer;
using static TransitMode;

namespace Tests.Games;

/// <summary>The tower for a new player, from home to its first floor.</summary>
public sealed class TowerRoadTests : RoadTest
{
    private static ExternalData store => ExternalData.instance;

    /// <summary>The explanation of towers has been read.</summary>
    public TowerRoadTests() => store.userInfo.playDescriptionNo.Add(2);

    private static string Members(uint team) =>
        string.Join(' ', store.GetTowerTeamCharaDatas(team).Select(static chara => chara == null ? "-" : $"{chara.chara_id}"));

    [Fact]
    public void NewPlayerFillsATeamAndEntersTheTower()
    {
        visitor.Go(Home_Home);
        UIManager.instance.OnClickTower();
        WaitFor(Tower_Top);
        Touch("fieldsButton");
        Touch("field_row(Clone)"); // it already shows its effect, so no popup opens
        Touch("CommonButton(Clone)");
        Touch("confirmButton");
        WaitFor(Tower_FirstTimeWarning);
        Touch("CommonButton(Clone)");
        WaitFor(Tower_BrigadeTeamTop);
        Assert.False(store.userInfo.isTowerFirstTime);

        Touch("autoBrigadeTeamButton");
        WaitFor(Tower_AutoBrigadeConfirm);
        Touch("CommonButton(Clone):2");
        WaitFor(Tower_BrigadeTeamTop);
        string filled = Members(1);
        Assert.Equal([false, true, false, true, false, true], filled.Split(' ').Select(static member => member == "-")); // the places in front are filled first
        var (own, saved) = (store.userInfo.towerTeams[0], UserInfo.Load(store.userInfo.saveSlot).towerTeams[0]); // in case the player closes the game here
        Assert.Equal((own.member1CharaNo, own.member3CharaNo), (saved.member1CharaNo, saved.member3CharaNo));
        Touch("autoBrigadeTeamButton"); // no unit is left, and a notice says so
        Touch("CommonButton(Clone)");
        Assert.Equal((Tower_BrigadeTeamTop, filled), ((TransitMode)store.transitParamTo, Members(1)));

        SceneManager.instance.Go(Tower_BrigadeTeamExit);
        WaitFor(Tower_Top);
        Touch("confirmButton");
        WaitFor(Tower_ConfirmTeam);
        uint stamina = store.userInfo.playerData.u_status.stamina;
        SceneManager.instance.GetPageManager<TowerPageManager>().OnClickTowerConfirmTeam_StartBattleButton();
        StepUntil(static () => GameManager.instance != null && GameManager.instance.GetPhase() == GameManager.Phase.ChangeWait);
        Assert.Equal(stamina - 10, store.userInfo.playerData.u_status.stamina);
        Assert.Equal("", string.Join("\n", errors));
    }

    /// <summary>The next sheet can be tapped before this one has fully appeared.</summary>
    [Fact]
    public void QuickTapDoesNotSkipTheRewardForTheTop()
    {
        visitor.Win();
        visitor.Go(BattleResult_FirstMeeting);
        Visitor.ClimbTower();
        store.sroadResultData.mission_event_info = new() { ["1"] = new(0, 5, (uint)GameConfig.PresentItemType.Jewel, 0, 0) };
        var result = SceneManager.instance.GetPageManager<BattleResultPageManager>();
        SceneManager.instance.Go(BattleResult_TowerFirstClearReward);
        StepUntil(() => result.transitMode == BattleResult_TowerFirstClearReward);
        World.Step(4);
        Finger.Click("rootPageBattleResultTowerFirstClearReward/nextButton", World.Step);
        World.Step(60);
        Assert.Equal(Common_PaymentItem, CommonManager.instance.pageManager.transitMode);
        Assert.Equal("", string.Join("\n", errors));
    }

    [Fact]
    public void EndOfAClimbIsPaidAndShownPageByPage()
    {
        store.SetTowerMissionData();
        foreach (var (i, scout) in store.userCharas.Values.Take(2).Index()) store.SetTowerTeamCharaData(scout.chara_no, i + 1, (uint)i + 1);
        var (first, second) = (store.userCharas.Values.First().Clone(), store.userCharas.Values.ElementAt(1).Clone());
        Enter();
        GameManager.instance.mapManager.SetMapIndexInterruption(3);
        SceneManager.instance.Go(Battle_Withdrawal);
        Reach(Battle_Withdrawal);
        GameManager.instance.bpMng.OnClickGiveUpYesButton();
        Reach(BattleResult_MainReward);
        var result = SceneManager.instance.GetPageManager<BattleResultPageManager>();
        result.OnClickPageBattleResult_MainReward();
        Reach(BattleResult_TowerFirstClearReward);
        result.OnClickPageBattleResult_TowerFirstClearReward();
        Reach(BattleResult_TowerMapReward);
        result.OnClickPageBattleResult_TowerMapReward();
        Reach(BattleResult_TowerRareBossReward);
        result.OnSkipTowerRareBossReward();
        var tokens = result.dataPageBattleResultTowerRareBossReward;
        StepUntil(() => tokens.nextButton.isActive);
        Assert.Equal($"{store.userInfo.playerData.u_status.jewel_normal}", tokens.totalCoinLabel.text);
        result.OnClickPageBattleResult_TowerRareBossReward();
        Reach(BattleResult_TowerGetCharaExp);
        Assert.Equal(Experience(first) + result.totalCharaExp, Experience(store.userCharas[$"{first.chara_no}"]));
        Assert.Equal(Experience(second), Experience(store.userCharas[$"{second.chara_no}"])); // this team hasn't fought
        result.OnClickPageBattleResult_TowerGetCharaExp();
        Reach(Tower_Top);
        Assert.Equal(3, store.GetSRoadProgressMax(store.selectedTowerMissionId));

        Enter();
        GameManager.instance.ClearBattleExit();
        Reach(BattleResult_MainReward);
        Assert.True(store.isGetSelectedTowerCompleteRewards);
        Assert.Equal("", string.Join("\n", errors));

        static void Enter()
        {
            MustAnswer(static heard => NetworkManager.instance.ModStamina(90, heard));
            UIManager.instance.StartTowerBattle();
            StepUntil(static () => GameManager.instance != null && GameManager.instance.GetPhase() == GameManager.Phase.ChangeWait);
            GameManager.instance.container.battleTowerManager.OnClickBattleTower_DecideButton();
        }

        static void Reach(TransitMode page) => StepUntil(() => SceneManager.instance.GetNowSceneCache() is var scene && scene != null
            && scene.transitMode == page && !SceneManager.instance.isTransiting, $"{page}");

        static long Experience(CharaData scout) => scout.chara_exp
            + Enumerable.Range(1, (int)scout.chara_level - 1).Sum(level => store.GetUnit(scout.chara_id, GameConfig.BattleMode.Normal).GetExp((uint)level));
    }

    /// <summary>The player may close the game before the team page has opened again.</summary>
    [Fact]
    public void TeamIsSavedAtEachChange()
    {
        store.userInfo.isTowerFirstTime = false;
        store.SetTowerMissionData();
        visitor.Go(Tower_BrigadeTeamTop);
        Touch("cell1/unitIconAnchor/1");
        WaitFor(Unit_TowerSelectOne);
        var chosen = World.FindAll<UnitIconBase>().First(static icon => icon.charaNo != 0 && Finger.IsInFront(icon.Get<BoxCollider>()));
        chosen.OnClick();
        World.Step(2);
        Assert.Equal(store.userInfo.towerTeams[0].member1CharaNo, UserInfo.Load(store.userInfo.saveSlot).towerTeams[0].member1CharaNo);
        Assert.NotEqual(0ul, store.userInfo.towerTeams[0].member1CharaNo);

        visitor.Go(Tower_ChangeTeamPosition);
        var places = SceneManager.instance.GetPageManager<TowerPageManager>().dataPageTowerBrigadeTeam.rollListAdviser.centerRow.itemUnits;
        Pull(PointOf(0), PointOf(2), frames: 20);
        var saved = UserInfo.Load(store.userInfo.saveSlot).towerTeams[0];
        Assert.Equal((0ul, chosen.charaNo), (saved.member1CharaNo, saved.member3CharaNo));

        Vector2 PointOf(int place) => Finger.PointOf(places[place].unitIcon.Get<BoxCollider>());
    }

    [Fact]
    public void EmptyTeamsLeadToTheEditorAndAClosedTowerSaysSo()
    {
        store.userInfo.isTowerFirstTime = false;
        visitor.Go(Tower_Top);
        store.userInfo.playerData.u_sroad[$"{store.selectedTowerMissionId}"] = new() { clear_map_max = 7 };
        visitor.Go(Home_Home);
        visitor.Go(Tower_Top);
        Assert.Equal("7", SceneManager.instance.GetPageManager<TowerPageManager>().dataPageTowerTop.arrivedNowLabel.text);
        Touch("confirmButton");
        WaitFor(Tower_EmptyBrigadeWarning);
        Touch("CommonButton(Clone)");
        WaitFor(Tower_BrigadeTeamTop);
        store.selectedTowerStageId = 0;
        SceneManager.instance.Go(Tower_BrigadeTeamExit);
        WaitFor(Tower_Top);
        Touch("confirmButton");
        Assert.Equal(Tower_Top, (TransitMode)store.transitParamTo);
        Touch("CommonButton(Clone)"); // closes the notice
        Assert.Equal("", string.Join("\n", errors));
    }
}
