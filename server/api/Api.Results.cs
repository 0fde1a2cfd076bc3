using Net;
using static GameConfig;
using static NetworkManager;

namespace Server;

/// <summary>The rewards of a won battle. The client only reports what the player has done in it.</summary>
internal sealed partial class Api
{
    private const int SureDrop = 1000;

    /// <summary>Pays the rewards and closes the battle, so that it is paid only once.</summary>
    /// <param name="left">The players who were there at the start, but not at the end.</param>
    /// <param name="gains">Collects the rewards. The caller can add more of them.</param>
    private ResResultSolo Settle(ResultSoloRequestBodyData request, ulong[] left, Visit visit, Gains gains)
    {
        var player = visit.player;
        if (FindBattle(player, request.hash) is not { } battle) return Refuse<ResResultSolo>(StatusCode.Conflict);
        var (mission, record) = (tables.Missions[battle.mission], player.record);
        string key = $"{battle.mission}";
        player.battle = null;
        bool isAlone = battle.companions.Count == 0;
        Forget(battle, left);
        MeetScouts(player, battle);

        AddExperience(visit, Raise(battle, MissionCampaignType.ExpCampaign, mission.exp));
        // The client reports how many coins the player has picked up. The number is limited to what the mission offers.
        gains.Add([
            new BoxData { type = (uint)PresentItemType.Coin, num = Raise(battle, MissionCampaignType.CoinCampaign,
                Math.Clamp(request.get_coin, (uint)mission.minCoin, (uint)mission.maxCoin)) },
            new BoxData { type = (uint)PresentItemType.FriendPoint, num = Raise(battle, MissionCampaignType.FriendPointCampaign, battle.friendPoints) },
        ]);
        ThankHelper(battle, visit);
        AnswerRequests(visit);
        TrainTeam(player, battle, mission, gains);

        var answer = new ResResultSolo { item_save_info = gains.Changes, u_mission_solo_clear = new() };
        (answer.u_mission_sub, answer.mission_sub_event_info) = PaySubMissions(request.mission_sub_id_list ?? [], battle, mission, player);
        bool isFirst = !IsCleared(player, battle.mission);
        record.u_mission[key] = new Net.MissionData { mission_id = battle.mission, clear_flag = 1 };
        if (TutorialMissionIds.IndexOf((int)battle.mission) is >= 0 and var lesson) EndLesson(player, MissionLessons[lesson]);
        if (isAlone && record.u_mission_solo_clear.TryAdd(key, new MissionSoloClearData(battle.mission)))
            answer.u_mission_solo_clear[key] = record.u_mission_solo_clear[key];
        if (isFirst) answer.stage_event_info = PayJewelGroups(player, key, gains);
        answer.jewel_limited_clear_reward_event_info = PayGems(battle, mission.jewelLimitedClearReward, gains);
        // A battle that began yesterday doesn't use up today's attempts.
        if (FindLimit(battle.mission) is { } limit && PeriodOf(limit, battle.began) == PeriodOf(limit, Clock.Now))
        {
            string period = $"{limit.mission_limited_id}";
            record.u_mission_limited[period] = new MissionLimitedData { mission_limited_id = limit.mission_limited_id,
                count = (byte)(CountPlays(player, limit) + 1), up_date = PeriodOf(limit, battle.began) };
            answer.u_mission_limited = new() { [period] = record.u_mission_limited[period] };
        }
        PayCards(request.exclude_drop_units ?? [], battle, mission, player, gains, answer, visit);
        PayTrial(battle, mission, request.exclude_drop_gems ?? [], player, gains, answer);

        CountMission(visit, battle.mission);
        player.Recover(tables);
        return answer;
    }

    /// <summary>Also counts the rank for the tasks that ask for one.</summary>
    /// <param name="before">The player's previous rank, if it has already been changed.</param>
    private void AddExperience(Visit visit, uint experience, uint? before = null)
    {
        before ??= visit.player.status.player_rank;
        visit.player.AddExperience(experience, tables);
        visit.player.ranks[OpenRound] = visit.player.status.player_rank;
        Count(visit, Deed.Rank, total: visit.player.status.player_rank, before: before.Value);
    }

    private static void MeetScouts(Player player, OpenBattle battle)
    {
        foreach (uint scout in battle.met) player.record.u_chara_book.TryAdd($"{scout}", new CharaBookData(scout, 0));
    }

    /// <summary>
    /// Pays the tokens of trials: for the victory, for the tokens that were picked up, and for the rare enemies of each map. Bonus units also increase the
    /// tokens from the lucky box.
    /// </summary>
    private void PayTrial(OpenBattle battle, MissionInfo mission, ExcludeDropGemData[] left, Player player, Gains gains, ResResultSolo answer)
    {
        var picked = battle.gems.SelectMany(map => map.enemy.Zip(map.rarity)
            .Where(gem => !left.Any(other => other.map_id == map.map_id && other.enemy?.Contains(gem.First) == true)))
            .GroupBy(static gem => DropGem.ItemOf((DropGem.Rarity)gem.Second)).ToDictionary(static gems => gems.Key, static gems => (uint)gems.Count());
        answer.mission_bonus_event_info = AddTokens(Raise(battle, MissionCampaignType.TrialCoinCampaign, mission.gemRare)
            + picked.GetValueOrDefault(PresentItemType.Gem_Rare));
        gains.Add(picked.Where(static gems => gems.Key != PresentItemType.Gem_Rare).Select(static gems => new BoxData { type = (uint)gems.Key, num = gems.Value }));
        for (int map = 0; map < battle.enemySets.Length; map++)
            if (AddTokens((uint)tables.EnemySet(battle.enemySets[map]).towerGemRare) is { Count: > 0 } lines)
                answer.rare_map_event_info[$"{map + 1}"] = new MapEventInfoData((uint)map + 1, lines);
        answer.sa_correction_jewel_rare = RaiseGems(battle, PresentItemType.Gem_Rare, player, gains,
            [.. answer.rare_map_event_info.Values.Select(static map => map.info), answer.mission_bonus_event_info, answer.drop_luck_event_info ?? new()]);

        OrderedDictionary<string, EventInfoData> AddTokens(uint count) =>
            gains.Add(count == 0 ? [] : [new BoxData { type = (uint)PresentItemType.Gem_Rare, num = count }]);
    }

    private void TrainTeam(Player player, OpenBattle battle, MissionInfo mission, Gains gains)
    {
        foreach (ulong number in battle.team)
        {
            if (!player.record.u_chara.TryGetValue($"{number}", out var unit)) continue;
            Train(unit, Raise(battle, MissionCampaignType.CharaExpCampaign, mission.charaExp));
            gains.Changes.u_chara[$"{number}"] = unit;
        }
    }

    /// <summary>Experience is counted within a level. At the highest level it stays 0.</summary>
    private void Train(CharaData unit, uint experience)
    {
        var master = tables.Unit(unit.chara_id);
        uint most = master.GetMaxLevel(unit);
        unit.chara_exp += experience;
        while (unit.chara_level < most && master.GetExp(unit.chara_level) is var needed && unit.chara_exp >= needed)
        {
            unit.chara_exp -= (uint)needed;
            unit.chara_level++;
        }
        if (unit.chara_level >= most) unit.chara_exp = 0;
    }

    /// <summary>Pays each goal of a mission once, into the gift box. The server checks by itself whether the player has continued for a jewel.</summary>
    private static (OrderedDictionary<string, MissionSubData> goals,
        OrderedDictionary<string, MissionSubEventInfoData> paid) PaySubMissions(uint[] reached, OpenBattle battle,
            MissionInfo mission, Player player)
    {
        var (id, goals, paid) = (battle.mission, new OrderedDictionary<string, MissionSubData>(), new OrderedDictionary<string, MissionSubEventInfoData>());
        var rewards = new List<RewardCommon>();
        if (!player.record.u_mission_sub.TryGetValue($"{id}", out var before)) player.record.u_mission_sub[$"{id}"] = before = new();
        foreach (var goal in mission.subMission.Where(goal => reached.Contains((uint)goal.id)))
        {
            if (goal.state == (int)SubMissionConditionType.Continue && battle.continues > goal.value) continue;
            if (!before.TryAdd($"{goal.id}", new MissionSubData(id, (uint)goal.id))) continue;
            goals[$"{goal.id}"] = before[$"{goal.id}"];
            paid[$"{goal.id}"] = new MissionSubEventInfoData { mission_sub_id = (uint)goal.id, info = new() };
            rewards.Add(goal.subMissionReward);
        }
        if (paid.Count > 0) paid.GetAt(0).Value.info =
            player.Give(rewards.SelectMany(BoxData.GetConvertRewardDataToBoxData), new("mission_goals_gift", mission.langMissionTitleId));
        return (goals, paid);
    }

    /// <summary>Pays jewels for groups of missions in which the last one was cleared now.</summary>
    private OrderedDictionary<string, EventInfoData> PayJewelGroups(Player player, string mission, Gains gains) =>
        gains.Add(tables.JewelGroups.Where(group => group.missionIdList.Contains(mission)
            && group.missionIdList.TrueForAll(id => player.record.u_mission.GetValueOrDefault(id) is { clear_flag: not 0 }))
            .Select(static group => new BoxData { type = (uint)PresentItemType.Jewel, num = (uint)group.reward }));

    /// <summary>Pays event tokens of the mission's stage, unless they have expired during the battle.</summary>
    private OrderedDictionary<string, EventInfoData> PayGems(OpenBattle battle, int count, Gains gains)
    {
        var gems = new BoxData { type = (uint)PresentItemType.Gem_Limited, id = GemOf(StageOf(battle.mission).id), num = (uint)count };
        return gains.Add(gems is { id: > 0, num: > 0 } && !Tables.HasEndedSince(EndOf(gems), battle.began) ? [gems] : []);
    }

    private StageData StageOf(uint mission) =>
        tables.Stages.stages.SelectMany(static list => list.stageList).First(stage => stage.missionList.Contains(mission));

    /// <summary>Pays the planned cards that were picked up, and the reward for having found all of them.</summary>
    private void PayCards(ExcludeDropUnitData[] left, OpenBattle battle, MissionInfo mission, Player player, Gains gains, ResResultSolo answer, Visit visit)
    {
        var picked = battle.drops.SelectMany(map => map.enemy.Zip(map.ids)
            .Where(card => !left.Any(other => other.map_id == map.map_id && other.enemy?.Contains(card.First) == true))
            .Select(static card => card.Second)).ToList();
        answer.drop_event_info = gains.Add(picked.Select(card => new BoxData { type = (uint)PresentItemType.Charactor, num = 1, chara_id = card }));

        var goals = mission.missionDropComplete;
        if (Array.TrueForAll(goals.dropUnits, static unit => unit == 0)) return;
        var flags = !battle.isGuest && player.record.u_mission_drop_complete.TryGetValue($"{battle.mission}", out var known) ? known
            : new MissionDropCompleteData(battle.mission);
        if (picked.Contains(goals.dropUnits[0])) flags.drop_normal_1_flag = 1;
        if (picked.Contains(goals.dropUnits[1])) flags.drop_normal_2_flag = 1;
        if (picked.Contains(goals.dropUnits[2])) flags.drop_normal_3_flag = 1;

        uint luck = battle.team.Length > 0 && player.record.u_chara.TryGetValue($"{battle.team[0]}", out var leader) ? leader.luck : 0;
        if (goals.luckDropRewards.Count > 0
            && dice.Next(SureDrop) < goals.luckDropRate + battle.companions.Values.Append(luck).Sum(ExternalData.GetLuckDropRate))
        {
            answer.drop_luck_event_info = gains.Add(goals.luckDropRewards[dice.Next(goals.luckDropRewards.Count)]);
            flags.drop_luck_flag = 1;
        }
        if (battle.isGuest) return; // only the host's collection is updated
        int found = new[] { flags.drop_normal_1_flag, flags.drop_normal_2_flag, flags.drop_normal_3_flag, flags.drop_luck_flag }.Count(static flag => flag != 0);
        Count(visit, Deed.AllDrops, battle.mission, total: (uint)found);
        if (found == goals.count && flags.drop_complete_flag == 0)
        {
            flags.drop_complete_flag = 1;
            answer.drop_complete_event_info = player.Give(goals.completeRewards.SelectMany(BoxData.GetConvertRewardDataToBoxData),
                new("mission_finds_gift", mission.langMissionTitleId));
        }
        player.record.u_mission_drop_complete[$"{battle.mission}"] = flags;
        answer.u_mission_drop_complete = new() { [$"{battle.mission}"] = flags };
    }
}
