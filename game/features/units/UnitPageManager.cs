using System.Collections;
using Net;
using static CommonButtonSetting;
using static ExternalData;
using static TransitMode;

/// <summary>Lists the player's units and materials. The current page defines what a selection does.</summary>
public partial class UnitPageManager : ManagerPageBase
{
    [Serializable]
    public class DataPageTop
    {
        public InfiniteScrollUnitList list;
        public UILabel haveNum, haveNameNum, sortLabel;
        public SceneObject categoryButton, sortButtonObj, sortOrderUp, sortOrderDown, messageBox, nobodyPasses, filterMark;
        public CommonButtonSetting charaButton, materialButton;
    }

    public Transform rootPageTop, rootPageUnitAddMulti, rootPageUnitMixAddMulti, rootPageSellAddMulti;
    public DataPageTop dataPageTop = new();
    public UnitAddMulti unitAddMulti;
    public UnitMixMulti unitMixMulti;
    public UnitSellMulti unitSellMulti;

    private PageTop pageTop;

    private static TransitMode page => (TransitMode)ed.transitParamTo;

    /// <summary>Returns the panel with the selected units, or null if the page doesn't select several.</summary>
    private UnitChoicePanel PanelOf(TransitMode mode) => mode switch
    {
        Unit_MixAddMulti => unitMixMulti,
        Unit_SellAddMulti => unitSellMulti,
        _ => UIManager.PlacesToFill(mode) > 0 ? unitAddMulti : null,
    };

    /// <summary>Whether both units and materials can be selected.</summary>
    private static bool takesMaterials => page is Unit_MixAddMulti or Unit_SellAddMulti or Unit_EvolveSelect;

    private static bool isAlbum => PageBook.Of(page).units == UnitUse.Album;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneUnit);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(pageTop = new PageTop(this, rootPageTop));
        pages.AddPage(new PageUnitAddMulti(this, rootPageUnitAddMulti, unitAddMulti));
        pages.AddPage(new PageUnitAddMulti(this, rootPageUnitMixAddMulti, unitMixMulti));
        pages.AddPage(new PageUnitAddMulti(this, rootPageSellAddMulti, unitSellMulti));
        OpenScene(Unit_Top);
    }

    /// <summary>Called when the selection has changed.</summary>
    public void UpdateUnitAddMulti()
    {
        if (PanelOf(page) is var panel && panel != null) panel.SetState();
        dataPageTop.list.UpdateListState();
    }

    private sealed class PageTop(UnitPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageTop data = manager.dataPageTop;
        private readonly UIPanel window = manager.dataPageTop.list.Get<UIPanel>();
        private readonly Rect baseClipSize = manager.dataPageTop.list.Get<UIPanel>().clipArea;
        private TransitMode currentTransitMode;

        public override bool isOnTransitMode(TransitMode mode) => UIManager.IsForPlace(mode) || manager.PanelOf(mode) != null
            || mode is Unit_Top or Unit_Material or
            Unit_Album_Top or Title_UnitAlbum_Top or Unit_MixSelect or Unit_EvolveSelect or Unit_ExceedLimitSelect or Unit_HelperSelect or Unit_HelperSelect_Location;

        public override void Start()
        {
            base.Start();
            var panel = manager.PanelOf(page);
            ShiftScrollClippingArea(panel == null ? 0 : panel.Get<UIWidget>().height);
            UnitListCategoryInit();
            if (page == Unit_SellAddMulti) ed.selectCharaList.RemoveAll(static entry => ed.GetPlayerCharaData(entry.chara_no)?.favorite_flag > 0);
            SetUnitIcons();
        }

        /// <summary>Makes room for a panel below the list.</summary>
        private void ShiftScrollClippingArea(float shift) => (window.clipCenter, window.clipSize) =
            (baseClipSize.center + new Vector2(0, shift / 2), new Vector2(baseClipSize.width, baseClipSize.height - shift));

        private void UnitListCategoryInit()
        {
            if (isAlbum) SetListCategory(UnitListCategory.Non, false);
            else if (takesMaterials) SetListCategory(ed.isNowTutorialPlay && page == Unit_MixAddMulti ? UnitListCategory.Material
                : ed.isNowTutorialPlay || ed.unitListCategory == UnitListCategory.Non ? UnitListCategory.Chara : ed.unitListCategory, true);
            else SetListCategory(page == Unit_Material ? UnitListCategory.Material : UnitListCategory.Chara, page is Unit_Top or Unit_Material);
        }

        public override void Update()
        {
            base.Update();
            if (isOnChanged && isOn && CommonManager.isInstance) cm.CharaNextStepWindow();
        }

        /// <param name="hasMaterials">If false, only units can be selected.</param>
        public void SetListCategory(UnitListCategory category, bool hasMaterials)
        {
            ed.unitListCategory = category;
            data.categoryButton.SetActive(category != UnitListCategory.Non);
            data.charaButton.SetButtonType(category == UnitListCategory.Chara ? ButtonType.yellow : ButtonType.blueGray, category == UnitListCategory.Chara);
            data.materialButton.SetButtonType(category == UnitListCategory.Material ? ButtonType.yellow : ButtonType.blueGray,
                category == UnitListCategory.Material, !hasMaterials);
        }

        public void SetUnitIcons()
        {
            ed.LoadPrevSortState(FriendListType.List);
            var choice = ed.sortFilterState.data;
            if (choice.sortType < 0 || !Enum.IsDefined((InfiniteScrollItemBase.SortType)choice.sortType))
                choice.sortType = (int)InfiniteScrollItemBase.SortType.Attribute;
            bool hasRemoval = UIManager.IsForPlace(page) && !isLeaderWanted && !ed.IsSelectCharaEmpty();
            var charas = FindCharas();
            data.messageBox.SetActive(ed.isMaterialButton && charas.Count == 0);
            data.list.Initialize(charas, ed.sortFilterState, hasRemoval, page != currentTransitMode && !sm.isSceneBack);
            int shownCount = data.list.units.Count();
            data.filterMark.SetActive(shownCount < charas.Count);
            data.nobodyPasses.SetActive(shownCount == 0 && charas.Count > 0);
            ShowCount(charas.Count);
            data.sortButtonObj.SetActive(page != Title_UnitAlbum_Top);
            data.sortLabel.text = ed.GetLanguageData(sortTypeStrings.GetValueOrDefault((InfiniteScrollItemBase.SortType)choice.sortType)?.buttonString ?? "");
            data.sortOrderUp.SetActive(choice.sortOrder == (int)InfiniteScrollItemBase.SortOrder.up);
            data.sortOrderDown.SetActive(choice.sortOrder == (int)InfiniteScrollItemBase.SortOrder.down);
            currentTransitMode = page;
        }

        /// <summary>Whether the selected place is the leader's, which can't be left empty.</summary>
        private static bool isLeaderWanted => page switch
        {
            Unit_PvPSelectOne => ed.IsSelectPvPLeaderChara(),
            Unit_LeagueSelectOne => ed.IsSelectLeagueLeaderChara(),
            Unit_TowerSelectOne => false,
            _ => ed.IsSelectLeaderChara(),
        };

        /// <summary>Materials have no number of their own, and are listed once for each kind.</summary>
        private static List<CharaData> FindCharas() => ed.unitListCategory switch
        {
            UnitListCategory.Material => [.. FindMaterials().Select(static id => AsUnit(ed.GetUnit(id, GameConfig.BattleMode.Normal)))],
            UnitListCategory.Chara => [.. ed.userCharas.Values.Where(static chara => ed.GetUnit(chara.chara_id, GameConfig.BattleMode.Normal).CanBattle)],
            _ => [.. ed.albumUnits.Values.Select(static unit => new CharaData(unit))],
        };

        /// <summary>Returns the player's materials. Records without a list of materials may have them among the units.</summary>
        private static IEnumerable<uint> FindMaterials() =>
            ed.userMaterialCharas?.Values.Where(static stock => stock.num > 0).Select(static stock => stock.chara_id)
            ?? ed.userCharas.Values.Select(static chara => chara.chara_id).Distinct()
                .Where(static id => !ed.GetUnit(id, GameConfig.BattleMode.Normal).CanBattle);

        /// <summary>A material is shown with the plus points that it gives.</summary>
        private static CharaData AsUnit(Unit material) => new(material)
        {
            luck = 1, plus_s = material.dropPlus_s, plus_a = material.dropPlus_a, plus_d = material.dropPlus_d, plus_sp = material.dropPlus_sp,
        };

        private void ShowCount(int kinds)
        {
            bool isUnits = ed.unitListCategory == UnitListCategory.Chara;
            long count = isUnits ? ed.getPlayerCharaCount : isAlbum ? ed.albumUnits.Values.Count(static unit => ed.IsAlbumChara(unit.id)) : kinds;
            long most = isUnits ? ed.getCharaListMax : isAlbum ? ed.albumUnits.Count : ed.albumUnits.Values.Count(static unit => !unit.CanBattle);
            bool isFull = isUnits && count >= most; // the number of materials isn't limited
            data.haveNum.text = $"{(isFull ? GameConfig.LimitTint : "[ffffff]")}{count:#,0}[-]{(most > 0 ? $"/{most:#,0}" : "")}"; // 0 without materials
            data.haveNameNum.text = ed.GetLanguageData(isUnits ? "common_name_2" : isAlbum ? "units_met" : "units_kinds");
        }
    }

    private sealed class PageUnitAddMulti(UnitPageManager manager, Transform root, UnitChoicePanel choice) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => manager.PanelOf(mode) == choice;

        public override void Start()
        {
            base.Start();
            choice.SetState();
        }
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void OnClickCharaButton() => Choose(UnitListCategory.Chara, Unit_Material, Unit_Top);
    public void OnClickMaterialButton() => Choose(UnitListCategory.Material, Unit_Top, Unit_Material);

    /// <summary>Units and materials have separate pages, unless both can be selected.</summary>
    private void Choose(UnitListCategory category, TransitMode from, TransitMode to)
    {
        if (ed.unitListCategory == category) return;
        Play(SE_Type.SE_SELECT);
        if (page == from) sm.Go(to);
        else
        {
            pageTop.SetListCategory(category, true);
            pageTop.SetUnitIcons();
        }
    }

    public void OnClickSortButton()
    {
        if (!CommonManager.isInstance) return;
        Play(SE_Type.SE_SELECT);
        cm.OpenSortFilterWindow(pageTop.SetUnitIcons);
    }
}
