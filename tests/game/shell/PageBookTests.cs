using Tests.Data;

namespace Tests.Games;

/// <summary>The rows that describe the pages.</summary>
public sealed class PageBookTests : WorldTest
{
    private static ExternalData store => ExternalData.instance;

    private static readonly TransitMode[] Places = [TransitMode.Home_Home, TransitMode.Title_Title, TransitMode.Transit_NONE];

    /// <summary>Otherwise a player could go round in circles, open a page without a scene, or read the key of a text.</summary>
    [Fact]
    public void BackButtonsLeadHomeAndTitlesAndHintsHaveTheirTexts()
    {
        TableRoad.LoadPacked();
        var troubles = new List<string>();
        foreach (var page in Enum.GetValues<TransitMode>())
        {
            var kind = PageBook.Of(page);
            bool isOfDevelopers = kind.scene.scene == SceneList.SceneDebugAPI;
            foreach (string key in new[] { kind.title, kind.tip })
                if (!string.IsNullOrEmpty(key) && !isOfDevelopers && store.GetLanguageData(key) == key) troubles.Add($"{page}: there is no text {key}");
            if (SceneLabelContentsData.getData(page) is not { isBackButton: true }) continue;
            if (kind.refusesBackKey || kind.scene.refusesBackKey) troubles.Add($"{page}: its back button does nothing");
            if (!Scenes.Exists($"{kind.scene.scene}")) troubles.Add($"{page}: there is no {kind.scene.scene}");
            if (PageBook.Of(kind.back).page != kind.back) troubles.Add($"{page}: {kind.back} has no row");
            var at = page;
            for (int steps = 0; steps < 20 && !Places.Contains(at); steps++) at = PageBook.Of(at).back;
            if (!Places.Contains(at)) troubles.Add($"{page}: its way back leads in a circle");
        }
        Assert.Empty(troubles);
    }

    [Fact]
    public void EachHelpButtonOpensSomething()
    {
        TableRoad.LoadPacked();
        int articles = 0;
        foreach (var page in Enum.GetValues<TransitMode>())
        {
            if (store.GetTransitModeDataList(page) is not { pageHelpType: > 0 } settings) continue;
            var heading = SceneLabelContentsData.GetData(page);
            Assert.True(heading != null, $"{page} has no heading, and so no place for its question mark");
            if ((TransitModeParamData.HelpType)settings.pageHelpType != TransitModeParamData.HelpType.Help) continue;
            store.SetSelectHelpPage(heading.transitParamHelp);
            Assert.True(store.GetHelpSubData() != null, $"{page}: there is no such article");
            articles++;
        }
        Assert.NotEqual(0, articles);
    }

    [Fact]
    public void PageBookContainsAllListsOfScenes()
    {
        var lists = typeof(PageBook).Assembly.GetTypes().Select(static type => type.GetField("Scenes"))
            .Where(static field => field?.FieldType == typeof(SceneKind[])).ToList();
        Assert.NotEmpty(lists);
        foreach (var kind in lists.SelectMany(static list => (SceneKind[])list.GetValue(null))) Assert.Equal(kind.scene, PageBook.Of(kind.scene).scene);
    }
}
