using BattleScript;

namespace Speed;

/// <summary>The results of simulated players: how each mission went, and in how many battles each kind of thing occurred.</summary>
internal sealed class Chronicle
{
    private const int Width = 150, Cell = 25;

    /// <summary>The results of a mission. Only the first attempt of each player counts.</summary>
    public sealed class Tally
    {
        public int won, fought;
        public List<int> turns = [];
        public List<double> levels = [], left = [];
        public double milliseconds;
        /// <summary>How many of the winners have reached each goal.</summary>
        public Dictionary<uint, int> goals = [];
    }

    public SortedDictionary<uint, Tally> missions = [];
    public Dictionary<string, int> met = [];
    public int battles;

    private readonly HashSet<string> metNow = [];

    public void Begin()
    {
        metNow.Clear();
        BattleWitness.heard = (kind, holder) => metNow.Add(NameOf(kind, holder));
    }

    /// <summary>Stores the result of the current battle, and returns whether it was won.</summary>
    /// <param name="isFirst">Whether this is the player's first attempt at the mission.</param>
    public bool End(uint mission, bool isFirst, double milliseconds)
    {
        BattleWitness.heard = null;
        battles++;
        foreach (string kind in metNow) met[kind] = met.GetValueOrDefault(kind) + 1;
        var battle = BareBattle.Battle;
        bool isWon = battle.GetPhase() == GameManager.Phase.GameClear;
        if (!isFirst) return isWon;
        if (!missions.TryGetValue(mission, out var tally)) missions[mission] = tally = new();
        tally.fought++;
        tally.turns.Add(battle.getMissionTurn);
        tally.levels.Add(battle.GetAllMyUnitPlate().Average(static unit => unit.unitData.chara_level));
        tally.milliseconds += milliseconds;
        if (!isWon) return false;
        tally.won++;
        tally.left.Add((double)battle.currentHP.value / battle.currentMaxHP.value);
        foreach (uint goal in ExternalData.instance.getSubMissionAchievements) tally.goals[goal] = tally.goals.GetValueOrDefault(goal) + 1;
        return true;
    }

    public void Add(Chronicle other)
    {
        battles += other.battles;
        foreach (var (kind, count) in other.met) met[kind] = met.GetValueOrDefault(kind) + count;
        foreach (var (mission, tally) in other.missions)
        {
            if (!missions.TryGetValue(mission, out var whole)) missions[mission] = whole = new();
            (whole.won, whole.fought, whole.milliseconds) = (whole.won + tally.won, whole.fought + tally.fought, whole.milliseconds + tally.milliseconds);
            whole.turns.AddRange(tally.turns);
            whole.levels.AddRange(tally.levels);
            whole.left.AddRange(tally.left);
            foreach (var (goal, count) in tally.goals) whole.goals[goal] = whole.goals.GetValueOrDefault(goal) + count;
        }
    }

    public void TellMissions(IEnumerable<uint> order)
    {
        Console.WriteLine($"{"mission",8} {"won",5} {"turns",12} {"HP left",8} {"levels",7} {"ms",5}  goals reached by those who won");
        foreach (uint mission in order.Where(missions.ContainsKey))
        {
            var tally = missions[mission];
            tally.turns.Sort();
            int[] turns = [tally.turns[0], tally.turns[tally.turns.Count / 2], tally.turns[^1]];
            var goals = ExternalData.instance.GetMissionInfo(mission).subMission.Select(goal =>
                $"{goal.langSubMissionNameId.Replace("goal_", "")} {tally.goals.GetValueOrDefault((uint)goal.id) * 100 / Math.Max(1, tally.won)}%");
            Console.WriteLine($"{mission,8} {tally.won * 100 / tally.fought,4}% {turns[0],4}{turns[1],4}{turns[2],4} " +
                $"{tally.left.DefaultIfEmpty().Average(),8:0%} {tally.levels.Average(),7:0.0} {tally.milliseconds / tally.fought,5:0}  {string.Join(", ", goals)}");
        }
    }

    public void TellKinds()
    {
        Console.WriteLine($"\nIn how many of {battles} battles each occurred");
        var never = new List<string>();
        foreach (var group in Known().Distinct().GroupBy(static name => name.Split(": ")[0]))
        {
            var kinds = group.Select(name => (name: name.Split(": ")[1], count: met.GetValueOrDefault(name)))
                .OrderByDescending(static kind => kind.count).ToList();
            never.AddRange(kinds.Where(static kind => kind.count == 0).Select(kind => $"{group.Key}: {kind.name}"));
            string heading = group.Key;
            foreach (var row in kinds.Where(static kind => kind.count > 0).Chunk(Width / Cell - 1))
            {
                Console.WriteLine($"{heading,-Cell / 2 * 2}{string.Concat(row.Select(static kind => $"{kind.name,-Cell + 6}{kind.count,5} "))}".TrimEnd());
                heading = "";
            }
        }
        Console.WriteLine(never.Count == 0 ? "\nEverything occurred." : $"\nNever occurred\n{string.Join('\n', never)}");
    }

    /// <summary>Returns everything that the tables can cause in a mission.</summary>
    private static IEnumerable<string> Known()
    {
        var store = ExternalData.instance;
        return
        [
            .. Effects(store.skills.Values.Select(static skill => skill.script), PassiveType.None),
            .. Effects(store.abilitySkills.Values.Select(static skill => skill.script), PassiveType.Ability),
            .. Effects(store.buddySkills.Values.Select(static skill => skill.script), PassiveType.Buddy),
            .. Effects(store.fieldSkills.Values.Select(static skill => skill.script), PassiveType.Field),
            .. Effects(store.connectSkillDataList.Select(static skill => skill.script), PassiveType.Connect),
            .. All<Gimmick.Type>(), .. All<AIPattern.AIAction.Type>(), .. All<AIPattern.AITurnType.Type>(), .. All<AIPattern.AIType.Type>(),
            .. All<AIPattern.TransitType.Type>(), .. All<BossBoost.BoostType>(),
            .. Enum.GetValues<MapItem.MainType>().Select(static type => BattleItemManager.ItemStatus.Of(new() { mainType = type }))
                .Where(static potion => potion != null).Select(static potion => NameOf(potion.potionType)),
        ];
    }

    private static IEnumerable<string> Effects(IEnumerable<string> scripts, PassiveType holder) =>
        scripts.SelectMany(static script => new Param(script)).Select(effect => NameOf(effect.type, holder));

    private static IEnumerable<string> All<TKind>() where TKind : struct, Enum =>
        Enum.GetValues<TKind>().Where(static kind => $"{kind}" != "Max").Select(static kind => NameOf(kind));

    private static string NameOf(Enum kind, PassiveType holder = PassiveType.None) => $"{kind switch
    {
        ScriptType => holder switch { PassiveType.Ability => "abilities", PassiveType.Buddy => "partner skills", PassiveType.Field => "auras",
            PassiveType.Connect => "bonds", _ => "skills" },
        Gimmick.Type => "field effects", AIPattern.AIAction.Type => "enemies' actions", AIPattern.AITurnType.Type => "enemies' signs",
        AIPattern.AIType.Type => "enemies' targets", AIPattern.TransitType.Type => "changes of state", BossBoost.BoostType => "bosses' effects",
        _ => "potions",
    }}: {kind}";
}
