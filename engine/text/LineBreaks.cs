using System.Buffers;

namespace Engine;

/// <summary>
/// Where a line may end. Latin, Korean and katakana words stay whole. Japanese and Chinese can break anywhere except at some punctuation marks, but preferably
/// between phrases.
/// </summary>
internal static class LineBreaks
{
    private static readonly SearchValues<char> NeverFirst = SearchValues.Create("\u00A0!%),.:;?]}¢°’”‰′″℃、。々〉》」』】〕〗〙〛〜゛゜ゝゞ・ヽヾーァィゥェォッャュョヮヵヶぁぃぅぇぉっゃゅょゎゕゖ！％），．：；？］｝～｡｣､･ｰﾞﾟ…‥");
    private static readonly SearchValues<char> NeverLast = SearchValues.Create("\u00A0$([{£¥‘“〈《「『【〔〖〘〚＄（［｛｢￡￥");

    public static bool IsSpace(int code) => code is ' ' or '\t' or 0x3000;

    public static bool IsAllowed(int before, int after)
    {
        if (IsSpace(after)) return false;
        if (IsSpace(before)) return true;
        if (before < 0x80 && after < 0x80) return before == '-' && char.IsAsciiLetter((char)after); // the most frequent case by far
        if (IsIn(NeverFirst, after) || IsIn(NeverLast, before) || (IsKatakana(before) && IsKatakana(after))) return false;
        return IsIdeographic(before) || IsIdeographic(after) || (before == '-' && char.IsLetter((char)after));
    }

    /// <summary>Returns a score for an allowed line break before a character: above 0 it doesn't split a word.</summary>
    public static int Weigh(List<(int code, int style)> text, int at)
    {
        int before = text[at - 1].code, after = text[at].code;
        return IsSpace(before) || !(IsIdeographic(before) || IsIdeographic(after)) || before is '、' or '。' or '！' or '？' or '：' || IsIn(NeverLast, after)
            ? int.MaxValue : JapanesePhrases.Weigh(text, at);
    }

    /// <summary>Whether the right half of the character is blank, so that it may extend beyond the end of a line.</summary>
    public static bool IsHalfBlank(int code) => code is '、' or '。' or '」' or '』' or '）';

    private static bool IsKatakana(int code) => code is >= 'ァ' and <= 'ヺ' or 'ー';

    private static bool IsIn(SearchValues<char> marks, int code) => code < 0x10000 && marks.Contains((char)code);

    public static bool IsIdeographic(int code) => code is >= 0x2E80 and < 0xAC00 or >= 0xF900 and < 0xFB00 or >= 0xFF00 and < 0xFFF0 or >= 0x20000;
}
