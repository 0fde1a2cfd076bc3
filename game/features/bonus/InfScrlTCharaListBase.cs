using static ExternalData;
using static InfScrlTCharaListItemBase;

/// <summary>Bonus units: either those of a stage with their gains, or all of them with their stages.</summary>
public sealed class InfScrlTCharaListBase : InfiniteScrollCommonListBase<TCharaListItemDataBase, InfScrlTCharaListItemBase>
{
    /// <summary>The window that a row opens can browse the same list.</summary>
    public void Initialize(List<TokkouInfoWithDate> units) =>
        SetRecords(units.ConvertAll(unit => new TCharaListItemDataBase(unit.unit, unit.param.GetValidTokkouType(),
        () => CommonManager.instance.OpenTokkouCharaDetail(unit, units.IndexOf(unit)))), true);

    public void Initialize(List<TokkouCharaWithStage> units) =>
        SetRecords(units.ConvertAll(static unit => new TCharaListItemDataBase(unit.unit, unit.validTokkou,
        () => CommonManager.instance.OpenTokkouCharaStage(unit))), true);

    protected override void ShowRecord(InfScrlTCharaListItemBase row, TCharaListItemDataBase chara) => row.SetItem(chara);
}

public sealed class InfScrlTCharaListItemBase : InfiniteScrollItemBase
{
    public record TCharaListItemDataBase(Unit unit, bool[] validTokkou, Action chosen);

    public TCharaListItem listItem;

    private TCharaListItemDataBase chara;

    public void SetItem(TCharaListItemDataBase chara)
    {
        this.chara = chara;
        listItem.SetItem(chara.unit, chara.validTokkou, true);
    }

    public void OnClickItem() => chara.chosen();
}
