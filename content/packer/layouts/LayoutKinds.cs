namespace Content;

/// <summary>The words that the lines of a layout start with, and the components that they add. The name of any component can be used, too.</summary>
internal static class LayoutKinds
{
    public const string Use = "use", Within = "in", Add = "+", Preview = "preview", Bundle = "bundle";

    private static readonly Dictionary<string, Type[]> Kinds = new()
    {
        ["object"] = [],
        ["widget"] = [typeof(UIWidget)],
        ["sprite"] = [typeof(UISprite)],
        ["texture"] = [typeof(UITexture)],
        ["label"] = [typeof(UILabel)],
        ["panel"] = [typeof(UIPanel)],
        ["button"] = [typeof(UISprite), typeof(UIButton), typeof(BoxCollider)],
        ["scroll"] = [typeof(UIPanel), typeof(UIScrollView)],
    };

    public static Type[] Find(string word, ComponentTypes types, PackOutput output) =>
        Kinds.TryGetValue(word, out var kind) ? kind : types.Find(word, output) is { } type ? [type] : null;
}
