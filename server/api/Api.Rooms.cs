using Net;
using static NetworkManager;

namespace Server;

/// <summary>Missions for the players of a room. The host pays, and everybody gets a plan of his own: what falls for one doesn't fall for the other.</summary>
internal sealed partial class Api
{
    private const int UnitsOfEach = 2, MostUnitsOfHost = 4;

    /// <summary>Who is in a room with a player.</summary>
    public Func<ulong, ICollection<ulong>> companionsOf = static _ => [];

    private void AddRooms()
    {
        Tell<TapMultiRequestBodyData, CommonData>(static (_, _) => new CommonData());
        Change<StartMultiHostRequestBodyData, ResStartMultiHost>(BeginTogether);
        Tell<StartMultiGuestRequestBodyData, ResStartMultiGuest>(static (_, visit) => visit.player.battle == null ? Refuse<ResStartMultiGuest>(StatusCode.Conflict) : new());
    }

    private ResStartMultiHost BeginTogether(StartMultiHostRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        if (!tables.Missions.TryGetValue(request.mission_id, out var mission)) return Refuse<ResStartMultiHost>(StatusCode.NotOpenMission);
        var refusal = FindObstacle(player, request.mission_id, mission);
        if (refusal != StatusCode.OK) return Refuse<ResStartMultiHost>(refusal);
        // Nobody can be taken along who hasn't come into the room.
        var companions = companionsOf(player.id);
        var guests = (request.guest_player_id_list ?? []).Distinct().Where(companions.Contains).Select(store.Find).Where(static guest => guest != null).ToList();
        if (guests.Count == 0 || !player.PayStamina(CostOf(request.mission_id, mission))) return Refuse<ResStartMultiHost>(StatusCode.BadRequest);
        player.Recover(tables);

        (player.battle, uint[] sets) = Plan(request.mission_id, mission, player);
        player.battle.team = [.. player.battle.team.Take(guests.Count == 1 ? MostUnitsOfHost : UnitsOfEach)];
        var answer = new ResStartMultiHost { u_status = player.status, hash = player.battle.hash, enemy_sets = sets, drop_units = player.battle.drops, guest_player_info_list = new() };
        foreach (var guest in guests)
        {
            guest.battle = new OpenBattle
            {
                hash = player.battle.hash, mission = request.mission_id, team = [.. TeamOf(guest).Take(UnitsOfEach)], drops = PlanDrops(request.mission_id, mission, sets),
            };
            visit.Change(guest);
            answer.guest_player_info_list[$"{guest.id}"] = new GuestPlayerinfoData { player_id = guest.id, hash = guest.battle.hash, drop_units = guest.battle.drops };
        }
        return answer;
    }
}
