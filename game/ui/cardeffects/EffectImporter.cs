using System.Text.RegularExpressions;

/// <summary>The paths of the bundles with animated effects.</summary>
public static partial class EffectImporter
{
    private const string ASSET_NAME = "nguieffect";

    /// <summary>The tables of the effects, one for each kind of picture.</summary>
    public const string GetAssetImport = $"{ASSET_NAME}/datalist";
    public const string GetBlendImport = $"{ASSET_NAME}/blendimage";

    public static string GetMaskImport(AssetType type) => $"{ASSET_NAME}/maskimage/{type}effect";

    /// <summary>Finds the kind of picture that a table is for. Returns false if the path doesn't belong to a table.</summary>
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
