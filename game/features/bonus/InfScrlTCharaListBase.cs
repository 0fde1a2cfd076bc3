using static ExternalData;

/// <summary>Bonus units: either those of a stage with their gains, or all of them with their stages.</summary>
public sealed class InfScrlTChara : InfiniteScrollCommonListBase<InfScrlTCharaListItem.TChara, InfScrlTCharaListItem>
{
    /// <summary>The window that a row opens can browse the same list.</summary>
    public void Initialize(List<TokkouInfoWithDate> units) =>
        SetRecords(units.ConvertAll(unit => new InfScrlTCharaListItem.TChara(unit.unit, unit.param.GetValidTokkouType(),
        () => CommonManager.instance.OpenTokkouCharaDetail(unit, units.IndexOf(unit)))), true);

    public void Initialize(List<TokkouCharaWithStage> units) =>
        SetRecords(units.ConvertAll(static unit => new InfScrlTCharaListItem.TChara(unit.unit, unit.validTokkou,
        () => CommonManager.instance.OpenTokkouCharaStage(unit))), true);

    protected override void ShowRecord(InfScrlTCharaListItem row, InfScrlTCharaListItem.TChara chara) => row.SetItem(chara);
}

public sealed class InfScrlTCharaListItem : InfiniteScrollItemBase
{
    public record TChara(Unit unit, bool[] validTokkou, Action chosen);

    public TCharaListItem listItem;

    private TChara chara;

    public void SetItem(TChara chara)
    {
        this.chara = chara;
        listItem.SetItem(chara.unit, chara.validTokkou, true);
    }

    public void OnClickItem() => chara.chosen();
}
