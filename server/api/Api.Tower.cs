using Net;
using static GameConfig;
using static NetworkManager;

namespace Server;

/// <summary>The tower. Each floor pays, even if the player turns back above it.</summary>
internal sealed partial class Api
{
    private const int TowerTeams = 3, TowerTeamSize = 6;

    /// <summary>Bonuses are in thousandths.</summary>
    private const int Whole = 1000;

    /// <summary>How many hits in a row earn a token at the top, and how many tokens can be earned in this way.</summary>
    private const uint HitsForGem = 5, MostHitGems = 20;

    private void AddTower()
    {
        Change<StartSRoadRequestBodyData, ResStartSRoad>(Climb);
        Change<ResultSRoadRequestBodyData, ResResultSRoad>(ReachTop);
        Change<GiveUpSRoadRequestBodyData, ResGiveUpSRoad>(TurnBack);
    }

    /// <summary>Null if the player isn't on this climb.</summary>
    private static OpenBattle? FindClimb(Player player, string hash) => player.climb is { } climb && climb.hash == hash ? climb : null;

    private ResStartSRoad Climb(StartSRoadRequestBodyData request, Visit visit)
    {
        var (player, tower) = (visit.player, FindTower(request.mission_id));
        if (tower == null
            || !tables.Openings.Exists(opening => opening.mission_stage_id == tower.id
                && IsOpen(opening, player.record.group_id, Clock.Now))) return Refuse<ResStartSRoad>(StatusCode.ClosedMission);
        var mission = tables.Missions[request.mission_id];
        if (ReadTowerTeams(request.team_chara_nos, player) is not { } team || !player.PayStamina(CostOf(request.mission_id, mission)))
            return Refuse<ResStartSRoad>(StatusCode.Conflict); // the unit or the stamina was used up in another window
        player.Recover(tables);
        player.climb = new OpenBattle
        {
            hash = NewKey(), mission = request.mission_id, promises = PromisesFor(request.mission_id), team = team,
            enemySets = [.. mission.mapList.Select(map => ChooseEnemies(tables.Map(map)))],
        };
        return new ResStartSRoad { u_status = player.status, hash = player.climb.hash, enemy_sets = player.climb.enemySets };
    }

    /// <summary>Returns the tower that starts with this mission. Null if there is none.</summary>
    private StageData? FindTower(uint mission) => tables.Stages[StageInfo.Type.Road].stageList.Find(tower => tower.missionList[0] == mission);

    /// <summary>Reads three teams, in which 0 is an empty place. Null if there is no unit, if one is there twice, or if one isn't the player's.</summary>
    private static ulong[]? ReadTowerTeams(string numbers, Player player)
    {
        var places = (numbers ?? "").Split(',').Select(static text => ulong.TryParse(text, out ulong number) ? number : ulong.MaxValue).ToArray();
        var members = places.Where(static member => member != 0).ToList();
        return places.Length == TowerTeams * TowerTeamSize && members.Count > 0 && members.Distinct().Count() == members.Count
            && members.TrueForAll(member => player.record.u_chara.ContainsKey($"{member}"))
            ? places : null;
    }

    private ResResultSRoad ReachTop(ResultSRoadRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        if (FindClimb(player, request.hash) is not { } battle) return Refuse<ResResultSRoad>(StatusCode.Conflict);
        var (mission, gains) = (tables.Missions[battle.mission], new Gains(player, tables));
        bool isFirst = FloorsOf(player, battle.mission) < mission.mapCount;
        var floors = PayClimb(battle, mission.mapCount, request.sent_teams, gains, player);

        AddExperience(visit, Raise(battle, MissionCampaignType.ExpCampaign, mission.exp));
        gains.Add([new BoxData { type = (uint)PresentItemType.Coin, num = Raise(battle, MissionCampaignType.CoinCampaign,
            Math.Clamp(request.get_coin, (uint)mission.minCoin, (uint)mission.maxCoin)) }]);
        var answer = new ResResultSRoad
        {
            u_sroad = floors.progress, map_event_info = floors.each, map_first_event_info = floors.first, rare_map_event_info = floors.rare,
            item_save_info = gains.Changes,
            mission_bonus_event_info = AddGems((uint)mission.gemNormal), hit_bonus_event_info = AddGems(Math.Min(request.hit_count / HitsForGem, MostHitGems)),
            mission_event_info = isFirst ? player.Give(mission.missionClearComplete, new("tower_top_gift")) : new(),
        };
        answer.sa_correction_jewel_normal = RaiseGems(battle, PresentItemType.Gem, player, gains,
            [.. floors.rare.Values.Select(static floor => floor.info), answer.mission_bonus_event_info, answer.hit_bonus_event_info]);
        (answer.u_mission_sub, answer.mission_sub_event_info) = PaySubMissions(request.mission_sub_id_list ?? [], battle, mission, player);
        player.record.u_mission[$"{battle.mission}"] = new Net.MissionData { mission_id = battle.mission, clear_flag = 1 };
        Count(visit, Deed.ThisMission, battle.mission);
        player.Recover(tables);
        return answer;

        OrderedDictionary<string, EventInfoData> AddGems(uint count) =>
            gains.Add(count == 0 ? [] : [new BoxData { type = (uint)PresentItemType.Gem, num = count }]);
    }

    private ResGiveUpSRoad TurnBack(GiveUpSRoadRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        if (FindClimb(player, request.hash) is not { } battle) return Refuse<ResGiveUpSRoad>(StatusCode.Conflict);
        var gains = new Gains(player, tables);
        var floors = PayClimb(battle, Math.Clamp(request.clear_map, 0, tables.Missions[battle.mission].mapCount - 1), request.sent_teams, gains, player);
        return new ResGiveUpSRoad
        {
            u_sroad = floors.progress, map_event_info = floors.each, map_first_event_info = floors.first, rare_map_event_info = floors.rare,
            item_save_info = gains.Changes,
            sa_correction_jewel_normal = RaiseGems(battle, PresentItemType.Gem, player, gains, [.. floors.rare.Values.Select(static floor => floor.info)]),
        };
    }

    /// <summary>Increases all tokens by the team's best bonus unit. Returns its factor in thousandths, or 0 if there is none.</summary>
    private uint RaiseGems(OpenBattle battle, PresentItemType gem, Player player, Gains gains, IEnumerable<OrderedDictionary<string, EventInfoData>> paid)
    {
        var stage = StageOf(battle.mission);
        uint best = FindBonus((StageCategory)stage.category, stage.id, battle.team, player,
            unit => unit.isReward == 0 ? 0 : gem == PresentItemType.Gem ? unit.tolvemarCoinRate : unit.trialCoinRate);
        uint gems = (uint)paid.SelectMany(static lines => lines.Values).Where(line => line.type == (uint)gem).Sum(static line => line.num);
        gains.Add([new BoxData { type = (uint)gem, num = Raise(gems, best) - gems }]);
        return best;
    }

    /// <summary>Returns the factor of the team's best bonus unit, in thousandths, or 0 if there is none.</summary>
    private uint FindBonus(StageCategory category, int target, IEnumerable<ulong> members, Player player, Func<SpecialAttackInputParam, int> rate)
    {
        var team = members.Select(member => player.record.u_chara.GetValueOrDefault($"{member}")?.chara_id ?? 0).ToHashSet();
        int best = tables.Bonuses.Where(campaign => campaign.category == (int)category && campaign.targetId == target)
            .SelectMany(static campaign => campaign.specialAttackInputParamList).Where(unit => team.Contains((uint)unit.charaId))
            .Select(rate).DefaultIfEmpty().Max();
        return best <= Whole ? 0 : (uint)best;
    }

    private static uint Raise(uint amount, uint bonus) => bonus == 0 ? amount : (uint)(((long)amount * bonus + Whole - 1) / Whole);

    private static int FloorsOf(Player player, uint mission) => player.record.u_sroad.GetValueOrDefault($"{mission}")?.clear_map_max ?? 0;

    /// <summary>
    /// Ends the climb and pays for its floors: the rewards of each time, those of the first time, and those for rare enemies. The teams that have fought get
    /// their experience.
    /// </summary>
    private (OrderedDictionary<string, SRoadData> progress, OrderedDictionary<string, MapEventInfoData> each, OrderedDictionary<string, MapEventInfoData> first, OrderedDictionary<string, MapEventInfoData> rare) PayClimb(
        OpenBattle battle, int floors, uint[] sentTeams, Gains gains, Player player)
    {
        var (mission, before) = (tables.Missions[battle.mission], FloorsOf(player, battle.mission));
        var firstClears = tables.FirstClears.Find(tower => tower.missionId == battle.mission)?.rewardList ?? [];
        var (each, first, rare) = (new OrderedDictionary<string, MapEventInfoData>(), new OrderedDictionary<string, MapEventInfoData>(),
            new OrderedDictionary<string, MapEventInfoData>());
        long experience = 0;
        for (int floor = 1; floor <= floors; floor++)
        {
            var (map, enemies) = (mission.mapList[floor - 1], tables.EnemySet(battle.enemySets[floor - 1]));
            experience += enemies.towerExp;
            Pay(each, floor, mission.mapClearReward.Where(reward => reward.mapId == map).Select(static reward => reward.mapClearRewards));
            if (floor > before) Pay(first, floor, firstClears.Where(reward => reward.mapId == map).SelectMany(static reward => reward.reward));
            Pay(rare, floor, [new RewardCommon { gemNormal = enemies.towerGemNormal, gemRare = enemies.towerGemRare, gemSpecial = enemies.towerGemSpecial }]);
        }
        foreach (ulong member in MembersOfTeams(sentTeams, battle.team))
        {
            if (experience == 0 || !player.record.u_chara.TryGetValue($"{member}", out var unit)) continue;
            Train(unit, Raise(battle, MissionCampaignType.CharaExpCampaign, experience));
            gains.Changes.u_chara[$"{member}"] = unit;
        }
        var progress = player.record.u_sroad[$"{battle.mission}"] = new SRoadData(battle.mission, (ushort)Math.Max(floors, before));
        player.climb = null;
        return (new() { [$"{progress.mission_id}"] = progress }, each, first, rare);

        void Pay(OrderedDictionary<string, MapEventInfoData> paid, int floor, IEnumerable<RewardCommon> rewards)
        {
            if (gains.Add(rewards.SelectMany(BoxData.GetConvertRewardDataToBoxData)) is { Count: > 0 } lines)
                paid[$"{floor}"] = new MapEventInfoData((uint)floor, lines);
        }
    }

    private static IEnumerable<ulong> MembersOfTeams(uint[] numbers, ulong[] team) => (numbers ?? []).Distinct()
        .SelectMany(number => number is >= 1 and <= TowerTeams ? team.Skip(((int)number - 1) * TowerTeamSize).Take(TowerTeamSize) : []);
}
