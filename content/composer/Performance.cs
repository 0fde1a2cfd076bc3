namespace Content.Composer;

/// <summary>Converts a score to strokes with start times, slightly uneven as if played by people.</summary>
public sealed class Performance
{
    private const double Roll = 0.075, Grace = 0.06, Unsteady = 0.005;

    private readonly Score score;
    private readonly Dictionary<(Part Part, char Letter), List<Stroke>> strokes = [];

    /// <summary>The strokes of each part. Those of a drum are grouped by their letters.</summary>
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
            var (section, next) = (score.Form[i], score.Form[(i + 1) % score.Form.Count]);
            foreach (var line in section.Lines.Values) Play(line.Part, new Passage(section, next, line), bar);
            bar += section.Length;
            LeadOver(section, next, score.Form[(i + 2) % score.Form.Count], bar);
        }
        foreach (var list in strokes.Values) list.Sort((one, other) => one.Start.CompareTo(other.Start));
    }

    /// <summary>
    /// An instrument that takes over the tune after a rest leads into its first note with three notes in the half beats before, so that listeners hear the
    /// change coming. If another instrument still plays the tune there, nothing is added.
    /// </summary>
    private void LeadOver(Section section, Section next, Section afterNext, int bar)
    {
        const int Run = 3;
        double half = 0.5 / score.Beats;
        if (section == next
            || section.Lines.Values.Any(line => IsTune(line)
                && NotesOf(line, section, next).Any(note => note.At > section.Length - Run * half + 1e-6))) return;
        var busy = section.Lines.Values.Where(line => NotesOf(line, section, next).Any(note => note.End > section.Length - 2 * Run * half))
            .Select(line => line.Part).ToHashSet();
        var entering = next.Lines.Values.Where(line => IsTune(line) && !busy.Contains(line.Part)).MaxBy(line => line.Part.Level * line.Node.Number("level", 1));
        if (entering == null) return;
        var passage = new Passage(next, afterNext, entering);
        var first = passage.Notes().FirstOrDefault();
        if (first.Figure?.Steps.Count != 1 || first.At > 1e-6) return;

        var (part, aim) = (entering.Part, passage.HeightsOf(first)[0]);
        int way = part.Instrument.Reaches(next.Scale.StepsFrom(aim, -Run)) ? -1 : 1;
        for (int left = Run; left > 0; left--)
        {
            double start = TimeOf(bar - left * half, part), end = TimeOf(bar - (left - 1) * half, part);
            Add(part, ' ', new Stroke(start, end - start, next.Scale.StepsFrom(aim, way * left), passage.ForceOf(first) * (0.88f - 0.12f * left)), false);
        }
    }

    private static bool IsTune(Section.Line line) => line.Part.Plays == Part.Counts.Melody && !line.Part.Instrument.IsDrum;

    private static IEnumerable<Passage.Note> NotesOf(Section.Line line, Section section, Section next) => new Passage(section, next, line).Notes();

    private void Play(Part part, Passage passage, int firstBar)
    {
        foreach (var note in passage.Notes())
        {
            double start = TimeOf(firstBar + note.At, part), length = TimeOf(firstBar + note.End, part) - start;
            var stroke = new Stroke(start, length, 0, passage.ForceOf(note)) { Slide = note.Figure.IsSlid };
            if (part.Instrument.IsDrum) Beat(part, stroke, note.Figure);
            else Sound(part, passage, stroke, note);
        }
    }

    private void Beat(Part part, Stroke stroke, Figure figure)
    {
        if (!part.Instrument.HasStroke(figure.Letter)) throw figure.Line.Error($"{part.Instrument.Name} has no such stroke");
        Add(part, figure.Letter, stroke, figure.IsRolled);
    }

    private void Sound(Part part, Passage passage, Stroke stroke, Passage.Note note)
    {
        var heights = passage.HeightsOf(note);
        for (int i = 0; i < heights.Count; i++)
        {
            var own = Later(stroke, i * part.Instrument.Strum) with { Pitch = heights[i] };
            if (note.Figure.HasGrace && own.Length > 3 * Grace)
            {
                Add(part, ' ', own with { Length = Grace, Pitch = passage.StepOver(heights[i]), Force = own.Force * 0.7f }, false);
                own = Later(own, Grace) with { Slide = true };
            }
            Add(part, ' ', own, note.Figure.IsRolled);
        }
    }

    private static Stroke Later(Stroke stroke, double seconds) => stroke with { Start = stroke.Start + seconds, Length = stroke.Length - seconds };

    private void Add(Part part, char letter, Stroke stroke, bool isRolled)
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

    /// <summary>The unevenness depends only on the position in the piece, so notes of a part that are written together stay together.</summary>
    private double TimeOf(double bar, Part part)
    {
        double beat = bar * score.Beats, whole = Math.Floor(beat + 1e-9), half = beat - whole;
        double swung = half < 0.5 ? half * 2 * score.Swing : score.Swing + (half - 0.5) * 2 * (1 - score.Swing);
        var noise = new Noise(Noise.Seed(part.Name, (int)Math.Round(beat * 48)));
        return Math.Max(0, (whole + swung) * 60 / score.Tempo + Unsteady * noise.Next());
    }
}
