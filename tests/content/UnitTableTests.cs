using static Tests.Data.TableRoad;

namespace Tests.Contents;

/// <summary>The units of the small world, packed and then loaded as the client does it.</summary>
public sealed class UnitTableTests : WorldTest, IClassFixture<PackedTables>
{
    private readonly PackedTables tables;

    public UnitTableTests(PackedTables tables)
    {
        this.tables = tables;
        Assert.Empty(tables.Pack());
    }

    private ExternalData Fill(string language)
    {
        var store = ExternalData.instance;
        Assert.True(Load(store.SetLanguageString, tables.Open($"language/{language}/stringbin/languagestring")));
        Assert.True(Load(store.SetUnitList, tables.Open($"language/{language}/unitdata/unitlist.bytes")));
        Assert.True(Load(store.SetEnemyUnitList, tables.Open($"language/{language}/unitdata/enemyunitlist.bytes")));
        Assert.True(Load(store.SetCircleData, tables.Open("circledatabin/circledata.bytes")));
        return store;
    }

    [Theory]
    [InlineData("en", "Kite-Post Courier Ren", "Lantern Imp")]
    [InlineData("ja", "凧便りのレン", "提灯小僧")]
    [InlineData("ko", "연 우편 배달부 렌", "초롱 도깨비")]
    public void UnitsHaveTheirNamesInEveryLanguage(string language, string ren, string imp)
    {
        var store = Fill(language);
        Assert.Equal([ren, imp], new uint[] { 10013, 50001 }.Select(id => store.units[id].GetName()));
        Assert.EndsWith(store.GetLanguageData(store.units[10013].langId2), ren);
        Assert.Equal(22, store.units.Count);
        Assert.All(store.units.Values, unit => Assert.True(unit.GetHp(unit.GetMaxLevel()) > unit.GetHp(1) && store.GetCircleData(unit.circleNormalId).IsFindCircle()));
    }
}
