namespace Content.Composer;

/// <summary>
/// A chord, written as a Roman numeral: I to VII with a major third, i to vii with a minor one, on the steps of the scale. It may start with # or b, and end
/// with 5 (no third), sus, sus2, dim, 6, 7 or 9, followed by /3, /5 or /7 for another bass note.
/// </summary>
public sealed class Chord
{
    private static readonly string[] Numerals = ["I", "II", "III", "IV", "V", "VI", "VII"];

    private readonly Scale scale;

    /// <summary>Semitones above the tonic: the root, the third, the fifth, and the added note.</summary>
    public IReadOnlyList<int> Tones { get; }

    public int Bass { get; }

    private Chord(IReadOnlyList<int> tones, int bass, Scale scale)
    {
        Tones = tones;
        Bass = bass;
        this.scale = scale;
    }

    public static Chord Read(string text, Scale scale, Node node)
    {
        int end = 0, shift = 0;
        if (text[0] is '#' or 'b') shift = text[end++] == '#' ? 1 : -1;
        int from = end;
        while (end < text.Length && text[end] is 'I' or 'V' or 'i' or 'v') end++;
        string numeral = text[from..end];
        int step = Array.IndexOf(Numerals, numeral.ToUpperInvariant()) + 1;
        bool isMajor = numeral == numeral.ToUpperInvariant();
        if (step == 0 || !isMajor && numeral != numeral.ToLowerInvariant()) throw node.Error($"{text} isn't a chord such as vi7 or IV/3");

        string[] rest = text[end..].Split('/');
        int root = scale.Above(step) + shift;
        int Added(int interval) => scale.Above(step + interval - 1) + shift;
        int third = root + (isMajor ? 4 : 3), fifth = root + 7;
        int[] tones = rest[0] switch
        {
            "" => [root, third, fifth],
            "5" => [root, fifth],
            "sus" => [root, root + 5, fifth],
            "sus2" => [root, root + 2, fifth],
            "dim" => [root, root + 3, root + 6],
            "6" => [root, third, fifth, Added(6)],
            "7" => [root, third, fifth, Added(7)],
            "9" => [root, third, fifth, Added(9)],
            _ => throw node.Error($"{text}: a chord ends with nothing, 5, sus, sus2, dim, 6, 7 or 9"),
        };
        int bass = rest.Length == 1 ? root : rest[1] switch
        {
            "3" => tones[1],
            "5" => fifth,
            "7" => Added(7) - 12,
            _ => throw node.Error($"{text}: the bass is /3, /5 or /7"),
        };
        return new Chord(tones, bass, scale);
    }

    /// <summary>Returns the note with a number, counting all notes of the chord upwards from the lowest height.</summary>
    public int Rung(int number, int tonic, int lowest)
    {
        var classes = Tones.Select(tone => ((tone + tonic - lowest) % 12 + 12) % 12).Distinct().Order().ToList();
        return lowest + classes[(number - 1) % classes.Count] + 12 * ((number - 1) / classes.Count);
    }

    /// <summary>
    /// Returns the semitones from the bass to a step that is counted from the root. The third and the fifth are those of the chord, other steps those of the
    /// scale.
    /// </summary>
    public int OverBass(int step)
    {
        int root = Tones[0];
        return step switch
        {
            1 => 0,
            8 => 12,
            3 when Tones.Count > 2 => Tones[1] - Bass,
            5 => Tones[Math.Min(2, Tones.Count - 1)] - Bass,
            _ => scale.Above(scale.StepAt(root) + step - 1) - Bass,
        };
    }
}
