namespace Content.Composer;

/// <summary>The notes that a part plays in a section. Times are in bars from the section's start.</summary>
public sealed class Passage(Section section, Section next, Section.Line line)
{
    public readonly record struct Note(double At, double End, Figure Figure);

    private readonly Part part = line.Part;
    private readonly Scale scale = section.Scale;
    private readonly int octave = (int)line.Node.Number("octave", 0);
    private readonly float level = line.Node.Number("level", 1);

    public IEnumerable<Note> Notes() => part.Plays == Part.Counts.Melody ? Written() : Written().SelectMany(FollowChords);

    public float ForceOf(Note note)
    {
        double way = note.At / section.Length, beats = section.Beats, beat = (note.At - Math.Floor(note.At + 1e-9)) * beats;
        double force = (section.Level + (section.LevelAtEnd - section.Level) * way) * level;
        force *= beat < 0.01 ? 1.08 : Math.Abs(beat - Math.Round(beat)) < 0.01 ? 1 : 0.93;
        force *= 1 + 0.05 * new Noise(Noise.Seed(part.Name, (int)(note.At * 480))).Next();
        return (float)Math.Clamp(note.Figure.IsAccented ? force * 1.3 : force, 0.05, 1.2);
    }

    public List<int> HeightsOf(Note note)
    {
        var (figure, chord) = (note.Figure, section.ChordAt(note.At));
        var heights = new List<int>();
        if (figure.Letter == '<') heights.Add(StepUnder(NextBass(note.At)));
        else if (figure.Letter != '\0') throw figure.Line.Error($"{part.Instrument.Name} plays notes, not {figure.Letter}");
        foreach (var step in figure.Steps)
        {
            int height = part.Plays switch
            {
                Part.Counts.Chords => chord.Rung(step.Number, scale.Tonic, part.Low),
                Part.Counts.Bass => BassOf(section, chord) + chord.OverBass(step.Number),
                _ => 12 * (part.Octave + 1) + scale.Tonic + scale.Above(step.Number),
            };
            heights.Add(height + step.Sharp + 12 * (step.Octave + octave));
        }
        foreach (int height in heights)
            if (!part.Instrument.Reaches(height))
                throw figure.Line.Error($"{part.Name}: {part.Instrument.Name} reaches {part.Instrument.Range}, not {Pitch.NameOf(height)}");
        return heights;
    }

    public int StepOver(int height) => scale.Tonic + scale.Above(scale.StepAt(height - scale.Tonic) + 1);

    private int StepUnder(int height) => scale.Tonic + scale.Above(scale.StepAt(height - scale.Tonic - 1));

    private int NextBass(double at)
    {
        var following = section.Chords.Find(chord => chord.At > at).Chord;
        return following == null ? BassOf(next, next.ChordAt(0)) : BassOf(section, following);
    }

    private int BassOf(Section where, Chord chord) => part.Low + ((where.Scale.Tonic + chord.Bass - part.Low) % 12 + 12) % 12;

    private List<Note> Written()
    {
        var notes = new List<Note>();
        bool isSilent = true;
        for (int bar = 0; bar < section.Length; bar++)
        {
            var written = line.Bars[bar % line.Bars.Count];
            double share = 1.0 / written.Words.Count;
            for (int word = 0; word < written.Words.Count; word++)
            {
                var figures = Figure.Read(written.Words[word], written.Line);
                for (int i = 0; i < figures.Count; i++)
                {
                    double at = bar + (word + (double)i / figures.Count) * share, end = bar + (word + (i + 1.0) / figures.Count) * share;
                    if (figures[i].Does == Figure.Kind.Sound) notes.Add(new Note(at, end, figures[i]));
                    else if (figures[i].Does == Figure.Kind.Hold && !isSilent) notes[^1] = notes[^1] with { End = end };
                    isSilent = figures[i].Does == Figure.Kind.Rest || isSilent && figures[i].Does == Figure.Kind.Hold;
                }
            }
        }
        return notes;
    }

    /// <summary>Splits long notes where the chord changes, since their pitch depends on the chord.</summary>
    private IEnumerable<Note> FollowChords(Note note)
    {
        foreach (var (at, _) in section.Chords)
        {
            if (at <= note.At + 1e-6 || at >= note.End - 1e-6) continue;
            yield return note with { End = at };
            note = note with { At = at };
        }
        yield return note;
    }
}
