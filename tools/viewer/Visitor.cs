using Net;

namespace Viewer;

/// <summary>A player who has begun: with tables, a team, bars above and below, and a server behind it all. He can go to any page that stands.</summary>
internal sealed class Visitor(string server)
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);
    private const int RestFrames = 30;
    private const int FirstStage = 1001;
    private const uint FirstMission = 100101;

    private static NetworkManager nm => NetworkManager.instance;
    private static ExternalData ed => ExternalData.instance;
    private static SceneManager sm => SceneManager.instance;

    /// <summary>Signs up if he is new, and comes home.</summary>
    public void Arrive(string name)
    {
        SceneManager.GoWithoutOverlay();
        var project = ProjectManager.Create();
        bool isRead = false;
        sm.StartRoutine(Read());
        WaitFor(() => isRead, "the tables");
        nm.kvqURL = server;
        Ask(heard => nm.StartUp(heard, failure => throw failure));
        NetworkManager.assetbundleURL = ""; // what came with the program is enough
        if (Ask(nm.Auth) != (int)StatusCode.OK) Ask(heard => nm.Regist(name, heard));
        Ask(nm.Auth);
        foreach (Action<Action<CommonData>> call in new Action<Action<CommonData>>[] { nm.Date, nm.Player, nm.Mail, nm.AchievementList }) Ask(call);
        ed.ApplyAllStageData();
        ed.userInfo.SetLastAccessDay();
        Go(SceneList.SceneHome, TransitMode.Home_Home); // bars belong to a scene
        project.CreateCommonManager();
        project.CreateWebviewManager();
        project.CreateSystemTextManager();
        project.CreatePurchaseManager();
        project.CreateTutorialManager();
        WaitFor(() => sm.isCommonPage && SystemTextManager.instance.stpm.isReady, "the bars");
        UIManager.instance.InitializePOPUP();
        WebviewPageManager.instance.CloseWebview();
        UIManager.instance.SetSelectStageData(0, ed.GetStageData(FirstStage), static () => { });
        UIManager.instance.SetSelectMissionData(FirstMission, null);
        Rest();

        System.Collections.IEnumerator Read()
        {
            yield return MasterLoader.Load([.. MasterKind.First, .. MasterKind.Main]);
            isRead = true;
        }
    }

    /// <summary>Every page that a scene has.</summary>
    public static IEnumerable<TransitMode> PagesOf(ManagerPageBase scene) =>
        Enum.GetValues<TransitMode>().Where(page => page is > TransitMode.Transit_Page and < TransitMode.Debug_APITop && scene.pages.IsKnown(page));

    /// <summary>Until the page is there and at rest.</summary>
    public void Go(SceneList scene, TransitMode page)
    {
        Rest(); // windows may still open by themselves
        if (WebViewManager.isInstance && WebviewPageManager.instance.isOpenTransitWebview) WebviewPageManager.instance.CloseWebview(); // it would take the way for its own
        sm.LoadScene(scene, page, false, false, null);
        WaitFor(() => SceneManager.IsExsistNowScene(scene) && sm.GetNowSceneCache() is var shown && shown != null && shown.isReady && !sm.isTransiting, $"{scene} {page}");
        Rest();
    }

    private static void Rest()
    {
        for (int i = 0; i < RestFrames; i++) Step();
    }

    private static int Ask(Action<Action<CommonData>> call)
    {
        int status = 0;
        call(answer => status = answer.status_code);
        WaitFor(() => status != 0, "an answer");
        return status;
    }

    private static void WaitFor(Func<bool> isThere, string what)
    {
        for (var end = DateTime.UtcNow + Patience; !isThere(); Step())
            if (DateTime.UtcNow > end) throw new TimeoutException($"{what} doesn't come: {sm.nowScene?.scene} {sm.nowScene?.to}");
    }

    private static void Step()
    {
        World.Step();
        Thread.Sleep(1); // answers and files take their time
    }
}
