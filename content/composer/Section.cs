namespace Content.Composer;

/// <summary>
/// A section of a piece. Its length is that of its chords, and shorter lines are repeated until its end.
/// <code>
/// section first level=0.7 to=0.9         // how loud it is played at the beginning and at the end
///   chords I | vi7 IV | V                // the chords of a bar have the same length
///   lead @song octave=1                  // the bars of a part
///   harp 1 2 3 4 5 4 3 2 level=0.8
/// section again like=first               // the same with some lines changed; "off" silences a part
///   harp off
/// </code>
/// key= and mode= change the scale of this section and of sections that are like it.
/// </summary>
public sealed class Section
{
    public sealed record Line(Part Part, IReadOnlyList<Bars.Bar> Bars, Node Node);

    public Scale Scale { get; }
    public List<Bars.Bar> Harmony { get; private set; }
    public OrderedDictionary<string, Line> Lines { get; } = [];
    public float Level { get; }
    public float LevelAtEnd { get; }
    public int Length => Harmony.Count;

    /// <summary>The number of beats in a bar.</summary>
    public int Beats { get; }

    /// <summary>The chords with their start, in bars from the section's start.</summary>
    public List<(double At, Chord Chord)> Chords { get; } = [];

    public Section(Node node, Section model, Bars bars, IReadOnlyDictionary<string, Part> parts, Scale scale, int beats)
    {
        Beats = beats;
        Scale = new Scale(node, model?.Scale ?? scale);
        Level = node.Number("level", model?.Level ?? 0.7f);
        LevelAtEnd = node.Number("to", node.Has("level") ? Level : model?.LevelAtEnd ?? Level);
        Harmony = model?.Harmony;
        if (model != null)
            foreach (var line in model.Lines.Values) Lines.Add(line.Part.Name, line);
        foreach (var child in node.Children)
        {
            if (child.Word == "chords") Harmony = bars.Read(child);
            else if (!parts.TryGetValue(child.Word, out var part)) throw child.Error($"unknown part {child.Word}");
            else if (child.Values is ["off"]) Lines.Remove(part.Name);
            else Lines[part.Name] = new Line(part, bars.Read(child), child);
        }
        if (Harmony == null) throw node.Error("a section needs chords");
        ReadChords();
        foreach (var line in Lines.Values)
            if (Length % line.Bars.Count != 0) throw line.Node.Error($"{line.Bars.Count} bars don't fill the section's {Length}");
    }

    public Chord ChordAt(double bar) => Chords.FindLast(chord => chord.At <= bar + 1e-6).Chord;

    private void ReadChords()
    {
        for (int bar = 0; bar < Length; bar++)
            for (int i = 0; i < Harmony[bar].Words.Count; i++)
                if (Harmony[bar].Words[i] != "-")
                    Chords.Add((bar + (double)i / Harmony[bar].Words.Count, Chord.Read(Harmony[bar].Words[i], Scale, Harmony[bar].Line)));
    }
}
