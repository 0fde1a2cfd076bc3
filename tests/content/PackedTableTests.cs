using System.Text.RegularExpressions;
using Net;
using Tests.Data;

namespace Tests.Contents;

/// <summary>Tests the packed tables as the client loads them after a download.</summary>
public sealed partial class PackedTableTests : WorldTest
{
    private const int FirstEntrance = 16, LastEntrance = 25;

    private static ExternalData store => ExternalData.instance;

    public PackedTableTests()
    {
        TableRoad.LoadPacked();
        Assert.Empty(errors);
    }

    [Fact]
    public void EveryMissionHasValidMapsAndEnemies()
    {
        Assert.Equal([100001u, 100002u], store.stageInfo[StageInfo.Type.Storys][0].missionList);
        foreach (uint id in store.stageInfo.stages.SelectMany(list => list.stageList).SelectMany(stage => stage.missionList))
        {
            Assert.All(store.missionInfoList[id].missionDropComplete.dropUnits.Where(unit => unit != 0),
                unit => Assert.True(store.units.ContainsKey(unit), $"mission {id}: unit {unit}"));
            foreach (uint mapId in store.missionInfoList[id].mapList)
            {
                var map = Read<MapInfo>(MapInfo.GetPackingBinPath(), $"map_{mapId}");
                Assert.NotEmpty(Read<MapBgInfo>(MapBgInfo.GetPackingBinPath(), $"mapbg_{map.mapBgId}").mapObjList);
                var entrances = map.map.lines.SelectMany(line => line.chips).Where(chip => chip is >= FirstEntrance and <= LastEntrance).ToHashSet();
                foreach (var wave in Read<EnemySetData>(EnemySetData.GetPackingBinPath(),
                    $"enemyset_{Assert.Single(map.enemySetList).enemySetId}").enemySet.Where(wave => !wave.isCommand))
                {
                    Assert.True(store.units.ContainsKey((uint)wave.id), $"mission {id}: enemy {wave.id}");
                    Assert.Contains(FirstEntrance + wave.enterId - 1, entrances);
                }
            }
        }
    }

    /// <summary>Players would never see an item or a unit that can't be obtained anywhere.</summary>
    [Fact]
    public void EveryMaterialAndKindOfItemCanBeObtained()
    {
        var tables = Server.Tables.Of(Folders.content);
        var missions = tables.Missions.Values;
        var given = missions.SelectMany(mission => mission.missionDropComplete.luckDropRewards.Concat(mission.missionDropComplete.completeRewards))
            .Concat<RewardCommon>(tables.Achievements.Select(task => task.rewardData)).SelectMany(BoxData.GetConvertRewardDataToBoxData)
            .Concat(tables.Exchanges.SelectMany(offer => ItemPackageData.ReadAll(offer.get_item_package))
                .SelectMany(BoxData.GetConvertItemPackageDataToBoxData)).ToList();
        var kinds = given.Select(thing => thing.ItemType).ToHashSet();
        if (missions.Any(mission => mission.jewelLimitedClearReward > 0)) kinds.Add(GameConfig.PresentItemType.Gem_Limited);
        if (tables.LeagueBonus(Server.LeaguePoints.Coin, Server.LeagueCause.Outcome, GameConfig.LeagueResultType.Win, 1) > 0)
            kinds.Add(GameConfig.PresentItemType.Gem_Special);
        Assert.Empty(ItemKind.All.Select(kind => kind.type).Except(kinds));
        Assert.Empty(store.units.Values.Where(unit => !unit.IsBattleUnit()).Select(unit => unit.id)
            .Except(missions.SelectMany(mission => mission.missionDropComplete.dropUnits)).Except(given.Select(thing => thing.chara_id)));
    }

    [Fact]
    public void RarityFiltersMatchTheExistingUnits() => Assert.Equal(ExternalData.filterRareButtonInfos.Select(static stars =>
        store.gameUnits.Values.Any(unit => (unit.rare, unit.type2) == (stars.rareValue, (int)stars.rareType))), store.playerParamInfo.filterMask.rares);

    [Fact]
    public void UnitsWithFewMaterialsCanStillGetAllPlusPoints()
    {
        foreach (var learner in store.teamUnits.Values.Where(static unit => unit.IsSpecialMixEnabled()))
        {
            var teachers = store.gameUnits.Values.Where(unit => !unit.CanBattle && learner.CanLearnFrom(unit)).ToList();
            Assert.True(teachers.Exists(static spirit => spirit.dropPlus_s > 0) && teachers.Exists(static spirit => spirit.dropPlus_a > 0)
                && teachers.Exists(static spirit => spirit.dropPlus_sp > 0));
        }
    }

    [Fact]
    public void RankTableFollowsFromTheParameters()
    {
        var (first, second) = (store.GetRankTable(1), store.GetRankTable(2));
        Assert.Equal(first.exp + second.exp, second.totalExp);
        Assert.True(store.GetRankTable(store.playerParamInfo.maxRank).stamina > first.stamina && first.cost > 0);
    }

    [Fact]
    public void RangePotionNeverReducesAUnitsRange()
    {
        var wide = store.GetCircleData(BattleTouchManager.ItemRangeId);
        Assert.Equal(0, wide.type);
        foreach (var own in store.teamUnits.Values.Select(unit => store.GetCircleData(unit.circleNormalId)))
            Assert.InRange(own.type is 1 or 2 ? Math.Max(own.width, own.param) / 2 : own.width, 1, wide.width);
    }

    /// <summary>
    /// Checks the texts of one language only, as a missing translation already fails the packing. A name that begins like the key of a text but has no
    /// text must belong to other content, such as a picture.
    /// </summary>
    [Fact]
    public void EveryTextThatTheCodeUsesExists()
    {
        var names = FindNames("game").Concat(FindNames("server")).ToList();
        var beginnings = names.Where(static found => IsText(found.name)).Select(static found => found.name.Split('_')[0]).ToHashSet();
        var others = Repository.Sources.Find("content", "*").Where(static file => !file.StartsWith("content/texts/"))
            .SelectMany(static file => Word().Matches(Repository.Sources.ReadText(file))).Select(static word => word.Value).ToHashSet();
        Assert.Empty(names.Where(found => !IsText(found.name) && beginnings.Contains(found.name.Split('_')[0]) && !others.Contains(found.name))
            .Select(static found => $"{found.file}: {found.name}"));

        static bool IsText(string name) => store.GetLanguageData(name) != name;

        static IEnumerable<(string file, string name)> FindNames(string folder) => Repository.Sources.Find(folder, "*.cs")
            .SelectMany(static file => Name().Matches(Repository.Sources.ReadText(file)).Select(name => (file, name.Groups[1].Value)));
    }

    [GeneratedRegex("\"([A-Za-z0-9]+(?:_[A-Za-z0-9]+)+)\"")]
    private static partial Regex Name();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    private static T Read<T>(string bundle, string name) =>
        Json.Read<T>(ObfuscatedText.DecodeToBin(Bundle.OpenPacked(bundle.ToLowerInvariant()).Load<DataAsset>(name).bytes));
}
