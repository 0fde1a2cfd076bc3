using System.Reflection;
using System.Text;
using Net;
using static TransitMode;

namespace Tests.Games;

/// <summary>What the game knows about each page and scene, as pages.txt has it. When that is meant to change, LP_WRITE_PAGES=1 writes it anew.</summary>
public sealed class PageFactsTests : WorldTest
{
    private static readonly TransitMode[] Pages = [.. Enum.GetValues<TransitMode>().Where(static page => page != Transit_Page_Max)];

    private readonly OrderedDictionary<string, StringBuilder> lines = [];

    private static ExternalData ed => ExternalData.instance;
    private static SceneManager sm => SceneManager.instance;

    /// <summary>Nothing is said where the answer is the usual one.</summary>
    private void Note(object place, string fact, object answer, object usual = null)
    {
        if ($"{answer}" == $"{usual}") return;
        if (!lines.ContainsKey($"{place}")) lines[$"{place}"] = new();
        lines[$"{place}"].Append($" {fact}={answer}");
    }

    private static object Ask(object whom, string name, params object[] values)
    {
        var type = whom as Type ?? whom.GetType();
        const BindingFlags all = BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.FlattenHierarchy;
        var method = type.GetMethod(name, all, values.Select(static value => value.GetType()).ToArray()) ?? type.GetProperty(name, all)?.GetMethod;
        Assert.True(method != null, name);
        return method.Invoke(whom is Type ? null : whom, values);
    }

    [Fact]
    public void PagesAreAsTheyWere()
    {
        DepartureTests.GiveUnits();
        var units = ed.userInfo.playerData.u_chara.Values.ToList();
        units[5].favorite_flag = 1;
        ed.userInfo.newCharas.Add(6);
        GiveBonuses(units);
        ed.transitParam = sm.nowScene = new(SceneList.SceneHome, Home_Home);

        var rank = ed.GetRankTable(1);
        (var most, rank.cost) = (rank.cost, 1);
        foreach (var page in Pages) Note(page, "cost", Ask(sm, "IsCurrentTeamCostOverLocationClose", page), false);
        rank.cost = most;
        foreach (var page in Pages)
        {
            Note(page, "heading", Describe(SceneLabelContentsData.getData(page)));
            if (SceneLabelContentsData.GetData(page) is { charaName.Length: > 0 } unit) Note(page, "unit", $"{unit.isBackButton},{unit.transitParam.scene},{(TransitMode)unit.transitParam.to}");
            Note(page, "tip", PageBook.Of(page).tip);
            Note(page, "needs", OnDemandManager.GetOnDemandType(page), "None");
            if (PageBook.Of(page).banners is { } banners) Note(page, "banners", string.Join(",", banners));
            Note(page, "instead", PageBook.Of(page).instead?.Invoke() ?? page, page);
            Note(page, "day", sm.CheckTransitNextDay(page), false);
            Note(page, "teams", PageBook.Of(page).isTeamEdit, false);
            Note(page, "full", Ask(sm, "ChecksUnitList", SceneList.SceneLocation, page), true);
            Note(page, "purchase", PageBook.Of(page).isPurchase, false);
            Note(page, "waits", SceneManager.IsMultPlayStandBy(page), false);
            Note(page, "music", Ask(sm, "MusicOf", new TransitParam(SceneList.SceneUnit, page)), "bgm_1_menu_home");
            Note(page, "scenery", Ask(typeof(CommonManager), "SceneryOf", SceneList.SceneUnit, page), Ask(typeof(CommonManager), "SceneryOf", SceneList.SceneUnit, Transit_NONE));
            Note(page, "orders", OrdersMissing(page), OrdersMissing(Transit_NONE));
        }
        foreach (var scene in Enum.GetValues<SceneList>())
        {
            Note(scene, "music", Ask(sm, "MusicOf", new TransitParam(scene, Transit_NONE)));
            Note(scene, "scenery", Ask(typeof(CommonManager), "SceneryOf", scene, Transit_NONE));
            ed.transitParam = new(scene, Transit_NONE);
            Note(scene, "bars", sm.IsUseCommonHeader, true);
            Note(scene, "back", Ask(typeof(SceneManager), "IsAndroidBackKey"), true);
        }
        NoteIcons(units);
        NoteWindows();

        string told = string.Concat(lines.Select(static line => $"{line.Key}{line.Value}\n"));
        string file = Path.Combine(AppContext.BaseDirectory, "../../../../tests/game/shell/pages.txt");
        if (Environment.GetEnvironmentVariable("LP_WRITE_PAGES") != null) File.WriteAllText(file, told);
        Assert.Equal(File.ReadAllText(file), told);
    }

    private static string OrdersMissing(TransitMode page) =>
        string.Join(",", Ask(typeof(CommonSortFilterWindow), "GetDisableButtonTypes", page) as List<InfiniteScrollItemBase.SortType>);

    private static string Describe(SceneLabelContentsAsset heading) => heading == null ? null : $"{heading.language},{heading.transitParam.scene},{(TransitMode)heading.transitParam.to}," +
        $"{heading.color},{heading.isBackButton},{heading.isChange},{heading.position.y},{Json.Write(heading.transitParamHelp)}";

    /// <summary>The first unit is worth more somewhere else, the last one here.</summary>
    private static void GiveBonuses(List<CharaData> units)
    {
        NetworkManager.instance.startUpData = new();
        ed.specialAttackDataList.Clear();
        foreach (var (unit, stage) in new[] { (units[0], 5), (units[5], ed.userInfo.selectMissionData.stage_id) })
        {
            var campaign = new SpecialAttackData { specialId = ed.specialAttackDataList.Count + 1, targetId = stage };
            campaign.specialAttackInputParamList.Add(new(0) { charaId = (int)unit.chara_id });
            ed.specialAttackDataList.Add(campaign);
            NetworkManager.instance.startUpData.m_special_attack_open[$"{campaign.specialId}"] = new((uint)campaign.specialId, (uint)campaign.specialId, DateTime.MinValue, DateTime.MaxValue);
        }
    }

    private void NoteIcons(List<CharaData> units)
    {
        var icon = Assets.Load<SceneObject>("common/unit_icon").Copy().Get<UnitIconBase>();
        var material = new CharaData(ed.gameUnits.Values.Concat(ed.units.Values).First(static unit => unit.IsMaterialUnit()));
        ed.userInfo.newCharaMaterials.Add(material.chara_id);
        foreach (var page in Pages)
        {
            ed.transitParam = new(SceneList.SceneUnit, page);
            foreach (var (name, unit) in new[] { ("leader", units[0]), ("favourite", units[5]), ("other", units[4]), ("material", material) })
            {
                foreach (bool isSelecter in new[] { false, true })
                {
                    icon.EditUnitData(unit, InfiniteScrollItemBase.SortType.Cost, true, true, isChangePosition: !isSelecter, isSelecter: isSelecter);
                    Note(page, $"{name}{(isSelecter ? "Chosen" : "")}", Look(icon), "-selectable");
                }
            }
            icon.SetEject(true);
            Note(page, "empty", Look(icon), "-selectable");
        }
    }

    private static string Look(UnitIconBase icon)
    {
        var marks = icon.noticeItemController.GetAllBelow<UISprite>(true).Where(static mark => mark.sceneObject.isActiveSelf).Select(static mark => mark.name);
        var truths = new (string, bool)[]
        {
            ("selectable", icon.isSelectable), ("long", icon.isLongPress), ("moves", icon.isChangePosition), ("friend", icon.isFriend), ("touch", icon.Get<BoxCollider>().enabled),
            ("using", icon.usingLabel.sceneObject.isActiveSelf), ("cost", icon.costOverLabel.sceneObject.isActiveSelf), ("favourite", icon.favoriteIcon.sceneObject.isActiveSelf),
            ("friendly", icon.favoriteFriendIcon.sceneObject.isActiveSelf), ("new", icon.newIcon.isActiveSelf), ("grey", icon.iconFrameSprite.color == Color.grey),
            ("nothing", icon.nothingUnitObject.isActiveSelf), ("riddle", icon.questionIcon.sceneObject.isActiveSelf),
        };
        return $"{icon.sortlabel.text}-{icon.unitSelectorLabel.text}{string.Join('+', truths.Where(static truth => truth.Item2).Select(static truth => truth.Item1).Concat(marks))}".Replace("\n", "");
    }

    /// <summary>What only counts while windows are open.</summary>
    private void NoteWindows()
    {
        SceneManager.GoWithoutOverlay();
        ed.transitParam = sm.nowScene = new(SceneList.SceneHome, Home_Home);
        ProjectManager.Create().CreateCommonManager();
        World.Step(10);
        var cm = CommonManager.instance;
        foreach (var page in Pages)
        {
            ed.transitParam = new(SceneList.SceneHome, page);
            cm.pageManager.transitMode = Common_In;
            bool isFree = (bool)Ask(typeof(SceneManager), "IsAndroidBackKeyTransitMode");
            cm.pageManager.transitMode = Common_DialogWindow;
            Note(page, "back", (bool)Ask(typeof(SceneManager), "IsAndroidBackKeyTransitMode") ? isFree ? "free" : "window" : "locked", "free");
            cm.pageManager.transitMode = page;
            Note(page, "window", $"{(cm.isOpenCommonDialogOpen ? "asks" : "")}{(cm.isOpenTutorialCommonDialogOpen ? "Lesson" : "")}{(cm.isOpenCommonDialogForRTPvPChamp ? "League" : "")}", "");
        }
    }
}
