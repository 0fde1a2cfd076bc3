/// <summary>
/// A list of any number of records. It only creates the rows that fit into its window. A row that leaves on one side returns on the other with another record.
/// Derived lists define how a row shows a record, and set the records with <see cref="SetRecords"/>.
/// </summary>
public abstract class InfiniteScrollCommonListBase<TRecord, TRow> : InfiniteScrollBase where TRow : InfiniteScrollItemBase
{
    /// <summary>The distance of the first row from the table's own position.</summary>
    public float headOffset;
    /// <summary>The message that is shown if the list is empty.</summary>
    [Optional("a notice, or a page that is never empty")] public SceneObject nobody;

    /// <summary>The background of the list. If there are only a few rows, it ends below them.</summary>
    [Optional("the page's own ground")] public UISprite sheet;

    private const int BelowRows = 40;

    private readonly List<TRow> cacheListItems = [];
    private int wholeSheet;

    protected IReadOnlyList<TRecord> itemDatas { get; private set; } = [];

    protected abstract void ShowRecord(TRow row, TRecord record);

    /// <param name="isPositionReset">Whether the list returns to its top.</param>
    protected void SetRecords(IReadOnlyList<TRecord> records, bool isPositionReset)
    {
        ResetListItems(isPositionReset);
        cacheListItems.Clear();
        (itemDatas, max) = (listItemPrefab == null ? [] : records, listItemPrefab == null ? 0 : records.Count);
        FindPanel();
        table.viewCount = (int)(table.windowHeight / (cellHeight + cellPadiding)) + 2;
        for (int i = 0; i < Math.Min(table.viewCount, max); i++) cacheListItems.Add(MakeRow());
        if (nobody != null) nobody.SetActive(max == 0);
        Measure();
        table.SetPosition();
        UpdateList();
        CutSheet();
    }

    private void CutSheet()
    {
        if (sheet == null) return;
        if (wholeSheet == 0) wholeSheet = sheet.height;
        var at = sheet.transform.localPosition;
        float top = at.y + sheet.height / 2f, end = transform.localPosition.y + table.windowHeight / 2f
            - headOffset - headPadiding - contentsHeight * (max - 1) - cellHeight / 2f;
        sheet.height = max == 0 ? wholeSheet : Math.Min(wholeSheet, (int)(top - end) + BelowRows);
        sheet.transform.localPosition = at with { y = top - sheet.height / 2f };
    }

    /// <summary>Empties the list until its records are loaded.</summary>
    /// <param name="isPositionReset">If false, the list keeps its scroll position.</param>
    public void Clear(bool isPositionReset)
    {
        ResetListItems(isPositionReset);
        cacheListItems.Clear();
        (itemDatas, max) = ([], 0);
        DestroyScrollBar();
    }

    protected virtual void Measure() => SetItemSizeParameter(max);

    private TRow MakeRow()
    {
        var row = listItemPrefab.Copy(table.transform).Get<TRow>();
        (row.listNo, row.mParentTrans, row.manager) = (-1, table.transform, sceneObject);
        row.TakePulls();
        return row;
    }

    /// <summary>Updates all rows after their records have changed.</summary>
    public void UpdateListState()
    {
        foreach (var row in cacheListItems) ShowRecord(row, itemDatas[row.listNo]);
    }

    protected override void UpdateList()
    {
        // If the first row is lower than usual, all rows leave the window later.
        float head = headOffset + headPadiding, late = Math.Max(0, head - cellHeight / 2 - cellPadiding);
        int first = Math.Clamp((int)((table.y - late) / contentsHeight), 0, max - cacheListItems.Count);
        if (first == beforeIdPos) return;
        beforeIdPos = first;
        for (int i = first; i < first + cacheListItems.Count; i++)
        {
            var row = cacheListItems[i % cacheListItems.Count];
            if (row.listNo == i) continue;
            row.listNo = i;
            row.transform.localPosition = new Vector3(row.transform.localPosition.x, -head - contentsHeight * i);
            ShowRecord(row, itemDatas[i]);
        }
    }
}
