namespace Content;

/// <summary>The words that a layout's lines begin with, and the components that they stand for. Any component's own name will do too.</summary>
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
