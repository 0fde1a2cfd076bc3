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
    public void ATableIsReadByTheClientWithoutItsComments()
    {
        sources.Write("tables/mapdatabin/map/map_7.json", "{\n  // where it begins\n  \"name\": \"霧の峠\",\n  \"rows\": [1, 2],\n}");
        byte[] data = sources.Open("mapdatabin/map").Load<DataAsset>("map_7").bytes;
        Assert.Equal("{\"name\":\"霧の峠\",\"rows\":[1,2]}", ObfuscatedText.Decode(data));
    }

    [Fact]
    public void TheProgramKnowsItsCountriesAndLanguagesFromTheStart()
    {
        sources.Write("tables/locales.json", """
            {
              // who may play
              "countries": [{"code": "CA", "english": "Canada", "isUse": true}],
              "languages": [{"code": "ko", "isUse": true}],
              "regions": [{"regionId": 1, "regionName": "Tokyo"}],
            }
            """);
        Assets.bundle = sources.Open();
        var manager = ResourceManager.Create();
        Assert.Same(manager, ResourceManager.Create());
        Assert.Equal(("ResourceManager", "Canada"), (manager.sceneObject.name, manager.getCountryList["CA"].english));
        Assert.Equal(("ko", "Tokyo"), (Assert.Single(manager.getLanguageList).Key, manager.GetRegionAssetData(1).regionName));
    }

    [Theory]
    [InlineData("{\n\"a\": 1\n\"b\": 2}", 3)]
    [InlineData("{\n\"a\": 1,\n\"a\": 2}", 3)]
    public void AMistakeNamesItsLine(string table, int line)
    {
        sources.Write("tables/maps/map.json", table);
        Assert.StartsWith($"tables/maps/map.json:{line}: ", Assert.Single(sources.Pack()));
    }
}
