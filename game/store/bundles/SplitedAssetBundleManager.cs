/// <summary>Joins bundles that are split into parts. Each part is an asset with the name "NAME.split.INDEX.COUNT.bytes".</summary>
[Offered]
public sealed class SplitedAssetBundleManager
{
    private readonly Dictionary<string, Dictionary<int, byte[]>> splitedAssetBundles = [];

    /// <summary>
    /// Adds a part. After the last one, returns true and sets <paramref name="joined"/> to the asset of the bundle, or to null if the parts don't form a
    /// bundle.
    /// </summary>
    public bool Concatenate(string assetName, LiveObject asset, out LiveObject joined)
    {
        joined = null;
        if (asset is not DataAsset part
            || assetName.Split('.') is not [.. { Length: > 0 } name, var split, var indexText, var countText, var bytes]) return false;
        if (!split.Equals("split", StringComparison.OrdinalIgnoreCase) || !bytes.Equals("bytes", StringComparison.OrdinalIgnoreCase)) return false;
        if (!int.TryParse(indexText, out int index) || !int.TryParse(countText, out int count) || index < 0 || index >= count) return false;

        string baseName = string.Join('.', name);
        if (!splitedAssetBundles.TryGetValue(baseName, out var parts)) splitedAssetBundles[baseName] = parts = [];
        parts.TryAdd(index, part.bytes);
        if (parts.Count < count || !Enumerable.Range(0, count).All(parts.ContainsKey)) return false;

        splitedAssetBundles.Remove(baseName);
        var bundle = Bundle.Open(Enumerable.Range(0, count).SelectMany(i => parts[i]).ToArray(), baseName);
        if (bundle == null) return true;
        joined = bundle.Load(baseName, typeof(LiveObject));
        bundle.Unload(false);
        return true;
    }

    public void Clear() => splitedAssetBundles.Clear();
}
