using static CommonButtonSetting;
using static ExternalData;
using static GameConfig;
using static InfiniteScrollItemBase;

/// <summary>Sorts and filters a list. The window changes the choice of the current list; the page that opened it applies the choice when it closes.</summary>
public class CommonSortFilterWindow : LanguageUtil
{
    private readonly record struct Look(int width, int height, ButtonType on, ButtonType off);

    private static readonly Look
        Tab = new(300, 88, ButtonType.orange, ButtonType.blueGray), Direction = new(214, 78, ButtonType.yellow, ButtonType.blueGray),
        Choice = new(140, 78, ButtonType.panelOn, ButtonType.panelOff), Bonus = Choice with { width = 280 },
        Rarity = Choice with { width = 100, height = 84 }, Every = new(214, 78, ButtonType.green, ButtonType.green);

    public CommonButton buttonPrefab, tabPrefab, rarePrefab;
    public FilterAttributeButton signPrefab;
    public SceneObject sortPanel, filterPanel, leagueTitle, oneSide, nobody;
    public UIGrid tabs, order, sortGrid, bonusGrid, leagueGrid, attributeGrid, rareGrid, typeGrid, allGrid;

    private readonly List<(CommonButton button, Look look, Func<bool> isOn)> choices = [];
    private readonly List<(FilterAttributeButton sign, Func<bool> isOn)> signs = [];

    private static SFState.Data choice => ed.sortFilterState.data;

    /// <summary>Whether the list shows materials, which have no company.</summary>
    private static bool isMaterials => ed.isMaterialButton && !isFriends;
    private static bool isFriends => ed.transitParamScene != nameof(SceneList.SceneUnit);

    public void Initialize()
    {
        var page = (TransitMode)ed.transitParamTo;
        Add(tabs, Tab, "units_sort", () => choice.sortOrFilter == 0, () => OpenPanel(0));
        Add(tabs, Tab, "units_filter", () => choice.sortOrFilter == 1, () => OpenPanel(1));
        foreach (var (direction, key) in sortOrderStrings)
            Add(order, Direction, key, () => choice.sortOrder == (int)direction, () => choice.sortOrder = (int)direction);
        leagueTitle.SetActive(!isFriends);
        if (isFriends) AddOrders(sortGrid, Choice, sortButtonOrderOfFriend, []);
        else
        {
            var without = GetDisableButtonTypes(page);
            AddOrders(sortGrid, Choice, sortButtonOrderOfMissionUnit, without);
            AddOrders(leagueGrid, Choice, sortButtonOrderOfLeagueUnit, without);
            AddOrders(bonusGrid, Bonus, sortButtonOrderOfTokkou, without);
        }
        AddFilters();
        Show();
    }

    private void AddOrders(UIGrid grid, Look look, List<SortType> types, List<SortType> without)
    {
        foreach (var type in types)
            Add(grid, look, sortTypeStrings[type].windowButtonString, () => choice.sortType == (int)type, () => choice.sortType = (int)type)
                .setting.isEnabled = !without.Contains(type);
    }

    /// <summary>Returns the orders that can't be used on the page, since it lacks the values for them.</summary>
    private static List<SortType> GetDisableButtonTypes(TransitMode page) => PageBook.Of(page) switch
    {
        { bonus: BonusUnits.OfGuest } when MultiplayManager.instance.connectCaller == MultiplayManager.CallerType.Default => disableButtonsAtMissionGuest,
        { units.withoutOrders: { } without } => without,
        _ => ed.isMaterialButton ? disableButtonsAtMaterial : disableButtonsAtCharaList,
    };

    private void AddFilters()
    {
        foreach (var attribute in filterAttributeButtonTypes)
            AddSign(attributeGrid, mainAttrIconLargeNameList[(int)attribute], static () => choice.filterAttrs, (int)attribute - 1);
        foreach (var info in filterRareButtonInfos.Where(static (_, place) => IsShown(place))) AddRarity(info.rareValue, info.rareType);
        foreach (var type in companies)
            AddSign(typeGrid, type.typeSpriteName, static () => choice.filterTypes, (int)type.id).SetEnable(!isMaterials);
        Add(allGrid, Every, "units_filter_all", static () => false, () => SetEnableAllFilterButtons(true));
        Add(allGrid, Every, "units_filter_none", static () => false, () => SetEnableAllFilterButtons(false));
    }

    private FilterAttributeButton AddSign(UIGrid grid, string sprite, Func<bool[]> flags, int place)
    {
        var sign = signPrefab.Copy(grid.transform);
        if (sprite != "0") sign.icon.spriteName = sprite; // a type without a picture keeps that of the template
        sign.chosen = () => Choose(() => flags()[place] = !flags()[place]);
        signs.Add((sign, () => flags()[place]));
        return sign;
    }

    private void AddRarity(int value, RareType kind)
    {
        bool[] Flags() => ed.sortFilterState.getRareFilterArray(kind);
        Add(rareGrid, Rarity, "", () => Flags()[value - 1], () => Flags()[value - 1] = !Flags()[value - 1]).Get<FilterRareButton>().Initialize(value, kind);
    }

    private CommonButton Add(UIGrid grid, Look look, string key, Func<bool> isOn, Action chosen)
    {
        var button = (grid == tabs ? tabPrefab : grid == rareGrid ? rarePrefab : buttonPrefab).Copy(grid.transform);
        button.baseBg.SetSize(look.width, look.height);
        button.Init();
        (button.label.width, button.label.overflow, button.label.maxLineCount) = (look.width - 24, LabelOverflow.ShrinkContent, look == Choice ? 2 : 1);
        button.setting.SetLabelText(ed.GetLanguageData(key));
        button.callback = () => Choose(chosen);
        choices.Add((button, look, isOn));
        return button;
    }

    private void Choose(Action chosen)
    {
        Play(SE_Type.SE_SELECT);
        chosen();
        Show();
    }

    /// <summary>Opens the panel for sorting or filtering. Unconfirmed changes on the other one are discarded.</summary>
    private static void OpenPanel(int panel)
    {
        if (choice.sortOrFilter != panel) ed.sortFilterState.Take();
        choice.sortOrFilter = panel;
    }

    /// <summary>Whether there are units of this rarity.</summary>
    private static bool IsShown(int rarity) => ed.playerParamInfo.filterMask.rares.ElementAtOrDefault(rarity);

    private static IEnumerable<UnitTypeData> companies => ed.getUnitTypeList.Where(static type => type.enabled);

    /// <summary>
    /// All filter flags, row by row, including those of rarities without a button. Other flags never change, so units without a matching button are always
    /// shown.
    /// </summary>
    private static (bool[] flags, int place, bool isShown)[][] filters =>
    [
        [.. filterAttributeButtonTypes.Select(static attribute => (choice.filterAttrs, (int)attribute - 1, true))],
        [.. filterRareButtonInfos.Select(static (info, place) => (ed.sortFilterState.getRareFilterArray(info.rareType), info.rareValue - 1, IsShown(place)))],
        [.. companies.Select(static type => (choice.filterTypes, (int)type.id, true))],
    ];

    private static void SetEnableAllFilterButtons(bool isOn)
    {
        foreach (var (flags, place, _) in filters.SelectMany(static row => row)) flags[place] = isOn;
    }

    /// <summary>Whether a row has no flag set, so that no unit passes the filter.</summary>
    private static bool isNobodyChosen =>
        filters.Take(isMaterials ? 2 : 3).Any(static row => !Array.Exists(row, static filter => filter.isShown && filter.flags[filter.place]));

    private void Show()
    {
        sortPanel.SetActive(choice.sortOrFilter == 0);
        filterPanel.SetActive(choice.sortOrFilter != 0);
        nobody.SetActive(isNobodyChosen);
        oneSide.SetActive(!nobody.isActive);
        foreach (var (button, look, isOn) in choices) button.setting.SetButtonType(isOn() ? look.on : look.off, isOn());
        foreach (var (sign, isOn) in signs) sign.Show(isOn());
        foreach (var grid in (UIGrid[])[tabs, order, sortGrid, bonusGrid, leagueGrid, attributeGrid, rareGrid, typeGrid, allGrid]) grid.Reposition();
    }
}

public partial class CommonManager
{
    private Action sortFilterDecided;

    /// <param name="decided">Called when the player closes the window. The choice is saved then.</param>
    public void OpenSortFilterWindow(CommonSortFilterWindow window, Action decided)
    {
        sortFilterDecided = () =>
        {
            ed.sortFilterState.Keep();
            ed.userInfo.Save();
            decided();
        };
        OpenNested1Window(window, 720, 1080, "", sortFilterDecided, "common_name_372").Initialize();
    }

    /// <param name="isDecision">Whether to apply the choice, as the window's own button does.</param>
    [Offered]
    public void CloseSortFilterWindow(bool isDecision)
    {
        CloseDialog();
        if (isDecision) sortFilterDecided?.Invoke();
    }
}
