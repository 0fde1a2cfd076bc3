using Net;

namespace Speed;

/// <summary>Teams for the missions beside the story. They are as strong as those of players who come from the story, and differ each time.</summary>
internal static class LentTeam
{
    private const int Places = 6, TowerTeams = 3;

    /// <summary>
    /// Up to the level <c>Even</c>, units are <c>Ahead</c> levels above their enemies. From the level <c>Evolved</c> on, they have evolved twice, and from
    /// <c>Awakened</c> on, they have awakened. After <c>Even</c>, units have the level of their enemies, and have broken the limits that this requires.
    /// </summary>
    private const uint Ahead = 4, Evolved = 18, Awakened = 34, Even = 42;

    private static readonly StageInfo.Type[] Roads =
        [StageInfo.Type.Hards, StageInfo.Type.SideStory, StageInfo.Type.SideStoryHard, StageInfo.Type.Events, StageInfo.Type.Trial, StageInfo.Type.Road];

    public static IEnumerable<uint> Missions => Roads.SelectMany(MissionsOf);

    private static IEnumerable<uint> MissionsOf(StageInfo.Type road) =>
        ExternalData.instance.stageInfo[road].stageList.SelectMany(static stage => stage.missionList);

    /// <summary>Prepares the mission with a team for this seed.</summary>
    public static void SetOut(uint mission, uint seed)
    {
        var store = ExternalData.instance;
        bool isTower = MissionsOf(StageInfo.Type.Road).Contains(mission);
        uint enemies = BareBattle.HighestLevelIn(mission);
        var (level, chance) = (enemies < Even ? enemies + Ahead : enemies, new Random((int)(mission + seed)));
        var scouts = Scouts(level, chance);
        store.userInfo.friendData = null;
        // Players in the tower have enough units for all places. Here, some units appear twice.
        if (isTower) BareBattle.PrepareTower(mission, [.. scouts.Concat(Scouts(level, chance)).Chunk(Places).Take(TowerTeams).Select(static team => InPlaces(team))]);
        else
        {
            var team = InPlaces(scouts[..Places]);
            store.userInfo.friendData = new("Sayo", team[4]);
            BareBattle.Prepare(mission, team);
        }
        BattleInterruptedData.Destroy();
        BattleInterruptedData.gAutoType = StoryPlayer.HabitOf(seed);
    }

    /// <summary>Places the first three units in front.</summary>
    private static CharaData[] InPlaces(CharaData[] team) =>
        Enumerable.Range(0, Places).Select(place => team.ElementAtOrDefault(place % 2 * 3 + place / 2) ?? new CharaData()).ToArray();

    /// <summary>Returns all units in random order, each in the form that it has at this level.</summary>
    public static CharaData[] Scouts(uint level, Random chance)
    {
        var store = ExternalData.instance;
        var scouts = ResourceManager.instance.evoAbilityTree.evoIds.Select(static line => line.dat).DistinctBy(static line => line[0]).Select(line =>
        {
            uint id = level >= Awakened ? line[^1] : line[level >= Evolved ? Math.Min(2, line.Count - 2) : 0];
            var unit = store.units[id];
            int broken = Enumerable.Range(0, unit.exLimitMax).Count(limit => unit.GetMaxLevel(limit) < level);
            return new CharaData(id) { chara_level = Math.Min(level, unit.GetMaxLevel(broken)), exlimit_count = (ushort)broken, ability_count = (uint)unit.rare };
        }).ToArray();
        chance.Shuffle(scouts);
        return scouts;
    }
}
