namespace Content.Composer;

/// <summary>
/// A combination of sounds: layers, notes of instruments, and other recipes with changed values.
/// <code>
/// recipe knock
///   bar pitch=900 ...                           // a layer of sound
///   scratch at=0.01 shift=3 stretch=0.8 force=0.5 pan=0.2   // another recipe: later, higher, shorter, softer, to the right
///   play koto notes=d5,a5 gap=0.06 length=1     // notes of an instrument, with the seconds between them
/// </code>
/// </summary>
public sealed class Recipe
{
    private readonly List<Action<Track, Stroke>> sounds = [];

    public Recipe(Node node, IReadOnlyDictionary<string, Recipe> recipes, Orchestra orchestra)
    {
        foreach (var child in node.Children)
            sounds.Add(child.Word == "play" ? Notes(child, orchestra) : recipes.TryGetValue(child.Word, out var recipe) ? Other(child, recipe) : Sound(child));
    }

    public void Play(Track track, Stroke stroke)
    {
        for (int i = 0; i < sounds.Count; i++) sounds[i](track, stroke with { Seed = stroke.Seed * 31 + (uint)i });
    }

    private static Action<Track, Stroke> Sound(Node node)
    {
        var layer = Layer.Read(node);
        return (track, stroke) => layer.Play([stroke], track);
    }

    private static Action<Track, Stroke> Other(Node node, Recipe recipe)
    {
        double at = node.Number("at", 0), shift = node.Number("shift", 0), stretch = node.Number("stretch", 1);
        float force = node.Number("force", 1), pan = node.Number("pan", 0);
        return (track, stroke) => recipe.Play(track, stroke with
        {
            Start = stroke.Start + at * stroke.Stretch,
            Shift = stroke.Shift + shift,
            Stretch = stroke.Stretch * stretch,
            Force = stroke.Force * force,
            Pan = stroke.Pan + pan,
        });
    }

    private static Action<Track, Stroke> Notes(Node node, Orchestra orchestra)
    {
        if (node.Values is not [var name]) throw node.Error("play needs an instrument");
        var instrument = orchestra.Instrument(name, node);
        int[] heights = node.Text("notes").Split(',').Select(note => Pitch.Note(note, node, "notes")).ToArray();
        double at = node.Number("at", 0), gap = node.Number("gap", 0), length = node.Number("length");
        float force = node.Number("force", 0.7f), level = node.Number("level", 1);
        return (track, stroke) =>
        {
            var own = new Track(track.Length, track.Rate);
            instrument.Play(heights.Select((height, i) => stroke with
            {
                Start = stroke.Start + (at + i * gap) * stroke.Stretch,
                Length = length * stroke.Stretch,
                Pitch = height + stroke.Shift,
                Force = stroke.Force * force,
                Seed = stroke.Seed + (uint)i * 131,
            }).ToArray(), own);
            instrument.Colour(own);
            track.Add(own, instrument.Level * level);
        };
    }
}
