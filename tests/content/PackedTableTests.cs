using Tests.Data;

namespace Tests.Contents;

/// <summary>What the packer has made of the sources, as the client takes it in after a download.</summary>
public sealed class PackedTableTests : WorldTest
{
    private static ExternalData store => ExternalData.instance;

    private static readonly List<BundleInfo> Bundles = Json.Read<List<BundleInfo>>(File.ReadAllText(Path.Combine(Folders.content, BundleInfo.ListName)));

    [Fact]
    public void TheClientTakesInEveryTable()
    {
        var kinds = MasterKind.Main.Concat(MasterKind.First).ToArray();
        var refused = new List<string>();
        foreach (var info in Bundles)
        {
            var kind = MasterKind.Find(kinds, info.name, "en");
            if (kind == null) continue;
            var asset = Bundle.OpenPacked(info.name).LoadAll<DataAsset>().FirstOrDefault();
            if (asset != null) kind.callback(store, asset, taken => { if (!taken) refused.Add(info.name); }, null);
        }
        TableRoad.Settle();
        Assert.Empty(refused);
        Assert.Empty(errors);

        // Each stage leads to missions, each mission to maps with somebody on them.
        foreach (var stage in store.stageInfo.stages.SelectMany(list => list.stageList))
        {
            foreach (uint id in stage.missionList)
            {
                var mission = store.missionInfoList[id];
                Assert.NotEqual(mission.langMissionTitleId, store.GetLanguageData(mission.langMissionTitleId));
                Assert.All(mission.mapList, map => Assert.NotEqual(0u, Read<MapInfo>(MapInfo.GetPackingBinPath(), $"map_{map}").mapBgId));
            }
        }
        Assert.Equal([100001u, 100002u], store.stageInfo[StageInfo.Type.Storys][0].missionList);
        Assert.True(store.GetRankTable(2).stamina > 0 && store.GetRankTable(2).totalExp == store.GetRankTable(1).exp + store.GetRankTable(2).exp);
    }

    private static T Read<T>(string bundle, string name) =>
        Json.Read<T>(ObfuscatedText.DecodeToBin(Bundle.OpenPacked(bundle).Load<DataAsset>(name).bytes));
}
