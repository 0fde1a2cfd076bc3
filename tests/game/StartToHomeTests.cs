namespace Tests.Games;

/// <summary>Goes from the start of the program to home on the real server, by touching buttons where they are drawn.</summary>
public sealed class StartToHomeTests : WalkingTest
{
    /// <summary>Checks that home never appears with the window that it should only open later.</summary>
    protected override void Watch()
    {
        if (!SceneManager.IsExsistNowScene(SceneList.SceneHome)) return;
        var home = sm.GetPageManager<HomeManager>();
        Assert.False(home != null && home.rootPageHomeMissionStoryCommonTop.sceneObject.isActive && CommonManager.instance.systemFade.cover.color.a < 1);
    }

    private void WaitForBox(int presents)
    {
        WaitFor(() => World.FindAll<PresentItem>().Count == presents, $"a box with {presents} presents");
        World.Step(30);
    }

    /// <summary>Takes a present that fits, one that doesn't, and then all of them.</summary>
    private void TakePresents()
    {
        int added = 0;
        NetworkManager.instance.AddBox(new()
        {
            ["1"] = new() { type = (uint)GameConfig.PresentItemType.Coin, num = 500 },
            ["2"] = new() { type = (uint)GameConfig.PresentItemType.Charactor, num = 1, chara_id = 10042 },
            ["3"] = new() { type = (uint)GameConfig.PresentItemType.FriendPoint, num = 99_999 },
            ["4"] = new() { type = (uint)GameConfig.PresentItemType.Jewel, num = 3 },
        }, answer => added = answer.status_code);
        WaitFor(() => added == 200, "presents");
        World.Step(30);
        Touch("presents");
        WaitFor(SceneList.ScenePresentBox, TransitMode.PresentBox_Top);
        WaitForBox(6); // with two of the login bonus
        Touch("present(Clone)"); // the latest
        WaitFor(SceneList.ScenePresentBox, TransitMode.PresentBox_Confirm);
        Touch("rootPagePresentBoxConfirm/CommonButton(Clone)");
        WaitFor(SceneList.ScenePresentBox, TransitMode.PresentBox_Top);
        WaitForBox(5);
        Touch("present(Clone)");
        WaitFor(SceneList.ScenePresentBox, TransitMode.PresentBox_Error);
        Touch("rootPagePresentBoxError/CommonButton(Clone)");
        WaitFor(SceneList.ScenePresentBox, TransitMode.PresentBox_Top);
        WaitForBox(5);
        Touch("allGetButton");
        WaitFor(SceneList.ScenePresentBox, TransitMode.PresentBox_AllConfirm);
        Touch("rootPagePresentBoxAllConfirm/CommonButton(Clone)");
        WaitFor(SceneList.ScenePresentBox, TransitMode.PresentBox_Top);
        WaitForBox(1);
        Assert.Equal(4000u, ExternalData.instance.userInfo.playerData.u_status.coin);
        Assert.Empty(errors);
        sm.BackAction();
        WaitFor(SceneList.SceneHome, TransitMode.Home_Home);
    }

    [Fact]
    public void NewPlayerReachesHomeAndCanReturnLater()
    {
        SignUp(Touch);
        WaitFor(() => World.FindAll<LoginBonusItem>().Count(static day => day.isToday && day.stamp.sceneObject.isActiveSelf) == 2, "today's stamps");
        World.Step(90);
        sm.BackAction(); // does the same as its button
        WaitFor(SceneList.SceneHome, TransitMode.Home_Home);
        Assert.Equal("Hana", ExternalData.instance.getPlayerName);
        var bars = CommonManager.instance.pageManager;
        Assert.True(bars != null && bars.dataPageCommon.header.sceneObject.isActive, "bars");
        Assert.Equal("3,000", bars.dataPageCommon.header.coin.text);
        WaitFor(() => sm.GetPageManager<HomeManager>().dataPageHome.turnTable.GetChildCount == 1, "the leader's picture");
        Assert.Empty(errors);

        SettleAtHome();
        GoToDeparture();
        Assert.True(ExternalData.instance.userInfo.isFriendData);
        foreach (var (scene, page) in ((SceneList, TransitMode)[])[(SceneList.SceneFriend, TransitMode.Friend_Top_Support),
            (SceneList.SceneMission, TransitMode.Mission_PlayMode), (SceneList.SceneMission, TransitMode.Mission_Story_Mission_Normal),
            (SceneList.SceneMission, TransitMode.Mission_Story_Stage_Normal), (SceneList.SceneHome, TransitMode.Home_Home)])
        {
            sm.BackAction();
            WaitFor(scene, page);
        }
        WaitFor(() => TutorialManager.instance.IsOpenDescriptionPage(), "the beginner's tasks"); // on the first day, each visit opens one window
        World.Step(30);
        Touch("closeBtnParent/CommonButton(Clone)"); // the other button opens the tasks
        World.Step(30);

        TakePresents();

        // The back key leads to the title screen after a confirmation.
        World.Step(60);
        sm.BackAction();
        World.Step(60);
        Assert.Equal(TransitMode.Common_DialogWindow, bars.transitMode);
        Touch("rootPageDialogWindow/CommonButton(Clone):2");
        WaitFor(SceneList.SceneNotes, TransitMode.Notes_Top);
        Assert.Empty(errors);

        ComeBack();
        WaitFor(SceneList.SceneHome, TransitMode.Home_Home);
        Assert.Equal("Hana", ExternalData.instance.getPlayerName);
        Assert.Empty(errors);
    }
}
