using System.Globalization;
using System.Text.RegularExpressions;

/// <summary>Checks names, passwords and comments for words that other players shouldn't read.</summary>
public partial class ResourceManager
{
    /// <summary>The forbidden words by language.</summary>
    public OrderedDictionary<string, string[]> ngWords = new();

    public bool IsNgWord(string lang, string targetWord)
    {
        var target = targetWord.ToUpper(CultureInfo.CurrentCulture);
        var words = ngWords.TryGetValue(lang, out var found) ? found : [];
        return words.Any(word => target.Contains(word.ToUpper(CultureInfo.CurrentCulture))) || !IsWritable(targetWord);
    }

    public static bool IsWritable(string text) => AllowedText().IsMatch(text);

    /// <summary>Allows kana, Chinese characters, Hangul, Latin letters and digits in both widths, and the punctuation that is used with them.</summary>
    [GeneratedRegex(@"^[\u3041-\u3093\u30A1-\u30F6\uFF10-\uFF19\uFF41-\uFF5A\uFF21-\uFF3A\u4E00-\u9FA0\uAC00-\uD7A3" +
        @"\u30FC\u3005\u3001\u3002\u3000\uFF3F\u0020-\u007E\n\r]+\z")]
    private static partial Regex AllowedText();
}
