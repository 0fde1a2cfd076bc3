/// <summary>The stamps that the player can choose from, and whether they can be touched.</summary>
public sealed class MultiStampController : Component
{
    public MultiStampListItem pageTemplate;
    public MultiStampRollListAdviser rollListAdviser;

    private readonly List<MultiStampListItem> pages = [];
    private bool isActive = true, canSend = true;

    /// <summary>Starts with the first page.</summary>
    public void Initialize(List<MultiStampData> stamps)
    {
        int count = Math.Max(1, (stamps.Count + MultiStampListItem.MAX_STAMP_ITEM_COUNT - 1) / MultiStampListItem.MAX_STAMP_ITEM_COUNT);
        while (pages.Count < count) pages.Add(pageTemplate.Copy(rollListAdviser.contents));
        foreach (var (i, page) in pages.Index())
        {
            page.sceneObject.SetActive(i < count);
            page.Initialize(stamps.Skip(i * MultiStampListItem.MAX_STAMP_ITEM_COUNT));
        }
        rollListAdviser.ShowPages(count);
        Allow();
    }

    /// <summary>Turned off while a window of the battle is open.</summary>
    public void SetTargetActive(bool isActive)
    {
        this.isActive = isActive;
        Allow();
    }

    /// <summary>Turned off until the next stamp can be sent.</summary>
    public void SetTargetActiveColliderAll(bool canSend)
    {
        this.canSend = canSend;
        Allow();
    }

    private void Allow()
    {
        bool isOpen = isActive && canSend;
        foreach (var page in pages) page.SetActive(isOpen);
        rollListAdviser.isEnabled = isOpen;
    }
}

/// <summary>A page of stamps.</summary>
public sealed class MultiStampListItem : Component
{
    /// <summary>The number of stamps on a page.</summary>
    public const int MAX_STAMP_ITEM_COUNT = 8;

    public List<MultiStampItemButton> buttons = [];

    /// <summary>Shows the first stamps of the sequence. Buttons without a stamp are hidden.</summary>
    public void Initialize(IEnumerable<MultiStampData> stamps)
    {
        var shown = stamps.Take(MAX_STAMP_ITEM_COUNT).ToList();
        foreach (var (i, button) in buttons.Index()) button.SetState(shown.ElementAtOrDefault(i));
    }

    public void SetActive(bool isActive)
    {
        foreach (var button in buttons) button.button.isEnabled = isActive;
    }
}
