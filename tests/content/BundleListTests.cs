namespace Tests.Contents;

/// <summary>Tests the packed list of bundles that the game downloads.</summary>
public sealed class BundleListTests
{
    [Theory]
    [InlineData("en", "ja")]
    [InlineData("ko", "en")]
    public void BundleListHasItsLanguageAndTheCataloguesVersions(string language, string other)
    {
        var versions = Json.Read<AssetBundleCaches>(File.ReadAllText(Path.Combine(Folders.content,
            "assetbundlelist_param.json"))).assetBundleCache.ToDictionary(entry => entry.url);
        var rows = Read(GameConfig.ASSET_BUNDLE_DATA_PATH, language);
        Assert.All(rows, row => Assert.Equal((row.hash, row.crc), (versions[row.asset_path].hash, versions[row.asset_path].CRC())));
        Assert.Contains(rows, row => row.asset_path.StartsWith($"language/{language}/"));
        Assert.DoesNotContain(rows, row => row.asset_path.StartsWith($"language/{other}/") || row.asset_path == "resources");

        var first = Read(GameConfig.ASSET_BUNDLE_FIRST_DATA_PATH, language);
        Assert.Subset(rows.Select(row => row.asset_path).ToHashSet(), first.Select(row => row.asset_path).ToHashSet());
        Assert.Contains(first, row => row.asset_path == $"language/{language}/stringbin/languagestring");
        Assert.InRange(first.Sum(row => row.size), 1, 6 << 20);

        // The game loads a table by the name of its bundle, so the bundle needs an asset of that name.
        Assert.All(rows.Where(row => MasterKind.Find(MasterKind.Main, row.asset_path, language) != null),
            row => Assert.True(Bundle.OpenPacked(row.asset_path).Has<LiveObject>(row.asset_name), row.asset_path));
    }

    private static AssetBundleAssetData[] Read(string format, string language)
    {
        string path = string.Format(format, language);
        return Json.Read<AssetBundleAssetData[]>(ObfuscatedText.Decode(Bundle.OpenPacked(path).Load<DataAsset>(Path.GetFileName(path)).bytes));
    }
}
