using Net;
using static GameConfig;
using static NetworkManager;

namespace Server;

/// <summary>
/// Missions for the players of a room. The host pays, and each player has a separate plan, so a card that one player finds may not appear for the others.
/// </summary>
internal sealed partial class Api
{
    private const int UnitsOfEach = 2, MostUnitsOfHost = 4;

    private const uint PointsOfGuest = 50, PointsOfMeeting = 100;

    /// <summary>Returns the other players in the room that a player leads.</summary>
    public Func<ulong, ICollection<ulong>> companionsOf = static _ => [];

    /// <summary>Whether a player is in any room. Players who wait there send no requests.</summary>
    public Func<ulong, bool> isInRoom = static _ => false;

    /// <summary>Returns the rooms in a region's lobby that can be entered.</summary>
    public Func<string, string, ICollection<RoomListing>> roomsIn = static (_, _) => [];

    private void AddRooms()
    {
        Tell<TapMultiRequestBodyData, CommonData>(static (_, _) => new CommonData());
        Change<StartMultiHostRequestBodyData, ResStartMultiHost>(BeginTogether);
        Change<ResultMultiHostRequestBodyData, ResResultMultiHost>(SettleForHost);
        Change<ResultMultiGuestRequestBodyData, ResResultMultiGuest>(SettleForGuest);
        Tell<StartMultiGuestRequestBodyData, ResStartMultiGuest>(static (_, visit) => visit.player.battle is not { isGuest: true }
            ? Refuse<ResStartMultiGuest>(StatusCode.Conflict) : new());
    }

    private ResStartMultiHost BeginTogether(StartMultiHostRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        if (!tables.Missions.TryGetValue(request.mission_id, out var mission)) return Refuse<ResStartMultiHost>(StatusCode.NotOpenMission);
        var refusal = FindObstacle(player, request.mission_id, mission);
        if (refusal != StatusCode.OK) return Refuse<ResStartMultiHost>(refusal);
        // Players who haven't entered the room can't be taken along.
        var companions = companionsOf(player.id);
        ulong[] invited = [.. (request.guest_player_id_list ?? []).Distinct()];
        var guests = invited.Where(companions.Contains).Select(store.Find).OfType<Player>().ToList();
        if (guests.Count == 0) return Refuse<ResStartMultiHost>(StatusCode.ConflictGuest);
        if (!player.PayStamina(CostOf(request.mission_id, mission))) return Refuse<ResStartMultiHost>(StatusCode.Conflict);
        player.Recover(tables);

        (player.battle, uint[] sets) = Plan(request.mission_id, mission, player);
        player.battle.team = [.. BroughtBy(player)];
        Player[] all = [player, .. guests];
        (player.battle.companions, player.battle.met) = (CompanionsOf(player), ScoutsBeside(player));
        var answer = new ResStartMultiHost { u_status = player.status, hash = player.battle.hash, enemy_sets = sets,
            drop_units = player.battle.drops, drop_gems = player.battle.gems, guest_player_info_list = new() };
        foreach (var guest in guests)
        {
            guest.battle = new OpenBattle
            {
                hash = player.battle.hash, mission = request.mission_id, promises = player.battle.promises, team = [.. BroughtBy(guest)],
                drops = PlanDrops(request.mission_id, mission, sets),
                companions = CompanionsOf(guest), met = ScoutsBeside(guest), isGuest = true,
            };
            visit.Change(guest);
            answer.guest_player_info_list[$"{guest.id}"] = new GuestPlayerinfoData { player_id = guest.id, hash = guest.battle.hash,
                drop_units = guest.battle.drops };
        }
        return answer;

        Dictionary<ulong, uint> CompanionsOf(Player one) => all.Where(other => other != one).ToDictionary(static other => other.id, LuckOfLeader);

        uint[] ScoutsBeside(Player one) =>
            [.. all.Where(other => other != one).SelectMany(other => BroughtBy(other).Select(scout => other.record.u_chara[$"{scout}"].chara_id))];

        // Other units of the team don't move up into empty places, or into those of a guest who has just left.
        IEnumerable<ulong> BroughtBy(Player one) => one.record.u_chara_team_mission.Current().members
            .Take(one == player && invited.Length == 1 ? MostUnitsOfHost : UnitsOfEach).Where(static unit => unit != 0);
    }

    private static uint LuckOfLeader(Player player) => player.record.u_chara.GetValueOrDefault($"{TeamOf(player).FirstOrDefault()}")?.luck ?? 0;

    /// <summary>
    /// Counts the mission for the host as if played alone, and adds the rewards for the invitation. The luck of players who left doesn't count.
    /// </summary>
    private ResResultMultiHost SettleForHost(ResultMultiHostRequestBodyData request, Visit visit)
    {
        if (visit.player.battle is not { companions.Count: > 0, isGuest: false } battle) return Refuse<ResResultMultiHost>(StatusCode.Conflict);
        var (mission, gains) = (tables.Missions[battle.mission], new Gains(visit.player, tables));
        var alone = Settle(new ResultSoloRequestBodyData
        {
            hash = request.hash, mission_sub_id_list = request.mission_sub_id_list, get_coin = request.get_coin,
            exclude_drop_units = request.exclude_drop_units, exclude_drop_gems = request.exclude_drop_gems,
        }, request.leave_player_ids, visit, gains);
        return alone.item_save_info == null ? Refuse<ResResultMultiHost>((StatusCode)alone.status_code) : new()
        {
            u_mission_limited = alone.u_mission_limited, u_mission_sub = alone.u_mission_sub, mission_sub_event_info = alone.mission_sub_event_info,
            stage_event_info = alone.stage_event_info, drop_event_info = alone.drop_event_info, item_save_info = alone.item_save_info,
            u_mission_drop_complete = alone.u_mission_drop_complete, drop_luck_event_info = alone.drop_luck_event_info,
            drop_complete_event_info = alone.drop_complete_event_info, jewel_limited_clear_reward_event_info = alone.jewel_limited_clear_reward_event_info,
            jewel_limited_host_reward_event_info = PayGems(battle, mission.jewelLimitedHostReward, gains),
            jewel_limited_allclear_reward_event_info = PayForAll(request.leave_player_ids, battle, gains),
            mission_meeting_event_info = Meet(visit.player, battle, gains),
        };
    }

    /// <summary>Some missions pay all players more if no player has left.</summary>
    private OrderedDictionary<string, EventInfoData> PayForAll(ulong[] left, OpenBattle battle, Gains gains) =>
        PayGems(battle, left is { Length: > 0 } ? 0 : tables.Missions[battle.mission].jewelLimitedAllClearReward, gains);

    /// <summary>Cancels a battle with other players, because it can't be continued after a restart.</summary>
    private void ForgetSharedBattle(Visit visit)
    {
        if (visit.player.battle is { companions.Count: > 0 } battle) CallOff(battle, visit);
    }

    /// <summary>Returns the players who are still in the battle that they began with a player: its guests, or its host.</summary>
    private List<Player> CompanionsIn(OpenBattle battle, Player player, bool isGuest) => [.. battle.companions.Keys.Select(store.Find).OfType<Player>()
        .Where(other => other.battle is { } open && open.isGuest == isGuest && open.companions.ContainsKey(player.id))];

    /// <summary>Pays a guest what was picked up, and a reward for the help. The guest's units get as much experience as the host's.</summary>
    private ResResultMultiGuest SettleForGuest(ResultMultiGuestRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        if (FindBattle(player, request.hash) is not { isGuest: true } battle) return Refuse<ResResultMultiGuest>(StatusCode.Conflict);
        player.battle = null;
        foreach (var host in CompanionsIn(battle, player, isGuest: false))
        {
            host.battle!.hasPaidGuest = true;
            visit.Change(host);
        }
        Forget(battle, request.leave_player_ids);
        MeetScouts(player, battle);
        var (mission, gains, paid) = (tables.Missions[battle.mission], new Gains(player, tables), new ResResultSolo());
        TrainTeam(player, battle, mission, gains);
        PayCards(request.exclude_drop_units ?? [], battle, mission, player, gains, paid, visit);
        Thank(PresentItemType.Coin, (uint)mission.maxCoin);
        Thank(PresentItemType.FriendPoint, PointsOfGuest);
        if (player.accompanied.Add(battle.mission)) Thank(PresentItemType.Jewel, 1); // for the first time in each mission
        return new()
        {
            drop_event_info = paid.drop_event_info, drop_luck_event_info = paid.drop_luck_event_info, item_save_info = gains.Changes,
            mission_meeting_event_info = Meet(player, battle, gains),
            jewel_limited_clear_reward_event_info = PayGems(battle, mission.jewelLimitedClearReward, gains),
            jewel_limited_allclear_reward_event_info = PayForAll(request.leave_player_ids, battle, gains),
        };

        void Thank(PresentItemType type, uint num) =>
            player.Give([new BoxData(type, num)], new("guest_thanks"));
    }

    private static void Forget(OpenBattle battle, ulong[] left)
    {
        foreach (ulong id in left ?? []) battle.companions.Remove(id);
    }

    /// <summary>Pays friend points for all companions whom the player hasn't met before.</summary>
    private static OrderedDictionary<string, MissionMeetingEventInfoData> Meet(Player player, OpenBattle battle, Gains gains)
    {
        var strangers = battle.companions.Keys.Where(id => player.met.Add(id) && !player.friends.Contains(id)).ToList();
        if (strangers.Count > 0) gains.Add([new BoxData { type = (uint)PresentItemType.FriendPoint, num = PointsOfMeeting * (uint)strangers.Count }]);
        return new(strangers.Select(static id => KeyValuePair.Create($"{id}", new MissionMeetingEventInfoData { player_id = id })));
    }
}
