public partial class ABRManager
{
    private const string TextPictures = "/stringtextures/";

    /// <summary>Whether a path contains all words of a group.</summary>
    public static bool IsContainedAssetBundlePath(string path, string[] words) => words.All(path.Contains);

    /// <summary>Returns false for pictures with words in another language. Paths are in lower case, languages may not be.</summary>
    public static bool IsValidLanguageAssetBundle(string path, string language) =>
        !(path.Contains("language/") && path.Contains(TextPictures)) ||
        path.Contains($"language/{language}{TextPictures}", StringComparison.OrdinalIgnoreCase);

    /// <summary>Returns false for pictures of later pages, which aren't needed until the tutorial is finished.</summary>
    public static bool IsValidTutorialAssetBundle(string path, bool isFinishedTutorial) =>
        isFinishedTutorial || !path.Contains("commontextures/") || !path.Contains("/download/img_");

    /// <summary>Returns the bundles that this player needs, without the given groups.</summary>
    public static List<AssetBundleAssetData> TrimAssetBundle(IEnumerable<AssetBundleAssetData> rows, string language, bool isFinishedTutorial, string[][] exclusions) =>
        rows.Where(row => IsValidLanguageAssetBundle(row.asset_path, language) && IsValidTutorialAssetBundle(row.asset_path, isFinishedTutorial)
            && !Array.Exists(exclusions, words => IsContainedAssetBundlePath(row.asset_path, words))).ToList();
}
