using System.Buffers.Binary;
using System.IO.Hashing;
using System.Runtime.CompilerServices;
using System.Text;

namespace Tests.Engines;

public sealed class BundleTests : WorldTest
{
    private static readonly Picture Dot = new(1, 1, [1, 2, 3, 255]);
    private readonly string folder = Directory.CreateTempSubdirectory("bundles").FullName;

    private static readonly byte[] Sample = BundleForm.Write(
    [
        new("Icons", AssetKind.Texture, Qoi.Encode(Dot)),
        new("icons/Cat", AssetKind.Texture, Qoi.Encode(Dot)),
        new("icons/dog.png", AssetKind.Texture, Qoi.Encode(Dot)),
        new("icons", AssetKind.Bytes, "text"u8.ToArray()),
        new("map.bytes_7", AssetKind.Bytes, "seven"u8.ToArray()),
    ]);

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void AssetsAreFoundByTypeAndNameIgnoringCaseAndExtension()
    {
        var bundle = Bundle.Open(Sample, "sample");
        Assert.Equal("text", bundle.Load<DataAsset>("ICONS.txt").text);
        Assert.Equal("seven", bundle.Load<DataAsset>("map.bytes_7").text);
        Assert.Same(bundle.Load<Texture>("icons/dog"), bundle.Load<Texture>("Icons/DOG.png"));
        Assert.Null(bundle.Load<Texture>("map.bytes_7"));
        Assert.Equal(2, bundle.LoadAll<DataAsset>().Count);
    }

    [Fact]
    public void DeferredLoadsReturnTheSameAssets()
    {
        var bundle = Bundle.Open(Sample, "sample");
        var load = bundle.LoadWithSubAssetsLater("icons", typeof(Texture));
        StepUntil(() => load.isDone);
        Assert.Equal(["Icons", "icons/Cat", "icons/dog.png"], load.assets.Select(static texture => texture.name));
        Assert.Same(bundle.Load<Texture>("icons"), load.assets[0]);
        var nothing = bundle.LoadLater("nothing", typeof(Texture));
        Assert.True(nothing.isDone && nothing.assets.Count == 0);
    }

    [Fact]
    public void LoadedAssetsSurviveTheirBundleUnlessUnloadedWithIt()
    {
        var first = Bundle.Open(Sample, "first");
        var kept = first.Load<Texture>("icons");
        first.Unload();
        Assert.True(first == null && kept != null);

        var second = Bundle.Open(Sample, "second");
        var lost = second.Load<Texture>("icons");
        second.Unload(withAssets: true);
        Assert.True(lost == null);
    }

    [Fact]
    public void SingleAndUnusedAssetsCanBeUnloaded()
    {
        var bundle = Bundle.Open(Sample, "sample");
        var (kept, other) = (bundle.Load<Texture>("icons"), Forget(bundle));
        Bundle.ReleaseUnused();
        Assert.Same(kept, bundle.Load<Texture>("icons"));
        Assert.False(other.TryGetTarget(out _));

        LiveObject.DestroyImmediate(kept);
        Assert.True(kept == null && bundle.Load<Texture>("icons") != null);
        LiveObject.DestroyImmediate(Texture.missing);
        Assert.True(Texture.missing != null); // the placeholder is shared and can't be destroyed
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference<Texture> Forget(Bundle bundle) => new(bundle.Load<Texture>("icons/cat"));

    [Fact]
    public void DamagedFileIsRefusedReportedAndSetAside()
    {
        byte[] damaged = [.. Sample];
        damaged[^3] ^= 1;
        string file = Path.Combine(folder, "sample.bundle");
        File.WriteAllBytes(file, damaged);
        Assert.Null(Bundle.Open(file));
        Assert.False(File.Exists(file));
        Assert.Equal(damaged, File.ReadAllBytes(file + ".damaged"));
        Assert.Null(Bundle.Open(Encoding.UTF8.GetBytes("<html>"), "page"));
        Assert.Equal(2, errors.Count);

        File.WriteAllBytes(file, Sample);
        Assert.NotNull(Bundle.Open(file, BundleForm.ChecksumOf(Sample)));
        Assert.Null(Bundle.Open(Sample, "older", BundleForm.ChecksumOf(Sample) + 1));
    }

    [Theory]
    [InlineData(int.MaxValue)]
    [InlineData(6)]
    public void InvalidBundleIsRefusedDespiteAValidChecksum(int count)
    {
        byte[] forged = [.. Sample];
        BinaryPrimitives.WriteInt32LittleEndian(forged.AsSpan(8), count); // the number of assets
        BinaryPrimitives.WriteUInt32LittleEndian(forged.AsSpan(4), Crc32.HashToUInt32(forged.AsSpan(8)));
        Assert.Null(Bundle.Open(forged, "forged"));
        Assert.Contains("damaged", Assert.Single(errors));
    }

    [Fact]
    public void MissingPictureGetsAPlaceholderAndIsLoggedOnce()
    {
        var before = Assets.bundle;
        Assets.bundle = Bundle.Open(Sample, "sample");
        errors.Clear();
        try
        {
            Assert.Same(Texture.missing, Assets.Load<Texture>("no such picture"));
            Assert.Same(Texture.missing, Assets.Load<Texture>("no such picture"));
            Assert.Single(errors);
            Assert.Null(Assets.LoadIfThere<Texture>("no such picture"));
        }
        finally { Assets.bundle = before; }
    }
}
