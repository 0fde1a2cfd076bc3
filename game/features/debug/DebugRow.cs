/// <summary>A line of a developers' menu.</summary>
/// <param name="click">What a tap does. Null leaves a line that is only read.</param>
/// <param name="value">Stands at its right end, and is asked for again after each tap.</param>
public record DebugRow(string text, Action click = null, Func<string> value = null)
{
    /// <summary>Whose portrait stands before the text; 0 for none.</summary>
    public uint unit { get; init; }

    /// <summary>A picture that stands before the text.</summary>
    public Func<Texture> picture { get; init; }

    /// <summary>Grey and deaf as long as it says so.</summary>
    public Func<bool> isOff { get; init; }

    /// <summary>What two small buttons do to the value: 1 more, or -1.</summary>
    public Action<int> step { get; init; }
}

/// <summary>A line in which something can be written.</summary>
/// <param name="enter">Gets what is typed. What it doesn't like it changes or leaves out; then that stands in the field.</param>
public sealed record DebugField(string text, Func<string> value, Action<string> enter, Action click = null, InputFilter filter = InputFilter.Digits) : DebugRow(text, click, value)
{
    /// <summary>What doesn't read as a number stands in the field until it does, and changes nothing.</summary>
    public static DebugField IntField(string text, Func<int> now, Action<int> change) => Of(text, () => $"{now()}", typed => change(ParseUtil.Int.SafeParse(typed, now())));

    public static DebugField FloatField(string text, Func<float> now, Action<float> change) =>
        Of(text, () => now().ToString(System.Globalization.CultureInfo.InvariantCulture), typed => change(ParseUtil.Float.SafeParse(typed, now())));

    public static DebugField[] Vector2(string text, Func<Vector2> now, Action<Vector2> change) =>
    [
        FloatField($"{text} X", () => now().x, x => change(now() with { x = x })), FloatField($"{text} Y", () => now().y, y => change(now() with { y = y })),
    ];

    private static DebugField Of(string text, Func<string> now, Action<string> change)
    {
        string written = null, before = null;
        return new(text, () => written != null && now() == before ? written : now(), typed =>
        {
            change(typed);
            (written, before) = (typed, now());
        }, filter: InputFilter.None);
    }
}

public sealed class DebugMenuList : InfiniteScrollRows<DebugRow, DebugMenuListItem>
{
    public void Show(IReadOnlyList<DebugRow> rows) => SetRecords(rows, true);

    protected override void ShowRecord(DebugMenuListItem item, DebugRow row) => item.Show(row, this);
}

public sealed class DebugMenuListItem : InfiniteScrollItemBase
{
    public UISprite frame;
    public UILabel title, value;
    public UIInput input;
    public UnitIconBase icon;
    public UITexture picture;
    public SceneObject less, more;

    private const int Left = -322, Right = 322, WidthOfIcon = 84, WidthOfPicture = 190, WidthOfValue = 120, WidthOfField = 220, WidthOfSteps = 150;

    private DebugRow row;
    private DebugMenuList list;

    public void Show(DebugRow row, DebugMenuList list)
    {
        (this.row, this.list) = (null, list); // what is shown now wasn't typed
        var field = row as DebugField;
        int left = Left + (row.unit != 0 ? WidthOfIcon : row.picture != null ? WidthOfPicture : 0), right = Right - (row.step != null ? WidthOfSteps : 0);
        value.text = field == null ? row.value?.Invoke() ?? "" : "";
        title.text = row.text;
        title.transform.localPosition = title.transform.localPosition with { x = left };
        title.width = right - left - (field != null ? WidthOfField : row.value != null ? WidthOfValue : 0);
        value.transform.localPosition = value.transform.localPosition with { x = right };
        input.transform.localPosition = input.transform.localPosition with { x = right - WidthOfField / 2 };
        input.sceneObject.SetActive(field != null);
        less.SetActive(row.step != null);
        more.SetActive(row.step != null);
        frame.color = IsOff(row) ? Color.grey : Color.white;
        icon.sceneObject.SetActive(row.unit != 0);
        if (row.unit != 0) icon.EditUnitData(row.unit);
        picture.sceneObject.SetActive(row.picture != null);
        if (row.picture != null) picture.mainTexture = row.picture();
        if (field != null) (input.filter, input.value) = (field.filter, field.value());
        this.row = row;
    }

    private static bool IsOff(DebugRow row) => row.isOff != null && row.isOff();

    public void OnClickRow()
    {
        if (row.click == null) return;
        bool isOff = IsOff(row);
        Play(isOff ? AudioManager.SE_Type.SE_CANCEL_AUDIO : AudioManager.SE_Type.SE_SELECT);
        if (!isOff) row.click();
        list.Refresh();
    }

    public void OnClickLess() => Step(-1);
    public void OnClickMore() => Step(1);

    private void Step(int change)
    {
        Play(AudioManager.SE_Type.SE_SELECT);
        row.step(change);
        list.Refresh();
    }

    private static void Play(AudioManager.SE_Type sound) => AudioManager.instance.SE_UI_play(sound, ExternalData.instance.getSEVolume, false);

    /// <summary>An empty field waits for more.</summary>
    public void OnTyped()
    {
        if (row is not DebugField field || input.value == "" && field.filter == InputFilter.Digits) return;
        field.enter(input.value);
        input.value = field.value();
    }
}
