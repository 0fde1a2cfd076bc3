/// <summary>What a player may be called.</summary>
public static class PlayerName
{
    private const int Longest = 8;

    private static ExternalData ed => ExternalData.instance;

    /// <summary>For those who write nothing.</summary>
    public static string Default => ed.GetLanguageData(LanguageConfig.SceneConnectLanguage.UserDefaultName);

    public static string Shorten(string name) => name.Length > Longest ? name[..Longest] : name;

    /// <summary>What was written without its blanks, and not too long.</summary>
    public static string Tidy(string written) => Shorten(string.Concat(written.Split(' ', '\u3000', '\t', '\r', '\n')));

    /// <summary>Why it can't be used: the key of a sentence, or null.</summary>
    public static string FindMistake(string name) =>
        name == "" ? "name_empty" : !ResourceManager.IsWritable(name) ? "name_signs" : ExternalData.rm.IsNgWord(ed.languageName, name) ? "name_words" : null;
}
