namespace Content.Composer;

/// <summary>
/// An instrument, as described by the sources.
/// <code>
/// koto range=g2-e7 room=0.3               // lowest and highest note, amount of reverb
///   sway=0.5                              // low notes sound from the left, high ones from the right, this far apart
///   strum=0.02                            // seconds between the notes of a chord
///   string decay=4 shine=0.6              // layers of sound
///   body at=400 gain=4 width=1.5          // the resonance of the body, in decibels; the width is in octaves
///   cut below=60 above=9000
/// taiko room=0.2
///   stroke d                              // drums have strokes named by letters instead
///     bar pitch=70 ...
/// </code>
/// </summary>
public sealed class Instrument
{
    private readonly Node node;
    private readonly int lowest, highest;
    private readonly float sway;
    private readonly List<Layer> layers = [];
    private readonly Dictionary<char, List<Layer>> strokes = [];
    private readonly List<Func<double, Filter>> colours = [];

    public string Name => node.Word;
    public float Room { get; }
    public float Level { get; }
    public float Strum { get; }
    public bool IsDrum => strokes.Count > 0;

    public Instrument(Node node)
    {
        this.node = node;
        Room = node.Number("room", 0.2f);
        Level = node.Number("level", 1);
        Strum = node.Number("strum", 0);
        sway = node.Number("sway", 0);
        foreach (var child in node.Children)
        {
            if (child.Word == "stroke") strokes.Add(Letter(child), child.Children.Select(Layer.Read).ToList());
            else if (child.Word is "body" or "cut") colours.AddRange(Colours(child));
            else layers.Add(Layer.Read(child));
        }
        if (IsDrum == layers.Count > 0) throw node.Error("an instrument has either strokes or layers of sound");
        if (IsDrum) return;
        string[] range = node.Text("range").Split('-');
        if (range.Length != 2) throw node.Error("range", "a range looks like d3-e6");
        lowest = Pitch.Note(range[0], node, "range");
        highest = Pitch.Note(range[1], node, "range");
    }

    public bool Reaches(double pitch) => pitch >= lowest && pitch <= highest;

    public string Range => node.Text("range");

    public bool HasStroke(char letter) => strokes.ContainsKey(letter);

    public float PanOf(double pitch) => IsDrum ? 0 : ((float)(pitch - lowest) / (highest - lowest) * 2 - 1) * sway;

    public void Play(IReadOnlyList<Stroke> notes, Track track)
    {
        foreach (var layer in layers) layer.Play(notes, track);
    }

    public void Beat(char letter, IReadOnlyList<Stroke> beats, Track track)
    {
        foreach (var layer in strokes[letter]) layer.Play(beats, track);
    }

    /// <summary>Applies the resonance of the instrument's body to everything that it has played.</summary>
    public void Colour(Track track)
    {
        // Each sample passes all filters before the next one follows. That is twice as fast as one filter after the other, since the processor can work on
        // several filters at once.
        Filter[] filters = [.. colours.Select(colour => colour(track.Rate))];
        for (int i = 0; i < track.Length; i++)
        {
            var sample = track[i];
            for (int k = 0; k < filters.Length; k++) sample = filters[k].Next(sample);
            track[i] = sample;
        }
    }

    private static char Letter(Node stroke) =>
        stroke.Values is [{ Length: 1 } name] && char.IsAsciiLetterLower(name[0]) ? name[0] : throw stroke.Error("a stroke is named by one small letter");

    private static IEnumerable<Func<double, Filter>> Colours(Node node)
    {
        if (node.Word == "body")
        {
            float at = node.Number("at"), gain = node.Number("gain"), sharpness = 1.41f / node.Number("width", 1);
            yield return rate => Filter.Peak(at, rate, sharpness, gain);
        }
        else
        {
            float below = node.Number("below", 0), above = node.Number("above", 0);
            if (below > 0) yield return rate => Filter.HighPass(below, rate);
            if (above > 0) yield return rate => Filter.LowPass(above, rate);
        }
    }
}
