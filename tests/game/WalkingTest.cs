using Server;
using Viewer;

namespace Tests.Games;

/// <summary>Base class for tests that play the whole game on the real server, by touching buttons where they are drawn.</summary>
public abstract class WalkingTest : WorldTest
{
    protected readonly string folder = Directory.CreateTempSubdirectory("players").FullName;
    protected LocalServer server;
    /// <summary>The proxy in front of the server.</summary>
    protected readonly BreakingRoad road;

    protected static SceneManager sm => SceneManager.instance;

    /// <param name="hasLessons">Whether new players start with the tutorial, as in the game itself.</param>
    protected WalkingTest(bool hasLessons = false)
    {
        server = LocalServer.Start(folder, hasEditors: true, hasLessons: hasLessons);
        road = new(server.address);
        NetworkManager.ownServer = road.address;
        AssetBundleCaching.CleanCache();
    }

    public override void Dispose()
    {
        NextRun.Begin(); // so that other tests don't request bundles from this server
        NetworkManager.ownServer = null;
        road.Dispose();
        server.Dispose();
        Clock.Ahead = default;
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Waits until a page is open and nothing moves. The time limit only matters for failing tests.</summary>
    protected void WaitFor(SceneList scene, TransitMode page)
    {
        WaitFor(() => SceneManager.IsExsistNowScene(scene) && sm.GetNowSceneCache() != null && sm.GetNowSceneCache().isReady
            && sm.GetNowSceneCache().transitMode == page && sm.GetNowSceneCache().IsAllPageIn(), $"{scene} {page}");
        Rest(30);
    }

    private void Rest(int frames)
    {
        int still = 0;
        WaitFor(() => (still = isHeldUp ? 0 : still + 1) > frames, "a rest");
    }

    protected static bool IsLostShown => PreCommonManager.isInstance && PreCommonManager.instance.pageManager.transitMode == TransitMode.PreCommon_NetworkError
        || CommonManager.isInstance && CommonManager.instance.isOpenNetworkErrorDialog;

    /// <summary>After a failed retry, the notice has a second button, to leave.</summary>
    protected static void TryAgain()
    {
        bool hasWayOut = CommonManager.isInstance && CommonManager.instance.pageManager.dataPageNetworkError is { isNoButton: true };
        Touch("rootPageNetworkError/CommonButton(Clone)" + (hasWayOut ? ":2" : ""));
    }

    /// <summary>Whether the player retries whenever a connection is lost.</summary>
    protected bool isPatient;

    private int seen;

    /// <summary>Whether the notice of a lost connection covers the scene. News that are open in front of it are read first.</summary>
    private bool isHeldUp => isPatient && IsLostShown && !(WebviewPageManager.instance is var web && web != null && web.isOpenWebview);

    protected void WaitFor(Func<bool> isThere, string what)
    {
        for (int frame = 0; !isThere(); frame++)
        {
            World.Step();
            Watch();
            var shown = sm.GetNowSceneCache();
            if (frame > MostFrames)
                Assert.Fail($"{what} doesn't open: {(PreCommonManager.isInstance ? PreCommonManager.instance.pageManager.transitMode : "")} {sm.nowScene?.scene} {(shown == null ? "" : shown.transitMode)} {string.Join("\n", errors)}");
        }
    }

    /// <summary>Called for each frame of waiting. Handles what may appear meanwhile.</summary>
    protected virtual void Watch()
    {
        if (!isHeldUp) seen = 0;
        else if (++seen == 60)
        {
            seen = 0; // the next notice may appear at once
            TryAgain();
        }
    }

    protected static void Touch(string name)
    {
        string hindrance = Finger.Click(name, World.Step);
        Assert.True(hindrance == null, hindrance);
        World.Step(10);
    }

    /// <summary>Closes the windows that open on a new player's first visit of home: the news and the first task. Others open later, one at a time.</summary>
    protected void SettleAtHome()
    {
        WaitFor(() => WebviewPageManager.instance.isOpenWebview, "the news");
        WebviewPageManager.instance.OnClickWebviewClose();
        WaitFor(() => ExternalData.instance.beginnerPopupState == ExternalData.AchievementPopupState.opened, "the first task");
        Rest(60);
        Touch("ButtonTwoParent/close");
        WaitFor(() => ExternalData.instance.beginnerPopupState == ExternalData.AchievementPopupState.closed, "home");
    }

    /// <summary>Goes from home to the first mission, with the first helper.</summary>
    protected void GoToDeparture()
    {
        Touch("bg");
        WaitFor(SceneList.SceneMission, TransitMode.Mission_Story_Stage_Normal);
        Touch("stage_row(Clone)");
        WaitFor(SceneList.SceneMission, TransitMode.Mission_Story_Mission_Normal);
        Touch("mission_row(Clone)");
        WaitFor(SceneList.SceneMission, TransitMode.Mission_PlayMode);
        Touch("soloButton");
        WaitFor(SceneList.SceneFriend, TransitMode.Friend_Top_Support);
        Touch("friend_row(Clone)");
        WaitFor(SceneList.SceneLocation, TransitMode.Location_Top_mission_Solo_Setting);
    }

    /// <summary>Goes from the start of the program to the first login bonus.</summary>
    /// <param name="ask">Touches a button that sends a request.</param>
    protected void SignUp(Action<string> ask)
    {
        TakeAName(ask);
        AgreeToDownload(ask);
        WaitFor(SceneList.SceneDownLoader, TransitMode.DownLoader_LoginBonus);
    }

    /// <summary>Restarts the program as an existing player, up to the touch on the title screen.</summary>
    protected void ComeBack()
    {
        NextRun.Begin();
        NetworkManager.ownServer = road.address;
        Scenes.Load("SceneLauncher");
        WaitFor(SceneList.SceneNotes, TransitMode.Notes_Top);
        World.Step(20);
        Touch("tap");
        WaitFor(SceneList.SceneTitle, TransitMode.Title_Title);
        Touch("375,1167"); // on a banner that opens no page of its own
    }

    protected void AgreeToDownload(Action<string> ask)
    {
        WaitFor(() => CommonManager.instance.pageManager.transitMode == TransitMode.Common_DialogWindow, "the size of the download");
        World.Step(60);
        ask("rootPageDialogWindow/CommonButton(Clone):2");
    }

    protected void TakeAName(Action<string> ask)
    {
        Scenes.Load("SceneLauncher");
        WaitFor(SceneList.SceneBoot, TransitMode.Boot_SelectCountry);
        Touch("okButtonSetting");
        WaitFor(SceneList.SceneBoot, TransitMode.Boot_SelectLanguage);
        Touch("okButtonSetting");
        WaitFor(SceneList.SceneBoot, TransitMode.Boot_SelectConfirm);
        ask("okButton");
        WaitFor(SceneList.SceneNotes, TransitMode.Notes_Top);
        World.Step(20);
        Touch("tap");
        WaitFor(SceneList.SceneTitle, TransitMode.Title_AgreementCheck);
        Touch("ok");
        WaitFor(SceneList.SceneTitle, TransitMode.Title_Title);
        ask("start");
        WaitFor(SceneList.SceneConnect, TransitMode.Connect_PlayerRegist);
        sm.GetPageManager<ConnectPageManager>().playerRegistNameInput.value = "Hana";
        ask("okButton");
        WaitFor(SceneList.SceneConnect, TransitMode.Connect_PlayerConfirmation);
        ask("okButton");
    }
}
