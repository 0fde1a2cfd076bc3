using Server;
using Viewer;

namespace Tests.Games;

/// <summary>The news window, with the pages of the real server.</summary>
public sealed class NewsTests : WorldTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("players").FullName;
    private readonly LocalServer server;

    private static WebviewPageManager Web => WebviewPageManager.instance;

    public NewsTests()
    {
        server = LocalServer.Start(folder);
        NetworkManager.instance.kvqURL = server.address;
        SceneManager.GoWithoutOverlay();
        ProjectManager.Create().CreateWebviewManager();
        World.Step(3);
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void NewsOpenOnceADayAndDelayTheNextWindow()
    {
        TimeUtility.SetServerTime(new(2026, 5, 5));
        ExternalData.instance.userInfo.isBeginnerPanelMission = true;
        var windows = UIManager.instance;
        windows.POPUP_StartQueues();
        StepUntil(static () => Web.isOpenWebview);
        Assert.False(windows.isEndHomePopupAction);
        World.Step();
        Assert.Null(Finger.Click("newEventButtonSprite", World.Step));
        StepUntil(static () => WebViewManager.instance.previousURL.EndsWith("news_division=2"));
        World.Step(5);
        Assert.Null(Finger.Click("closeButton", World.Step));
        World.Step(60);
        Assert.Equal((true, false, false), (windows.isEndHomePopupAction, Web.isOpenTransitWebview, Web.isOpenWebviewActivePage));

        ExternalData.instance.RestartExternalDataInfo(); // the game starts again
        windows.POPUP_StartQueues();
        World.Step(60);
        Assert.False(Web.isOpenTransitWebview);
        TimeUtility.SetServerTime(new(2026, 5, 6));
        windows.POPUP_StartQueues();
        StepUntil(static () => Web.isOpenWebview);
        Assert.Empty(errors);
    }

    [Fact]
    public void NewsCanBeClosedWithoutAServer()
    {
        server.Dispose();
        Web.OpenNewsDetailWebview(1);
        StepUntil(static () => Web.isOpenWebview);
        World.Step();
        Assert.Null(Finger.Click("closeButton", World.Step));
        World.Step(60);
        Assert.False(Web.isOpenWebviewActivePage);
    }

    /// <summary>The notice would lie below the news, where it can't be touched.</summary>
    [Fact]
    public void FullDiskNoticeWaitsUntilTheNewsAreClosed()
    {
        ProjectManager.Create().CreateCommonManager();
        Web.OpenNewsDetailWebview(1);
        StepUntil(static () => Web.isOpenWebview);
        Preferences.Save(); // finishes a save that is under way
        var taken = Directory.CreateDirectory(Path.Combine(Folders.data, $"preferences.json.{Environment.ProcessId}.new")); // acts like a full disk
        Preferences.Set("outage", 1);
        Preferences.Save();
        World.Step(600);
        Assert.True(CommonManager.instance.isFree);
        Assert.Null(Finger.Click("closeButton", World.Step));
        StepUntil(static () => !CommonManager.instance.isFree);
        taken.Delete();
        Preferences.Save();
    }
}
