using Net;

/// <summary>The gifts in the box, the latest first.</summary>
public sealed class InfiniteScrollPresentBoxList : InfiniteScrollCommonListBase<BoxData, InfiniteScrollPresentBoxListItem>
{
    private PresentBoxPageManager mpb;

    public void Initialize(PresentBoxPageManager manager, IEnumerable<BoxData> presents)
    {
        mpb = manager;
        SetRecords([.. presents.Reverse()], false);
    }

    protected override void ShowRecord(InfiniteScrollPresentBoxListItem row, BoxData present)
    {
        (row.mpb, row.present) = (mpb, present);
        row.item.SetState(present);
    }
}

public sealed class InfiniteScrollPresentBoxListItem : InfiniteScrollItemBase
{
    public PresentItem item;
    [NotKept] public PresentBoxPageManager mpb;
    [NotKept] public BoxData present;

    public void OnClickSelectPresent() => mpb.Receive(present);
}
