namespace Content.Composer;

/// <summary>
/// A sound effect without a score: a recipe with its own loudness.
/// <code>
/// effect SE_1_menu_slct loudness=-26 room=valley air=0.2    // the loudness of the loudest moment, and the amount of reverb
///   knock shift=3                                            // as in a recipe
/// </code>
/// With takes=3 the sound is rendered three times with small differences, and the game chooses one of them. With built-in=yes it is available before the game
/// has loaded anything. With loop=5 it repeats after five seconds without a gap.
/// </summary>
public sealed class Effect
{
    private const double Longest = 7;

    private readonly string name;
    private readonly Recipe recipe;
    private readonly Room room;
    private readonly float air;

    public double Loudness { get; }
    /// <summary>The time in seconds after which the sound repeats; 0 if it ends.</summary>
    public double Loop { get; }

    public Effect(Node node, IReadOnlyDictionary<string, Recipe> recipes, Orchestra orchestra)
    {
        name = NameOf(node);
        Loudness = node.Number("loudness");
        Loop = LoopOf(node);
        air = node.Number("air", 0);
        room = air > 0 ? orchestra.Room(node.Text("room"), node) : null;
        recipe = new Recipe(node, recipes, orchestra);
    }

    public static double LoopOf(Node node) => node.Number("loop", 0);

    public static bool IsBuiltIn(Node node) => node.Has("built-in");

    /// <summary>The names of its variants.</summary>
    public static IEnumerable<string> TakesOf(Node node) =>
        Enumerable.Range(1, (int)node.Number("takes", 1)).Select(take => take == 1 ? NameOf(node) : $"{NameOf(node)}~{take}");

    public static string NameOf(Node node) => node.Values is [var name] ? name : throw node.Error($"{node.Word} needs one name");

    public Track Play(int rate, string take)
    {
        var track = new Track((int)(Longest * rate), rate);
        uint seed = Noise.Seed(take);
        recipe.Play(track, new Stroke(0, 0, 0, 1) { Seed = seed, Shift = take == name ? 0 : new Noise(seed).Next() });
        if (room != null) track.Add(room.Answer(track), air);
        return track;
    }
}
