namespace Content.Composer;

/// <summary>
/// An instrument's part in a piece.
/// <code>
/// part lead flute octave=5 level=0.9 pan=-0.2       // numbers are steps of the scale, starting in this octave
/// part harp koto plays=chords low=a3                // numbers are notes of the chord, counted upwards from this note
/// part bass basso plays=bass low=e2                 // numbers are steps from the chord's root, which is within an octave above this note
/// part drum taiko                                   // letters are the strokes of a drum
/// </code>
/// </summary>
public sealed class Part
{
    public enum Counts { Melody, Chords, Bass }

    public Node Node { get; }
    public string Name { get; }
    public Instrument Instrument { get; }
    public Counts Plays { get; }
    public int Octave { get; }
    public int Low { get; }
    public float Level { get; }
    public float Pan { get; }

    public Part(Node node, Orchestra orchestra)
    {
        if (node.Values.Count != 2) throw node.Error("a part has a name and an instrument");
        Node = node;
        Name = node.Values[0];
        Instrument = orchestra.Instrument(node.Values[1], node);
        Plays = node.Has("plays") ? node.Choice<Counts>("plays") : Counts.Melody;
        Octave = (int)node.Number("octave", 4);
        if (Plays != Counts.Melody) Low = Pitch.Note(node.Text("low"), node, "low");
        Level = node.Number("level", 1);
        Pan = node.Number("pan", 0);
    }
}
