using Net;

namespace Speed;

/// <summary>Opens, checks and reads a hundred bundles from the device.</summary>
internal sealed class HundredBundles : SpeedCase
{
    private const int Bundles = 100, MostBytes = 50_000;

    private readonly List<LoadParam> wanted = [];

    public override string name => "a hundred bundles";

    public override double mostBesideDrawing => 40;

    public override void Begin(SceneObject canvas)
    {
        Folders.data = Directory.CreateTempSubdirectory("bundles").FullName;
        while (!AssetBundleCaching.isReady) World.Step();
        var catalogue = new List<AssetBundleCache>();
        foreach (var bundle in Json.Read<List<BundleInfo>>(File.ReadAllText(Path.Combine(Folders.content, BundleInfo.ListName)))
            .Where(static bundle => bundle.size < MostBytes))
        {
            byte[] file = File.ReadAllBytes(Path.Combine(Folders.content, BundleInfo.FileOf(bundle.name)));
            if (Bundle.Open(file, bundle.name).assetNames.ToArray() is not [string asset]) continue;
            catalogue.Add(new(bundle.name, 1, bundle.checksum));
            AssetBundleCaching.SaveToCache(bundle.name, 1, bundle.checksum, file);
            wanted.Add(new(new() { asset_path = bundle.name, asset_name = asset }, static (_, _, finished, _) => finished(true)));
            if (wanted.Count == Bundles) break;
        }
        ABRManager.ApplyInAppGameAssetBundleList(catalogue);
    }

    public override void Move(int frame)
    {
        var load = new ABRLoad();
        load.Load(wanted);
        while (!load.Update()) World.Step();
    }
}
