/// <summary>The numbers that an editor wants, and who gets them.</summary>
/// <param name="now">What stands in a field at first.</param>
public sealed record DebugSheet(Action<uint[]> entered, params (string title, Func<object> now)[] fields);

/// <summary>A page that asks for numbers.</summary>
public sealed class DebugForm : Component
{
    private const int RowHeight = 116;

    public DebugField fieldTemplate;
    public Transform fields, ok;

    private readonly List<DebugField> rows = [];
    private DebugSheet sheet;

    public void Show(DebugSheet sheet)
    {
        this.sheet = sheet;
        while (rows.Count < sheet.fields.Length)
        {
            rows.Add(fieldTemplate.Copy(fields));
            rows[^1].transform.localPosition = new Vector3(0, -RowHeight * (rows.Count - 1));
        }
        for (int i = 0; i < rows.Count; i++)
        {
            rows[i].sceneObject.SetActive(i < sheet.fields.Length);
            if (i < sheet.fields.Length) rows[i].Show(sheet.fields[i].title, $"{sheet.fields[i].now()}");
        }
        ok.localPosition = new Vector3(0, fields.localPosition.y - RowHeight * sheet.fields.Length - 20);
    }

    /// <summary>What is no number goes nowhere.</summary>
    public void OnClickOk()
    {
        AudioManager.instance.SE_UI_play(AudioManager.SE_Type.SE_SELECT, ExternalData.instance.getSEVolume, false);
        var numbers = new uint[sheet.fields.Length];
        for (int i = 0; i < numbers.Length; i++)
            if (!uint.TryParse(rows[i].input.value, out numbers[i])) return;
        sheet.entered(numbers);
    }
}

public sealed class DebugField : Component
{
    public UILabel title;
    public UIInput input;

    public void Show(string name, string number)
    {
        title.text = name;
        input.value = number;
    }
}
