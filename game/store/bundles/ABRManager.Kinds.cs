using System.Text.RegularExpressions;

/// <summary>Determines the type of an asset by the extension in its name.</summary>
[Offered]
public partial class ABRManager
{
    public static bool IsTypeAudio(string name) => HasAny(name, ".ogg", ".wav", ".mp3");
    public static bool IsTypeText(string name) => HasAny(name, ".txt", ".bytes");
    public static bool IsTypeAnimetion(string name) => name.Contains(".asset");
    public static bool IsTypeTextrue(string name) => name.Contains(".png");
    public static bool IsTypeGameObject(string name) => name.Contains(".prefab");
    public static bool IsTypeFont(string name) => name.Contains(".otf");

    /// <summary>Whether this is one part of a split bundle.</summary>
    public static bool IsSplited(string name) => Regex.IsMatch(name, @".split.\d+.\d+.bytes$");

    private static bool HasAny(string name, params string[] endings) => Array.Exists(endings, name.Contains);
}
