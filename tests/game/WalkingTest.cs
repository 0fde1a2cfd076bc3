using Server;
using Viewer;

namespace Tests.Games;

/// <summary>The whole game against the real server, led by touches where the buttons are drawn.</summary>
public abstract class WalkingTest : WorldTest
{
    protected readonly string folder = Directory.CreateTempSubdirectory("players").FullName;
    protected LocalServer server;
    /// <summary>Leads to it.</summary>
    protected readonly BreakingRoad road;

    protected static SceneManager sm => SceneManager.instance;

    /// <param name="hasLessons">A new player is led in, as in the game itself.</param>
    protected WalkingTest(bool hasLessons = false)
    {
        server = LocalServer.Start(folder, hasEditors: true, hasLessons: hasLessons);
        road = new(server.address);
        NetworkManager.ownServer = road.address;
        AssetBundleCaching.CleanCache();
    }

    public override void Dispose()
    {
        NextRun.Begin(); // others don't look for bundles at this server
        NetworkManager.ownServer = null;
        road.Dispose();
        server.Dispose();
        Clock.Ahead = default;
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Until a page is there and at rest. The limit is only for tests that fail.</summary>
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

    /// <summary>After a retry in vain there is a way out beside it.</summary>
    protected static void TryAgain()
    {
        bool hasWayOut = CommonManager.isInstance && CommonManager.instance.pageManager.dataPageNetworkError is { isNoButton: true };
        Touch("rootPageNetworkError/CommonButton(Clone)" + (hasWayOut ? ":2" : ""));
    }

    /// <summary>Whenever a connection is lost, the player asks again.</summary>
    protected bool isPatient;

    private int seen;

    /// <summary>A lost connection lies over the scene. Before the news, which may lie in front of it, are read.</summary>
    private bool isHeldUp => isPatient && IsLostShown && !(WebviewPageManager.instance is var web && web != null && web.isOpenWebview);

    protected void WaitFor(Func<bool> isThere, string what)
    {
        for (int frame = 0; !isThere(); frame++)
        {
            World.Step();
            Watch();
            var shown = sm.GetNowSceneCache();
            if (frame > MostFrames)
                Assert.Fail($"{what} doesn't come: {(PreCommonManager.isInstance ? PreCommonManager.instance.pageManager.transitMode : "")} {sm.nowScene?.scene} {(shown == null ? "" : shown.transitMode)} {string.Join("\n", errors)}");
        }
    }

    /// <summary>What the player does whenever it comes up while he waits.</summary>
    protected virtual void Watch()
    {
        if (!isHeldUp) seen = 0;
        else if (++seen == 60)
        {
            seen = 0; // the next one may come at once
            TryAgain();
        }
    }

    protected static void Touch(string name)
    {
        string hindrance = Finger.Click(name, World.Step);
        Assert.True(hindrance == null, hindrance);
        World.Step(10);
    }

    /// <summary>Closes the windows that come by themselves on a new player's first visit: the news, and his first task. The others come later, one at a time.</summary>
    protected void SettleAtHome()
    {
        WaitFor(() => WebviewPageManager.instance.isOpenWebview, "the news");
        WebviewPageManager.instance.OnClickWebviewClose();
        WaitFor(() => ExternalData.instance.beginnerPopupState == ExternalData.AchievementPopupState.opened, "the first task");
        Rest(60);
        Touch("ButtonTwoParent/close");
        WaitFor(() => ExternalData.instance.beginnerPopupState == ExternalData.AchievementPopupState.closed, "home");
    }

    /// <summary>From home to the first mission, with the first helper.</summary>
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

    /// <summary>From the start of the program to the day's first prizes.</summary>
    /// <param name="ask">Touches what the server is asked after.</param>
    protected void SignUp(Action<string> ask)
    {
        TakeAName(ask);
        AgreeToDownload(ask);
        WaitFor(SceneList.SceneDownLoader, TransitMode.DownLoader_LoginBonus);
    }

    /// <summary>The program is started again by a known player, up to his touch on the title.</summary>
    protected void ComeBack()
    {
        NextRun.Begin();
        NetworkManager.ownServer = road.address;
        Scenes.Load("SceneLauncher");
        WaitFor(SceneList.SceneNotes, TransitMode.Notes_Top);
        World.Step(20);
        Touch("tap");
        WaitFor(SceneList.SceneTitle, TransitMode.Title_Title);
        Touch("375,1167"); // where a banner lies that tells nothing more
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
