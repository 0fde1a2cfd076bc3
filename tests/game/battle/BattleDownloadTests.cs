using Net;
using Tests.Data;
using static OnDemandManager;

namespace Tests.Battle;

/// <summary>The bundles that are downloaded before a page opens.</summary>
public sealed class BattleDownloadTests : WorldTest
{
    private static ExternalData store => ExternalData.instance;

    /// <summary>The names of all bundles of the content.</summary>
    private static List<string> Packed => Json.Read<List<BundleInfo>>(File.ReadAllText(Path.Combine(Folders.content, BundleInfo.ListName)))
        .ConvertAll(static bundle => bundle.name);

    private static string[] NeedsOf(TransitMode page)
    {
        OnDemand(page, null, null, null);
        return [.. GetAssetBundleDatas().Select(static row => row.asset_path)];
    }

    [Fact]
    public void BattleNeedsTheBundlesOfItsUnitsEnemiesAndField()
    {
        TableRoad.LoadPacked();
        NetworkManager.instance.SetAssetConvertData(Packed.Select(static name => new AssetBundleAssetData { asset_path = name, asset_name = name }));
        new BattleInterruptedData { startUnits = [new() { chara_id = 10013 }, null, new() { chara_id = 10013 }] }.Save();
        store.missionId = 100101;
        string[] needs = NeedsOf(TransitMode.Battle_Main);
        var enemies = store.onDemandMissionDataList[100101].enemyUnitIds.Select(static id => store.GetUnit((uint)id, GameConfig.BattleMode.Normal));
        Assert.All(enemies.Append(store.GetUnit(10013, GameConfig.BattleMode.Normal)), unit =>
        {
            Assert.Contains($"sprite/unit/sprite/{unit.boneId:D4}_mock", needs);
            Assert.Contains($"sprite/unit/textures/{unit.imageId:D5}_unit", needs);
            Assert.Contains($"cutin/{unit.cutInImageId:D5}_cutin", needs);
        });
        Assert.Contains("language/en/uxsprite/system_en", needs);
        Assert.True(needs.Count(static path => path.StartsWith("mapobj/")) >= store.onDemandMissionDataList[100101].mapObjIds.Count);
        Assert.Equal(needs.Distinct(), needs);

        store.missionId = 100104; // a mission with an animated field effect
        Assert.Contains($"{GetSpriteAssetPath(SpriteAssetType.Gimmick, "0001021")}".ToLowerInvariant(), NeedsOf(TransitMode.Battle_Main));

        store.missionId = 0; // a battle without its own field
        Assert.True(NeedsOf(TransitMode.Battle_Main).Length < needs.Length);
        Assert.Empty(NeedsOf(TransitMode.League_Top)); // it downloads what it needs while it is open
        Assert.Empty(errors);
    }
}
