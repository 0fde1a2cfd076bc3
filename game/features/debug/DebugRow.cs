/// <summary>A row in a menu of the developers' desk.</summary>
/// <param name="click">Called on a tap. Null for a row that can only be read.</param>
/// <param name="value">Returns the text on the right. Called again after each tap.</param>
public record DebugRow(string text, Action click = null, Func<string> value = null)
{
    /// <summary>The unit whose portrait is shown before the text, or 0.</summary>
    public uint unit { get; init; }

    /// <summary>A picture before the text.</summary>
    public Func<Texture> picture { get; init; }

    /// <summary>The row is grey and ignores taps while it returns true.</summary>
    public Func<bool> isOff { get; init; }

    /// <summary>The row is grey, but can be tapped, while it returns true. Used if something is missing.</summary>
    public Func<bool> isPale { get; init; }

    /// <summary>Whether the row is green, since it is the last completed step of several.</summary>
    public bool isLatest { get; init; }

    /// <summary>Called by two small buttons that change the value, with 1 or -1.</summary>
    public Action<int> step { get; init; }
}

/// <summary>Up to five units side by side, which can be tapped separately.</summary>
/// <param name="isKnown">Other units are grey.</param>
public sealed record DebugPortraits(uint[] units, Func<uint, bool> isKnown, Action<uint> tap) : DebugRow("");

/// <summary>A row with an input field.</summary>
/// <param name="enter">Called with the input, which it may correct or ignore. The field then shows the resulting value.</param>
public sealed record DebugField(string text, Func<string> value, Action<string> enter, Action click = null,
    InputFilter filter = InputFilter.Digits) : DebugRow(text, click, value)
{
    /// <summary>Whether the input is only used when the field is left, since an incomplete number would have another meaning.</summary>
    public bool isWhole { get; init; }
}

public sealed class DebugMenuList : InfiniteScrollCommonListBase<DebugRow, DebugMenuListItem>
{
    /// <param name="isPositionReset">If false, the list keeps its scroll position.</param>
    public void Show(IReadOnlyList<DebugRow> rows, bool isPositionReset = true) => SetRecords(rows, isPositionReset);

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

    private const int Left = -322, Right = 302, WidthOfIcon = 84, WidthOfPortrait = (Right - Left) / 5, WidthOfPicture = 190,
        WidthOfValue = 120, WidthOfField = 220, WidthOfSteps = 150;

    private static readonly Color Latest = new(0.47f, 0.71f, 0), Pale = new(0.78f, 0.78f, 0.78f);

    private readonly List<UnitIconBase> portraits = [];
    private DebugRow row;
    private DebugMenuList list;
    private bool isTyping;

    public void Show(DebugRow row, DebugMenuList list)
    {
        (this.row, this.list) = (null, list); // the new text isn't input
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
        frame.color = row.isLatest ? Latest : IsOff(row) ? Color.grey : row.isPale?.Invoke() == true ? Pale : Color.white;
        icon.sceneObject.SetActive(row.unit != 0);
        if (row.unit != 0) icon.EditUnitData(row.unit);
        picture.sceneObject.SetActive(row.picture != null);
        if (row.picture != null) (picture.mainTexture, picture.color) = (row.picture(), frame.color);
        if (field != null) (input.filter, input.value) = (field.filter, field.value());
        ShowPortraits(row as DebugPortraits);
        this.row = row;
    }

    private void ShowPortraits(DebugPortraits row)
    {
        while (row != null && portraits.Count < row.units.Length)
        {
            var portrait = icon.Copy(transform);
            portrait.transform.localPosition = icon.transform.localPosition with { x = Left + WidthOfPortrait * (portraits.Count + 0.5f) };
            portraits.Add(portrait);
        }
        for (int i = 0; i < portraits.Count; i++)
        {
            bool isShown = i < row?.units.Length;
            portraits[i].sceneObject.SetActive(isShown);
            if (!isShown) continue;
            portraits[i].EditUnitData(row.units[i]);
            portraits[i].SetDisableColor(!row.isKnown(row.units[i]));
        }
    }

    private void TapPortrait(DebugPortraits row)
    {
        if (Touches.current is not { } touch || touch.camera == null) return;
        float finger = transform.ToLocal(touch.camera.ToWorld(touch.position)).x;
        row.tap(portraits.Take(row.units.Length).MinBy(portrait => Math.Abs(portrait.transform.localPosition.x - finger)).id);
    }

    private static bool IsOff(DebugRow row) => row.isOff != null && row.isOff();

    public void OnClickRow()
    {
        if (row.click == null && row is not DebugPortraits)
        {
            if (row is not DebugField) Play(SE_Type.SE_SELECT);
            return;
        }
        ExternalData.instance.ClearAllSelectCharaData();
        ExternalData.instance.ClearSelectCharaData();
        bool isOff = IsOff(row);
        Play(isOff ? SE_Type.SE_CANCEL_AUDIO : SE_Type.SE_SELECT);
        if (row is DebugPortraits several) TapPortrait(several);
        else if (!isOff) row.click();
        list.UpdateListState();
    }

    public void OnClickLess() => Step(-1);
    public void OnClickMore() => Step(1);

    private void Step(int change)
    {
        Play(SE_Type.SE_SELECT);
        row.step(change);
        list.UpdateListState();
    }

    /// <summary>Empty fields are ignored until something is entered.</summary>
    public void OnTyped()
    {
        if (row is DebugField { isWhole: false } field) Enter(field);
    }

    protected override void OnFrame()
    {
        bool wasTyping = isTyping;
        isTyping = input.isSelected;
        if (wasTyping && !isTyping && row is DebugField { isWhole: true } field) Enter(field);
    }

    /// <summary>All rows are updated, since others may depend on the value.</summary>
    private void Enter(DebugField field)
    {
        if (input.value == "" && field.filter == InputFilter.Digits) return;
        field.enter(input.value);
        list.UpdateListState();
    }
}
