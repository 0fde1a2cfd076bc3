namespace Server;

/// <summary>
/// Whom a gift is from: a text's key and what it tells, which may be keys, too. Each reader has it in his own language. Values that the text
/// doesn't show are for those who follow the gift.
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
