using System.Text.Json;

/// <summary>The installed catalogue. All instances share the same entries.</summary>
public class AssetBundleParam
{
    private static readonly Dictionary<string, AssetBundleCache> entries = [];

    /// <summary>Replaces the previous entries.</summary>
    public bool Parse(List<AssetBundleCache> bundles)
    {
        entries.Clear();
        foreach (var bundle in bundles) entries[bundle.url] = bundle;
        return true;
    }

    /// <summary>Returns false and changes nothing if the text can't be read.</summary>
    public bool Parse(string json)
    {
        try { return Json.Read<AssetBundleCaches>(json)?.assetBundleCache is { } bundles && Parse(bundles); }
        catch (JsonException) { return false; }
    }

    /// <summary>Returns 0 if the bundle isn't listed.</summary>
    public UInt128 GetAssetBundleHash(string path) => entries.GetValueOrDefault(path)?.Hash() ?? 0;

    public uint GetAssetBundleCRC(string path) => entries.GetValueOrDefault(path)?.CRC() ?? 0;
}
