namespace Engine;

/// <summary>A typeface, with others behind it for the characters that it lacks.</summary>
public sealed class UIFont : LiveObject
{
    private static readonly List<UIFont> All = [];

    public UIFont(string name)
    {
        this.name = name;
        All.Add(this);
    }

    /// <summary>The system's own font.</summary>
    public static UIFont standard { get; } = new("standard");

    public static UIFont Find(string name) => All.Find(font => font.name == name);

    protected override void OnBuried() => All.Remove(this);
}
