using Net;
using static NetworkManager;
using static TransitMode;

namespace Tests.Games;

/// <summary>Signing in: the steps between title and download that depend on the server.</summary>
public sealed class ConnectTests : WorldTest
{
    private int status = 433, news = -1;
    private DateTime mailed;
    private readonly AnsweringServer server;

    private static ExternalData ed => ExternalData.instance;
    private static ConnectPageManager Page => SceneManager.instance.GetPageManager<ConnectPageManager>();

    public ConnectTests()
    {
        server = new((path, _) => Path.GetFileNameWithoutExtension(path) switch
        {
            "auth" => new CommonData { status_code = status, news_id = news, player_id = 31 },
            "player" => new ResPlayer { status_code = 200, tutorial_id = 7, first_play_flag = true },
            "mail" => new CommonData { status_code = 200, date = mailed },
            _ => new CommonData { status_code = 200 },
        });
        NetworkManager.instance.kvqURL = NetworkManager.ownServer;
        SceneManager.GoWithoutOverlay();
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    private static void Enter(TransitMode page)
    {
        SceneManager.instance.Go(page);
        StepUntil(static () => Page != null && Page.isReady);
    }

    private string[] Asked => server.Asked.Select(static call => Path.GetFileNameWithoutExtension(call.path)).ToArray();

    [Theory]
    [InlineData(" \u3000\t\n", null)]
    [InlineData("Hana Bira", "HanaBira")]
    [InlineData("Hanabirakos", "Hanabira")]
    [InlineData("Hana\u00e9", "Hanae")]
    [InlineData("\u0425\u0430\u043d\u0430", null)]
    public void PlayerNameIsCleanedBeforeItIsSent(string written, string sent)
    {
        Enter(Connect_Connecting);
        StepUntil(static () => Page.transitMode == Connect_PlayerRegist);
        Page.playerRegistNameInput.characterLimit = 0;
        Page.playerRegistNameInput.value = written;
        Page.OnClickPlayerRegist();
        if (sent != null) Page.OnClickPlayerRegist(); // a double tap sends the name only once
        if (sent == null)
        {
            World.Step(30);
            Assert.Equal(Connect_PlayerRegist, Page.transitMode);
            Assert.Equal(["auth"], Asked);
            return;
        }
        status = 200;
        StepUntil(static () => Page.transitMode == Connect_PlayerConfirmation);
        Assert.Equal(sent, (string)server.Asked.Single(static call => call.path.EndsWith("regist.json")).body["player_name"]);
    }

    [Fact]
    public void NewDayNeedsNoTransferCode()
    {
        status = 200;
        ed.userInfo.playerData = new ResPlayer { tutorial_id = 7 };
        Enter(Connect_DateConnecting);
        StepUntil(static () => (TransitMode)ed.transitParamTo == DownLoader_DownLoader);
        Assert.Equal(["auth", "date", "player", "date", "mail", "list"], Asked.Where(static call => call != "checktitlereward"));
    }

    [Fact]
    public void DayChangeDuringSignInIsNoticed()
    {
        (status, mailed) = (200, new(2026, 12, 29));
        TimeUtility.SetServerTime(mailed.AddSeconds(-2));
        Enter(Connect_Connecting);
        StepUntil(static () => (TransitMode)ed.transitParamTo == DownLoader_DownLoader);
        Assert.True(ed.isNextDay);
    }

    /// <summary>The game was closed between payment and delivery.</summary>
    [Fact]
    public void PaidItemsAreDeliveredDuringSignIn()
    {
        status = 200;
        _ = PurchaseManager.instance;
        Services.store.Buy("jewels_5", "", static (_, _) => { }, null);
        Enter(Connect_Connecting);
        StepUntil(static () => (TransitMode)ed.transitParamTo == DownLoader_DownLoader);
        Assert.Empty(Services.store.owned);
        Assert.Equal(2, Array.FindIndex(Asked, static call => call.Contains("verify")));
    }

    /// <summary>A late second answer would close the shop while the player reads the offers.</summary>
    [Fact]
    public void StoreAnswersOnce()
    {
        List<int> answers = [];
        PurchaseManager.instance.RequestProductData(["jewels_5"], products => answers.Add(products?.Count ?? 0));
        World.Step(31 * Time.FramesPerSecond); // the request's time limit has passed
        Assert.Equal([1], answers);
    }

    [Fact]
    public void OnlyTheFailedRequestIsRepeated()
    {
        status = 500;
        Enter(Connect_Connecting);
        StepUntil(static () => Page.transitMode == Common_NetworkError);
        status = 200;
        Page.OnClickRetry();
        Page.OnClickRetry();
        StepUntil(static () => (TransitMode)ed.transitParamTo == DownLoader_DownLoader);
        Assert.Equal(["auth", "auth", "player", "date", "mail", "list"], Asked.Where(static call => call is not "checktitlereward" and not "publish"));
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(7)]
    public void RefusedPlayerReadsWhyAndReturnsToTheTitle(int notice)
    {
        (status, news) = (445, notice);
        Enter(Connect_Connecting);
        StepUntil(static () => Page.transitMode == Connect_Webview && Page.dataPageConnectWebview.closeButton.isEnabled);
        Assert.Equal(notice >= 0, Array.Exists(Asked, static page => page == "detail"));
        World.Step(30);
        Assert.Null(Viewer.Finger.Click("closeButton", World.Step));
        StepUntil(static () => (TransitMode)ed.transitParamTo == Title_Title);
        Assert.False(SceneManager.instance.IsExistBackKeyCallback());
    }
}
