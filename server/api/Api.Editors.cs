using Net;
using static GameConfig;
using static NetworkManager;

namespace Server;

/// <summary>Changes players as developers and tests want them: only where the server was started with editors.</summary>
internal sealed partial class Api
{
    private void AddEditors()
    {
        Edit<AddCharaRequestBodyData>((request, player) => new Gains(player, tables).Add(Values(request.add_chara_list).Select(static line => ToItem(line, PresentItemType.Charactor))));
        Edit<AddPlayerExpRequestBodyData>((request, player) => player.AddExperience(request.add_player_exp, tables));
        Edit<ModCharaRequestBodyData>(static (request, player) =>
        {
            foreach (var unit in Values(request.mod_chara_list).Where(unit => player.record.u_chara.ContainsKey($"{unit.chara_no}"))) player.record.u_chara[$"{unit.chara_no}"] = unit;
        });
        Edit<ModCharaBookRequestBodyData>(static (request, player) =>
        {
            foreach (var entry in Values(request.add_mod_chara_book_list)) player.record.u_chara_book[$"{entry.chara_id}"] = entry;
        });
        Edit<ModCharaMaterialRequestBodyData>(static (request, player) =>
        {
            foreach (var material in Values(request.mod_chara_material_list)) player.record.u_chara_material[$"{material.chara_id}"] = material;
        });
        Edit<ModFirstPlayRequestBodyData>(static (request, player) => player.record.first_play_flag = request.first_play_flag);
        Edit<ModGashaTicketRequestBodyData>(static (request, player) =>
            player.record.u_g_ticket[$"{request.g_ticket_id}"] = new GashaTicketPossessData { g_ticket_id = request.g_ticket_id, g_ticket_num = request.g_ticket_num });
        Edit<ModItemRequestBodyData>(static (request, player) => SetItem(player.status, (PresentItemType)request.type, request.num));
        Edit<ModMissionRequestBodyData>(static (request, player) =>
        {
            foreach (var mission in Values(request.add_mod_mission_list)) player.record.u_mission[$"{mission.mission_id}"] = mission;
        });
        Edit<ModPlayerRankRequestBodyData>((request, player) =>
        {
            player.status.player_rank = (uint)Math.Clamp(request.player_rank, 1, tables.LastRank);
            player.status.player_exp = player.status.player_rank == 1 ? 0 : tables.Rank(player.status.player_rank - 1).totalExp;
        });
        Edit<ModPvPEnergyRequestBodyData>(static (request, player) => player.status.pvp_energy = request.pvp_energy);
        Edit<ModStaminaRequestBodyData>(static (request, player) => player.status.stamina = request.stamina);
        Edit<ModPvPPointRequestBodyData>(static (request, player) => ArenaOf(player, request.pvp_id).pvp_point = request.pvp_point);
        Edit<ModPvPWinLoseRequestBodyData>(static (request, player) =>
        {
            var arena = ArenaOf(player, request.pvp_id);
            (arena.win_count, arena.lose_count) = (request.win_count, request.lose_count);
        });
        Edit<ModGashaFreeCounterRequestBodyData>(static (request, player) =>
        {
            foreach (var draw in player.record.u_gasha_free.Values) draw.counter = (ushort)request.counter;
        });
        Edit<ModGashaStepUpCountRequestBodyData>(static (request, player) =>
        {
            foreach (var draw in player.record.u_gasha_stepup.Values) draw.stepup_count = (ushort)request.stepup_count;
        });
        Edit<ResetGashaRequestBodyData>(static (_, player) =>
        {
            player.record.u_gasha_free.Clear();
            player.record.u_gasha_stepup.Clear();
            player.record.u_gasha_rare_counter_each.Clear();
        });
        Edit<ModTutorialRequestBodyData>(static (request, player) => player.record.tutorial_id = (int)request.tutorial_id);

        Change<AddBoxRequestBodyData, ResDebugAddBox>(static (request, visit) =>
        {
            foreach (var line in Values(request.add_box_list)) visit.player.AddPresent(ToItem(line, (PresentItemType)line.type));
            return new ResDebugAddBox { box_hash = visit.player.BoxHash, box_count = (uint)visit.player.presents.Count };
        });
        Change<ModLoginCountRequestBodyData, CommonData>(static (request, visit) =>
        {
            (visit.player.loginTotal, visit.player.loginContinuity) = (request.login_total_count, request.login_continuity_count);
            return new CommonData();
        });
        Change<AddFriendRequestRequestBodyData, ResAddFriendRequest>((_, visit) =>
        {
            var asking = MakePlayer("Dummy", $"{Guid.NewGuid()}", visit.player.country);
            asking.asked.Add(visit.player.id);
            visit.player.askedBy.Add(asking.id);
            visit.others.Add(asking);
            return new ResAddFriendRequest { friend_accept_count = (uint)visit.player.askedBy.Count };
        });
        Change<DelPlayerRequestBodyData, CommonData>((_, visit) =>
        {
            store.Delete(visit.player);
            sessions.Remove(visit.request.ssid);
            visit.player = null;
            return new CommonData();
        });
    }

    /// <summary>The answer is the player's whole new record.</summary>
    private void Edit<TRequest>(Action<TRequest, Player> edit) where TRequest : RequestBody<ResPlayer>, new() => Change<TRequest, ResPlayer>((request, visit) =>
    {
        edit(request, visit.player);
        visit.player.Recover(tables);
        return RecordOf(visit.player);
    });

    private static PlayerPvPData ArenaOf(Player player, uint id)
    {
        if (!player.record.u_pvp.TryGetValue($"{id}", out var arena)) player.record.u_pvp[$"{id}"] = arena = new PlayerPvPData { pvp_id = id };
        return arena;
    }

    private static IEnumerable<T> Values<T>(OrderedDictionary<string, T> map) => map?.Values ?? Enumerable.Empty<T>();

    private static BoxData ToItem(EventInfoData line, PresentItemType type) => new(line) { type = (uint)type, num = Math.Max(line.num, 1) };

    private static void SetItem(PlayerStatusData status, PresentItemType type, uint number)
    {
        if (ItemKind.Of(type).purse is { } purse) purse(status) = number;
        if (type == PresentItemType.Jewel) status.stone_purchase = 0;
    }
}
