using Net;
using static GameConfig;
using static InfiniteScrollItemBase;

/// <summary>
/// A unit's portrait, with all that matters about the unit on the page that is shown: its marks, the value by which a list is sorted, and
/// whether it can be chosen, looked at or moved. What each page wants is told by its <see cref="UnitUse"/>.
/// </summary>
public partial class UnitIconBase : LongPressBase
{
    /// <summary>The unit that is shown; an empty one for an empty place.</summary>
    [NotKept] public CharaData charaData = new();
    /// <summary>Its kind; 0 for an empty place.</summary>
    public uint id;
    /// <summary>The player's own unit, if it is one.</summary>
    public ulong charaNo;
    /// <summary>A <see cref="CharaType"/>.</summary>
    public uint charaType;
    /// <summary>How many of a material there are.</summary>
    [NotKept] public uint charaNum = 1;

    [NotKept] public bool isSelectable = true, isChangePosition = true, isLongPress = true;
    /// <summary>It takes a unit out of its team.</summary>
    public bool isDelete { get; private set; }
    /// <summary>Somebody who was drawn, and can raise one of the player's units.</summary>
    [NotKept] public bool useAbilityUp;
    /// <summary>Another player's unit.</summary>
    [NotKept] public bool isFriend;

    /// <param name="isSelecter">The list collects several units.</param>
    /// <param name="friendData">Whose unit it is.</param>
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
        SetTokkouNoticeIcon(unit.IsMaterialUnit(), isCPU, friendData); // the first of the signs that take turns
        Mark(look);
        if (isNextStep) SetNew(false);
        noticeItemController.Init();
        return unit;
    }

    /// <summary>One that is given. Several are counted.</summary>
    public Unit EditGift(BoxData gift, bool isTouched = false)
    {
        var unit = EditUnitData(new CharaData(gift), SortType.Level, isTouched, isTouched, charaNum: gift.num);
        if (gift.num > 1) SetSortLabel(LabelOfMaterial(SortType.Attribute, charaData, unit));
        return unit;
    }

    /// <summary>A unit that nobody owns, as it is at first.</summary>
    public Unit EditUnitData(Unit unit) => EditUnitData(new CharaData(unit));

    public Unit EditUnitData(uint unitId) => SetUnitDetail(new CharaData(ed.GetUnit(unitId, BattleMode.Normal)));

    /// <summary>Only who it is, without a value.</summary>
    public Unit SetUnitDetail(CharaData charaData) => EditUnitData(charaData, SortType.None);

    /// <summary>While it grows: only its level changes, unless it has another portrait now.</summary>
    public void LevelUpEditUnitData(CharaData charaData, bool setIcon, SortType sortType = SortType.Level)
    {
        if (setIcon || charaData.chara_id != id) EditUnitData(charaData, sortType);
        else
        {
            this.charaData = charaData;
            SetSortLabel(GetSortLabelNameFromType(sortType, ed.GetUnit(id, BattleMode.Normal)));
        }
    }

    /// <summary>A material of a new form; where it can be found is told by a tap.</summary>
    public Unit EditUnitDataEvolveTop(Unit unit)
    {
        EditUnitData(new CharaData(unit), isCollider: true);
        SetUnitAdressIcon(true);
        return unit;
    }

    // ---- other looks --------------------------------------------------------------------------------------------

    /// <summary>An empty place. Those of a team take units that are moved there.</summary>
    public void SetEject(bool isTouched)
    {
        (charaData, id, charaNo, isChangePosition, isSelectable) = (new(), 0, 0, false, isTouched);
        Clear(isTouched);
        ArrangeEmptyPlace();
    }

    /// <summary>Takes a unit out of its place.</summary>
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

    /// <summary>An entry of the picture book that nobody has seen.</summary>
    public void SetEjectAlbum()
    {
        (id, charaNo) = (0, 0);
        Clear(false);
        nothingUnitObject.SetActive(true);
        questionIcon.sceneObject.SetActive(true);
    }

    public void DisableIcon()
    {
        (charaData, id, charaNo) = (new(), 0, 0);
        Clear(false);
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
