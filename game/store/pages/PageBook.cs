/// <summary>All pages and scenes, as the features describe them.</summary>
public static partial class PageBook
{
    private static readonly Dictionary<TransitMode, PageKind> Pages = FindScenes().SelectMany(static scene => scene.pages).ToDictionary(static kind => kind.page);

    /// <summary>For pages about which there is nothing to say.</summary>
    private static readonly PageKind Plain = new SceneKind(SceneList.None) { pages = [new(TransitMode.Transit_NONE)] }.pages[0];

    public static PageKind Of(TransitMode page) => Pages.GetValueOrDefault(page, Plain);

    /// <summary>The features know them.</summary>
    private static partial SceneKind[] FindScenes();
}
