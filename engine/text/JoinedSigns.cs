using System.Text;

namespace Engine;

/// <summary>
/// Joins characters that are stored as several code points, as some computers do, for example in pasted text: か and ゛ become が, and the letters of a Korean
/// syllable become one character.
/// </summary>
public static class JoinedSigns
{
    private const string Voiced = "かきくけこさしすせそたちつてとはひふへほカキクケコサシスセソタチツテトハヒフヘホ", HalfVoiced = "はひふへほハヒフヘホ";

    public static string Join(string text)
    {
        var joined = new StringBuilder(text.Length);
        foreach (char part in text)
        {
            if (joined.Length > 0 && Join(joined[^1], part) is { } whole) joined[^1] = whole;
            else joined.Append(part);
        }
        return joined.ToString();
    }

    /// <summary>Returns null if the two don't form one character.</summary>
    private static char? Join(char first, char next) => (first, next) switch
    {
        ('う', '\u3099') => 'ゔ',
        ('ウ', '\u3099') => 'ヴ',
        (_, '\u3099') when Voiced.Contains(first) => (char)(first + 1),
        (_, '\u309A') when HalfVoiced.Contains(first) => (char)(first + 2),
        // The syllables are sorted by their first letters, then by their 21 vowels, then by their 27 last letters, if any.
        ( >= '\u1100' and <= '\u1112', >= '\u1161' and <= '\u1175') => (char)('가' + ((first - '\u1100') * 21 + next - '\u1161') * 28),
        ( >= '가' and <= '힣', >= '\u11A8' and <= '\u11C2') when (first - '가') % 28 == 0 => (char)(first + next - '\u11A7'),
        _ => null,
    };
}
