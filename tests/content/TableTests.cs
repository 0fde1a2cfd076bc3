using Content;

namespace Tests.Contents;

public sealed class TableTests : WorldTest
{
    private readonly PackedSources sources = new();

    public override void Dispose()
    {
        base.Dispose();
        Assets.bundle = null;
        sources.Dispose();
    }

    [Fact]
    public void TableIsPackedWithoutItsComments()
    {
        sources.Write("tables/manners.json", "{\n  // words that names must not contain\n  \"forbidden_words\": {\"ja\": [\"霧\", \"峠\"],},\n}");
        byte[] data = sources.Open("ngworddatabin/ngword.bytes").Load<DataAsset>("ngword.bytes").bytes;
        Assert.Equal("{\"ja\":[\"霧\",\"峠\"]}", ObfuscatedText.Decode(data));
    }

    [Fact]
    public void CountriesAndLanguagesAreAvailableAtStart()
    {
        sources.Write("tables/locales.json", """
            {
              // the countries of players
              "countries": [{"code": "CA", "english": "Canada", "isUse": true}],
              "languages": [{"code": "ko", "isUse": true}],
              "regions": [{"regionId": 1, "regionName": "Tokyo"}],
            }
            """);
        Assets.bundle = sources.Open();
        Assert.Single(ExternalData.rm.getCountryList); // the first access creates the manager
        LiveObject.DestroyImmediate(ExternalData.rm.sceneObject);
        var manager = ResourceManager.Create();
        Assert.Same(manager, ResourceManager.Create());
        Assert.Equal(("ResourceManager", "Canada"), (manager.sceneObject.name, manager.getCountryList["CA"].english));
        Assert.Equal(("ko", "Tokyo"), (Assert.Single(manager.getLanguageList).Key, manager.GetRegionAssetData(1).regionName));
    }

    [Theory]
    [InlineData("{\"forbidden_words\": {\n\"ja\": []\n\"ko\": []}}", 3)]
    [InlineData("{\"tickets\": {\"tables\": [{\n\"id\": 1,\n\"id\": 2}]}}", 3)]
    public void ErrorNamesItsLine(string table, int line)
    {
        sources.Write("tables/manners.json", table);
        Assert.StartsWith($"tables/manners.json:{line}: ", Assert.Single(sources.Pack()));
    }
}
