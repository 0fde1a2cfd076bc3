using Server;
using Viewer;
using static TransitMode;

namespace Tests.Games;

/// <summary>Tests the arena's pages by touching the buttons where they are drawn.</summary>
public sealed class ArenaRoadTests : RoadTest
{
    [Fact]
    public void BackButtonIsIgnoredDuringThePhantomAnimation()
    {
        if (Clock.Now.DayOfWeek == DayOfWeek.Tuesday) // no phantoms appear on Tuesdays
        {
            bool hasBegun = false;
            Clock.Ahead = TimeSpan.FromDays(1);
            NetworkManager.instance.Date(_ => hasBegun = true);
            StepUntil(() => hasBegun);
            ExternalData.instance.userInfo.SetLastAccessDay();
        }
        for (int battle = 0; battle < 3; battle++) Visitor.WinArenaBattle();
        UIManager.instance.OnClickArena();
        WaitFor(Arena_Top);
        SceneManager.instance.Go(Arena_Confirm);
        StepUntil(static () => World.Find<ArenaPhantomUXManager>() != null && !SceneManager.instance.isTransiting);
        Touch("back");
        Assert.Equal(Arena_Confirm, (TransitMode)ExternalData.instance.transitParamTo);
        StepUntil(static () => World.Find<ArenaPhantomUXManager>() == null);
        Touch("back");
        WaitFor(Arena_Top);
        Assert.Empty(errors);
    }

    /// <summary>Quick taps neither stop a running turn nor open the team page, which a tap beside the arrow opens.</summary>
    [Fact]
    public void EachQuickTapOnAnArrowTurnsOneTeamUpToTheLast()
    {
        visitor.Go(Arena_Confirm);
        World.Step(120);
        foreach (var (arrow, taps, team) in new[] { ("RightButton", 4, 5), ("LeftButton", 3, 2) })
        {
            for (int tap = 0; tap < taps; tap++)
            {
                Assert.Null(Finger.Click(arrow, World.Step));
                World.Step(13);
            }
            World.Step(60);
            Assert.Equal((team, Arena_Confirm), (ExternalData.instance.getCurrentPvPTeamNo, (TransitMode)ExternalData.instance.transitParamTo));
            Assert.Equal(team < 5, World.FindAll<UIButton>().Exists(static button => button.name == "RightButton"));
        }
        for (int tap = 0; tap < 4; tap++) // where the right arrow was, one tap more than there are teams left
        {
            Assert.Null(Finger.Click("703,385", World.Step));
            World.Step(60);
        }
        Assert.Equal((5, Arena_Confirm), (ExternalData.instance.getCurrentPvPTeamNo, (TransitMode)ExternalData.instance.transitParamTo));
        Assert.Empty(errors);
    }

    [Fact]
    public void EachBattleCountsAtItsEnd()
    {
        foreach (var (isWon, wins, losses) in new[] { (false, 0u, 1u), (true, 1u, 1u) })
        {
            MustAnswer(NetworkManager.instance.PvPTop);
            MustAnswer(NetworkManager.instance.OpponentList);
            UIManager.instance.OnClickArenaConfirm_StartBattleButton(ExternalData.instance.getOpponentDatas[0]);
            StepUntil(static () => GameManager.instance != null && GameManager.instance.GetPhase() == GameManager.Phase.Touch);
            if (isWon) GameManager.instance.ClearBattleExit();
            else GameManager.instance.FailedBattleExit();
            WaitFor(Arena_Result);
            var record = ExternalData.instance.userInfo.playerData.u_pvp.Values.Single();
            Assert.Equal((wins, losses, ""), (record.win_count, record.lose_count, ExternalData.instance.userInfo.hash));
        }
        Assert.Empty(errors);
    }

    /// <summary>The next team is empty. It would lose at once.</summary>
    [Fact]
    public void NoBattleStartsWhileTheTeamsAreMoving()
    {
        MustAnswer(NetworkManager.instance.OpponentList);
        visitor.Go(Arena_Confirm);
        World.Step(120);
        Assert.Null(Finger.Click("RightButton", World.Step));
        Assert.Null(Finger.Click("fight", World.Step));
        World.Step(60);
        Assert.Equal((2, Arena_Confirm, ""), (ExternalData.instance.getCurrentPvPTeamNo, (TransitMode)ExternalData.instance.transitParamTo, ExternalData.instance.userInfo.hash));
        Touch("fight");
        Assert.Equal(Common_DialogWindow, CommonManager.instance.pageManager.transitMode); // asks for a leader
        Assert.Empty(errors);
    }

    [Fact]
    public void JewelRefillsThePointsForABattleWithTheChosenOpponent()
    {
        var store = ExternalData.instance;
        MustAnswer(static heard => NetworkManager.instance.ModPvPEnergy(0, heard));
        MustAnswer(NetworkManager.instance.OpponentList);
        visitor.Go(Arena_Confirm);
        uint jewels = store.getPlayerJewel;
        Touch("fight");
        WaitFor(Arena_ConfirmRecoverArenaPoint);
        Touch("rootPageDialogWindow/CommonButton(Clone):2");
        Touch("rootPageConfirmDialogWindow/CommonButton(Clone)");
        WaitFor(Arena_Confirm);
        Assert.Equal((jewels - 1, (uint)GameConfig.PVP_STAMINA_MAX), (store.getPlayerJewel, store.getPvPStamina));
        string opponent = World.FindAll<ArenaEnemyDeck>()[1].nameLabel.text;
        Touch("fight:2");
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneBattle));
        Assert.Equal((opponent, GameConfig.BattleMode.PvP, ExternalData.MissionPlayMode.PvP),
            (store.PvPOopponentData.player_name, store.battleMode, store.GetMissionPlayMode()));
        Assert.Empty(errors);
    }

    /// <summary>The back key doesn't work on the result's page. A player who isn't led on would be stuck.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)] // a tap skips the counting
    public void ResultCountsUpToTheNewFloorAndLeadsBack(bool isHurried)
    {
        Visitor.WinArenaBattle();
        visitor.Go(Arena_Result);
        var manager = SceneManager.instance.GetPageManager<ArenaPageManager>();
        if (isHurried) manager.OnClickArenaResult();
        StepUntil(static () => CommonManager.instance.pageManager.transitMode == Common_PaymentItem); // the rewards of the new floor
        var (floor, points) = (manager.dataPageArenaResult.AfterFloorLabel.text, manager.dataPageArenaResult.totalFloorPointLabel.text);
        World.Step(60);
        SceneManager.instance.UseBackKeyCallback();
        WaitFor(Arena_Top);
        Assert.Equal((manager.dataPageArenaTop.floorNumber.text, manager.dataPageArenaTop.arenaPointValueLabel.text), (floor, points));
        Assert.Empty(errors);
    }

    /// <summary>Not the first of several empty places.</summary>
    [Fact]
    public void DraggedUnitTakesTheEmptyPlaceWhereItIsReleased()
    {
        var store = ExternalData.instance;
        ulong unit = store.getCurrentPvPTeamCharaNos[0];
        store.SetCurrentPvPTeam(2);
        store.SetPvPTeamLocation(unit, 3);
        visitor.Go(Arena_Location_Top_ChangePosition);
        var places = SceneManager.instance.GetPageManager<ArenaPageManager>().dataPageArenaLocation.rollListAdviser.centerRow.itemUnits;
        Pull(PointOf(2), PointOf(1), frames: 20);
        Assert.Equal([0, unit, 0], store.getCurrentPvPTeamCharaNos);

        Vector2 PointOf(int place) => Finger.PointOf(places[place].unitIcon.Get<BoxCollider>());
    }

    [Fact]
    public void ArenaPointsAreResetWithANoticeAtMonthEnd()
    {
        Visitor.WinArenaBattle();
        UIManager.instance.OnClickArena();
        WaitFor(Arena_Top);
        var hall = SceneManager.instance.GetPageManager<ArenaPageManager>().dataPageArenaTop;
        Assert.NotEqual("0", hall.arenaPointValueLabel.text);
        Assert.Equal(("1", "0"), (hall.recordWinValueLabel.text, hall.recordloseValueLabel.text));
        bool hasBegun = false;
        Clock.Ahead = new DateTime(Clock.Now.Year, Clock.Now.Month, 1).AddMonths(1) - Clock.Now;
        NetworkManager.instance.Date(_ => hasBegun = true);
        StepUntil(() => hasBegun);
        ExternalData.instance.userInfo.SetLastAccessDay(); // otherwise the notice about the new day would come instead
        var notice = CommonManager.instance.pageManager;
        StepUntil(() => notice.transitMode == Common_ConfirmDialogWindow);
        Assert.EndsWith(ExternalData.instance.GetLanguageData("arena_new_round"), notice.dataPageConfirmDialogWindow.bodyLabel.text);
        Assert.Equal("0", hall.arenaPointValueLabel.text);
        Assert.Empty(errors);
    }
}
