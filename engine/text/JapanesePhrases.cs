namespace Engine;

/// <summary>
/// Finds where Japanese phrases begin. Japanese has no spaces, so the characters around a position are weighted: three before and three after it, alone and in
/// groups. The weights are those of BudouX (Google, Apache licence 2.0).
/// </summary>
internal static class JapanesePhrases
{
    private const int Around = 3;

    /// <summary>Subtracted between two hiragana: low scores are often wrong there, and would separate a verb from its ending.</summary>
    private const int Doubt = 300;

    private static readonly Dictionary<ulong, int> Weights = [];

    private static readonly int Half;

    static JapanesePhrases()
    {
        using var file = typeof(JapanesePhrases).Assembly.GetManifestResourceStream("japanese.json");
        using var text = new StreamReader(file);
        // The letter of a group's name is the number of characters (U one, B two, T three), the digit their position: BW2 has pairs at the second position.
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

    /// <summary>Returns a score for the start of a phrase at a character of a text: above 0 a phrase begins there, far below 0 it doesn't.</summary>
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
