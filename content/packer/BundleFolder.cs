using System.Text;

namespace Content;

/// <summary>The packed bundles on disk, with a list of them that contains the hashes of their contents.</summary>
internal sealed class BundleFolder(string folder)
{
    private readonly string listFile = Path.Combine(folder, BundleInfo.ListName), catalogueFile = Path.Combine(folder, BundleLists.Catalogue);

    /// <summary>Writes the changed bundles, deletes those that no longer exist, and returns how many were written.</summary>
    public int Write(IReadOnlyList<IGrouping<string, KeptAsset>> bundles)
    {
        var before = ReadList().ToDictionary(bundle => bundle.name);
        var after = new BundleInfo[bundles.Count];
        var changed = new List<int>();
        for (int i = 0; i < bundles.Count; i++)
        {
            string name = bundles[i].Key, hash = Packer.HashOf(Sorted(bundles[i])).ToString("x32");
            after[i] = before.GetValueOrDefault(name);
            if (after[i]?.hash == hash && new FileInfo(FileOf(name)) is { Exists: true } file && file.Length == after[i].size) continue;
            after[i] = new BundleInfo { name = name, hash = hash };
            changed.Add(i);
        }
        var gone = before.Keys.Where(static name => !BundleLists.IsList(name)).Except(after.Select(bundle => bundle.name)).ToList();
        if (changed.Count == 0 && gone.Count == 0 && File.Exists(catalogueFile)) return 0;

        Directory.CreateDirectory(folder);
        File.Delete(listFile); // if packing is interrupted now, the next run finds no list and writes everything again
        Parallel.ForEach(changed, i => Write(after[i], Sorted(bundles[i])));
        foreach (string name in gone) File.Delete(FileOf(name));
        var lists = BundleLists.Make(folder, after).ToList();
        foreach (var (info, bytes) in lists) Folders.WriteWhole(FileOf(info.name), bytes);
        BundleInfo[] all = [.. after, .. lists.Select(static list => list.Info)];
        Folders.WriteWhole(catalogueFile, Encoding.UTF8.GetBytes(BundleLists.MakeCatalogue(all)));
        Folders.WriteWhole(listFile, Encoding.UTF8.GetBytes(Json.Write(all)));
        return changed.Count;
    }

    private void Write(BundleInfo info, IEnumerable<KeptAsset> assets)
    {
        byte[] bytes = BundleForm.Write(assets.Select(asset => new BundledAsset(asset.Name, asset.Kind, asset.Read())).ToList());
        info.size = bytes.Length;
        info.checksum = BundleForm.ChecksumOf(bytes);
        Folders.WriteWhole(FileOf(info.name), bytes);
    }

    private static IEnumerable<KeptAsset> Sorted(IEnumerable<KeptAsset> assets) =>
        assets.OrderBy(asset => asset.Name, StringComparer.Ordinal).ThenBy(asset => asset.Kind);

    private string FileOf(string name) => Path.Combine(folder, BundleInfo.FileOf(name));

    private BundleInfo[] ReadList()
    {
        if (File.Exists(listFile)) return Json.Read<BundleInfo[]>(File.ReadAllBytes(listFile));
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        return [];
    }
}
