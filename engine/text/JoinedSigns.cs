using System.Text;

namespace Engine;

/// <summary>Some computers keep a sign in parts, and so it may be pasted: か and its ゛ are が, and the letters of a Korean syllable are one sign.</summary>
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

    /// <summary>Null for two signs.</summary>
    private static char? Join(char first, char next) => (first, next) switch
    {
        ('う', '\u3099') => 'ゔ',
        ('ウ', '\u3099') => 'ヴ',
        (_, '\u3099') when Voiced.Contains(first) => (char)(first + 1),
        (_, '\u309A') when HalfVoiced.Contains(first) => (char)(first + 2),
        // Syllables stand in the order of their first letters, then of their 21 vowels, then of their 27 last letters, if any.
        ( >= '\u1100' and <= '\u1112', >= '\u1161' and <= '\u1175') => (char)('가' + ((first - '\u1100') * 21 + next - '\u1161') * 28),
        ( >= '가' and <= '힣', >= '\u11A8' and <= '\u11C2') when (first - '가') % 28 == 0 => (char)(first + next - '\u11A7'),
        _ => null,
    };
}
