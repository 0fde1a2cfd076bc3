namespace Engine;

/// <summary>
/// Finds where a Japanese phrase begins. Nothing in the writing tells, so the letters around a place are weighed: three before it and three
/// behind it, alone and side by side. The weights are those of BudouX (Google, Apache licence 2.0).
/// </summary>
internal static class JapanesePhrases
{
    private const int Around = 3;

    /// <summary>Within hiragana a weak guess is as often wrong, and tears the ending off a verb.</summary>
    private const int Doubt = 300;

    private static readonly Dictionary<ulong, int> Weights = [];

    private static readonly int Half;

    static JapanesePhrases()
    {
        using var file = typeof(JapanesePhrases).Assembly.GetManifestResourceStream("japanese.json");
        using var text = new StreamReader(file);
        // A group such as BW2 is about two letters (U one, B two, T three), of which the first stands in the second place that they can have.
        foreach (var (group, weights) in Json.Read<Dictionary<string, Dictionary<string, int>>>(text.ReadToEnd()))
            foreach (var (letters, weight) in weights)
            {
                ulong key = 0;
                foreach (char letter in letters) key = Add(key, letter);
                Weights.Add(In(group[2] - '1' + (group[0] == 'B' ? 1 : 0), key), weight);
                Half += weight;
            }
        Half /= 2;
    }

    /// <summary>How surely a phrase begins at that character of a text: above 0 it does, far below it doesn't.</summary>
    public static int Weigh(List<(int code, int style)> text, int at)
    {
        int score = 0;
        for (int from = -Around; from < Around; from++)
        {
            ulong key = 0;
            for (int i = from; i < Math.Min(from + 3, Around) && at + i < text.Count; i++)
            {
                if (at + i < 0 || text[at + i].code is '\n' or > char.MaxValue) break;
                key = Add(key, (char)text[at + i].code);
                score += Weights.GetValueOrDefault(In(from + Around, key));
            }
        }
        return score - Half - (IsHiragana(text[at - 1].code) && IsHiragana(text[at].code) ? Doubt : 0);
    }

    private static bool IsHiragana(int code) => code is >= 0x3041 and <= 0x309F;

    private static ulong Add(ulong key, char letter) => key << 16 | letter;

    private static ulong In(int place, ulong key) => (ulong)place << 48 | key;
}
