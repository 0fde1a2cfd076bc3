using Net;
using Viewer;
using static TransitMode;

namespace Tests.Games;

/// <summary>The title and the pages that may come before it, with their packed layout.</summary>
public sealed class TitleTests : WorldTest
{
    private static ExternalData ed => ExternalData.instance;
    private static TitleManager Page => SceneManager.instance.GetPageManager<TitleManager>();

    private readonly IAttribution before = Services.attribution;

    public override void Dispose()
    {
        Services.attribution = before;
        base.Dispose();
    }

    private static void Enter(TransitMode page)
    {
        if (!CommonManager.isInstance) SceneManager.GoWithoutOverlay();
        SceneManager.instance.Go(page);
        StepUntil(static () => Page != null && Page.isReady);
        World.Step(40);
    }

    [Fact]
    public void PaymentTermsOpenInTheGameAndLeadBackToTheAgreement()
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
        Page.OnClickNextPage();
        World.Step(60);
        Assert.Equal(Title_AgreementCheck, Page.transitMode);
        SceneManager.instance.BackAction();
        World.Step(30);
        Assert.Equal((Title_Title, Common_In), (Page.transitMode, overlay.transitMode)); // without asking whether to quit
        Assert.Empty(errors);
    }

    [Fact]
    public void AlbumDoesNotOpenAfterTheTitleWasLeft()
    {
        ProjectManager.Create().CreateCommonManager();
        using var server = new AnsweringServer(static (_, _) => new CommonData { status_code = 200 });
        NetworkManager.instance.kvqURL = NetworkManager.ownServer;
        ed.userInfo.ruleDataUpdate = ed.playerParamInfo.ruleVersion;
        Enter(Title_Title);
        Page.OnClickTitleUnitAlbumButton();
        Page.OnClickNextPage();
        StepUntil(() => server.Asked.Length > 0 && SceneManager.IsExsistNowScene(SceneList.SceneConnect));
        World.Step(60);
        Assert.NotEqual(Common_ConfirmDialogWindow, CommonManager.instance.pageManager.transitMode);
        Assert.Empty(errors);
    }

    [Fact]
    public void TitleThatWasOpenOvernightRestartsToLoadTodaysEvents()
    {
        ProjectManager.Create().CreateCommonManager();
        TimeUtility.SetServerTime(new(2027, 1, 4));
        NetworkManager.instance.startUpData = new() { date = new(2027, 1, 3, 23, 59, 59) };
        Enter(Title_Title);
        Page.OnClickNextPage();
        World.Step(60);
        Assert.Null(Finger.Click("CommonButton(Clone)", World.Step));
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneBoot));
    }

    [Fact]
    public void PlayerMovedToAnotherDeviceIsAskedBeforeStartingAnew()
    {
        ProjectManager.Create().CreateCommonManager();
        using var server = new AnsweringServer(static (path, _) => new CommonData { status_code = path.EndsWith("auth.json") ? 433 : 200 });
        NetworkManager.instance.kvqURL = NetworkManager.ownServer;
        (ed.userInfo.ruleDataUpdate, ed.userInfo.playerData.public_id) = (ed.playerParamInfo.ruleVersion, 200000013);
        Enter(Title_Title);
        Answer("rootPageDialogWindow/CommonButton(Clone)");
        StepUntil(static () => Page != null && Page.isReady);
        World.Step(40);
        Assert.Equal((Title_Title, "200000013"), (Page.transitMode, Page.playerId.text));
        Answer("rootPageDialogWindow/CommonButton(Clone):2");
        StepUntil(static () => SceneManager.instance.GetPageManager<ConnectPageManager>().transitMode == Connect_PlayerRegist);
        Assert.Equal(0UL, ed.getPublicId);
        Assert.Empty(errors);

        static void Answer(string button)
        {
            Page.OnClickNextPage();
            StepUntil(static () => CommonManager.instance.isOpenCommonDialogOpen);
            World.Step(60);
            Assert.Contains(ed.GetLanguageData("title_move"), CommonManager.instance.pageManager.dataPageDialogWindow.bodyLabel.text);
            Assert.Null(Finger.Click(button, World.Step));
        }
    }

    [Fact]
    public void TransferShowsTheNameOfThePlayerAndForgetsTheFormerOne()
    {
        ProjectManager.Create().CreateCommonManager();
        using var server = new AnsweringServer(static (_, _) => new NetworkManager.ResInput { status_code = 200, country = "US", player_name = "Hana" });
        NetworkManager.instance.kvqURL = NetworkManager.ownServer;
        Enter(Title_Title);
        (Page.publicId, Page.transferCode, ed.userInfo.hash) = ("200000013", "3C1F08A7D2E4", "an open battle");
        Page.OnClickInheritSelectOk();
        StepUntil(static () => CommonManager.instance.isOpenCommonDialogOpen);
        World.Step(60);
        Assert.Contains("Hana\n", CommonManager.instance.pageManager.dataPageConfirmFrameWindow.bodyLabel.text);
        Assert.Equal("", ed.userInfo.hash);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(Title_DownloadAllCacheConfirm), InlineData(Title_DownloadedAllCache), InlineData(Title_DownloadCompleted)]
    public void BackKeyDoesNotLeaveTheTitleBeforeItsWindowOpens(TransitMode window)
    {
        SceneManager.GoWithoutOverlay();
        SceneManager.instance.Go(Notes_Top);
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneNotes));
        World.Step(60);
        Enter(window);
        SceneManager.instance.BackAction();
        World.Step(60);
        Assert.True(SceneManager.IsExsistNowScene(SceneList.SceneTitle));
    }

    [Fact]
    public void PlayerChoosesWhichDataMayBeCollected()
    {
        var told = new Ledger();
        using var server = new AnsweringServer(static (_, _) => new CommonData { status_code = 200 });
        NetworkManager.instance.kvqURL = NetworkManager.ownServer;
        var changed = DateTime.UnixEpoch.AddYears(50);
        ed.SetGDPRDataList(new GDPRData
        {
            op_date = DateTime.MinValue, summary_url = $"{NetworkManager.ownServer}webview/summary.html?p={{0}}",
            list = new() { ["2"] = new() { id = 2, url = $"{NetworkManager.ownServer}webview/ads.html", up_date = changed },
                ["3"] = new() { id = 3, url = $"{NetworkManager.ownServer}webview/sums.html", up_date = changed } },
        });
        Services.attribution = told;
        Enter(Title_AgreementCheck);
        Assert.Null(Finger.Click("ok", World.Step));
        StepUntil(static () => WebViewManager.instance.isLoadGDPR);
        World.Step(40);
        SceneManager.instance.BackAction(); // this doesn't count as an answer
        Assert.NotNull(Finger.Click("acceptSelectedBtnSetting", World.Step)); // nothing is ticked
        Assert.Null(Finger.Click("analyticsBtnSetting", World.Step));
        StepUntil(static () => WebViewManager.instance.isLoadGDPR);
        World.Step(2);
        Assert.Null(Finger.Click("check", World.Step));
        Assert.Null(Finger.Click("acceptSelectedBtnSetting", World.Step));
        World.Step(30);
        Assert.Equal(Title_Title, Page.transitMode);
        Assert.Equal("ad_targeting_flg=0 analytics_flg=1", told.last);
        Assert.False(ed.IsOpenGDPRAgreement());
        Assert.Empty(errors);
    }

    private sealed class Ledger : IAttribution
    {
        public string last;

        public void Begin(string appToken) { }
        public void Allow() { }
        public void Track(string eventToken, IReadOnlyDictionary<string, string> values, decimal revenue, string currency, string transaction) =>
            last = string.Join(' ', values.OrderBy(static value => value.Key).Select(static value => $"{value.Key}={value.Value}"));
    }

    [Fact]
    public void ImportantNoticeIsShownBetweenTermsAndTitle()
    {
        using var server = new AnsweringServer(static (_, _) => new CommonData { status_code = 200 });
        NetworkManager.instance.kvqURL = NetworkManager.ownServer;
        var notice = new NewsImportantData { news_id = 3, op_date = DateTime.MinValue, ed_date = DateTime.MaxValue };
        NetworkManager.instance.startUpData = new() { m_news_important = new() { ["3"] = notice } };
        ed.userInfo.ruleDataUpdate = -1;
        Enter(Title_AgreementCheck);
        Assert.Null(Finger.Click("ok", World.Step));
        StepUntil(static () => Page.transitMode == Title_Webview && Page.dataPageTitleWebview.closeButton.isEnabled);
        World.Step(30);
        SceneManager.instance.UseBackKeyCallback();
        World.Step(30);
        Assert.Equal(Title_Title, Page.transitMode);
        Assert.Contains(server.Asked, static call => call.path.EndsWith("detail.html"));
        Assert.Empty(errors);
    }

    [Fact]
    public void TransferNoteFillsBothFieldsAndBackLeadsToTheTitle()
    {
        ProjectManager.Create().CreateCommonManager();
        using var server = new AnsweringServer(static (_, _) => new CommonData { status_code = 200 });
        NetworkManager.instance.kvqURL = NetworkManager.ownServer;
        Enter(Title_Title);
        foreach (string button in new[] { "userTransferButton", "ok" }) Touch(button);
        Assert.Equal(Title_InputSecretCode, Page.transitMode);
        var data = Page.dataInputSecretCode;
        foreach (var field in new[] { data.publicIdInput, data.transferCodeInput })
        {
            field.isSelected = true;
            Keys.Type("200000013\n3C1F08A7D2E4\n");
            World.Step(2);
        }
        Assert.Equal(("200000013", "3C1F08A7D2E4", true), (data.publicIdInput.value, data.transferCodeInput.value, data.CbsSecretCodeInputOk.isEnabled));
        data.transferCodeInput.isSelected = false;
        SceneManager.instance.BackAction();
        World.Step(60);
        Assert.Equal((Title_Title, false), (Page.transitMode, CommonManager.instance.isOpenCommonDialogOpen));

        // A player of the program's own server can't be transferred by a code: the page names the folder to copy.
        NetworkManager.isServerWithin = true;
        Touch("userTransferButton");
        Assert.Contains(Folders.data, Page.transferText.text);
        Touch("ok");
        Assert.Equal(Folders.data, Services.device.clipboard);
        NetworkManager.isServerWithin = false;
        Assert.Empty(errors);

        static void Touch(string button)
        {
            Assert.Null(Finger.Click(button, World.Step));
            World.Step(60);
        }
    }
}
