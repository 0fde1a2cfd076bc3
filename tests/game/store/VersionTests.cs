using Version = FileUtility.Version;

namespace Tests.Data;

/// <summary>The stored versions of downloaded bundles.</summary>
public sealed class VersionTests : WorldTest
{
    private const string Table = "Version/Info";

    public VersionTests() => Version.DestroyAllFileCache();

    [Fact]
    public void BundleVersionsAreSavedAndLoaded()
    {
        Preferences.Set(Table, "b/two\t7\na/one\t5\t4000000000");
        Assert.True(Version.Load());
        Assert.Equal((5, 4000000000u, 7, 0u, 0), (Version.Get("a/one"), Version.GetCRC("a/one"), Version.Get("b/two"),
            Version.GetCRC("b/two"), Version.Get("missing")));
        Version.Set("b/two", 7, 0); // unchanged, so nothing is written
        Assert.EndsWith("b/two\t7\na/one\t5\t4000000000", Preferences.GetText(Table));
        Version.Set("b/two", 8, 3);
        Assert.Equal("a/one\t5\t4000000000\nb/two\t8\t3", Preferences.GetText(Table));
    }

    [Theory]
    [InlineData("alone")]
    [InlineData("a\t1\t2\t3")]
    [InlineData("a\tx")]
    [InlineData("a\t1\na\t2")]
    public void DamagedVersionTableIsDeletedWithAllItsBundles(string damaged)
    {
        Preferences.Set(Table, damaged);
        Version.SetUTC(9);
        Assert.False(Version.Load());
        Assert.Equal((true, 0, false), (Version.GetFatal(), Version.GetUTC(), Version.Contains("a")));
        Assert.Equal(0, Version.IntegrityCheck());
        Assert.False(Version.GetFatal());
    }
}
