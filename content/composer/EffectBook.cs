namespace Content.Composer;

/// <summary>All effects that the sources describe. Recipes may be in any file of the folder, and may use recipes that come before them.</summary>
public sealed class EffectBook
{
    public const string Folder = "content/sounds/effects";

    private readonly Dictionary<string, Effect> effects = [];

    public EffectBook(SourceTree sources)
    {
        var orchestra = new Orchestra(sources);
        var recipes = new Dictionary<string, Recipe>();
        var nodes = Read(sources);
        foreach (var node in nodes.Where(node => node.Word == "recipe"))
        {
            var recipe = new Recipe(node, recipes, orchestra);
            if (!recipes.TryAdd(Effect.NameOf(node), recipe)) throw node.Error("there is already a recipe with this name");
        }
        foreach (var node in nodes.Where(node => node.Word == "effect"))
            if (!effects.TryAdd(Effect.NameOf(node), new Effect(node, recipes, orchestra))) throw node.Error("there is already an effect with this name");
    }

    public Effect Find(string name) => effects[name];

    /// <summary>Returns the effects' lines without creating the effects.</summary>
    public static IEnumerable<Node> Lines(SourceTree sources) => Read(sources).Where(node => node.Word == "effect");

    private static List<Node> Read(SourceTree sources)
    {
        var nodes = sources.Find(Folder, "*.effects").SelectMany(file => Node.Parse(file, sources.ReadText(file)).Children).ToList();
        return nodes.Find(node => node.Word is not ("recipe" or "effect")) is { } stray ? throw stray.Error("only recipes and effects are allowed here") : nodes;
    }
}
