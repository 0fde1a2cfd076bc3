namespace Content;

/// <summary>
/// Packs the stages, which are described in content/tables/stages.txt, and fills in everything that can be derived. The ids of maps and the keys of texts
/// follow from those of missions: the second map of mission 100102 has the id 1001022, and the mission's title is the text mission_100102.
/// </summary>
public sealed class StageStep : IPackStep
{
    private const string Source = "content/tables/stages.txt";

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        if (sources.Exists(Source))
            yield return new PackJob("stages", [Source, Cast.Source, "content/packer/stages", "content/packer/units",
                "content/painter/places/grounds/BattleGround.cs", .. TableKind.Code], output => Pack(sources, output));
    }

    private static void Pack(SourceTree sources, PackOutput output)
    {
        var tables = new StageTables(new Cast(sources), output);
        var source = Node.Parse(Source, sources.ReadText(Source));
        foreach (var group in source.Children) tables.Take(group);
        TableChecks.CheckSettings(source, output);

        Add("stagedatabin/stages.bytes", tables.Stages);
        Add("missiondatalistbin/missiondatalist.bytes", tables.Missions);
        Add("ondemandmissiondatalistbin/ondemandmissiondatalist.bytes", tables.Needs);
        Add("unitdropmissionlistbin/unitdropmissionlist.bytes", tables.Drops);
        Add(RewardJewelDataList.GetAssetBinPath().ToLowerInvariant(), tables.Jewels);
        Add("mapgimmicklistbin/mapgimmicklist.bytes", tables.Effects);
        Add("sroadmapclearrewardbin/sroadmapclearreward.bytes", tables.FirstClears);
        AddMembers(MapInfo.GetPackingBinPath(), MapInfo.GetPackingBinName(), tables.Maps);
        AddMembers(MapBgInfo.GetPackingBinPath(), MapBgInfo.GetPackingBinName(), tables.Backgrounds);
        AddMembers(EnemySetData.GetPackingBinPath(), EnemySetData.GetPackingBinName(), tables.EnemySets);

        output.AddNumbers("mapobjlist", tables.Pictures);

        void Add(string bundle, object table) => output.AddTable(bundle, Path.GetFileName(bundle), table);

        void AddMembers<T>(string bundle, string name, OrderedDictionary<uint, T> members)
        {
            foreach (var (id, member) in members) output.AddTable(bundle, $"{name}_{id}", member);
        }
    }
}
