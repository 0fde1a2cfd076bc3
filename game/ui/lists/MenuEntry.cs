/// <summary>
/// The behaviour of a menu entry. It is defined beside its feature, and the defaults fit most entries. The name, picture and position are in the packed table.
/// </summary>
public sealed record MenuEntry(int id, Action enter)
{
    /// <summary>If false, the menu doesn't contain the entry.</summary>
    public Func<bool> isThere { get; init; } = static () => true;
    /// <summary>If false, the entry is grey.</summary>
    public Func<bool> isOpen { get; init; } = static () => true;

    /// <summary>The number of new items behind the entry, and the number up to which it is shown.</summary>
    public Func<long> news { get; init; } = static () => 0;
    public (int count, string text) most { get; init; } = (999, "");

    /// <summary>The campaigns of the entry, and the names of pictures that stand for them.</summary>
    public CampaignUIManager.CampaignType? campaigns { get; init; }
    public Func<IEnumerable<string>> signs { get; init; } = static () => [];

    /// <summary>Whether this is the main entry of the menu.</summary>
    public bool isMain { get; init; }
    public Color color { get; init; } = Color.white;

    public static MenuEntry Of(MenuEntry[] menu, int id) => Array.Find(menu, entry => entry.id == id);
}
