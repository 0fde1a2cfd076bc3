using Net;
using Viewer;
using static TransitMode;

namespace Tests.Games;

/// <summary>The title and what may lie before it, from the packed layout.</summary>
public sealed class TitleTests : WorldTest
{
    private static ExternalData ed => ExternalData.instance;
    private static TitleManager Page => SceneManager.instance.GetPageManager<TitleManager>();

    private static void Enter(TransitMode page)
    {
        SceneManager.GoWithoutOverlay();
        SceneManager.instance.LoadScene(SceneList.SceneTitle, page, false, false, null);
        AnsweringServer.StepUntil(static () => Page != null && Page.isReady);
        World.Step(40);
    }

    [Fact]
    public void ANoticeComesAfterTheTermsAndTheTitleAfterTheNotice()
    {
        using var server = new AnsweringServer(static (_, _) => new CommonData { status_code = 200 });
        NetworkManager.instance.kvqURL = NetworkManager.ownServer;
        var notice = new NewsImportantData { news_id = 3, op_date = DateTime.MinValue, ed_date = DateTime.MaxValue };
        NetworkManager.instance.startUpData = new() { m_news_important = new() { ["3"] = notice } };
        ed.userInfo.ruleDataUpdate = -1;
        Enter(Title_AgreementCheck);
        Assert.Null(Finger.Click("ok", World.Step));
        AnsweringServer.StepUntil(static () => Page.transitMode == Title_Webview && Page.dataPageTitleWebview.closeButton.isEnabled);
        World.Step(30);
        SceneManager.instance.UseBackKeyCallback();
        World.Step(30);
        Assert.Equal(Title_Title, Page.transitMode);
        Assert.Contains(server.Asked, static call => call.path.EndsWith("detail.html"));
        Assert.Empty(errors);
    }
}
