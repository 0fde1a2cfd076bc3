/// <summary>The rules for players' names.</summary>
public static class PlayerName
{
    private const int Longest = 8;

    private static ExternalData ed => ExternalData.instance;

    /// <summary>The name of players who don't enter one.</summary>
    public static string Default => ed.GetLanguageData(LanguageConfig.SceneConnectLanguage.UserDefaultName);

    public static string Shorten(string name) => name.Length > Longest ? name[..Longest] : name;

    /// <summary>Removes blanks and shortens the name.</summary>
    public static string Tidy(string written) => Shorten(string.Concat(written.Split(' ', '\u3000', '\t', '\r', '\n')));

    /// <summary>Returns the key of the text that explains why the name can't be used. Null if it can.</summary>
    public static string FindMistake(string name) =>
        name == "" ? "name_empty" : !ResourceManager.IsWritable(name) ? "name_signs" : ExternalData.rm.IsNgWord(ed.languageName, name) ? "name_words" : null;
}
