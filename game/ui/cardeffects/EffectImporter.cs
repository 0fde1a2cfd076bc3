using System.Text.RegularExpressions;

/// <summary>Where the bundles of moving effects lie.</summary>
public static partial class EffectImporter
{
    private const string ASSET_NAME = "nguieffect";

    /// <summary>Their tables, one for each kind of picture.</summary>
    public const string GetAssetImport = $"{ASSET_NAME}/datalist";
    public const string GetBlendImport = $"{ASSET_NAME}/blendimage";

    public static string GetMaskImport(AssetType type) => $"{ASSET_NAME}/maskimage/{type}effect";

    /// <summary>Which kind a table is for; false for a path that is none.</summary>
    [Offered]
    public static bool TryGetPathToAssetType(string path, out AssetType type)
    {
        type = default;
        return path.Contains(GetAssetImport, StringComparison.OrdinalIgnoreCase) && TableName().Match(path) is { Success: true } name
            && !int.TryParse(name.Groups[1].Value, out _) && Enum.TryParse(name.Groups[1].Value, ignoreCase: true, out type);
    }

    [GeneratedRegex(@"_([^_]*)\.bytes$", RegexOptions.IgnoreCase)]
    private static partial Regex TableName();
}
