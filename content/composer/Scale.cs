namespace Content.Composer;

/// <summary>The scale of a piece, with seven steps.</summary>
public sealed class Scale
{
    private static readonly Dictionary<string, int[]> Modes = new()
    {
        ["major"] = [0, 2, 4, 5, 7, 9, 11],
        ["dorian"] = [0, 2, 3, 5, 7, 9, 10],
        ["phrygian"] = [0, 1, 3, 5, 7, 8, 10],
        ["lydian"] = [0, 2, 4, 6, 7, 9, 11],
        ["mixolydian"] = [0, 2, 4, 5, 7, 9, 10],
        ["minor"] = [0, 2, 3, 5, 7, 8, 10],
    };

    private readonly int[] steps;

    /// <summary>The semitones of the first step above c.</summary>
    public int Tonic { get; }

    /// <param name="otherwise">The scale whose key or mode is used if the line leaves it out.</param>
    public Scale(Node node, Scale otherwise = null)
    {
        Tonic = otherwise != null && !node.Has("key") ? otherwise.Tonic : Pitch.Class(node.Text("key"), node, "key");
        steps = otherwise?.steps;
        if (steps != null && !node.Has("mode")) return;
        string mode = node.Text("mode");
        if (!Modes.TryGetValue(mode, out steps)) throw node.Error("mode", $"{mode} is none of {string.Join(", ", Modes.Keys)}");
    }

    /// <summary>Returns the semitones of a step above the tonic. The first step is 1; steps may be greater than 7 and less than 1.</summary>
    public int Above(int step)
    {
        int octave = (int)Math.Floor((step - 1) / 7.0);
        return steps[step - 1 - 7 * octave] + 12 * octave;
    }

    /// <summary>Returns the pitch that is a number of steps above or below another one.</summary>
    public int StepsFrom(int height, int steps) => Tonic + Above(StepAt(height - Tonic) + steps);

    /// <summary>Returns the step of a pitch, or the closest step below it.</summary>
    public int StepAt(int semitones)
    {
        int octave = (int)Math.Floor(semitones / 12.0);
        return 7 * octave + steps.Count(step => step <= semitones - 12 * octave);
    }
}
