/// <summary>The pages of a scene or an overlay, in the order in which they start and end.</summary>
public sealed class Pages
{
    private readonly List<PageBase> pages = [];
    private readonly HashSet<string> troubles = [];

    public void AddPage(PageBase page) => pages.Add(page);

    [Offered]
    public void ClearAllPages() => pages.Clear();

    /// <summary>Whether any page belongs to the mode.</summary>
    public bool IsKnown(TransitMode mode) => pages.Exists(page => page.isOnTransitMode(mode));

    /// <summary>The last page counts, because later pages are in front.</summary>
    public Action<Action> FindBackKey(TransitMode mode) => pages.FindLast(page => page.backKey != null && page.isOnTransitMode(mode))?.backKey;

    public void StartAllPages(TransitMode mode)
    {
        foreach (var page in pages)
        {
            if (page.isOnTransitMode(mode)) Try(page, Start);
        }
    }

    /// <summary>The page's object is activated first, because the page may start routines, which need an active object.</summary>
    private static void Start(PageBase page)
    {
        PageBase.SetActive(page.activateRoot, true);
        page.Start();
    }

    public void EndAllPages(TransitMode mode)
    {
        foreach (var page in pages)
        {
            if (page.isOnTransitMode(mode)) Try(page, static page => page.End());
        }
    }

    /// <summary>Updates every page for this frame, even those that aren't active.</summary>
    public void UpdateAllPages(TransitMode mode)
    {
        for (int i = 0; i < pages.Count; i++) Try(pages[i], static page => page.Update());
    }

    /// <summary>If a page throws an exception, the others still run. An exception that is thrown in every frame is logged only once.</summary>
    private void Try(PageBase page, Action<PageBase> step)
    {
        try { step(page); }
        catch (Exception exception)
        {
            if (troubles.Add(exception.StackTrace)) Log.Error($"{page.GetType().FullName}: {exception}");
        }
    }

    public bool IsAllPageOut() => pages.TrueForAll(static page => page.IsTweensClose);

    public bool IsAllPageOut(TransitMode mode)
    {
        foreach (var page in pages)
        {
            if (page.isOnTransitMode(mode) && !page.IsTweensClose) return false;
        }
        return true;
    }

    public bool IsAllPageIn() => pages.TrueForAll(static page => !page.isOn || page.IsTweensOpen);

    public bool IsAllTweenDeactive() => pages.TrueForAll(static page => !page.isTweenActive);
}
