namespace Content.Composer;

/// <summary>
/// A sound without a score: a recipe with a level of its own.
/// <code>
/// effect SE_1_menu_slct loudness=-26 room=valley air=0.2    // the loudness of its loudest moment; how much of a room is heard
///   knock shift=3                                            // as in a recipe
/// </code>
/// With takes=3 it is played three times, each a little otherwise; the game chooses among them. With built-in=yes it can also be heard before
/// the game has loaded anything. With loop=5 it goes on after five seconds from its beginning, without a seam.
/// </summary>
public sealed class Effect
{
    private const double Longest = 7;

    private readonly string name;
    private readonly Recipe recipe;
    private readonly Room room;
    private readonly float air;

    public double Loudness { get; }
    /// <summary>After so many seconds it begins anew; 0 for a sound that ends.</summary>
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

    /// <summary>The names under which its takes are kept.</summary>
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
