namespace Tests.Games;

/// <summary>Home, for a player who has finished the lessons.</summary>
public sealed class HomeVisitTests : VisitorTest
{
    [Fact]
    public void TouchBesideTheFrontCardTurnsTheTable()
    {
        StepUntil(static () => SceneManager.instance.IsExistBackKeyCallback());
        SceneManager.instance.UseBackKeyCallback(); // closes the hint about today's letter
        World.Step(60);
        var table = World.FindAll<TurnTable>().Single();
        var front = Front();
        foreach (var (side, isLeader) in new[] { (table.data.right, false), (table.data.left, true) })
        {
            var point = Camera.Seeing(table.sceneObject.layer).ToScreen(side.transform.ToWorld(side.center));
            Touches.Press(0, point);
            World.Step(4);
            Touches.Release(0, point);
            StepUntil(() => (Front() == front) == isLeader);
        }
        // The cards beside the front one cover no buttons.
        foreach (string button in new[] { "mail", "panelMissionObj" })
            Assert.True(UIPanel.Find(World.Find(button).transform).sceneObject.age > UIPanel.Find(table.transform).sceneObject.age);
        Assert.Empty(errors);

        UIWidget Front() => table.GetAllBelow<UIWidget>().Where(card => card.transform.parent == table.transform && card.name == "card")
            .MinBy(static card => card.transform.localPosition.z);
    }

    [Fact]
    public void EscapeAsksWhetherToQuitAndASecondOneSaysNo()
    {
        StepUntil(static () => SceneManager.instance.IsExistBackKeyCallback());
        SceneManager.instance.UseBackKeyCallback(); // closes the hint about today's letter
        World.Step(60);
        for (int gap = 0; gap < 30; gap = gap * 2 + 1)
        {
            Escape();
            World.Step(gap);
            Escape();
            World.Step(60);
            Assert.False(CommonManager.instance.isOpenCommonDialogOpen, $"{gap} frames");
        }
        Escape();
        World.Step(60);
        Assert.True(CommonManager.instance.isOpenCommonDialogOpen);
        Assert.Empty(errors);

        static void Escape()
        {
            Keys.Press(Key.Back);
            Keys.Release(Key.Back);
        }
    }

    /// <summary>Home asks for new messages by itself. The sign of a request would close the question.</summary>
    [Fact]
    public void QuestionStaysOpenWhileTheSessionIsRenewed()
    {
        StepUntil(static () => SceneManager.instance.IsExistBackKeyCallback());
        SceneManager.instance.UseBackKeyCallback(); // closes the hint about today's letter
        World.Step(60);
        SceneManager.instance.BackAction();
        World.Step(60);
        string session = ExternalData.instance.getSSId;
        BeginServerAnew();
        StepUntil(() => ExternalData.instance.getSSId != session);
        World.Step(60);
        Assert.Equal(TransitMode.Common_DialogWindow, CommonManager.instance.pageManager.transitMode);
        Assert.Empty(errors);
    }

    /// <summary>A finger that is already down when another scene begins to open can still tap something on the old page.</summary>
    [Fact]
    public void TapOnAClosingPageDoesNotChangeTheNextScene()
    {
        for (int frames = 0; frames < 20; frames += 2)
        {
            visitor.Go(TransitMode.Home_Home);
            SceneManager.instance.Go(TransitMode.UnitMenu_Top);
            World.Step(frames);
            SceneManager.instance.Go(TransitMode.Home_Image);
            World.Step(120);
            Assert.Equal(SceneManager.instance.nowScene.to, (uint)SceneManager.instance.GetNowSceneCache().transitMode);
        }
        Assert.Empty(errors);
    }

    [Fact]
    public void SecondDaysLetterIsShownOnTheWayHome()
    {
        var nm = NetworkManager.instance;
        Server.Clock.Ahead = TimeSpan.FromDays(1);
        MustAnswer(heard => nm.StartUp(heard, static failure => throw failure));
        NetworkManager.assetbundleURL = ""; // the shipped files are enough
        MustAnswer(nm.Auth);
        MustAnswer(nm.Date);
        ExternalData.instance.userInfo.SetLastAccessDay();
        SceneManager.instance.Go(TransitMode.DownLoader_DownLoader);
        StepUntil(static () => CommonManager.instance.pageManager.transitMode == TransitMode.Common_SpecialLoginBonusWindow);
        World.Step(60);
        Assert.Equal(0, World.FindAll<SpecialLoginBonusItem>().FindIndex(static day => day.isToday)); // there is no letter on the first day
        Assert.Null(Viewer.Finger.Click("rootPageSpecialLoginBonusWindow/closeButton", World.Step));
        int frames = 0;
        StepUntil(() =>
        {
            if (++frames % 60 == 0) SceneManager.instance.BackAction(); // closes the other bonuses, which depend on the day
            return SceneManager.IsExsistNowScene(SceneList.SceneHome);
        });
        Assert.Empty(errors);
    }

    /// <summary>Another notice may open at the same midnight.</summary>
    [Fact]
    public void NewDayNoticeComesBackUntilItIsRead()
    {
        StepUntil(static () => SceneManager.instance.IsExistBackKeyCallback());
        SceneManager.instance.UseBackKeyCallback();
        World.Step(60);
        ExternalData.instance.userInfo.lastAccessDay--;
        foreach (bool isRead in (bool[])[false, true])
        {
            SceneManager.instance.Go(TransitMode.Mission_Story_Stage_Normal);
            StepUntil(static () => CommonManager.instance.isOpenCommonDialogOpen);
            if (!isRead) CommonManager.instance.OpenConfirmDialog(CommonManager.ConfirmDialogType.NoSearchMultiRoomList, static close => close());
            World.Step(60);
            Assert.True(ExternalData.instance.isNextDay);
            SceneManager.instance.UseBackKeyCallback();
            StepUntil(static () => !CommonManager.instance.isOpenCommonDialogOpen);
            Assert.Equal(!isRead, ExternalData.instance.isNextDay);
        }
        Assert.Empty(errors);
    }

    /// <summary>A server that has restarted with new tables has lost all sessions, too.</summary>
    [Fact]
    public void UpdateIsToldOnceAndKeepsChangedTeams()
    {
        var store = ExternalData.instance;
        visitor.Go(TransitMode.Arena_Top);
        World.Step(100);
        var team = store.userInfo.playerData.u_chara_team_pvp.Values.First();
        (team.member1_chara_no, team.member2_chara_no) = (team.member2_chara_no, team.member1_chara_no);
        BeginServerAnew();
        NetworkManager.instance.main_revision--;
        SceneManager.instance.Go(TransitMode.OtherMenu_Top);
        StepUntil(static () => CommonManager.instance.isOpenCommonDialogOpen);
        World.Step(60);
        SceneManager.instance.UseBackKeyCallback();
        StepUntil(() => (TransitMode)store.transitParamTo == TransitMode.Boot_Top);
        Assert.False(store.ModifiedCharaTeamPvPData());
    }

    /// <summary>The links fail because the unit list is full and because there are no phantoms today.</summary>
    [Fact]
    public void NewsStayOpenIfALinkCannotBeFollowed()
    {
        StepUntil(static () => SceneManager.instance.IsExistBackKeyCallback());
        SceneManager.instance.UseBackKeyCallback();
        World.Step(60);
        ExternalData.instance.userInfo.playerData.u_status.chara_list_max = 0;
        NetworkManager.instance.pvpTopData = new();
        var news = WebviewPageManager.instance;
        bool isRestTold = false;
        news.OpenNewsInfoWebview();
        UIManager.instance.EnqueuePOPUP_Action(() => isRestTold = true);
        foreach (string link in (string[])["app?scene=SceneMission&to=1408&data=2002", "app?scene=CommonManager&to=60"])
        {
            StepUntil(() => news.isOpenWebview);
            WebViewManager.instance.webviewSceneToClientScene(TransitParam.GetSceneJumpParam(link));
            StepUntil(static () => CommonManager.instance.isOpenCommonDialogOpen);
            World.Step(60);
            Assert.False(news.isOpenTransitWebview);
            SceneManager.instance.BackAction();
        }
        StepUntil(() => news.isOpenWebview);
        Assert.False(isRestTold);
        news.OnClickWebviewClose();
        Assert.True(isRestTold);

        // If the player leaves home, the waiting messages are dropped.
        isRestTold = false;
        UIManager.instance.EnqueuePOPUP_Action(() => isRestTold = true);
        SceneManager.instance.Go(TransitMode.Mission_Story_Stage_Normal);
        StepUntil(static () => CommonManager.instance.isOpenCommonDialogOpen);
        UIManager.instance.DequeuePOPUP_Action();
        Assert.False(isRestTold);
        Assert.Empty(errors);
    }

    /// <summary>The link leads to a page whose back button leads home, so the player doesn't return to the news.</summary>
    [Fact]
    public void NewsDoNotOpenLongAfterOneOfTheirLinks()
    {
        StepUntil(static () => SceneManager.instance.IsExistBackKeyCallback());
        SceneManager.instance.UseBackKeyCallback();
        World.Step(60);
        ExternalData.instance.userInfo.IsFirstNewsOfDay(); // otherwise, home would open them again
        var news = WebviewPageManager.instance;
        news.OpenNewsInfoWebview();
        StepUntil(() => news.isOpenWebview);
        WebViewManager.instance.webviewSceneToClientScene(new(SceneList.ScenePresentBox, TransitMode.PresentBox_Top));
        foreach (var page in (TransitMode[])[TransitMode.PresentBox_Top, TransitMode.UnitDetail_Status])
        {
            visitor.Go(page);
            SceneManager.instance.BackAction();
            StepUntil(static () => SceneManager.instance.GetNowSceneCache() is HomeManager { isReady: true } && !SceneManager.instance.isTransiting);
            World.Step(60);
            Assert.False(news.isOpenTransitWebview, $"after {page}");
        }
        Assert.Empty(errors);
    }

    [Fact]
    public void ClearedChapterIsNotAnnouncedAsNew()
    {
        const int Announced = 1003, Round = 60 * 30; // long enough to show each chapter once
        var choice = SceneManager.instance.GetPageManager<HomeManager>().storyChoice;
        foreach (bool isCleared in (bool[])[false, true])
        {
            ExternalData.instance.progressStoryStages[Announced] = isCleared;
            visitor.Go(TransitMode.Home_MissionStoryCommonTop);
            bool isCalledNew = false;
            for (int frame = 0; frame < Round; frame++)
            {
                World.Step();
                isCalledNew |= choice.newChapter.isActiveSelf;
            }
            Assert.Equal(!isCleared, isCalledNew);
            visitor.Go(TransitMode.Home_Home);
        }

        // Nor are chapters that aren't marked to be announced.
        foreach (var stage in ExternalData.instance.GetStageDatas(GameConfig.StageCategory.Story)) stage.pickUp = false;
        visitor.Go(TransitMode.Home_MissionStoryCommonTop);
        World.Step(60);
        Assert.Equal(("", false), (choice.flavorText.text, choice.picture.enabled));
    }

    [Fact]
    public void LockedHardStorySaysWhatUnlocksIt()
    {
        ExternalData.instance.progressHardStages.Clear();
        visitor.Go(TransitMode.Home_MissionStoryCommonTop);
        World.Step(60);
        World.Find("storyChoice").FindBelow("hardLock").Send("OnClick");
        StepUntil(static () => CommonManager.instance.isOpenCommonDialogOpen);
        Assert.Equal((uint)TransitMode.Home_MissionStoryCommonTop, ExternalData.instance.transitParamTo);
        Assert.Empty(errors);
    }

    [Fact]
    public void LotteryPrizeIsAnnouncedOnce()
    {
        StepUntil(static () => SceneManager.instance.IsExistBackKeyCallback());
        SceneManager.instance.UseBackKeyCallback();
        World.Step(60);
        var store = ExternalData.instance;
        uint lottery = (uint)store.lotteryTicketDataList[0].id;
        store.userInfo.playerData.u_lottery_win = new() { [$"{lottery}"] = new() { ["1"] = new() { lottery_id = lottery, reward_id = 1, num = 1 } } };
        TutorialManager.instance.OpenLotteryWinDisplay(store.GetLotteryWinMessage(false));
        World.Step(60);
        Assert.True(TutorialManager.instance.IsOpenDescriptionPage());
        SceneManager.instance.UseBackKeyCallback();
        StepUntil(() => store.GetLotteryWinMessage(false) == "");
        Assert.Empty(errors);
    }

    [Fact]
    public void HomeOffersTheFreeLetterOnceADay()
    {
        StepUntil(static () => SceneManager.instance.IsExistBackKeyCallback());
        SceneManager.instance.UseBackKeyCallback();
        World.Step(60);
        var windows = TutorialManager.instance;
        windows.tpm.OpenNowDailyOnceDescriptionWindow();
        World.Step(60);
        windows.GetAllBelow<CommonButton>().Single(static button => button.label.text == ExternalData.instance.GetLanguageData("common_name_3")).callback();
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneGacha));
        World.Step(60);
        Assert.True(GashaOffer.FindOpen()[SceneManager.instance.GetPageManager<GashaPageManager>().drawList.target].free != null);
        visitor.Go(TransitMode.Home_Home);
        windows.tpm.OpenNowDailyOnceDescriptionWindow();
        World.Step(60);
        Assert.False(windows.IsOpenDescriptionPage());
        Assert.Empty(errors);
    }
}
