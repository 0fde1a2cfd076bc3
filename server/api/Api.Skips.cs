using Net;
using static GameConfig;
using static NetworkManager;

namespace Server;

/// <summary>Skipped battles. Each costs a skip bill and the mission's stamina, and pays as much as a victory.</summary>
internal sealed partial class Api
{
    private const int MostSkips = 10;

    private ResSkip Skip(SkipRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        if (!tables.Missions.TryGetValue(request.mission_id, out var mission)) return Refuse<ResSkip>(StatusCode.NotOpenMission);
        if (request.skip_count is 0 or > MostSkips || !player.record.u_mission_solo_clear.ContainsKey($"{request.mission_id}") ||
            player.status.battle_skip_bill < request.skip_count
            || !player.PayStamina(CostOf(request.mission_id, mission) * request.skip_count)) return Refuse<ResSkip>(StatusCode.Conflict);
        player.status.battle_skip_bill -= request.skip_count;

        var answer = new ResSkip { battle_skip_list = new() };
        var begun = player.battle;
        for (uint run = 1; run <= request.skip_count; run++)
        {
            // The number of victories may be limited.
            var obstacle = FindObstacle(player, request.mission_id, mission);
            if (obstacle != StatusCode.OK) return Refuse<ResSkip>(obstacle);
            player.battle = Plan(request.mission_id, mission, player).battle;
            var result = Settle(new ResultSoloRequestBodyData { hash = player.battle.hash, get_coin = request.get_coin }, [], visit, new Gains(player, tables));
            answer.battle_skip_list[$"{run}"] = new MissionSkipData
            {
                // A copy, because the next battles change the same record.
                item_save_info = Json.Read<ItemSaveInfoData>(Json.Write(result.item_save_info)),
                drop_event_info = result.drop_event_info, drop_luck_event_info = result.drop_luck_event_info,
                drop_complete_event_info = result.drop_complete_event_info, mission_bonus_event_info = result.mission_bonus_event_info,
                rare_map_event_info = result.rare_map_event_info, sa_correction_jewel_rare = (int)result.sa_correction_jewel_rare,
                u_mission_drop_complete = result.u_mission_drop_complete, jewel_limited_clear_reward_event_info = result.jewel_limited_clear_reward_event_info,
            };
            answer.u_mission_limited = result.u_mission_limited;
        }
        player.battle = begun;
        return answer;
    }
}
