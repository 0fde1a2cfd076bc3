namespace Content.Composer;

/// <summary>Converts the names of notes to pitches.</summary>
public static class Pitch
{
    private static readonly string[] Classes = ["c", "c#", "d", "eb", "e", "f", "f#", "g", "ab", "a", "bb", "b"];
    private static readonly Dictionary<char, int> Names = new() { ['c'] = 0, ['d'] = 2, ['e'] = 4, ['f'] = 5, ['g'] = 7, ['a'] = 9, ['b'] = 11 };

    /// <summary>Reads a note such as f#4 (middle c is c4).</summary>
    public static int Note(string text, Node node, string key) =>
        text.Length >= 2 && char.IsAsciiDigit(text[^1]) && Class(text[..^1]) is int name
            ? 12 * (text[^1] - '0' + 1) + name
            : throw node.Error(key, $"{text} isn't a note such as f#4");

    /// <summary>Returns the semitones above c of a note without an octave, such as bb.</summary>
    public static int Class(string text, Node node, string key) => Class(text) ?? throw node.Error(key, $"{text} isn't a note such as f#");

    public static string NameOf(int note) => $"{Classes[note % 12]}{note / 12 - 1}";

    private static int? Class(string text) =>
        text.Length is 1 or 2 && Names.TryGetValue(text[0], out int name) && (text.Length == 1 || text[1] is '#' or 'b')
            ? name + (text.Length == 1 ? 0 : text[1] == '#' ? 1 : -1)
            : null;
}
