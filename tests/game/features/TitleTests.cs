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
        if (!CommonManager.isInstance) SceneManager.GoWithoutOverlay();
        SceneManager.instance.LoadScene(SceneList.SceneTitle, page, false, false, null);
        AnsweringServer.StepUntil(static () => Page != null && Page.isReady);
        World.Step(40);
    }

    [Fact]
    public void ThePaymentTermsOpenInTheGameAndLeadBackToTheQuestion()
    {
        ProjectManager.Create().CreateCommonManager();
        ProjectManager.Create().CreateSystemTextManager();
        ProjectManager.Create().CreateTutorialManager();
        ProjectManager.Create().CreatePurchaseManager();
        ProjectManager.Create().CreateWebviewManager();
        Enter(Title_AgreementCheck);
        Assert.Null(Finger.Click("currency", World.Step));
        World.Step(60);
        var overlay = CommonManager.instance.pageManager;
        Assert.Equal((Title_StartAgreementJewelConfirm, Common_Agreement), (Page.transitMode, overlay.transitMode));
        overlay.OnClickAgreementOk();
        World.Step(60);
        Assert.Equal((Title_AgreementCheck, Common_In), (Page.transitMode, overlay.transitMode));
        Assert.Null(Finger.Click("no", World.Step));
        World.Step(30);
        Assert.Equal(Title_Title, Page.transitMode);
        Assert.Empty(errors);
    }

    [Fact]
    public void NothingIsCountedWithoutConsentAndNobodyIsStuckForIt()
    {
        ed.SetGDPRDataList(new GDPRData { op_date = DateTime.MinValue, list = new() { ["2"] = new() { id = 2, url = "x", up_date = DateTime.UnixEpoch.AddYears(50) } } });
        Assert.True(ed.IsOpenGDPRAgreement());
        Enter(Title_GDPRAgreementConfirm);
        Assert.Equal(Title_Title, Page.transitMode);
        Page.OnClickAgreementCheckOk();
        Assert.False(AttributionManager.instance.IsNowTracking);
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
