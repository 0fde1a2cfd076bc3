using static CommonButtonSetting;
using static ExternalData;
using static GameConfig;
using static InfiniteScrollItemBase;
using static TransitMode;

/// <summary>Sorts and filters a list. The window changes the choice of the current list; the page that opened it applies the choice when it closes.</summary>
public partial class CommonPageManager
{
    [Serializable]
    public sealed class DataPageCommonSortFilterWindow : CommonDialogSetting
    {
        public CommonButton buttonPrefab, tabPrefab, rareButtonPrefab;
        public FilterAttributeButton attributeButtonPrefab;
        public SceneObject sortPanel, filterPanel, unitSorts, friendSorts, oneSide, nobody;
        public UIGrid tabs, order, sortGridMission, sortGridTokkou, sortGridLeague, sortGridFriend, attributeGrid, rareGrid, typeGrid, allGrid;
    }

    public Transform rootPageCommonSortFilterWindow;
    public DataPageCommonSortFilterWindow dataPageCommonSortFilterWindow = new();

    public PageCommonSortFilterWindow pageCommonSortFilterWindow { get; private set; }

    public sealed class PageCommonSortFilterWindow(CommonPageManager manager, Transform root)
        : DialogPage(manager, root, Common_SortFilterWindow, manager.dataPageCommonSortFilterWindow)
    {
        private readonly record struct Look(int width, int height, ButtonType on, ButtonType off);

        private static readonly Look
            Tab = new(300, 88, ButtonType.orange, ButtonType.blueGray), Direction = new(214, 78, ButtonType.yellow, ButtonType.blueGray),
            Choice = new(140, 78, ButtonType.panelOn, ButtonType.panelOff), Bonus = Choice with { width = 280 },
            Rarity = Choice with { width = 100, height = 84 }, Every = new(214, 78, ButtonType.green, ButtonType.green);

        private readonly DataPageCommonSortFilterWindow data = manager.dataPageCommonSortFilterWindow;
        private readonly List<(CommonButton button, Look look, Func<bool> isOn)> buttons = [];
        private readonly List<(CommonButton button, SortType type)> sortButtons = [];
        private readonly List<(FilterAttributeButton button, Func<bool> isOn)> attributeButtons = [];
        private readonly List<FilterAttributeButton> typeButtons = [];
        private Action decisionCallback;

        private static SFState.Data choice => ed.sortFilterState.data;

        /// <summary>Whether the list shows materials, which have no company.</summary>
        private static bool isMaterials => ed.isMaterialButton && !isFriends;
        private static bool isFriends => ed.transitParamScene != nameof(SceneList.SceneUnit);

        /// <param name="decisionCallback">Called when the player closes the window. The choice is saved then.</param>
        public void Open(Action decisionCallback)
        {
            this.decisionCallback = decisionCallback;
            dialog.SetState("", "", ed.GetLanguageData("common_name_372"), FreeBackKey(_ => Close(true)), false);
            Open(isScroll: false, closesPage: false);
        }

        public void Close(bool isDecision)
        {
            Close();
            if (!isDecision) return;
            ed.sortFilterState.Keep();
            ed.userInfo.Save();
            decisionCallback();
        }

        public override void Start()
        {
            base.Start();
            if (buttons.Count == 0) CreateButtons();
            SetSortPanel();
            foreach (var button in typeButtons) button.SetEnable(!isMaterials);
            UpdateAllButtons();
        }

        /// <summary>Shows the orders for the list, and disables those that can't be used on the page.</summary>
        private void SetSortPanel()
        {
            data.unitSorts.SetActive(!isFriends);
            data.friendSorts.SetActive(isFriends);
            var disabled = isFriends ? [] : GetDisableButtonTypes((TransitMode)ed.transitParamTo);
            foreach (var (button, type) in sortButtons) button.setting.isEnabled = !disabled.Contains(type);
        }

        /// <summary>Returns the orders that can't be used on the page, since it lacks the values for them.</summary>
        private static List<SortType> GetDisableButtonTypes(TransitMode page) => PageBook.Of(page) switch
        {
            { bonus: BonusUnits.OfGuest } when MultiplayManager.instance.connectCaller == MultiplayManager.CallerType.Default => disableButtonsAtMissionGuest,
            { units.withoutOrders: { } without } => without,
            _ => ed.isMaterialButton ? disableButtonsAtMaterial : disableButtonsAtCharaList,
        };

        // ---- buttons --------------------------------------------------------------------------------------------

        private void CreateButtons()
        {
            Add(data.tabs, Tab, "units_sort", static () => choice.sortOrFilter == 0, static () => OpenTargetPanel(0));
            Add(data.tabs, Tab, "units_filter", static () => choice.sortOrFilter == 1, static () => OpenTargetPanel(1));
            foreach (var (direction, key) in sortOrderStrings)
                Add(data.order, Direction, key, () => choice.sortOrder == (int)direction, () => choice.sortOrder = (int)direction);
            CreateSortButtons(data.sortGridMission, Choice, sortButtonOrderOfMissionUnit);
            CreateSortButtons(data.sortGridLeague, Choice, sortButtonOrderOfLeagueUnit);
            CreateSortButtons(data.sortGridTokkou, Bonus, sortButtonOrderOfTokkou);
            CreateSortButtons(data.sortGridFriend, Choice, sortButtonOrderOfFriend);
            CreateAttributeButtons();
            CreateRareButtons();
            CreateTypeButtons();
            Add(data.allGrid, Every, "units_filter_all", static () => false, static () => SetEnableAllFilterButtons(true));
            Add(data.allGrid, Every, "units_filter_none", static () => false, static () => SetEnableAllFilterButtons(false));
        }

        private void CreateSortButtons(UIGrid grid, Look look, List<SortType> types)
        {
            foreach (var type in types)
                sortButtons.Add((Add(grid, look, sortTypeStrings[type].windowButtonString, () => choice.sortType == (int)type,
                    () => choice.sortType = (int)type), type));
        }

        private void CreateAttributeButtons()
        {
            foreach (var attribute in filterAttributeButtonTypes)
                AddFilter(data.attributeGrid, mainAttrIconLargeNameList[(int)attribute], static () => choice.filterAttrs, (int)attribute - 1);
        }

        private void CreateRareButtons()
        {
            foreach (var (value, kind) in filterRareButtonInfos.Where(static (_, place) => IsShown(place)).Select(static info => (info.rareValue, info.rareType)))
                Add(data.rareGrid, Rarity, "", () => Flags(kind)[value - 1], () => Flags(kind)[value - 1] = !Flags(kind)[value - 1])
                    .Get<FilterRareButton>().Initialize(value, kind);

            static bool[] Flags(RareType kind) => ed.sortFilterState.getRareFilterArray(kind);
        }

        private void CreateTypeButtons()
        {
            foreach (var type in companies) typeButtons.Add(AddFilter(data.typeGrid, type.typeSpriteName, static () => choice.filterTypes, (int)type.id));
        }

        private FilterAttributeButton AddFilter(UIGrid grid, string sprite, Func<bool[]> flags, int place)
        {
            var button = data.attributeButtonPrefab.Copy(grid.transform);
            if (sprite != "0") button.attributeSprite.spriteName = sprite; // a type without a picture keeps that of the template
            button.clickHandler = () => Choose(() => flags()[place] = !flags()[place]);
            attributeButtons.Add((button, () => flags()[place]));
            dialog.AddTweenAlpha(button.transform);
            return button;
        }

        private CommonButton Add(UIGrid grid, Look look, string key, Func<bool> isOn, Action chosen)
        {
            var button = (grid == data.tabs ? data.tabPrefab : grid == data.rareGrid ? data.rareButtonPrefab : data.buttonPrefab).Copy(grid.transform);
            button.baseBg.SetSize(look.width, look.height);
            button.Init();
            (button.label.width, button.label.overflow, button.label.maxLineCount) = (look.width - 24, LabelOverflow.ShrinkContent, look == Choice ? 2 : 1);
            button.setting.SetLabelText(ed.GetLanguageData(key));
            button.callback = () => Choose(chosen);
            buttons.Add((button, look, isOn));
            dialog.AddTweenAlpha(button.transform);
            return button;
        }

        private void Choose(Action chosen)
        {
            Play(SE_Type.SE_SELECT);
            chosen();
            UpdateAllButtons();
        }

        /// <summary>Opens the panel for sorting or filtering. Unconfirmed changes on the other one are discarded.</summary>
        private static void OpenTargetPanel(int panel)
        {
            if (choice.sortOrFilter != panel) ed.sortFilterState.Take();
            choice.sortOrFilter = panel;
        }

        private void UpdateAllButtons()
        {
            data.sortPanel.SetActive(choice.sortOrFilter == 0);
            data.filterPanel.SetActive(choice.sortOrFilter != 0);
            data.nobody.SetActive(isNobodyChosen);
            data.oneSide.SetActive(!data.nobody.isActive);
            foreach (var (button, look, isOn) in buttons) button.setting.SetButtonType(isOn() ? look.on : look.off, isOn());
            foreach (var (button, isOn) in attributeButtons) button.SetState(isOn());
            foreach (var grid in activateRoot.GetAllBelow<UIGrid>()) grid.Reposition();
        }

        // ---- filters --------------------------------------------------------------------------------------------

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
    }
}

public partial class CommonManager
{
    public void OpenSortFilterWindow(Action decisionCallback) => pageManager.pageCommonSortFilterWindow.Open(decisionCallback);

    /// <param name="isDecision">Whether to apply the choice, as the window's own button does.</param>
    [Offered]
    public void CloseSortFilterWindow(bool isDecision) => pageManager.pageCommonSortFilterWindow.Close(isDecision);
}
