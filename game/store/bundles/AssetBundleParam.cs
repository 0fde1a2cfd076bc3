using System.Text.Json;

/// <summary>The installed catalogue. There is one, whoever holds it.</summary>
public class AssetBundleParam
{
    private static readonly Dictionary<string, AssetBundleCache> entries = [];

    /// <summary>Takes the place of the one before.</summary>
    public bool Parse(List<AssetBundleCache> bundles)
    {
        entries.Clear();
        foreach (var bundle in bundles) entries[bundle.url] = bundle;
        return true;
    }

    /// <summary>False for a text that can't be read; all stays as it was.</summary>
    public bool Parse(string json)
    {
        try { return Json.Read<AssetBundleCaches>(json)?.assetBundleCache is { } bundles && Parse(bundles); }
        catch (JsonException) { return false; }
    }

    /// <summary>0 for a bundle that isn't listed.</summary>
    public UInt128 GetAssetBundleHash(string path) => entries.GetValueOrDefault(path)?.Hash() ?? 0;

    public uint GetAssetBundleCRC(string path) => entries.GetValueOrDefault(path)?.CRC() ?? 0;
}
