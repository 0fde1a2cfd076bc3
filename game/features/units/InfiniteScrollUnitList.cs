using Net;
using static InfiniteScrollItemBase;

/// <summary>The player's units, five in a row.</summary>
public sealed class InfiniteScrollUnitList : InfiniteScrollCommonListBase<CharaData[], InfiniteScrollItemUnitList>
{
    private const int UNIT_LIST_ICON_COUNT = 5;

    private SortType sortType;

    /// <summary>The units in their order, without the cell that removes one from the team.</summary>
    public IEnumerable<CharaData> units => itemDatas.SelectMany(static row => row).Where(static chara => chara != null);

    /// <param name="hasRemoval">Whether the list begins with a cell that removes a unit from the team.</param>
    public void Initialize(IEnumerable<CharaData> charas, SFState choice, bool hasRemoval, bool isPositionReset)
    {
        sortType = (SortType)choice.data.sortType;
        var sorted = UnitListData.SortList(FilterList(charas, choice.getFilter()), sortType, (SortOrder)choice.data.sortOrder);
        if (hasRemoval) sorted.Insert(0, null);
        SetRecords([.. sorted.Chunk(UNIT_LIST_ICON_COUNT)], isPositionReset);
    }

    private static IEnumerable<CharaData> FilterList(IEnumerable<CharaData> charas, UnitFilter filter) =>
        charas.Where(chara => ed.GetUnit(chara.chara_id, GameConfig.BattleMode.Normal) is var unit
            && (ed.isMaterialButton ? filter.IsMaterialMet(unit) : filter.IsMeets(unit)));

    protected override void ShowRecord(InfiniteScrollItemUnitList row, CharaData[] charas) => row.UpdateIconBaseData(charas, sortType);
}

public sealed class InfiniteScrollItemUnitList : InfiniteScrollItemBase
{
    public List<UnitIconBase> UnitBases = [];

    public void UpdateIconBaseData(CharaData[] charas, SortType sortType)
    {
        for (int i = 0; i < UnitBases.Count; i++)
        {
            if (i >= charas.Length) UnitBases[i].SetEject(false);
            else if (charas[i] == null) UnitBases[i].DeleteIcon();
            else UnitBases[i].EditUnitData(charas[i], sortType, isCollider: true, isLongPress: true, isSelecter: true,
                charaNum: charas[i].chara_no == 0 ? ed.GetPlayerMaterialCharaData(charas[i].chara_id)?.num ?? 1 : 1);
        }
    }
}
