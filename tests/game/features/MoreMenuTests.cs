using Net;
using Tests.Data;
using Viewer;
using static TransitMode;

namespace Tests.Games;

/// <summary>The menu that the last button of the footer opens.</summary>
public sealed class MoreMenuTests : WorldTest
{
    private static ExternalData store => ExternalData.instance;
    private static string Place => $"{(TransitMode)store.transitParamTo}";

    public MoreMenuTests()
    {
        TableRoad.LoadPacked();
        store.userInfo.playerData = new() { player_name = "Hana", u_status = new() { player_rank = 1 } };
    }

    private static void Touch(string button)
    {
        string hindrance = Finger.Click(button, World.Step);
        Assert.True(hindrance == null, hindrance);
        World.Step(40);
    }

    [Fact]
    public void NewNameIsKeptOnlyIfTheServerAcceptsIt()
    {
        var answer = StatusCode.ContainedNgwordPlayerName;
        using var server = new AnsweringServer((_, _) => new CommonData { status_code = (int)answer });
        using var calls = new SeenCalls();
        NetworkManager.instance.kvqURL = NetworkManager.ownServer;
        var menu = DepartureTests.Enter<OtherMenuPageManager>(OtherMenu_Top);
        UIManager.instance.OnClickSelectOtherMenu(UIManager.OtherMenuType.ChangePlayerName);
        World.Step(60);
        Assert.Equal("Hana", menu.InputName.value);

        menu.InputName.value = " \u3000";
        Touch("change");
        SceneManager.instance.Go(OtherMenu_Rename); // as the notice's button does
        World.Step(10);
        Assert.Equal(("OtherMenu_Rename", "Scout"), (Place, menu.InputName.value));

        menu.InputName.value = " Ha na b";
        Touch("change");
        Assert.Equal(("OtherMenu_RenameConfirm", "Hanab"), (Place, menu.NameLabel.text));
        Touch("no");
        Assert.Equal(("OtherMenu_Rename", "Hanab"), (Place, menu.InputName.value));
        Touch("change");
        foreach (var (status, name) in new[] { (StatusCode.ContainedNgwordPlayerName, "Hana"), (StatusCode.OK, "Hanab") })
        {
            answer = status;
            int asked = server.Asked.Length;
            Touch("yes");
            StepUntil(() => server.Asked.Length > asked && !calls.IsConnecting);
            World.Step(20);
            Assert.Equal(name, store.getPlayerName);
        }
        Assert.Equal("Hanab", $"{server.Asked[^1].body["player_name"]}");
        Assert.Empty(errors);
    }

    [Fact]
    public void HelpShowsOnlyArticlesForThePlayersCountryAndRank()
    {
        List<HelpSubDirectory> Articles(params (int country, int rank)[] entries) =>
            [.. entries.Select(static entry => new HelpSubDirectory { m_countryId = entry.country, m_LimitedPlayerRank = entry.rank })];

        var menu = DepartureTests.Enter<OtherMenuPageManager>(OtherMenu_HelpMain);
        store.userInfo.country_code = "US";
        menu.helpTopics.Initialize([
            new() { m_subDirectory = Articles((1, 0)) }, new() { m_subDirectory = [] }, new() { m_subDirectory = Articles((0, 1)) },
            new() { m_subDirectory = Articles((1, 0), (2, 2)) },
        ]);
        World.Step(5);
        Touch("help_row(Clone)"); // the only topic that is left
        Assert.Equal(("OtherMenu_HelpSub", 3), (Place, store.selectHelpMainIndex));
        menu.helpArticles.Initialize(Articles((1, 0), (0, 1), (2, 2)), true);
        Assert.Single(menu.helpArticles.GetAllBelow<OtherHelpListItem>());
        Assert.Empty(errors);
    }

    [Fact]
    public void ClosingAnArticleReturnsToTheList()
    {
        SceneManager.GoWithoutOverlay();
        var project = ProjectManager.Create();
        project.CreateCommonManager();
        project.CreateSystemTextManager();
        DepartureTests.Enter<OtherMenuPageManager>(OtherMenu_HelpMain);
        (store.selectHelpMainIndex, store.selectHelpSubIndex) = (0, 0);
        ResourceManager.instance.hhdWrapper.SetHelpData2(new() { m_mainDirectory = [new() { m_subDirectory = [new() { m_useDialogType = HelpDirectoryBase.DialogType.Help, m_textLangId = $"[(2D)help_move]Go.[(SPACE)9][(2D)nobody]On{new string('\n', 40)}and on." }] }] });
        SceneManager.instance.Go(OtherMenu_HelpDescription);
        World.Step(60);
        var window = CommonManager.instance.pageManager.rootPageOtherMenuHelpDescription;
        Assert.Contains("[000000]Go.", window.GetAllBelow<UILabel>().Select(static label => label.text));
        var view = window.GetBelow<UIScrollView>();
        Pupil.Pull(new(-330, 200), new(-330, 0)); // beside the text
        Assert.True(view.share.y > 0);
        Touch("rootPageOtherMenuHelpDescription/CommonButton(Clone)");
        StepUntil(() => Place == "OtherMenu_HelpSub" && !window.sceneObject.isActive);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(57, 60, 100)]
    [InlineData(50, 10, 100)]
    [InlineData(0, 10, 100)]
    [InlineData(1000, 0, 0)]
    public void CompletedRowsOfLoginDaysAreLeftOut(uint total, int first, int last)
    {
        var days = OtherMenuPageManager.DaysAround(total, Enumerable.Range(1, 10)
            .Select(static ten => new LoginBonusTotalData { login_count = (ushort)(10 * ten) }));
        Assert.Equal((first, last), (days.FirstOrDefault()?.login_count ?? 0, days.LastOrDefault()?.login_count ?? 0));
    }
}
