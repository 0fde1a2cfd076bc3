using System.IO.Hashing;
using static GameConfig;

namespace Content;

/// <summary>
/// The lists that clients download first: a catalogue with the current version of each bundle, and for each language the bundles needed to start and all
/// bundles that a player needs. A third list per language names the bundles that are shipped with the program for the first battle.
/// </summary>
internal static class BundleLists
{
    public const string Catalogue = "assetbundlelist_param.json";

    /// <summary>Constant, so that equal lists result in equal files.</summary>
    private const uint Seed = 0x50534231;

    /// <summary>Whether a bundle is one of these lists, which are packed as bundles, too.</summary>
    public static bool IsList(string bundle) => bundle.StartsWith("assetbundlelistbin/");

    public static IEnumerable<(BundleInfo Info, byte[] File)> Make(string folder, IReadOnlyCollection<BundleInfo> bundles)
    {
        foreach (string language in TextStep.Languages.Select(static language => language.ToString()))
        {
            var rows = bundles.Where(bundle => IsFetched(bundle.name) && IsSpoken(bundle.name, language)).Select(bundle => ToRow(bundle, folder)).ToList();
            yield return Pack(string.Format(ASSET_BUNDLE_FIRST_DATA_PATH, language), rows.Where(row => IsFirst(row.asset_path, language)));
            yield return Pack(string.Format(ASSET_BUNDLE_DATA_PATH, language), rows);
            yield return Pack(string.Format(InAppGameManager.LoadListFilePathFormat, language),
                rows.Where(row => IsFirst(row.asset_path, language) || IsShipped(row.asset_path)));
        }
    }

    public static string MakeCatalogue(IEnumerable<BundleInfo> bundles)
    {
        var entries = bundles.Where(static bundle => IsFetched(bundle.name))
            .Select(static bundle => new AssetBundleCache { url = bundle.name, hash = bundle.hash, crc = $"{bundle.checksum:X8}" }).ToList();
        return Json.Write(new AssetBundleCaches { bundleVersion = 1, assetBundleCache = entries });
    }

    private static bool IsFetched(string bundle) => bundle != Assets.BundleName && bundle != LayoutStep.PreviewBundle
        && !bundle.StartsWith(TableKind.ServerFolder)
        && !bundle.StartsWith("banners/"); // these are for previews; the server has them as files

    /// <summary>Whether the bundle is needed in this language. Bundles of other languages aren't downloaded.</summary>
    private static bool IsSpoken(string bundle, string language) =>
        !bundle.Split('/').Any(part => part != language && TextStep.Languages.Any(other => other.ToString() == part));

    private static bool IsFirst(string bundle, string language) => MasterKind.Find(MasterKind.First, bundle, language) != null || bundle.Contains("/boot/");

    /// <summary>Whether the bundle is shipped with the program: all tables, which are small, and the figures and the field of the first battle.</summary>
    private static bool IsShipped(string bundle) =>
        Path.GetExtension(bundle) == ".bytes" || Shipped.Any(bundle.Contains)
            || (bundle.StartsWith("sprite/") || bundle.StartsWith("cutin/")) && Fighters.Any(bundle.Contains);

    private static readonly string[] Shipped =
        ["idlist/", "uxsprite/system", "thumbnaillist/", "iconlist/", "mapdatabin/", "mapbgdatabin/", "enemysetdatabin/",
            "mapobj/field-road", "mapobj/near-road", "mapobj/weather-cloud"];

    /// <summary>Ren, Mio, Kogane and their opponents.</summary>
    private static readonly string[] Fighters = ["common", "0013", "0014", "0496", "50001", "4001", "50006", "4006"];

    private static AssetBundleAssetData ToRow(BundleInfo bundle, string folder) => new()
    {
        asset_path = bundle.name, asset_name = Path.GetFileName(bundle.name), hash = bundle.hash, version = 1, crc = bundle.checksum, size = bundle.size,
        utc = (int)new DateTimeOffset(File.GetLastWriteTimeUtc(Path.Combine(folder, BundleInfo.FileOf(bundle.name)))).ToUnixTimeSeconds(),
    };

    private static (BundleInfo, byte[]) Pack(string name, IEnumerable<AssetBundleAssetData> rows)
    {
        byte[] text = ObfuscatedText.Encode(Json.Write(rows.ToArray()), Seed);
        byte[] file = BundleForm.Write([new BundledAsset(Path.GetFileName(name), AssetKind.Bytes, text)]);
        return (new BundleInfo { name = name, size = file.Length, checksum = BundleForm.ChecksumOf(file),
            hash = XxHash128.HashToUInt128(file).ToString("x32") }, file);
    }
}
