namespace Content.Composer;

/// <summary>A way to generate sound, as described by a line of an instrument or effect.</summary>
public abstract class Layer
{
    private readonly float level, delay, pan, pitch;

    protected Layer(Node node)
    {
        level = node.Number("level", 1);
        delay = node.Number("at", 0);
        pan = node.Number("pan", 0);
        pitch = node.Number("pitch", 0);
    }

    public static Layer Read(Node node) => node.Word switch
    {
        "string" => new PluckedString(node),
        "tone" => new SteadyTone(node),
        "bar" => new StruckBody(node),
        "hiss" => new Hiss(node),
        "call" => new Call(node),
        _ => throw node.Error($"{node.Word} isn't a kind of sound: use string, tone, bar, hiss or call"),
    };

    /// <summary>Adds the strokes to the track. They must be sorted by their start.</summary>
    public abstract void Play(IReadOnlyList<Stroke> strokes, Track track);

    protected int StartOf(Stroke stroke, Track track) => Math.Max(0, track.IndexAt(stroke.Start + delay * stroke.Stretch));

    protected double FrequencyOf(Stroke stroke) =>
        pitch > 0 ? pitch * Math.Pow(2, stroke.Shift / 12) : 440 * Math.Pow(2, (stroke.Pitch - 69) / 12);

    protected (float Left, float Right) GainOf(Stroke stroke, float aside = 0)
    {
        double angle = (Math.Clamp(stroke.Pan + pan + aside, -1, 1) + 1) * Math.PI / 4;
        return (level * (float)(Math.Cos(angle) * Math.Sqrt(2)), level * (float)(Math.Sin(angle) * Math.Sqrt(2)));
    }
}

/// <summary>A way to generate sound that handles each note separately.</summary>
public abstract class SingleNotes(Node node) : Layer(node)
{
    public sealed override void Play(IReadOnlyList<Stroke> strokes, Track track)
    {
        foreach (var stroke in strokes) Play(stroke, track);
    }

    protected abstract void Play(Stroke stroke, Track track);
}
