/// <summary>
/// What stands behind an entry of a menu. Its row stands beside its feature, and leaves out what is as with most; its name, its picture and
/// its place are in the packed table.
/// </summary>
public sealed record MenuEntry(int id, Action enter)
{
    /// <summary>Otherwise the menu leaves it out.</summary>
    public Func<bool> isThere { get; init; } = static () => true;
    /// <summary>Otherwise it is grey.</summary>
    public Func<bool> isOpen { get; init; } = static () => true;

    /// <summary>How much is new behind it, and from where on it isn't counted.</summary>
    public Func<long> news { get; init; } = static () => 0;
    public (int count, string text) most { get; init; } = (999, "");

    /// <summary>What makes it worth a visit just now, in words and in pictures.</summary>
    public Action<CampaignItemController> campaigns { get; init; }
    public Func<IEnumerable<string>> signs { get; init; } = static () => [];

    /// <summary>The one that the menu is for.</summary>
    public bool isMain { get; init; }
    public Color color { get; init; } = Color.white;

    public static MenuEntry Of(MenuEntry[] menu, int id) => Array.Find(menu, entry => entry.id == id);
}
