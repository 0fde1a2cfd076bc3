/// <summary>All scenes and pages, as defined by the features.</summary>
public static partial class PageBook
{
    private static readonly SceneKind[] All = FindScenes();
    private static readonly Dictionary<string, SceneKind> Scenes = All.Where(static kind => kind.scene != SceneList.None)
        .ToDictionary(static kind => kind.scene.ToString());
    private static readonly Dictionary<TransitMode, PageKind> Pages = All.SelectMany(static scene => scene.pages).ToDictionary(static kind => kind.page);

    /// <summary>Used for pages without a definition.</summary>
    private static readonly PageKind Plain = new SceneKind(SceneList.None) { pages = [new(TransitMode.Transit_NONE)] }.pages[0];

    /// <summary>Implemented in a higher folder, where all features are available.</summary>
    private static partial SceneKind[] FindScenes();

    public static PageKind Of(TransitMode page) => Pages.GetValueOrDefault(page, Plain);

    public static SceneKind Of(SceneList scene) => Of(scene.ToString());

    /// <param name="scene">The scene's name, as in links.</param>
    public static SceneKind Of(string scene) => Scenes.GetValueOrDefault(scene ?? "", Plain.scene);
}
