using System.Collections;

/// <summary>
/// Loads the tables that the game needs, a few in each frame. They come from the server's bundles if the lists of these are loaded, otherwise from the
/// program's own.
/// </summary>
public static class MasterLoader
{
    /// <summary>The maximum time per frame, in seconds.</summary>
    private const double Slice = 0.012;

    /// <summary>Runs until all tables are loaded. A table that can't be read is reported and skipped.</summary>
    /// <param name="told">Receives the number of loaded tables, and their total number.</param>
    /// <param name="withFirst">Whether the tables that the boot usually loads are loaded first.</param>
    public static IEnumerator Load(MasterKind[] kinds, Action<int, int> told = null, bool withFirst = false)
    {
        var nm = NetworkManager.instance;
        if (nm.asset_bundle_list == null) return LoadPacked(withFirst ? [.. MasterKind.First, .. kinds] : kinds, told);
        var first = withFirst ? Match(nm.asset_bundle_list_first, MasterKind.First) : [];
        return LoadListed(first.Concat(Match(nm.asset_bundle_list, kinds)).ToLookup(static found => found.kind.isLoad), told);
    }

    private static IEnumerable<(AssetBundleAssetData bundle, MasterKind kind)> Match(List<AssetBundleAssetData> bundles, MasterKind[] kinds) =>
        bundles.Select(bundle => (bundle, kind: MasterKind.Find(kinds, bundle.asset_path, ExternalData.instance.languageName)))
            .Where(static found => found.kind != null);

    private static IEnumerator LoadListed(ILookup<bool, (AssetBundleAssetData bundle, MasterKind kind)> wanted, Action<int, int> told)
    {
        var load = new ABRLoad();
        foreach (var (bundle, kind) in wanted[false]) kind.callback(ExternalData.instance, null, static _ => { }, bundle);
        load.Load(wanted[true].Select(static found => new LoadParam(found.bundle, found.kind.callback)).ToList());
        while (!load.Update())
        {
            told?.Invoke(load.assetBundleMax - load.GetAssetBundleRemains(), load.assetBundleMax);
            yield return null;
        }
        told?.Invoke(load.assetBundleMax, load.assetBundleMax);
    }

    private static IEnumerator LoadPacked(MasterKind[] kinds, Action<int, int> told)
    {
        var wanted = Find(kinds);
        int done = 0;
        double since = Time.realNow;
        foreach (var (name, kind) in wanted)
        {
            var bundle = kind.isLoad ? Bundle.OpenPacked(name) : null;
            var asset = bundle == null ? null : bundle.LoadAll<LiveObject>().FirstOrDefault();
            kind.callback(ExternalData.instance, asset, _ => done++, new AssetBundleAssetData { asset_path = name, asset_name = Path.GetFileName(name) });
            if (Time.realNow - since < Slice) continue;
            told?.Invoke(done, wanted.Count);
            yield return null;
            since = Time.realNow;
        }
        while (done < wanted.Count)
        {
            told?.Invoke(done, wanted.Count);
            yield return null;
        }
        told?.Invoke(done, wanted.Count);
    }

    /// <summary>Returns the bundles of these kinds in the player's language.</summary>
    private static List<(string name, MasterKind kind)> Find(MasterKind[] kinds)
    {
        string language = ExternalData.instance.languageName, file = Path.Combine(Folders.content, BundleInfo.ListName);
        if (!File.Exists(file)) return [];
        return Json.Read<List<BundleInfo>>(File.ReadAllBytes(file)).Where(bundle => IsSpoken(bundle.name, language))
            .Select(bundle => (bundle.name, kind: MasterKind.Find(kinds, bundle.name, language))).Where(static found => found.kind != null).ToList();
    }

    private static bool IsSpoken(string name, string language) => !name.StartsWith("language/") || name.StartsWith($"language/{language}/");
}
