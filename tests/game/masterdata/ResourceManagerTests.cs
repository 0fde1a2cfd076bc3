namespace Tests.Masters;

public class ResourceManagerTests : WorldTest
{
    [Theory]
    [InlineData("en", "xBAdx", true)]
    [InlineData("ko", "xBAdx", false)]
    [InlineData("en", "", true)]
    [InlineData("en", "Ａ１　b\n", false)]
    [InlineData("en", "Привет", true)]
    [InlineData("en", "\u9FA1", true)]
    public void TextsForOthersAreChecked(string language, string text, bool isRejected)
    {
        ResourceManager.instance.ngWords = new() { ["en"] = ["bad"], ["ko"] = [] };
        Assert.Equal(isRejected, ResourceManager.instance.IsNgWord(language, text));
    }

    [Fact]
    public void RegionsAreFoundByTheirPlace()
    {
        var names = new[] { "Tokyo", "Virginia", "SaoPaulo" };
        var regions = new SceneObject("regions").Add<RegionAsset>();
        regions.regionList = names.Select((name, index) => new RegionAssetData(index + 1, name, "", "", "", "")).ToList();
        ResourceManager.instance.regionAssetKVQ = regions;

        Assert.Equal("Virginia", ResourceManager.instance.GetRegionAssetData(GameConfig.RegionList.Virginia).regionName);
        Assert.Null(ResourceManager.instance.GetRegionAssetData(9));
        Assert.Equal(["SaoPaulo", "Tokyo"], ResourceManager.instance.GetRegionAssetNoPickUpList(2).Select(region => region.regionName));
    }

    [Fact]
    public void MarkersInTextsBecomePlaceholders()
    {
        ResourceManager.instance.getLanguageString["hello"] = "%d of %d";
        Assert.Equal(["{0} of {1}", "100%d"], new[] { "hello", "100%d" }.Select(ExternalData.instance.GetLanguageData));
    }

    [Fact]
    public void ALevelTellsHowManyLimitsWereBroken()
    {
        var store = ExternalData.instance;
        var ranges = new uint[] { 100, 110, 120, 130, 140, 150 }.Select(end => new RangeUnitParamData { endLevel = end });
        store.units[5] = new Unit { id = 5, exLimitMax = 5, paramDatas = ranges.ToList() };
        Assert.Equal([0, 1, 1, 2, 5], new uint[] { 100, 101, 110, 111, 150 }.Select(CountAt));
        Assert.True(ExternalData.IsCPUData(10000000000) && !ExternalData.IsCPUData(10000000001));

        int CountAt(uint level) => store.GetExLimitCountFromLevel(new Net.CharaData(5u) { chara_level = level });
    }
}
