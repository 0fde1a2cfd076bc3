using Net;
using static GameConfig;
using static InfiniteScrollItemBase;

/// <summary>
/// A unit's portrait, with everything that matters on the current page: its marks, the value by which a list is sorted, and whether the unit can be selected,
/// viewed or moved. The page's <see cref="UnitUse"/> determines all this.
/// </summary>
public partial class UnitIconBase : LongPressBase
{
    /// <summary>The displayed unit. An empty unit for an empty place.</summary>
    [NotKept] public CharaData charaData = new();
    /// <summary>The unit's id in the table. 0 for an empty place.</summary>
    public uint id;
    /// <summary>The number of the player's own unit. 0 for all others.</summary>
    public ulong charaNo;
    /// <summary>A <see cref="CharaType"/>.</summary>
    public uint charaType;
    /// <summary>For a material, how many of it there are.</summary>
    [NotKept] public uint charaNum = 1;

    [NotKept] public bool isSelectable = true, isChangePosition = true, isLongPress = true;
    /// <summary>Whether the icon removes a unit from its team.</summary>
    public bool isDelete { get; private set; }
    /// <summary>Whether the unit was drawn and can raise the abilities of one of the player's units.</summary>
    [NotKept] public bool useAbilityUp;
    /// <summary>Whether the unit belongs to another player.</summary>
    [NotKept] public bool isFriend;

    /// <param name="isSelecter">Whether several units can be selected in the list.</param>
    /// <param name="friendData">The owner of the unit.</param>
    public Unit EditUnitData(CharaData charaData, SortType sortType = SortType.Level, bool isCollider = false, bool isLongPress = false,
        bool isChangePosition = false,
        bool isSelecter = false, FriendData friendData = null, uint charaNum = 1, bool isCPU = false)
    {
        var unit = ed.GetUnit(charaData.chara_id, BattleMode.Normal);
        (this.charaData, id, charaNo, charaType, this.charaNum) = (charaData, charaData.chara_id, charaData.chara_no, (uint)unit.type3, charaNum);
        isDelete = false;

        var look = new UnitLook(charaData, unit, type => GetSortLabelNameFromType(type, unit))
        {
            sortType = sortType, isOpen = isChangePosition, isSelecter = isSelecter, friend = friendData, canRaise = useAbilityUp,
            isCollider = isCollider, isLongPress = isLongPress, isChangePosition = isChangePosition,
        };
        bool isNextStep = IsNextStepDialogSortType(sortType);
        noticeItemController.sceneObject.SetActive(!isNextStep);
        look.Label(sortType);
        if (isNextStep) DecideNextStep(look);
        else page.units.decide(look);
        (isSelectable, this.isLongPress, this.isChangePosition, isFriend) = (look.isSelectable, look.isLongPress, look.isChangePosition, look.isFriend);
        if (look.isUnseen)
        {
            SetEjectAlbum();
            return unit;
        }
        Draw(unit, !look.isPlain && !isNextStep && unit.IsBattleUnit());
        SetTokkouNoticeIcon(unit.IsMaterialUnit(), isCPU, friendData); // the first of the badges that are shown in turn
        Mark(look);
        if (isNextStep) SetNew(false);
        noticeItemController.Init();
        return unit;
    }

    /// <summary>Shows a gift. If there are several, their number is shown.</summary>
    public Unit EditGift(BoxData gift, bool isTouched = false)
    {
        var unit = EditUnitData(new CharaData(gift), SortType.Level, isTouched, isTouched, charaNum: gift.num);
        if (gift.num > 1) SetSortLabel(LabelOfMaterial(SortType.Attribute, charaData, unit));
        return unit;
    }

    /// <summary>Shows a unit from the unit table, with its initial values.</summary>
    public Unit EditUnitData(Unit unit) => EditUnitData(new CharaData(unit));

    public Unit EditUnitData(uint unitId) => SetUnitDetail(new CharaData(ed.GetUnit(unitId, BattleMode.Normal)));

    /// <summary>Shows only the unit, without a value.</summary>
    public Unit SetUnitDetail(CharaData charaData) => EditUnitData(charaData, SortType.None);

    /// <summary>Updates the icon while the unit grows. Only the level changes, unless the unit has another portrait.</summary>
    public void LevelUpEditUnitData(CharaData charaData, bool setIcon, SortType sortType = SortType.Level)
    {
        if (setIcon || charaData.chara_id != id) EditUnitData(charaData, sortType);
        else
        {
            this.charaData = charaData;
            SetSortLabel(GetSortLabelNameFromType(sortType, ed.GetUnit(id, BattleMode.Normal)));
        }
    }

    /// <summary>Shows a material for a new form. A tap shows where it can be found.</summary>
    public Unit EditUnitDataEvolveTop(Unit unit)
    {
        EditUnitData(new CharaData(unit), isCollider: true);
        SetUnitAdressIcon(true);
        return unit;
    }

    // ---- other states -------------------------------------------------------------------------------------------

    /// <summary>Shows an empty place. In a team, units can be moved there.</summary>
    public void SetEject(bool isTouched)
    {
        (charaData, id, charaNo, isChangePosition, isSelectable) = (new(), 0, 0, false, isTouched);
        EjectIcon(isTouched);
        ArrangeEmptyPlace();
    }

    /// <summary>Turns the icon into one that removes a unit from its place.</summary>
    public void DeleteIcon()
    {
        ShowPlace(isEmpty: false, isTouched: true);
        deleteLabel.sceneObject.SetActive(true);
        isDelete = true;
    }

    private void ShowPlace(bool isEmpty, bool isTouched)
    {
        SetEject(true);
        SetBoxCollider(isTouched);
        blackBg.sceneObject.SetActive(true);
        nothingUnitObject.SetActive(isEmpty);
    }

    /// <summary>Shows an entry of the album that the player hasn't met yet.</summary>
    public void SetEjectAlbum()
    {
        (id, charaNo) = (0, 0);
        EjectIcon(false);
        nothingUnitObject.SetActive(true);
        questionIcon.sceneObject.SetActive(true);
    }

    public void DisableIcon()
    {
        (charaData, id, charaNo) = (new(), 0, 0);
        EjectIcon(false);
    }
}

[Offered]
public partial class UnitIconBase
{
    public Unit SetPurchasePresentUnit(BoxData present) => SetUnitDetail(new CharaData(present));

    public void QuestionIcon()
    {
        ShowPlace(isEmpty: true, isTouched: false);
        questionIcon.sceneObject.SetActive(true);
    }

    public void AddMultiIcon() => ShowPlace(isEmpty: true, isTouched: false);
}
