using Net;
using static GameConfig;
using static NetworkManager;

namespace Server;

/// <summary>Battles, from the choice of a helper to the end. Their rewards are in Api.Results.cs.</summary>
internal sealed partial class Api
{
    private const int MostHelpers = 20;

    /// <summary>The chance in percent that an enemy or a boss leaves a card.</summary>
    private const int CardChance = 10, BossCardChance = 50;

    private const ushort FromFriend = 10, FromOther = 5;

    private void AddMissions()
    {
        Tell<SupportListRequestBodyData, ResSupportList>(OfferHelpers);
        Change<StaminaRequestBodyData, ResStamina>(Refresh);
        Change<StartSoloRequestBodyData, ResStartSolo>(Begin);
        Change<ContinueRequestBodyData, ResContinue>(GoOn);
        Change<ResultSoloRequestBodyData, ResResultSolo>((request, visit) => visit.player.battle is { companions.Count: > 0 }
            ? Refuse<ResResultSolo>(StatusCode.Conflict) : Settle(request, [], visit, new Gains(visit.player, tables)));
        Change<SkipRequestBodyData, ResSkip>(Skip);
        Change<GiveUpRequestBodyData, ResGiveUp>(GiveUp);
        foreach (var type in Enum.GetValues<RejoinType>())
            Add(new RejoinRequestBodyData(type), (request, visit) =>
            {
                bool isThere = type switch
                {
                    RejoinType.pvp => IsArenaBattle(visit.player, request.hash),
                    RejoinType.sroad => FindClimb(visit.player, request.hash) != null,
                    _ => FindBattle(visit.player, request.hash) != null,
                };
                return isThere ? new CommonData() : Refuse<CommonData>(StatusCode.Conflict);
            }, false, true);
    }

    /// <summary>Null if the player isn't in this battle.</summary>
    private static OpenBattle? FindBattle(Player player, string hash) => player.battle is { } battle && battle.hash == hash ? battle : null;

    /// <summary>Lists friends first, then other players, then the computer's players.</summary>
    private ResSupportList OfferHelpers(SupportListRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        var helpers = FriendsOf(player).Concat(store.FindOthers(player.id, MostHelpers).Select(other => Describe(other, player)))
            .Concat(tables.Helpers.Select(helper => Describe(helper, player)))
            .Where(helper => LendsUntil(helper, player) > Clock.Now)
            .DistinctBy(static helper => helper.player_id).Take(MostHelpers);
        var list = new OrderedDictionary<string, FriendData>();
        foreach (var helper in helpers)
        {
            (helper.add_friend_point, helper.hidden_date) = (PointsFor(helper), LendsUntil(helper, player));
            list.Add($"{helper.player_id}", helper);
        }
        return new ResSupportList { support_list = list };
    }

    /// <summary>
    /// Returns until when a player lends a unit. Friends who have been away for a long time lend none. The computer's players don't lend theirs on one day of
    /// the week, unless the player has few friends.
    /// </summary>
    private DateTime LendsUntil(FriendData helper, Player player)
    {
        const int LongestAway = 14, Week = 7, FewFriends = 5;
        if (!helper.IsFriend()) return Tables.Never;
        if (!IsKnownToAll(helper.player_id)) return helper.last_access_date.AddDays(LongestAway);
        if (player.friends.Count < FewFriends) return Tables.Never;
        var today = Clock.Now.Date;
        int daysLeft = ((int)(helper.player_id % Week) - (int)today.DayOfWeek + Week) % Week;
        return daysLeft > 1 ? Tables.Never : today.AddDays(daysLeft);
    }

    /// <summary>One jewel fills the stamina bar.</summary>
    private ResStamina Refresh(StaminaRequestBodyData request, Visit visit)
    {
        var status = visit.player.status;
        uint most = tables.Rank(status.player_rank).stamina;
        if (status.stamina >= most) return new ResStamina { status_code = (int)StatusCode.FullStamina, u_status = status };
        if (!visit.player.PayJewel()) return Refuse<ResStamina>(StatusCode.Conflict);
        status.stamina = most;
        visit.player.Recover(tables);
        return new ResStamina { u_status = status };
    }

    private ResStartSolo Begin(StartSoloRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        if (!tables.Missions.TryGetValue(request.mission_id, out var mission)) return Refuse<ResStartSolo>(StatusCode.NotOpenMission);
        var refusal = FindObstacle(player, request.mission_id, mission);
        if (refusal != StatusCode.OK) return Refuse<ResStartSolo>(refusal);
        if (!player.PayStamina(CostOf(request.mission_id, mission))) return Refuse<ResStartSolo>(StatusCode.Conflict); // it was spent in another window
        player.Recover(tables); // starts the recovery if the bar was full

        var (battle, sets) = Plan(request.mission_id, mission, player);
        player.battle = battle;
        if (FindHelper(request, player) is { } helper)
            (battle.helper, battle.friendPoints, battle.met) = (helper.player_id, helper.add_friend_point, [helper.chara_id]);
        return new ResStartSolo { u_status = player.status, hash = battle.hash, enemy_sets = sets, drop_units = battle.drops, drop_gems = battle.gems };
    }

    /// <summary>Chooses the enemies of each map, and what they leave.</summary>
    private (OpenBattle battle, uint[] sets) Plan(uint id, MissionInfo mission, Player player)
    {
        uint[] sets = [.. mission.mapList.Select(map => ChooseEnemies(tables.Map(map)))];
        return (new OpenBattle
        {
            hash = NewKey(), version = Version, mission = id, price = CostOf(id, mission), promises = PromisesFor(id), enemySets = sets,
            team = [.. TeamOf(player)], gems = [.. mission.mapList.Zip(sets, (map, set) => PlanGems(map, tables.EnemySet(set)))], drops = TutorialMissionIds.Contains((int)id) ? []
                : PlanDrops(id, mission, sets), // no cards interrupt the lessons
        }, sets);
    }

    private static IEnumerable<ulong> TeamOf(Player player) => MembersOf(player.record.u_chara_team_mission.Current());

    private DropUnitData[] PlanDrops(uint id, MissionInfo mission, uint[] sets) =>
        [.. mission.mapList.Zip(sets, (map, set) => PlanDrops(id, map, tables.EnemySet(set), mission.missionDropComplete.dropUnits))];

    private static ResContinue GoOn(ContinueRequestBodyData request, Visit visit)
    {
        if (FindBattle(visit.player, request.hash) is not { } battle || !visit.player.PayJewel()) return Refuse<ResContinue>(StatusCode.Conflict);
        battle.continues++;
        return new ResContinue { u_status = visit.player.status };
    }

    /// <summary>The stamina isn't returned, unless the game has been updated since the start, because the player can't continue the battle then.</summary>
    private ResGiveUp GiveUp(GiveUpRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        var battle = FindBattle(player, request.hash); // the player may have begun another one since
        if (battle != null && battle.version != Version) CallOff(battle, visit);
        else if (battle != null) player.battle = null;
        return new ResGiveUp { u_status = player.status };
    }

    /// <summary>
    /// Cancels a battle that the player can't finish any more, without being at fault. The stamina is returned if the player has paid it, and then no player is
    /// paid for the battle. If a guest has already been paid, the stamina stays spent.
    /// </summary>
    private void CallOff(OpenBattle battle, Visit visit)
    {
        var player = visit.player;
        if (battle is { isGuest: false, hasPaidGuest: false })
        {
            player.status.stamina_over += battle.price ?? (uint)(tables.Missions.GetValueOrDefault(battle.mission)?.stamina ?? 0);
            foreach (var guest in CompanionsIn(battle, player, isGuest: true))
            {
                guest.battle = null;
                visit.Change(guest);
            }
        }
        player.battle = null;
        player.Recover(tables);
    }

    /// <summary>
    /// Returns the helper, with the friend points for taking it along. Null for a player who goes alone. The first stage has helpers of its own, who have no
    /// player id.
    /// </summary>
    private FriendData? FindHelper(StartSoloRequestBodyData request, Player player)
    {
        if (request.support_player_id == player.id) return null;
        if (request.support_player_id == 0)
            return tables.Partners.Find(partner => partner.chara_id == request.support_chara_id && partner.stageId == StageOf(request.mission_id).id)
                is { } partner ? new FriendData(partner) : null;
        var helper = DescribeHelper(request.support_player_id, player) ?? (store.Find(request.support_player_id) is { } other ? Describe(other, player) : null);
        if (helper != null) helper.add_friend_point = PointsFor(helper);
        return helper;
    }

    private static ushort PointsFor(FriendData helper) => helper.IsFriend() ? FromFriend : FromOther;

    // ---- which missions are open --------------------------------------------------------------------------------

    private StatusCode FindObstacle(Player player, uint id, MissionInfo mission)
    {
        int category = tables.Stages.stages.FindIndex(list => list.stageList.Exists(stage => stage.missionList.Contains(id)));
        if (category < 0) return StatusCode.NotOpenMission;
        var stages = tables.Stages.stages[category].stageList;
        var stage = stages.First(stage => stage.missionList.Contains(id));
        if (stage.subCategory == (int)StageInfo.SubCategory.Tutorial && player.record.tutorial_id >= (int)TutorialProgress.Gasha)
            return StatusCode.NotOpenMission; // only players in the lessons can enter
        var openings = tables.Openings.FindAll(opening => opening.mission_stage_id == stage.id);
        var now = Clock.Now;
        if (!openings.Exists(opening => IsOpen(opening, player.record.group_id, now)))
            return openings.Count > 0 ? StatusCode.ClosedMission : StatusCode.NotOpenMission; // the player has seen it open before

        if (player.record.u_jewel_limited.GetValueOrDefault($"{GemOf(stage.id)}")?.total_num is var gems
            && (gems ?? 0) < mission.openJewelLimitedTotalCount) return StatusCode.NotOpenMission;
        if (FindLimit(id) is { } limit && CountPlays(player, limit) >= limit.limited_count) return StatusCode.ExceedLimitedTimesMission;
        bool isCleared = IsCleared(player, id);
        if (mission.onlyOnce && isCleared) return StatusCode.ClosedMission;
        return isCleared || IsReached(player, (StageCategory)category, stages, stage, id) ? StatusCode.OK : StatusCode.NotOpenMission;
    }

    /// <summary>The event token of a stage; 0 for none.</summary>
    private uint GemOf(int stage) => tables.GemStages.Find(gems => gems.mission_stage_id == stage)?.jewel_limited_id ?? 0;

    private MissionLimitedUserData? FindLimit(uint mission) =>
        tables.MissionLimits.Find(limit => limit.mission_id == mission && limit.op_date <= Clock.Now && Clock.Now <= limit.ed_date);

    private static int CountPlays(Player player, MissionLimitedUserData limit) =>
        player.record.u_mission_limited.GetValueOrDefault($"{limit.mission_limited_id}") is { } plays && plays.up_date == PeriodOf(limit, Clock.Now) ? plays.count : 0;

    /// <summary>
    /// Returns the date that is stored with a count of plays. The client discards the count one day later, which is the end of the day, or the end of the
    /// mission's period.
    /// </summary>
    private static DateTime PeriodOf(MissionLimitedUserData limit, DateTime time) =>
        limit.reset_type == (byte)ExternalData.LimitedMissionInfo.ResetType.Day ? time.Date : limit.ed_date - ExternalData.resetTimeSpan;

    private static bool IsOpen(StageOpenData opening, int group, DateTime now) =>
        opening.op_date <= now && now <= opening.ed_date && new OpenMarks(opening.weeks)[(int)now.DayOfWeek] &&
        new OpenMarks(opening.hours)[now.Hour] && new OpenMarks(opening.group_ids)[group - 1];

    /// <summary>Stories open in their order, and a hard stage opens when the easy one is cleared. Events don't depend on each other.</summary>
    private bool IsReached(Player player, StageCategory category, List<StageData> stages, StageData stage, uint mission)
    {
        int place = stage.missionList.IndexOf(mission), number = stages.IndexOf(stage);
        bool isNext = place == 0 || IsCleared(player, stage.missionList[place - 1]);
        return category switch
        {
            StageCategory.Story => isNext && (number == 0 || IsWalked(stages[number - 1])),
            StageCategory.StoryHard => isNext && stages.Take(number).All(IsWalked) && Stories().Take(number + 1).All(IsWalked),
            StageCategory.SideStory => isNext,
            StageCategory.SideStoryHard => isNext
                && tables.Stages[StageInfo.Type.SideStory].stageList.Find(side => side.id == stage.openStageId) is { } side && IsWalked(side),
            StageCategory.Event or StageCategory.Trial => true,
            _ => false, // towers and contests have their own requests
        };

        bool IsWalked(StageData road) => IsCleared(player, road.missionList[^1]);

        IEnumerable<StageData> Stories() =>
            tables.Stages[StageInfo.Type.Storys].stageList.Where(static road => road.subCategory != (int)StageInfo.SubCategory.Tutorial);
    }

    private static bool IsCleared(Player player, uint mission) => player.record.u_mission.GetValueOrDefault($"{mission}") is { clear_flag: not 0 };

    // ---- enemies and drops --------------------------------------------------------------------------------------

    private uint ChooseEnemies(MapInfo map)
    {
        const int Certain = 1000;
        var sets = map.enemySetList;
        return (uint)(sets.Find(set => dice.Next(Certain) < set.rate) ?? sets[^1]).enemySetId;
    }

    /// <summary>Chooses which enemies of a map carry a token. No enemy carries more than one.</summary>
    private DropGemData PlanGems(uint map, EnemySetData enemies)
    {
        DropGem.Rarity[] gems = [.. Enumerable.Repeat(DropGem.Rarity.Normal, enemies.gemDropNormal), .. Enumerable.Repeat(DropGem.Rarity.Rare, enemies.gemDropRare),
            .. Enumerable.Repeat(DropGem.Rarity.Event, enemies.gemDropSpecial)];
        uint[] carriers = [.. enemies.enemySet.Index().Where(static entry => entry.Item is { isCommand: false, isTarget: true }).Select(static entry => (uint)entry.Index + 1)];
        dice.Shuffle(carriers);
        return new DropGemData { map_id = map, enemy = [.. carriers.Take(gems.Length)], rarity = [.. gems.Take(carriers.Length).Select(static gem => (ushort)gem)] };
    }

    /// <summary>Enemies are numbered from 1, in the order of their set.</summary>
    private DropUnitData PlanDrops(uint mission, uint map, EnemySetData enemies, uint[] cards)
    {
        uint[] known = [.. cards.Where(static card => card != 0)];
        var plan = Enumerable.Range(0, known.Length == 0 ? 0 : enemies.enemySet.Count)
            .Where(place => enemies.enemySet[place] is { isCommand: false, isTarget: true } enemy
                && dice.Next(100) < (enemy.isBoss ? BossCardChance : CardChance) * (Factor(mission, MissionCampaignType.DropCampaign) ?? 1)).ToList();
        return new DropUnitData { map_id = map, enemy = [.. plan.Select(static place => (uint)place + 1)],
            ids = [.. plan.Select(_ => known[dice.Next(known.Length)])] };
    }
}
