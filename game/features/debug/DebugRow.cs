/// <summary>A line of a developers' menu.</summary>
/// <param name="click">What a tap does. Null leaves a line that is only read.</param>
/// <param name="value">Stands at its right end, and is asked for again after each tap.</param>
public sealed record DebugRow(string text, Action click = null, Func<string> value = null);

public sealed class DebugMenuList : InfiniteScrollRows<DebugRow, DebugMenuListItem>
{
    public void Show(IReadOnlyList<DebugRow> rows) => SetRecords(rows, true);

    protected override void ShowRecord(DebugMenuListItem item, DebugRow row) => item.Show(row, this);
}

public sealed class DebugMenuListItem : InfiniteScrollItemBase
{
    public UILabel title, value;

    private DebugRow row;
    private DebugMenuList list;

    public void Show(DebugRow row, DebugMenuList list)
    {
        (this.row, this.list) = (row, list);
        title.text = row.text;
        value.text = row.value?.Invoke() ?? "";
    }

    public void OnClickRow()
    {
        row.click?.Invoke();
        if (row.value != null) list.Refresh();
    }
}
