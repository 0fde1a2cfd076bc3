using System.Text;

namespace Content;

/// <summary>The packed bundles on disk, with a list of them that contains the hashes of their contents.</summary>
internal sealed class BundleFolder(string folder)
{
    private readonly string listFile = Path.Combine(folder, BundleInfo.ListName), catalogueFile = Path.Combine(folder, BundleLists.Catalogue);

    /// <summary>
    /// Writes the changed bundles, deletes those that no longer exist, and returns how many were written. If that fails, for example because files are damaged
    /// or belong to another user, the folder is deleted and everything is written again.
    /// </summary>
    public int Write(IReadOnlyList<IGrouping<string, KeptAsset>> bundles)
    {
        try { return WriteChanged(bundles); }
        catch (Exception failure) when (Packer.CauseOf(failure) is not InvalidDataException && !ResultCache.IsFull(failure) && !Packer.IsInUse(failure))
        {
            if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
            return WriteChanged(bundles);
        }
    }

    private int WriteChanged(IReadOnlyList<IGrouping<string, KeptAsset>> bundles)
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
        // The lists may be damaged, and they also change with the rules of BundleLists.
        if (changed.Count == 0 && gone.Count == 0 && MakeLists(after).TrueForAll(static list => IsWritten(list.File, list.Bytes))) return 0;

        Directory.CreateDirectory(folder);
        File.Delete(listFile); // if packing is interrupted now, the next run finds no list and writes everything again
        Parallel.ForEach(changed, i => Write(after[i], Sorted(bundles[i])));
        foreach (string name in gone) File.Delete(FileOf(name));
        foreach (var (file, bytes) in MakeLists(after)) Folders.WriteWhole(file, bytes);
        return changed.Count;
    }

    /// <summary>Returns all lists with their files. The packer's own list comes last, since its file says that everything is written.</summary>
    private List<(string File, byte[] Bytes)> MakeLists(BundleInfo[] bundles)
    {
        var lists = BundleLists.Make(folder, bundles).ToList();
        BundleInfo[] all = [.. bundles, .. lists.Select(static list => list.Info)];
        return [.. lists.Select(list => (FileOf(list.Info.name), list.File)),
            (catalogueFile, Encoding.UTF8.GetBytes(BundleLists.MakeCatalogue(all))), (listFile, Encoding.UTF8.GetBytes(Json.Write(all)))];
    }

    private static bool IsWritten(string file, byte[] bytes) => File.Exists(file) && File.ReadAllBytes(file).AsSpan().SequenceEqual(bytes);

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
        if (File.Exists(listFile) && Json.ReadOrDefault<BundleInfo[]>(File.ReadAllText(listFile)) is { } list) return list;
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        return [];
    }
}
