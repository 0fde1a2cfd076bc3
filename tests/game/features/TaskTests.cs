using Net;
using Viewer;
using static SceneList;
using static TransitMode;
using AchievementsCategory = DadododAchievementsAsset.AchievementsCategory;

namespace Tests.Games;

/// <summary>Tasks and their rewards, with a server behind them.</summary>
public sealed class TaskTests : VisitorTest
{
    private static ExternalData ed => ExternalData.instance;
    private static CommonPageManager windows => CommonManager.instance.pageManager;
    private static AchievementsPageManager manager => SceneManager.instance.GetPageManager<AchievementsPageManager>();

    private static void Press(string name)
    {
        World.Step(40);
        string hindrance = Finger.Click(name, World.Step);
        Assert.True(hindrance == null, hindrance);
        World.Step(60);
    }

    private static void WaitForGifts() => StepUntil(static () => windows.transitMode == Common_PaymentItem);

    [Fact]
    public void WaitingRewardsAreReceivedAtOnce()
    {
        visitor.Go(Achievements_PageTopMenu);
        Assert.Equal("1", manager.dataPageRewardTop.UnreceivedCountLabel.text); // for today's login
        Press("ReceiveButton");
        StepUntil(static () => (TransitMode)ed.transitParamTo == Achievements_PageApplyAllRewardConfirm);
        World.Step(60);
        Assert.Contains(" x", manager.dataPageApplyAllRewardConfirm.bodyLabel.text);
        SceneManager.instance.UseBackKeyCallback();
        StepUntil(static () => (TransitMode)ed.transitParamTo == Achievements_PageTopMenu);
        World.Step(60);
        Assert.Equal((0, false), (ed.GetUnreceivedAchievements(static _ => true).Count, manager.dataPageRewardTop.ReceiveButton.isEnabled));
        Assert.Empty(errors);
    }

    [Fact]
    public void SecondTapDoesNotReceiveARewardAgain()
    {
        visitor.Go(Achievements_PageTopMenu);
        var key = ed.GetUnreceivedAchievements(static _ => true).Single();
        TutorialManager.instance.OpenAchievementDialog(ed.GetAchievementsData(key), key);
        World.Step(60);
        for (int i = 0; i < 2; i++) TutorialManager.instance.tpm.OnClickAchievementReceive();
        Assert.Equal(1, HttpConnect.instance.awaited);
        WaitForGifts();
        Assert.Empty(errors);
    }

    /// <summary>An announcement that was closed comes back only when the task is done, or for another task.</summary>
    [Fact]
    public void HomeAnnouncesATaskOnce()
    {
        visitor.Go(Home_Home);
        var home = SceneManager.instance.GetPageManager<HomeManager>();
        UIManager.instance.POPUP_StartQueues();
        StepUntil(static () =>
        {
            UIManager.instance.DequeuePOPUP_Action(); // any other messages of home
            return UIManager.instance.isEndHomePopupAction;
        });
        WebviewPageManager.instance.CloseWebview();
        var tasks = ed.achievementsDataList.Where(static task => task.category == (int)AchievementsCategory.BeginnerPanel).ToList();
        void Announce(int task) => home.UpdateBeginnerAchievementPopup(new((int)AchievementsCategory.BeginnerPanel) { id = (uint)tasks[task].id });
        Announce(2);
        StepUntil(static () => ed.beginnerPopupState == ExternalData.AchievementPopupState.opening);
        var popup = World.FindAll<AchievementsPopup>().Single();
        World.Step(15);
        popup.OnClickAchievementPopupClose(); // while the window still opens
        World.Step(60);
        Assert.Equal((false, ExternalData.AchievementPopupState.closed), (popup.windowBody.isActiveSelf, ed.beginnerPopupState));
        Announce(1);
        StepUntil(static () => ed.beginnerPopupState == ExternalData.AchievementPopupState.opened);
        Assert.Equal((ed.GetAchievementTitle(tasks[1]), BoxData.GetConvertRewardDataToBoxData(tasks[1].rewardData).Count),
            (popup.headerLabel.text, popup.rewardItem.rewardCount));
        foreach (bool isDone in (bool[])[false, true])
        {
            if (isDone) ed.SetAchieved((uint)tasks[1].id);
            Announce(1);
            World.Step(60);
            Assert.Equal((true, isDone), (popup.windowBody.isActiveSelf, popup.receiveButton.isActive));
            SceneManager.instance.BackAction();
            World.Step(2);
            Assert.Contains(World.FindAll<BoxCollider>(), static button => button.sceneObject.name == "presents" && Finger.IsInFront(button));
            World.Step(60);
            Announce(1);
            World.Step(60);
            Assert.False(popup.windowBody.isActiveSelf);
        }
        visitor.Go(Home_MissionStoryCommonTop); // the player has opened another page
        Announce(2);
        World.Step(60);
        Assert.False(popup.windowBody.isActiveSelf);
        visitor.Go(Home_Home);
        World.Step(60);
        Assert.True(popup.windowBody.isActiveSelf);
        TutorialManager.instance.OpenRankAchievementDialog(); // only one window about beginners' tasks at a time
        World.Step(60);
        Assert.False(popup.windowBody.isActiveSelf);
        SceneManager.instance.BackAction();
        World.Step(90);
        Assert.True(popup.windowBody.isActiveSelf);
        foreach (bool hasMore in (bool[])[true, false]) // between two of home's windows, too
        {
            UIManager.instance.isHomeDescriptionEnabled = hasMore;
            World.Step(60);
            Assert.Equal(!hasMore, popup.windowBody.isActiveSelf);
        }
        visitor.Go(Home_MissionStoryCommonTop);
        Assert.EndsWith("covers ButtonTwoParent/close", Finger.Click("ButtonTwoParent/close", World.Step));
        visitor.Go(Home_Home);
        var place = popup.window.transform.localPosition;
        visitor.Go(Shop_MenuTop);
        visitor.Go(Home_Home); // home is built again
        Announce(2);
        World.Step(60);
        Assert.Equal(place, World.FindAll<AchievementsPopup>().Single().window.transform.localPosition);
        visitor.Go(Shop_MenuTop);
        SceneManager.instance.DestroyScene(nameof(SceneList.SceneHome));
        ed.beginnerPopupState = ExternalData.AchievementPopupState.opening; // home was destroyed while the announcement slid in
        visitor.Go(Home_Home);
        home = SceneManager.instance.GetPageManager<HomeManager>();
        Announce(1);
        Assert.Equal(ed.GetAchievementTitle(tasks[1]), World.FindAll<AchievementsPopup>().Single().headerLabel.text);

        SceneManager.instance.BackAction();
        World.Step(2);
        Announce(2);
        World.Step(60);
        SceneManager.instance.BackAction();
        SceneManager.instance.Go(PresentBox_Top); // while the window fades
        ed.SetAchieved((uint)ed.achievementsDataList.Find(static task => task.category == (int)AchievementsCategory.Tutorial).id);
        foreach (var (from, isOffered) in new[] { (Shop_MenuTop, true), (Shop_MenuTop, false), (BattleResult_MainReward, true) }) // the reward of a first task
        {
            visitor.Go(from);
            visitor.Go(Home_Home);
            World.Step(120);
            Assert.Equal(isOffered, World.FindAll<AchievementsPopup>().Single().windowBody.isActiveSelf);
            if (isOffered) SceneManager.instance.BackAction();
            World.Step(120);
        }
        Assert.Empty(errors);
    }

    [Fact]
    public void TaskLinkOpensTheMissionsOfItsStage()
    {
        visitor.Go(Home_Home);
        UIManager.instance.LoadSceneFromString(ExternalData.GetOpenDataFromMaster(1001).scene);
        StepUntil(static () => (TransitMode)ed.transitParamTo == Mission_Story_Mission_Normal);
        Assert.Equal(1001, ed.stageId);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData("to=1402&data=1001&mode=100105", "system_972", Mission_Story_Mission_Normal)] // earlier missions of its stage aren't cleared yet
    [InlineData("to=1402&data=1005", "system_972", Mission_Story_Stage_Normal)]
    [InlineData("to=1404&data=1104", "system_972", Mission_Story_Stage_Normal)] // the hard stage needs the normal one
    [InlineData("to=1408&data=77", "system_973", Mission_Event_Stage)]
    public void LinkToALockedMissionSaysWhyAndOpensTheList(string link, string notice, TransitMode page)
    {
        visitor.Go(Home_Home);
        UIManager.instance.LoadSceneFromString("scene=SceneMission&" + link);
        StepUntil(static () => windows.transitMode == Common_ConfirmDialogWindow);
        Assert.Contains(ed.GetLanguageData(notice).Replace("{0}", ""), windows.dataPageConfirmDialogWindow.bodyLabel.text);
        SceneManager.instance.UseBackKeyCallback();
        StepUntil(() => (TransitMode)ed.transitParamTo == page);
        Assert.Empty(errors);
    }

    [Fact]
    public void TaskTitleNamesTheMissionThatCounts()
    {
        const int thisMission = 2;
        var tasks = ed.achievementsDataList.Where(static task => task.state == thisMission).ToList();
        Assert.NotEmpty(tasks);
        Assert.All(tasks, static task =>
            Assert.Contains(ed.GetLanguageData(ed.GetMissionInfo((uint)task.value2).langMissionTitleId).Split("\u00A0[sub]")[0], ed.GetAchievementTitle(task)));
    }

    /// <summary>A board without a prize that the game knows isn't shown.</summary>
    [Fact]
    public void EachBoardOfPanelsHasAPrize() =>
        Assert.All(ed.achievementsDataList.Where(static task => ExternalData.IsPanelMissionCategory(task.category)).GroupBy(static task => task.category),
            static board => Assert.Single(board, static task => ed.IsExsistAllClearRewardData(task.id)));

    [Fact]
    public void NoticeAboutNewTasksLeadsToThem()
    {
        var guide = TutorialManager.instance;
        foreach (var (open, page) in new (Action, TransitMode)[]
        {
            (guide.OpenRankAchievementDialog, PanelMission_Top),
            (() => guide.OpenRankAllAchievementDialog((int)AchievementsCategory.RankB), Achievements_PageTopMenu),
        })
        {
            visitor.Go(Friend_Menu_Top); // home and the shop may have windows of their own
            open();
            StepUntil(guide.IsOpenDescriptionPage);
            Press("closeBtnParent/CommonButton(Clone):2");
            StepUntil(() => ed.transitParamTo == (uint)page);
        }
        Assert.Empty(errors);
    }

    [Fact]
    public void RewardsOfSeveralTasksAreAddedUpInOneWindow()
    {
        bool isClosed = false;
        visitor.Go(Achievements_PageTopMenu);
        BoxData[] gifts = [.. new[] { 2, 3, 4, 5, 6, 7 }.Select(static kind => new BoxData((GameConfig.PresentItemType)kind, 3))];
        TutorialManager.instance.OpenReceivedRewards([.. gifts, .. gifts], () => isClosed = true);
        World.Step(60);
        var lines = TutorialManager.instance.tpm.GetAllBelow<UILabel>().Where(static label => label.sceneObject.isActive)
            .SelectMany(static label => label.text.Split('\n'));
        Assert.Equal(gifts.Length, lines.Count(static line => line.Contains("x6")));
        SceneManager.instance.BackAction();
        StepUntil(() => isClosed);
        Assert.Empty(errors);
    }

    [Fact]
    public void ReceivedTaskIsListedAsDone()
    {
        visitor.Go(Achievements_PageTopMenu);
        Press("category(Clone)");
        Assert.Equal((AchievementsCategory.RankC, "0/4"), ((AchievementsCategory)ed.achieveCategory, manager.dataPageListHeader.completeNum.text));
        var first = new AchievementKeyData(2001, false);
        Assert.Equal(0, ed.GetAchievementRatio(first));
        ed.achievementData.u_achievement["2001"] = new() { [first.daily_date] = new() { achievement_id = 2001, counter = 4, achieved_flag = 1 } };
        manager.OnClickNotAchieve(); // this page is already open
        visitor.Go(Achievements_PageListNotAchieved);
        Press("task(Clone)"); // tasks with a waiting reward come first
        Assert.True(TutorialManager.instance.IsOpenAchievementPage());
        Assert.True(ed.userInfo.IsSawAchievements(2001));
        Press("close");
        Assert.False(TutorialManager.instance.IsOpenAchievementPage());
        ed.achievementData.u_achievement["2001"][first.daily_date].send_flag = 1;
        Press("achieve");
        Assert.Equal(1, manager.dataPageListNotAchieved.achievementsRewardList.max);
        Assert.False(manager.dataPageListNotAchieved.MessageBox.isActiveSelf);
        Assert.True(ed.ExistNewAchievementInCategory((int)AchievementsCategory.RankC)); // the other tasks haven't been opened yet
        Assert.Empty(errors);
    }

    [Fact]
    public void TaskWindowDoesNotCoverTheNoticeOfALostConnection()
    {
        using var road = new BreakingRoad(server.address) { lost = "achievement/get" };
        ExternalData.nm.kvqURL = road.address;
        ed.achieveCategory = (int)AchievementsCategory.Daily;
        visitor.Go(Achievements_PageListNotAchieved);
        Press("task(Clone)"); // today's login
        Press("receiveButton");
        StepUntil(static () => CommonManager.instance.isOpenNetworkErrorDialog);
        road.lost = null;
        Press("rootPageNetworkError/CommonButton(Clone)");
        WaitForGifts();
        Assert.Empty(errors);
    }

    /// <summary>Otherwise, the results of a mission would wait forever for the window that the notice has replaced.</summary>
    [Fact]
    public void NoticeOfALostPictureWaitsUntilTheRewardIsRead()
    {
        bool isRead = false;
        CommonManager.instance.OpenPaymentDialog(ExternalData.PaymentItemType.SubMissionClear, "", [new BoxData(GameConfig.PresentItemType.Coin, 3)],
            () => isRead = true);
        ABRManager.instance.StartRoutine(ABRManager.AskToRetry());
        World.Step(60);
        SceneManager.instance.BackAction();
        Assert.True(isRead);
        StepUntil(static () => CommonManager.instance.isOpenNetworkErrorDialog);
        Assert.Empty(errors);
    }

    [Fact]
    public void ReceivingAllPanelsOfABoardGivesItsPrize()
    {
        Reach(AchievementsCategory.BeginnerPanel, isPaid: false);
        visitor.Go(PanelMission_Top);
        var boards = SceneManager.instance.GetPageManager<PanelMissionPageManager>().PanelMissionFieldListItemList;
        Assert.Equal(3, boards.Count); // other boards are open, too
        var board = boards[0];
        Assert.Equal(ed.GetLanguageData("tasks_reward"), board.changeText.text);
        Press("panel(Clone)");
        WaitForGifts();
        SceneManager.instance.UseBackKeyCallback();
        World.Step(30);
        Assert.Equal((9, true), (ed.GetUnreceivedAchievements(static _ => true).Count(static key => key.achievement_id > 11000 - 1),
            board.allGetButton.isEnabled));
        var roll = SceneManager.instance.GetPageManager<PanelMissionPageManager>().panelMissionRollListAdviser;
        Assert.False(roll.waitingMark.isActiveSelf);
        Pupil.Pull(new(200, 0), new(-200, 0)); // turns the boards as the arrow does
        World.Step(60);
        Assert.True(roll.waitingMark.isActiveSelf); // marks the way back to the board
        roll.OnBannerLeftButton();
        World.Step(60);
        Press("allGetButton");
        StepUntil(TutorialManager.instance.IsOpenDescriptionPage); // the sum of their rewards
        World.Step(30);
        Assert.False(board.completeStampObj.isActiveSelf);
        SceneManager.instance.BackAction();
        WaitForGifts();
        Assert.True(board.completeStampObj.isActiveSelf);
        SceneManager.instance.BackAction();
        World.Step(30);
        Assert.False(SceneManager.instance.isTransitMaskCollider);
        Assert.True(ed.isPanelMissionActive);
        foreach (var others in (AchievementsCategory[])[AchievementsCategory.Panel, AchievementsCategory.Panel2, AchievementsCategory.Panel3]) Reach(others, isPaid: true);
        Assert.True(ed.isPanelMissionActive); // an event's board stays as long as the event
        foreach (var open in ExternalData.nm.startUpData.m_achievement_open.Values.Where(static open => !TimeUtility.IsStandingEvent(open.ed_date)))
            open.ed_date = TimeUtility.GetNow().AddDays(-1);
        Assert.False(ed.isPanelMissionActive);
        Assert.Empty(errors);
    }

    /// <summary>Otherwise, the page would already be closed when the reward comes, and couldn't show it.</summary>
    [Fact]
    public void PanelThatIsReleasedAfterTheBackKeyKeepsItsReward()
    {
        Reach(AchievementsCategory.BeginnerPanel, isPaid: false);
        visitor.Go(PanelMission_Top);
        int waiting = ed.GetUnreceivedAchievements(static _ => true).Count;
        var panel = Finger.PointOf(World.FindAll<PanelMissionListItem>().Select(static panel => panel.Get<BoxCollider>()).First(Finger.IsInFront));
        Touches.Press(0, panel);
        World.Step(4);
        SceneManager.instance.BackAction();
        World.Step(2);
        Touches.Release(0, panel);
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneHome));
        World.Step(60);
        Assert.Equal(waiting, ed.GetUnreceivedAchievements(static _ => true).Count);
        Assert.Empty(errors);
    }

    private static void Reach(AchievementsCategory board, bool isPaid)
    {
        foreach (var task in ed.GetAchievementCategoryMasterOpenDataList((int)board))
            ed.achievementData.u_achievement[$"{task.id}"] = new()
            {
                [AchievementData.daily_date_default] = new() { achievement_id = (uint)task.id, achieved_flag = 1, send_flag = (byte)(isPaid ? 1 : 0) },
            };
    }

    [Fact]
    public void QuestionReplacesAnExplanationAndDelaysItsCallback()
    {
        visitor.Go(Home_Home);
        var guide = TutorialManager.instance;
        int closed = 0;
        guide.OpenHelpWindow(ed.GetHelpMainDataList()[0].m_subDirectory[0], () => closed++);
        World.Step(60);
        Assert.True(guide.IsOpenDescriptionPage());
        CommonManager.instance.OpenConfirmFrameWindow(CommonManager.ConfirmFrameWindowType.NoUnitDropAdress, static close => close());
        World.Step(60);
        Assert.Equal((false, true, 0), (guide.IsOpenDescriptionPage(), CommonManager.instance.isOpenCommonDialogOpen, closed));
        SceneManager.instance.UseBackKeyCallback();
        World.Step(60);
        Assert.Equal((false, 1), (CommonManager.instance.isOpenCommonDialogOpen, closed));
        Assert.Empty(errors);
    }

    [Fact]
    public void FinishedTaskIsAnnouncedAfterThePageHasExplainedItself()
    {
        var guide = TutorialManager.instance.tpm;
        SceneManager.instance.Go(Arena_Top);
        StepUntil(static () => SceneManager.instance.isTransiting);
        guide.AddAchievementTelop([new(2001, false)]);
        StepUntil(() => guide.isOpenDescriptionDisplay);
        World.Step(60);
        SceneManager.instance.BackAction();
        StepUntil(() => guide.transitMode == Tutorial_AchievementTelop);
        Assert.Empty(errors);
    }

    [Fact]
    public void FinishedTasksAreAnnouncedOneAfterAnother()
    {
        visitor.Go(Home_Home);
        var guide = TutorialManager.instance.tpm;
        guide.AddAchievementTelop([new(2001, false), new(11000, false), new(2003, false)]); // a whole board has a celebration of its own
        var told = new List<string>();
        for (int i = 0; i < 900; i++)
        {
            World.Step();
            string text = guide.dataPageAchievementTelop.messageLabel.text;
            if (guide.transitMode == Tutorial_AchievementTelop && !told.Contains(text)) told.Add(text);
        }
        Assert.Equal([ed.GetAchievementTitle(ed.GetAchievementsData(new(2001, false))),
            ed.GetAchievementTitle(ed.GetAchievementsData(new(2003, false)))], told);
        guide.AddAchievementTelop([new(1001, false), new(2001, false)]); // a beginner's task is announced first, in a window of its own
        World.Step(200);
        Assert.Equal((Tutorial_None, true), (guide.transitMode, guide.hasAchievementTelop));
        Assert.Empty(errors);
    }
}
