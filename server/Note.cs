namespace Server;

/// <summary>
/// Says who a gift is from: the key of a text and its values, which may be keys, too, so that all players read it in their own language. Values that the text
/// doesn't use are for tracing the gift.
/// </summary>
internal sealed class Note(string key, params object[] values)
{
    public override string ToString() => string.Join(' ', [key, .. values]);

    public static string Tell(string note, Tables tables, string language)
    {
        string[] words = note.Split(' ');
        return tables.HasText(words[0]) ? tables.Text(language, words[0], [.. words.Skip(1).Select(Read)]) : note;

        object Read(string word) => tables.HasText(word) ? tables.Text(language, word) : uint.TryParse(word, out uint number) ? number : word;
    }
}
