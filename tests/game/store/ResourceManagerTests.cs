using static ResourceManager;
using static Tests.Data.TableRoad;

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
    public void ForbiddenWordsAreFoundInTexts(string language, string text, bool isRejected)
    {
        ResourceManager.instance.ngWords = new() { ["en"] = ["bad"], ["ko"] = [] };
        Assert.Equal(isRejected, ResourceManager.instance.IsNgWord(language, text));
    }

    [Fact]
    public void RegionsAreFoundByTheirNumber()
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
    public void LimitBreaksAreDerivedFromTheLevel()
    {
        var store = ExternalData.instance;
        var ranges = new uint[] { 100, 110, 120, 130, 140, 150 }.Select(end => new RangeUnitParamData { endLevel = end });
        store.units[5] = new Unit { id = 5, exLimitMax = 5, paramDatas = ranges.ToList() };
        Assert.Equal([0, 1, 1, 2, 5], new uint[] { 100, 101, 110, 111, 150 }.Select(CountAt));
        Assert.True(ExternalData.IsCPUData(10000000000) && !ExternalData.IsCPUData(10000000001));

        int CountAt(uint level) => store.GetExLimitCountFromLevel(new Net.CharaData(5u) { chara_level = level });
    }

    [Fact]
    public void CountriesLanguagesAndVoicesAreFoundByCode()
    {
        var manager = ResourceManager.instance;
        manager.countryListAsset = new SceneObject("countries").Add<CountryListAsset>();
        manager.countryListAsset.list =
        [
            new() { code = "CA", english = "Canada", isUse = true }, new() { code = "" }, new() { code = "CA" }, new() { code = "US" },
        ];
        manager.LoadCountryList();
        Assert.Equal("Canada", Assert.Single(manager.getCountryList).Value.english);
        Assert.Equal([true, false], new[] { "US", "" }.Select(code => manager.GetCountryData(code) != null));

        manager.languageListAsset = new SceneObject("languages").Add<LanguageListAsset>();
        manager.languageListAsset.list = [new() { code = "en" }, new() { code = "ko", isUse = true }, new() { code = "ja" }];
        manager.LoadLanguageList();
        Assert.Equal("ko", Assert.Single(manager.getLanguageList).Key);
        Assert.Equal("ja en", string.Join(' ', manager.getVoiceList.Keys));
    }

    [Fact]
    public void TextTableReplacesTheWholeLanguage()
    {
        ResourceManager.instance.getLanguageString["old"] = "old";
        var table = new LanguageStringData
        {
            dataLsd = { lss = [new() { id = "a", languageString = "x\\ny" }, new() { id = "b", languageString = "z" }, new() { id = "a" }] },
        };
        Assert.True(Load(ExternalData.instance.SetLanguageString, Pack(table)));
        ResourceManager.instance.LoadDefaultLanguageData();
        Assert.Equal(["x\ny", "z", "old"], ExternalData.instance.GetScriptParams("a,b,old"));
    }

    [Fact]
    public void TextureNamesComeFromTheirLists()
    {
        var manager = ResourceManager.instance;
        Assert.Equal("", manager.GetTextureAssetName(TextureNamesType.Icon, 1));
        Assert.True(Load(
            (list, finished) => ExternalData.instance.SetTextList(list, TextureNamesType.Icon, finished),
            new("\ufeff#ids\r\n10,icon_10.png\r\n//\n1,sub/icon_1.jpg\n1,b.png\n-5,c.png\n7\n8,\n/,zero.png"u8.ToArray())));
        manager.LoadTextList("3,late.png", TextureNamesType.Icon);
        Assert.Equal([10, 1, 0], manager.GetTextureIds(TextureNamesType.Icon));
        Assert.Equal(["Icon/icon_1.png", "Icon/icon_10.png", ""], new[] { "icon_1", "con_1", "d" }.Select(manager.GetTextureAssetName));

        var shared = string.Join('\n', new[] { 999, 1000, 2999, 3000, 4999, 5000 }.Select(id => $"{id},a.png"));
        manager.LoadTextList(shared, TextureNamesType.CommonTextures);
        Assert.Equal(["boot/a", "download/a", "en/boot/a", "en/download/a", "en/multistamp/a", "a"],
            manager.GetTextureIds(TextureNamesType.CommonTextures)
                .Select(id => manager.GetTextureAssetName(TextureNamesType.CommonTextures, id)["CommonTextures/".Length..^".png".Length]));
    }
}
