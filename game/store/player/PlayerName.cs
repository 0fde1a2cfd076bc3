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

    public static bool IsAllowed(string name) => name != "" && !ExternalData.rm.IsNgWord(ed.languageName, name);
}
