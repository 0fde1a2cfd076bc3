using static AudioManager;
using static CommonButtonSetting;
using static ExternalData;
using static GameConfig;
using static InfiniteScrollItemBase;

/// <summary>
/// How a list is ordered, and whom it shows. It works on the choice of the list that the player looks at; whoever opened it applies the
/// choice when it closes.
/// </summary>
public class CommonSortFilterWindow : LanguageUtil
{
    private const int Wide = 206, High = 62, Small = 118;

    public CommonButton buttonPrefab;
    public UISprite starPrefab, attributePrefab, companyPrefab;
    public SceneObject sortPanel, filterPanel, leagueTitle;
    public UIGrid tabs, order, sortGrid, leagueGrid, attributeGrid, rareGrid, typeGrid, allGrid;

    private readonly List<(CommonButton button, Func<bool> isOn)> choices = [];

    private static SFState.Data choice => ed.sortFilterState.data;

    private static bool isFriends => ed.transitParamScene != nameof(SceneList.SceneUnit);

    public void Initialize()
    {
        var page = (TransitMode)ed.transitParamTo;
        Add(tabs, Wide, "units_sort", () => choice.sortOrFilter == 0, () => OpenPanel(0));
        if (!ed.isMaterialButton || isFriends) Add(tabs, Wide, "units_filter", () => choice.sortOrFilter == 1, () => OpenPanel(1));
        foreach (var (direction, key) in sortOrderStrings) Add(order, Wide, key, () => choice.sortOrder == (int)direction, () => choice.sortOrder = (int)direction);
        var without = isFriends ? [] : GetDisableButtonTypes(page);
        AddOrders(sortGrid, (isFriends ? sortButtonOrderOfFriend : [.. sortButtonOrderOfMissionUnit, .. sortButtonOrderOfTokkou]).Except(without));
        leagueTitle.SetActive(!isFriends && AddOrders(leagueGrid, sortButtonOrderOfLeagueUnit.Except(without)) > 0);
        AddFilters();
        Show();
    }

    private int AddOrders(UIGrid grid, IEnumerable<SortType> types)
    {
        int count = 0;
        foreach (var type in types)
        {
            Add(grid, Wide, sortTypeStrings[type].windowButtonString, () => choice.sortType == (int)type, () => choice.sortType = (int)type);
            count++;
        }
        return count;
    }

    /// <summary>Not every page knows what every order needs.</summary>
    private static List<SortType> GetDisableButtonTypes(TransitMode page) => PageBook.Of(page) switch
    {
        { units: UnitUse.Album } => disableButtonsAtAlbum,
        { units: UnitUse.LeaguePlace or UnitUse.LeagueTeam } => disableButtonsAtLeague,
        { units: UnitUse.Helper } => disableButtonsAtHelper,
        { bonus: BonusUnits.OfGuest } => disableButtonsAtMissionGuest,
        { units: UnitUse.MissionPlace or UnitUse.MissionTeam or UnitUse.ArenaPlace or UnitUse.ArenaTeam or UnitUse.TowerPlace or UnitUse.TowerTeam } => disableButtonsAtMission,
        _ => ed.isMaterialButton ? disableButtonsAtMaterial : disableButtonsAtCharaList,
    };

    private void AddFilters()
    {
        foreach (var attribute in filterAttributeButtonTypes)
            AddFilter(attributeGrid, attributePrefab, mainAttrIconLargeNameList[(int)attribute], "", static () => choice.filterAttrs, (int)attribute - 1);
        var shown = ed.playerParamInfo.filterMask.rares;
        for (int i = 0; i < filterRareButtonInfos.Count; i++)
        {
            var (value, kind) = (filterRareButtonInfos[i].rareValue, filterRareButtonInfos[i].rareType);
            string star = kind switch { RareType.Glimmax => RareIconNameGlimmax, RareType.Legend => RareIconNameLegend, _ => RareIconNameEnable };
            if (shown.ElementAtOrDefault(i)) AddFilter(rareGrid, starPrefab, star, $"{value}", () => ed.sortFilterState.getRareFilterArray(kind), value - 1);
        }
        foreach (var type in ed.getUnitTypeList.Where(static type => type.enabled && type.id != 0))
            AddFilter(typeGrid, companyPrefab, type.typeSpriteName, "", static () => choice.filterTypes, (int)type.id);
        Add(allGrid, Wide, "units_filter_all", static () => false, () => SetEnableAllFilterButtons(true));
        Add(allGrid, Wide, "units_filter_none", static () => false, () => SetEnableAllFilterButtons(false));
    }

    private void AddFilter(UIGrid grid, UISprite iconPrefab, string sprite, string text, Func<bool[]> flags, int place)
    {
        var button = Add(grid, Small, "", () => flags()[place], () => flags()[place] = !flags()[place]);
        button.label.text = text;
        button.label.sceneObject.SetActive(text != "");
        button.label.transform.localPosition = new Vector3(22, 2);
        var icon = iconPrefab.Copy(button.transform);
        (icon.spriteName, icon.depth) = (sprite, button.label.depth);
        icon.transform.localPosition = new Vector3(text == "" ? 0 : -18, 2);
    }

    private CommonButton Add(UIGrid grid, int width, string key, Func<bool> isOn, Action chosen)
    {
        var button = buttonPrefab.Copy(grid.transform);
        button.baseBg.SetSize(width, High);
        button.Init();
        (button.label.width, button.label.overflow) = (width - 24, LabelOverflow.ShrinkContent);
        button.label.text = ed.GetLanguageData(key);
        button.callback = () =>
        {
            AudioManager.instance.SE_UI_play(SE_Type.SE_SELECT, ed.getSEVolume, false);
            chosen();
            Show();
        };
        choices.Add((button, isOn));
        return button;
    }

    /// <summary>What was changed on the other side and not confirmed is forgotten.</summary>
    private static void OpenPanel(int panel)
    {
        if (choice.sortOrFilter != panel) ed.sortFilterState.Take();
        choice.sortOrFilter = panel;
    }

    private static void SetEnableAllFilterButtons(bool isOn)
    {
        foreach (bool[] flags in (bool[][])[choice.filterAttrs, choice.filterRares, choice.filterGlimmax, choice.filterLegend, choice.filterTypes]) Array.Fill(flags, isOn);
    }

    private void Show()
    {
        sortPanel.SetActive(choice.sortOrFilter == 0);
        filterPanel.SetActive(choice.sortOrFilter != 0);
        foreach (var (button, isOn) in choices) button.setting.SetButtonType(isOn() ? ButtonType.panelOn : ButtonType.panelOff, isOn());
        foreach (var grid in (UIGrid[])[tabs, order, sortGrid, leagueGrid, attributeGrid, rareGrid, typeGrid, allGrid]) grid.Reposition();
    }
}

public partial class CommonManager
{
    /// <param name="decided">The player has closed it: his choice holds.</param>
    public void OpenSortFilterWindow(CommonSortFilterWindow window, Action decided) => OpenNested1Window(window, 720, 1080, "", () =>
    {
        ed.sortFilterState.Keep();
        ed.userInfo.Save();
        decided();
    }).Initialize();
}
