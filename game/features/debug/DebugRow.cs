/// <summary>A line of a developers' menu.</summary>
/// <param name="click">What a tap does. Null leaves a line that is only read.</param>
/// <param name="value">Stands at its right end, and is asked for again after each tap.</param>
public record DebugRow(string text, Action click = null, Func<string> value = null);

/// <summary>A line in which something can be written.</summary>
/// <param name="enter">Gets what is typed. What it doesn't like it changes or leaves out; then that stands in the field.</param>
public sealed record DebugField(string text, Func<string> value, Action<string> enter, Action click = null, InputFilter filter = InputFilter.Digits) : DebugRow(text, click, value);

public sealed class DebugMenuList : InfiniteScrollRows<DebugRow, DebugMenuListItem>
{
    public void Show(IReadOnlyList<DebugRow> rows) => SetRecords(rows, true);

    protected override void ShowRecord(DebugMenuListItem item, DebugRow row) => item.Show(row, this);
}

public sealed class DebugMenuListItem : InfiniteScrollItemBase
{
    public UILabel title, value;
    public UIInput input;

    private const int Width = 640, WidthBesideValue = 520, WidthBesideField = 420;

    private DebugRow row;
    private DebugMenuList list;

    public void Show(DebugRow row, DebugMenuList list)
    {
        (this.row, this.list) = (null, list); // what is shown now wasn't typed
        var field = row as DebugField;
        title.text = row.text;
        title.width = field != null ? WidthBesideField : row.value != null ? WidthBesideValue : Width;
        value.text = field == null ? row.value?.Invoke() ?? "" : "";
        input.sceneObject.SetActive(field != null);
        if (field != null) (input.filter, input.value) = (field.filter, field.value());
        this.row = row;
    }

    public void OnClickRow()
    {
        row.click?.Invoke();
        list.Refresh();
    }

    /// <summary>An empty field waits for more.</summary>
    public void OnTyped()
    {
        if (row is not DebugField field || input.value == "" && field.filter == InputFilter.Digits) return;
        field.enter(input.value);
        input.value = field.value();
    }
}
