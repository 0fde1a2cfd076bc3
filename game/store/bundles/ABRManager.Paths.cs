public partial class ABRManager
{
    private const string TextPictures = "/stringtextures/";

    /// <summary>Whether a path has all words of a group in it.</summary>
    public static bool IsContainedAssetBundlePath(string path, string[] words) => words.All(path.Contains);

    /// <summary>False for pictures with words of another language in them. Paths are in lower case, languages needn't be.</summary>
    public static bool IsValidLanguageAssetBundle(string path, string language) =>
        !(path.Contains("language/") && path.Contains(TextPictures)) ||
        path.Contains($"language/{language}{TextPictures}", StringComparison.OrdinalIgnoreCase);

    /// <summary>Until the tutorial is over, the pictures of later pages can wait.</summary>
    public static bool IsValidTutorialAssetBundle(string path, bool isFinishedTutorial) =>
        isFinishedTutorial || !path.Contains("commontextures/") || !path.Contains("/download/img_");

    /// <summary>What this player needs, but for the groups that come later.</summary>
    public static List<AssetBundleAssetData> TrimAssetBundle(IEnumerable<AssetBundleAssetData> rows, string language, bool isFinishedTutorial, string[][] exclusions) =>
        rows.Where(row => IsValidLanguageAssetBundle(row.asset_path, language) && IsValidTutorialAssetBundle(row.asset_path, isFinishedTutorial)
            && !Array.Exists(exclusions, words => IsContainedAssetBundlePath(row.asset_path, words))).ToList();
}
