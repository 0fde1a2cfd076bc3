public partial class ABRManager
{
    private const string TextPictures = "/stringtextures/";

    /// <summary>Whether a path has all words of a group in it.</summary>
    public static bool IsContainedAssetBundlePath(string path, string[] words) => words.All(path.Contains);

    /// <summary>False for pictures with words of another language in them. Paths are in lower case, languages needn't be.</summary>
    public static bool IsValidLanguageAssetBundle(string path, string language) =>
        !(path.Contains("language/") && path.Contains(TextPictures)) ||
        path.Contains($"language/{language}{TextPictures}", StringComparison.OrdinalIgnoreCase);
}
