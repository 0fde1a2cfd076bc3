namespace Content.Composer;

/// <summary>A score turned into strokes at their times, with the small unevenness of people who play.</summary>
public sealed class Performance
{
    private const double Roll = 0.075, Grace = 0.06, Unsteady = 0.005;

    private readonly Score score;
    private readonly Dictionary<(Part Part, char Letter), List<Stroke>> strokes = [];

    public IEnumerable<IGrouping<Part, (char Letter, List<Stroke> Strokes)>> Parts =>
        strokes.OrderBy(entry => entry.Key.Part.Node.Line).ThenBy(entry => entry.Key.Letter)
            .GroupBy(entry => entry.Key.Part, entry => (entry.Key.Letter, entry.Value));

    public double Length => score.Length * score.SecondsOfBar;

    public Performance(Score score)
    {
        this.score = score;
        int bar = 0;
        for (int i = 0; i < score.Form.Count; i++)
        {
            var section = score.Form[i];
            var next = score.Form[(i + 1) % score.Form.Count];
            foreach (var line in section.Lines.Values) Play(section, next, line, bar);
            bar += section.Length;
        }
        foreach (var list in strokes.Values) list.Sort((one, other) => one.Start.CompareTo(other.Start));
    }

    private void Play(Section section, Section next, Section.Line line, int firstBar)
    {
        var notes = new List<(double At, double End, Figure Figure)>();
        bool isSilent = true;
        for (int bar = 0; bar < section.Length; bar++)
        {
            var written = line.Bars[bar % line.Bars.Count];
            for (int word = 0; word < written.Words.Count; word++)
            {
                var figures = Figure.Read(written.Words[word], written.Line);
                for (int i = 0; i < figures.Count; i++)
                {
                    double at = bar + (word + (double)i / figures.Count) / written.Words.Count;
                    double end = bar + (word + (i + 1.0) / figures.Count) / written.Words.Count;
                    if (figures[i].Does == Figure.Kind.Sound) notes.Add((at, end, figures[i]));
                    else if (figures[i].Does == Figure.Kind.Hold && !isSilent) notes[^1] = notes[^1] with { End = end };
                    isSilent = figures[i].Does == Figure.Kind.Rest || isSilent && figures[i].Does == Figure.Kind.Hold;
                }
            }
        }
        foreach (var (at, end, figure) in notes) Add(section, next, line, firstBar, at, end, figure);
    }

    private void Add(Section section, Section next, Section.Line line, int firstBar, double at, double end, Figure figure)
    {
        var part = line.Part;
        double change = part.Plays == Part.Counts.Melody ? -1 : section.Chords.Select(chord => chord.At).FirstOrDefault(begin => begin > at + 1e-6 && begin < end - 1e-6, -1);
        if (change > 0)
        {
            // What counts from the chord goes along with it.
            Add(section, next, line, firstBar, at, change, figure);
            Add(section, next, line, firstBar, change, end, figure);
            return;
        }

        double start = TimeOf(firstBar + at, part), length = TimeOf(firstBar + end, part) - start;
        float force = ForceAt(section, line, at, figure);
        if (part.Instrument.IsDrum)
        {
            if (!part.Instrument.HasStroke(figure.Letter)) throw figure.Line.Error($"{part.Instrument.Name} has no such stroke");
            Strike(part, figure.Letter, new Stroke(start, length, 0, force), figure.IsRolled);
            return;
        }

        var heights = HeightsOf(section, next, line, at, figure);
        for (int i = 0; i < heights.Count; i++)
        {
            double late = i * part.Instrument.Strum;
            var stroke = new Stroke(start + late, length - late, heights[i], force) { Slide = figure.IsSlid };
            if (figure.HasGrace && length > 3 * Grace)
            {
                int above = section.Scale.Above(section.Scale.StepAt(heights[i] - section.Scale.Tonic) + 1) + section.Scale.Tonic;
                Strike(part, ' ', stroke with { Length = Grace, Pitch = above, Force = force * 0.7f }, false);
                stroke = stroke with { Start = stroke.Start + Grace, Length = stroke.Length - Grace, Slide = true };
            }
            Strike(part, ' ', stroke, figure.IsRolled);
        }
    }

    private void Strike(Part part, char letter, Stroke stroke, bool isRolled)
    {
        if (!strokes.TryGetValue((part, letter), out var list)) strokes[(part, letter)] = list = [];
        int count = isRolled ? Math.Max(1, (int)Math.Round(stroke.Length / Roll)) : 1;
        for (int i = 0; i < count; i++)
            list.Add(stroke with
            {
                Start = stroke.Start + i * stroke.Length / count,
                Length = stroke.Length / count,
                Force = stroke.Force * (count == 1 ? 1 : 0.5f + 0.5f * i / count),
                Pan = part.Pan + part.Instrument.PanOf(stroke.Pitch),
                Seed = Noise.Seed(part.Name, list.Count),
            });
    }

    private static List<int> HeightsOf(Section section, Section next, Section.Line line, double at, Figure figure)
    {
        var (part, chord, scale) = (line.Part, section.ChordAt(at), section.Scale);
        int octave = (int)line.Node.Number("octave", 0);
        var heights = new List<int>();
        if (figure.Letter == '<') heights.Add(scale.Tonic + scale.Above(scale.StepAt(NextBass(section, next, at, part) - scale.Tonic - 1)));
        else if (figure.Letter != '\0') throw figure.Line.Error($"{part.Instrument.Name} plays notes, not {figure.Letter}");
        foreach (var step in figure.Steps)
        {
            int height = part.Plays switch
            {
                Part.Counts.Chords => chord.Rung(step.Number, scale.Tonic, part.Low),
                Part.Counts.Bass => BassOf(section, chord, part) + chord.OverBass(step.Number),
                _ => 12 * (part.Octave + 1) + scale.Tonic + scale.Above(step.Number),
            };
            heights.Add(height + step.Sharp + 12 * (step.Octave + octave));
        }
        foreach (int height in heights)
            if (!part.Instrument.Reaches(height)) throw figure.Line.Error($"{part.Name}: {part.Instrument.Name} reaches {part.Instrument.Range}, not {Pitch.NameOf(height)}");
        return heights;
    }

    private static int NextBass(Section section, Section next, double at, Part part)
    {
        var following = section.Chords.Find(chord => chord.At > at).Chord;
        return following == null ? BassOf(next, next.ChordAt(0), part) : BassOf(section, following, part);
    }

    private static int BassOf(Section section, Chord chord, Part part) => part.Low + ((section.Scale.Tonic + chord.Bass - part.Low) % 12 + 12) % 12;

    /// <summary>Notes that are written together stay together within a part: its unevenness depends on the place alone.</summary>
    private double TimeOf(double bar, Part part)
    {
        double beat = bar * score.Beats, whole = Math.Floor(beat + 1e-9), half = beat - whole;
        double swung = half < 0.5 ? half * 2 * score.Swing : score.Swing + (half - 0.5) * 2 * (1 - score.Swing);
        var noise = new Noise(Noise.Seed(part.Name, (int)Math.Round(beat * 48)));
        return Math.Max(0, (whole + swung) * 60 / score.Tempo + Unsteady * noise.Next());
    }

    private float ForceAt(Section section, Section.Line line, double at, Figure figure)
    {
        double way = at / section.Length, beat = (at - Math.Floor(at + 1e-9)) * score.Beats;
        double force = (section.Level + (section.LevelAtEnd - section.Level) * way) * line.Node.Number("level", 1);
        force *= beat < 0.01 ? 1.08 : Math.Abs(beat - Math.Round(beat)) < 0.01 ? 1 : 0.93;
        force *= 1 + 0.05 * new Noise(Noise.Seed(line.Part.Name, (int)(at * 480))).Next();
        return (float)Math.Clamp(figure.IsAccented ? force * 1.3 : force, 0.05, 1.2);
    }
}
