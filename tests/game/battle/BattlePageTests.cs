using BattleCompute;
using Server;
using Viewer;
using static TransitMode;

namespace Tests.Battle;

/// <summary>The pages before, during and after a battle, on the real server.</summary>
public sealed class BattlePageTests : WorldTest
{
    private const uint Mission = 100101;

    private readonly string folder = Directory.CreateTempSubdirectory("players").FullName;
    private readonly LocalServer server;

    private static NetworkManager nm => NetworkManager.instance;
    private static ExternalData ed => ExternalData.instance;
    private static SceneManager sm => SceneManager.instance;
    private static BattlePageManager pages => sm.GetPageManager<BattlePageManager>();

    public BattlePageTests()
    {
        server = LocalServer.Start(folder, hasEditors: true);
        nm.kvqURL = server.address;
        BareBattle.LoadTables();
        MustAnswer(heard => nm.StartUp(heard, failure => Assert.Fail(failure.Message)));
        MustAnswer(heard => nm.Regist("Hana", heard));
        MustAnswer(nm.Auth);
        MustAnswer(nm.Player);
        SceneManager.GoWithoutOverlay();
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private static void Enter()
    {
        (ed.missionId, ed.stageId) = (Mission, 1001);
        ed.SetMissionPlayMode(ExternalData.MissionPlayMode.Solo);
        ed.userInfo.selectMissionData.SetStageData(1001);
        ed.userInfo.selectMissionData.SetMissionData((int)Mission, false, 1, "The Drum at the Bridge", [], false);
        MustAnswer(nm.SupportList);
        var helper = ed.userInfo.friendData = nm.supportListData.support_list.Values.First();
        MustAnswer(heard => nm.StartSolo(Mission, [], helper.player_id, helper.chara_id, helper.chara_level, 1, 0, 1, 5, heard));
        ed.subMissionAchievementInfo = new(ed.GetMissionInfo(Mission).subMission);
        sm.Go(BattleLoader_PageTop);
        WaitFor(SceneList.SceneBattle, Battle_Main);
        Assert.True(BareBattle.StepUntil(() => BareBattle.Battle.GetPhase() == GameManager.Phase.Touch));
    }

    /// <summary>Starts a battle with the common overlay, which has the settings and all notices.</summary>
    private static void EnterWithBars()
    {
        Enter();
        ProjectManager.Create().CreateCommonManager();
        StepUntil(static () => sm.isCommonPage);
    }

    private static void EnterAsGuest()
    {
        EnterWithBars();
        ed.SetMissionPlayMode(ExternalData.MissionPlayMode.MultiGuest);
        ed.battleMode = GameManager.instance.battleMode = GameConfig.BattleMode.Multi;
    }

    private static void WaitFor(SceneList scene, TransitMode page)
    {
        StepUntil(() => SceneManager.IsExsistNowScene(scene) && sm.GetNowSceneCache() is var shown && shown != null
            && shown.isReady && shown.transitMode == page && shown.IsAllPageIn());
        World.Step(30);
    }

    private static void Touch(string name)
    {
        string hindrance = Finger.Click(name, World.Step);
        Assert.True(hindrance == null, hindrance);
        World.Step(10);
    }

    /// <summary>Converts a point of the battlefield.</summary>
    internal static Vector2 ToScreen(Vector2 point) => new(Screen.width / 2f + point.x, Screen.height / 2f - point.y);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void DraggedUnitReturnsWhenAWindowOpens(bool isMenu)
    {
        EnterWithBars();
        World.Step(60);
        var (battle, way) = (BareBattle.Battle, new Vector2(0, 90));
        var (scout, enemy) = (battle.process.selectBuddy.front, battle.GetEmUnits().First());
        Touches.Press(0, ToScreen(scout.viewPosition));
        World.Step(3);
        Touches.Move(0, ToScreen(enemy.viewPosition + way));
        World.Step(40);
        Assert.True(battle.touchMng.isSelectBuddy);
        if (isMenu) sm.BackAction();
        else CommonManager.instance.OpenNotice("", "Somebody has gone", "OK", static close => close());
        World.Step(60);
        Touches.Release(0, ToScreen(enemy.viewPosition + way));
        World.Step(30);
        Touch(isMenu ? "resume" : "rootPageConfirmDialogWindow/CommonButton(Clone)");
        World.Step(60);
        Assert.Equal((GameManager.Phase.Touch, false, scout.viewPosition), (battle.GetPhase(), battle.touchMng.isSelectUnit, scout.mapPosition));
        Assert.Empty(errors);
    }

    [Fact]
    public void MenuPausesTheBattleAndOffersToGiveUp()
    {
        Enter();
        Touch("optionMenuObject");
        WaitFor(SceneList.SceneBattle, Battle_Menu);
        Assert.True(GameManager.instance.updatePause);
        Assert.StartsWith("STAGE 01-01\nThe Drum", pages.dataPageBattleMenu.MissionNameLabel.text);
        Touch("resume");
        WaitFor(SceneList.SceneBattle, Battle_Main);
        Assert.False(GameManager.instance.updatePause);

        Touch("optionMenuObject");
        WaitFor(SceneList.SceneBattle, Battle_Menu);
        Touch("giveUpButtonSetting");
        WaitFor(SceneList.SceneBattle, Battle_GiveUpConfirm);
        Touch("rootPageBattleGiveUp/noButton");
        WaitFor(SceneList.SceneBattle, Battle_Menu);
        Assert.Empty(errors);
    }

    /// <summary>The back key can open the menu in the moment before the enemies' turn is announced, and the player can then give up at once.</summary>
    [Theory]
    [InlineData(Battle_Menu)]
    [InlineData(Battle_GiveUpConfirm)]
    public void MenuAlsoPausesTheBattleAfterAnAnnouncement(TransitMode window)
    {
        Enter();
        var battle = BareBattle.Battle;
        battle.ChangeAuto();
        StepUntil(() => battle.waveMng.IsWave);
        sm.Go(window);
        WaitFor(SceneList.SceneBattle, window);
        StepUntil(() => battle.updatePause);
        int turn = battle.getTurn;
        World.Step(600);
        Assert.Equal(turn, battle.getTurn);
        sm.Go(Battle_Menu);
        WaitFor(SceneList.SceneBattle, Battle_Menu);
        Touch("resume");
        WaitFor(SceneList.SceneBattle, Battle_Main);
        Assert.False(battle.updatePause);
        Assert.Empty(errors);
    }

    /// <summary>On multiplayer missions, the battle continues while the settings are open, and closes them when it needs the player.</summary>
    [Fact]
    public void BackKeyIgnoresSettingsThatTheBattleClosed()
    {
        EnterWithBars();
        OpenSettings();
        pages.StartBattleMainMode(); // as when a match is decided
        WaitFor(SceneList.SceneBattle, Battle_Main);
        sm.BackAction();
        World.Step(60);
        Assert.Equal((Battle_Main, Transit_NONE), (pages.transitMode, CommonManager.instance.pageManager.transitMode));

        OpenSettings();
        pages.ContinueBattle();
        WaitFor(SceneList.SceneBattle, Battle_ContinueConfirm);
        sm.BackAction();
        World.Step(60);
        Assert.Equal(Battle_GiveUp, pages.transitMode);
        Assert.Empty(errors);
    }

    [Fact]
    public void LanguageCannotBeChangedDuringABattle()
    {
        EnterWithBars();
        OpenSettings();
        var common = CommonManager.instance.pageManager;
        common.dataPageOtherMenuSetting.BgmSlider.value = 0.5f;
        Touch("languageButton");
        StepUntil(() => common.transitMode == Common_ConfirmDialogWindow);
        World.Step(60);
        Assert.Contains(ed.GetLanguageData("setting_language_locked"), common.dataPageConfirmDialogWindow.bodyLabel.text);
        Touch("rootPageConfirmDialogWindow/CommonButton(Clone)");
        StepUntil(() => common.transitMode == Common_OtherMenu_Setting);
        Assert.Equal((0.5f, false), (ed.userInfo.bgm, common.dataPageOtherMenuSetting.languageButton.isEnabled));
        Assert.Empty(errors);
    }

    private static void OpenSettings()
    {
        Touch("optionMenuObject");
        WaitFor(SceneList.SceneBattle, Battle_Menu);
        Touch("rootPageBattleMenu/setting");
        StepUntil(static () => CommonManager.instance.pageManager.transitMode == Common_OtherMenu_Setting);
        World.Step(30);
    }

    [Fact]
    public void TouchedIconInTheUnitDetailsIsExplainedForAWhile()
    {
        Enter();
        var unit = GameManager.instance.process.deck.First().front;
        unit.buff.GetBuff(BuffType.CriticalRise).Add(10, 3);
        unit.OpenDetail(pages);
        WaitFor(SceneList.SceneBattle, Battle_CharaDetail);
        var skills = pages.battleCharaDetail.detailScrollAdviser;
        Assert.Equal((2, 0), (skills.max, skills.target));
        Touch("detailScrollAdviser/next");
        StepUntil(() => skills.target == 1, "the next skill");
        Touch("rootPageBattleCharaDetail/effectStatusManager");
        string effect = Explained();
        Assert.NotNull(effect);
        Touch("rootPageBattleCharaDetail/abilityIconMgr");
        Assert.DoesNotContain(Explained(), new[] { null, effect });
        World.Step(240);
        Assert.Null(Explained());
        Assert.Empty(errors);

        static string Explained() => World.FindAll<Popup>().SingleOrDefault(static popup => popup.sceneObject.isActive)?.Title.text;
    }

    [Fact]
    public void ContinuingAfterADefeatCostsOneJewel()
    {
        Enter();
        int again = 0;
        pages.OpenContinueDialog(() => again++, null);
        WaitFor(SceneList.SceneBattle, Battle_ContinueConfirm);
        Touch("rootPageBattleContinueConfirm/yes");
        WaitFor(SceneList.SceneBattle, Battle_Continue);
        uint jewels = ed.getPlayerJewel;
        pages.OnClickContineYes();
        pages.OnClickContineYes(); // while the first request is still running
        WaitFor(SceneList.SceneBattle, Battle_Main);
        Assert.Equal((1, jewels - 1), (again, ed.getPlayerJewel));

        pages.ContinueBattle();
        WaitFor(SceneList.SceneBattle, Battle_ContinueConfirm);
        Touch("rootPageBattleContinueConfirm/no");
        WaitFor(SceneList.SceneBattle, Battle_GiveUpConfirm);
        pages.FailedBattleExit();
        pages.GiveUpBattleExit(); // ignored, since the battle is already over
        WaitFor(SceneList.SceneMission, Mission_Story_Stage_Normal);
        Assert.Equal("", ed.userInfo.hash);
        Assert.Empty(errors);
    }

    [Fact]
    public void GuestIsToldThatTheHostDecidesAndCanLeave()
    {
        EnterAsGuest();
        GameManager.instance.process.phase = GameManager.Phase.GameOver;
        var help = GameManager.instance.container.helpMessage;
        StepUntil(() => help.messageType == BattleHelpMessage.MessageType.HostDecides);
        World.Step(60);
        Assert.Equal((true, BattleHelpMessage.MessageType.HostDecides), (help.isOpen, help.messageType));

        GameManager.instance.connecter.SetReceiveCallBack(null, null, null, static () => Assert.Fail("the host decides that"), null, null);
        Touch("optionMenuObject");
        WaitFor(SceneList.SceneBattle, Battle_Menu);
        Touch("giveUpButtonSetting");
        WaitFor(SceneList.SceneBattle, Battle_GiveUpConfirm);
        Touch("rootPageBattleGiveUp/noButton");
        WaitFor(SceneList.SceneBattle, Battle_Menu);
        Touch("giveUpButtonSetting");
        WaitFor(SceneList.SceneBattle, Battle_GiveUpConfirm);
        Touch("rootPageBattleGiveUp/yesButton");
        WaitFor(SceneList.SceneHome, Home_Home);
        Assert.Empty(errors);
    }

    [Fact]
    public void GuestReturnsHomeWhenTheHostDoesNotContinue()
    {
        EnterAsGuest();
        GameManager.instance.process.CallGameOver();
        StepUntil(static () => CommonManager.instance.pageManager.transitMode == Common_ConfirmDialogWindow);
        World.Step(60);
        Touch("rootPageConfirmDialogWindow/CommonButton(Clone)");
        WaitFor(SceneList.SceneHome, Home_Home);
        Assert.Empty(errors);
    }

    [Fact]
    public void WonMissionShowsTheRewardsOfTheServer()
    {
        Enter();
        uint coins = ed.getPlayerCoin_Unlimit;
        pages.ClearBattleExit();
        WaitFor(SceneList.SceneBattleResult, BattleResult_MainReward);
        var result = ed.missionResultData;
        Assert.Equal((ed.getPlayerCoin_Unlimit - coins, (int)result.rankAfter), ((uint)result.getCoin, (int)ed.getPlayerRank));
        WaitForButton("rootPageBattleResultMainReward/okButton");
        WaitForButton("rootPageBattleResultGetCharaExp/nextButton");
        WaitForButton("rootPageBattleResultGuestReward/okButton");
        WaitForButton("rootPageBattleResultFirstMeeting/okButton");
        WaitFor(SceneList.SceneMission, Mission_Story_Mission_Normal);
        Assert.True(errors.Count == 0, string.Join("\n", errors));
    }

    /// <summary>Touches the button as soon as it appears. Until then, skips the texts and leaves the details of newly met units.</summary>
    private static void WaitForButton(string name)
    {
        bool isTouched = false;
        StepUntil(() =>
        {
            Time.scale = 1; // celebrations take their time
            isTouched = isTouched || Finger.Click(name, World.Step) == null;
            if (isTouched) return true;
            if (SceneManager.IsExsistNowScene(SceneList.SceneUnitDetail)) sm.GetPageManager<UnitDetailPageManager>()?.OnClickNext();
            Finger.Click("375,1330", World.Step);
            return false;
        });
        World.Step(10);
    }
}
