using Server;
using Viewer;
using static Engine.UILabel;
using static TransitMode;

namespace Tests.Games;

/// <summary>The start of the program up to the advice before the title.</summary>
public sealed class BootTests : WorldTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("players").FullName;
    private readonly LocalServer server;
    private readonly BreakingRoad road;

    private static ExternalData ed => ExternalData.instance;
    private static BootManager Boot => SceneManager.instance.GetPageManager<BootManager>();

    public BootTests()
    {
        server = LocalServer.Start(folder);
        road = new(server.address);
        NetworkManager.ownServer = road.address;
        AssetBundleCaching.CleanCache();
    }

    public override void Dispose()
    {
        NextRun.Begin(); // later tests don't look for bundles at this server
        NetworkManager.ownServer = null;
        road.Dispose();
        server.Dispose();
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private static void WaitFor(TransitMode page) => StepUntil(() =>
    {
        if (PurchaseManager.isInstance) Assert.Empty(PurchaseManager.instance.GetAllBelow<UIPanel>()); // its windows would flash over everything
        return (TransitMode)ed.transitParamTo == page && SceneManager.instance.GetNowSceneCache() is { isReady: true } scene && scene.transitMode == page;
    });

    [Fact]
    public void UnwritableFolderIsNamedUntilItCanBeUsed()
    {
        string data = Folders.data, taken = Path.GetTempFileName();
        try
        {
            Folders.data = Path.Combine(taken, "game");
            SceneManager.GoWithoutOverlay(); // as after a restart of the game
            Scenes.Load("SceneLauncher");
            StepUntil(static () => PreCommonManager.isInstance && PreCommonManager.instance.pageManager.transitMode == PreCommon_NetworkError);
            World.Step(30);
            Assert.Contains(Folders.data, PreCommonManager.instance.pageManager.dataPageNetworkError.bodyLabel.text);
        }
        finally
        {
            Folders.data = data;
            File.Delete(taken);
        }
        Assert.Null(Finger.Click("rootPageNetworkError/CommonButton(Clone)", World.Step));
        WaitFor(Boot_SelectCountry);
    }

    [Theory]
    [InlineData("startup", 1)]
    [InlineData("assetbundlelist_param", 1)]
    [InlineData("assetbundlelist_en", 4)]
    [InlineData("playerparam", 2)]
    public void BootContinuesWhereARequestWasLost(string lost, int attempts)
    {
        (ed.userInfo.is_select_country, ed.userInfo.playerData) = (true, new() { first_play_flag = true }); // new players don't download anything yet
        road.lost = lost;
        Scenes.Load("SceneLauncher");
        StepUntil(static () => PreCommonManager.isInstance && PreCommonManager.instance.pageManager.transitMode == PreCommon_NetworkError);
        World.Step(30);
        Assert.Equal(attempts, road.losses);
        Assert.Equal("[000000]Cannot connect to server.\nPlease check your network.",
            PreCommonManager.instance.pageManager.dataPageNetworkError.bodyLabel.text);

        road.lost = null;
        Assert.Null(Finger.Click("rootPageNetworkError/CommonButton(Clone)", World.Step));
        WaitFor(Notes_Top);
        Assert.False(PreCommonManager.isInstance);
        Assert.Equal((CommonManager.isInstance, true), (true, Drawing.Collect()[0].clears)); // the background that fills the window is drawn first
    }

    [Theory]
    [InlineData(530, "[000000]Back at noon", true)]
    [InlineData(403, "[000000]Cannot connect to server.\nPlease check your network.", true)]
    [InlineData(432, "[000000]This game is older than the server. Please update it.", false)]
    public void RefusedBootShowsTheServersReason(int status, string body, bool isAskedAgain)
    {
        ed.userInfo.is_select_country = true;
        using var refusing = new AnsweringServer((_, _) => new Net.CommonData { status_code = status,
            dialog_message = new() { header = "A break", body = "Back at noon" } });
        Scenes.Load("SceneLauncher");
        for (int asked = 1; asked < 4; asked++)
        {
            StepUntil(() => refusing.Asked.Length == (isAskedAgain ? asked : 1) && PreCommonManager.instance.pageManager.transitMode == PreCommon_NetworkError);
            World.Step(40);
            SceneManager.instance.BackAction(); // asks whether to quit
            World.Step(40);
            Assert.Null(Finger.Click("rootPageDialogWindow/CommonButton(Clone)", World.Step));
            World.Step(40);
            Assert.Equal(body, PreCommonManager.instance.pageManager.dataPageNetworkError.bodyLabel.text);
            Assert.Null(Finger.Click("rootPageNetworkError/CommonButton(Clone)", World.Step));
        }
    }

    [Fact]
    public void LanguagePageStartsWithTheCurrentLanguage()
    {
        Scenes.Load("SceneLauncher");
        WaitFor(Boot_SelectCountry);
        foreach (var (row, spoken) in new[] { (2, Language.en), (0, Language.ja) })
        {
            World.Step(30);
            Assert.Null(Finger.Click("okButtonSetting", World.Step));
            WaitFor(Boot_SelectLanguage);
            World.Step(30);
            Assert.Equal(spoken, Boot.dataPageSelectLanguage.list.selectLanguage);
            if (row > 0) Assert.Null(Finger.Click($"language_row(Clone):{row}", World.Step));
            Assert.Null(Finger.Click("okButtonSetting", World.Step));
            WaitFor(Boot_SelectConfirm);
            World.Step(30);
            Assert.Null(Finger.Click("noButton", World.Step));
            WaitFor(Boot_SelectCountry);
        }
    }

    [Fact]
    public void LongListReusesItsRowsAndKeepsTheChoice()
    {
        var rm = ResourceManager.instance;
        rm.countryListAsset = new SceneObject("countries").Add<CountryListAsset>();
        rm.countryListAsset.list = [.. Enumerable.Range(0, 200)
            .Select(static i => new CountryListAsset.CountryAssetData { code = $"{i}", english = $"Land {i:D3}", isUse = i != 7 })];
        rm.LoadCountryList();
        Scenes.Load("SceneLauncher");
        WaitFor(Boot_SelectCountry);
        World.Step(30);
        var list = Boot.dataPageSelectCountry.list;
        Assert.Equal(("0", 199), (ed.userInfo.country_code, list.max));

        list.table.MovePosition(1);
        World.Step(2);
        var rows = World.FindAll<SelectCountryListItem>();
        Assert.True(rows.Count < 12, $"{rows.Count} rows");
        Assert.DoesNotContain(rows, static row => row.frame.sceneObject.isActive);
        int last = rows.IndexOf(rows.Single(static row => row.countryName.text == "Land 199"));
        Assert.Null(Finger.Click($"country_row(Clone):{last + 1}", World.Step));
        Assert.Equal("199", ed.userInfo.country_code);

        list.table.MovePosition(0);
        World.Step(2);
        Assert.DoesNotContain(rows, static row => row.frame.sceneObject.isActive);
        list.table.MovePosition(1);
        World.Step(2);
        Assert.Equal("Land 199", rows.Single(static row => row.frame.sceneObject.isActive).countryName.text);
        Assert.Empty(errors);
    }

    [Fact]
    public void FlickedListGlidesOnAndItsBarFollows()
    {
        Scenes.Load("SceneLauncher");
        WaitFor(Boot_SelectCountry);
        World.Step(30);
        var table = Boot.dataPageSelectCountry.list.table;
        table.MovePosition(0); // from this machine's country
        World.Step(2);
        string first = ed.userInfo.country_code;

        Touches.Press(0, new Vector2(300, 300));
        for (int y = 300; y <= 600; y += 50)
        {
            Touches.Move(0, new Vector2(300, y));
            World.Step(2);
        }
        float pulled = table.y;
        Assert.InRange(pulled, 250, 310);
        Touches.Release(0, new Vector2(300, 600));
        World.Step(3);
        Assert.True(table.y > pulled + 20);
        World.Step(90);
        Assert.InRange(table.y, pulled, table.maxY);
        Assert.Equal(0, table.mDeltaScrollY);
        Assert.Equal(first, ed.userInfo.country_code); // a drag isn't a tap

        var bar = Boot.dataPageSelectCountry.list.ScrollBarClass;
        float way = Boot.dataPageSelectCountry.list.GetPanelSize().y - bar.knob.height;
        Assert.Equal(table.y / table.maxY, -bar.knob.transform.localPosition.y / way, 0.02f);

        Vector2 At(float share) => Camera.Seeing(bar.sceneObject.layer).ToScreen(bar.transform.ToWorld(new Vector3(0, -share * bar.bar.height)));
        table.MovePosition(0);
        World.Step(30);
        Touches.Press(0, At(0.4f));
        World.Step(2);
        Touches.Move(0, At(0.5f));
        World.Step(60);
        Assert.Equal(0.5f, table.y / table.maxY, 0.02f); // the list stays where the finger holds the knob
        Touches.Release(0, At(0.5f));
        World.Step();
        Touches.Scroll(At(0.5f), 1);
        World.Step();
        Assert.InRange(table.y, 0, 0.48f * table.maxY); // the wheel also works above the bar
    }
}
