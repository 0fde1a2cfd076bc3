using Net;
using static GameConfig;
using static NetworkManager;

namespace Server;

/// <summary>Changes players for developers and tests. These requests only exist if the server was started with editors.</summary>
internal sealed partial class Api
{
    private void AddEditors()
    {
        Edit<AddCharaRequestBodyData>((request, player) => new Gains(player, tables)
            .Add(Values(request.add_chara_list).Select(static line => ToItem(line, PresentItemType.Charactor))));
        Edit<AddPlayerExpRequestBodyData>((request, _, visit) => AddExperience(visit, request.add_player_exp));
        Edit<ModCharaRequestBodyData>(static (request, player) =>
        {
            foreach (var unit in Values(request.mod_chara_list).Where(unit => player.record.u_chara.ContainsKey($"{unit.chara_no}")))
                player.record.u_chara[$"{unit.chara_no}"] = unit;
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
            player.record.u_g_ticket[$"{request.g_ticket_id}"] = new GashaTicketPossessData { g_ticket_id = request.g_ticket_id,
                g_ticket_num = request.g_ticket_num });
        Edit<ModItemRequestBodyData>(static (request, player) => SetItem(player.status, (PresentItemType)request.type, request.num));
        Edit<ModMissionRequestBodyData>((request, player, visit) =>
        {
            foreach (var mission in Values(request.add_mod_mission_list).Where(mission => tables.Missions.ContainsKey(mission.mission_id)))
            {
                if (mission.clear_flag == 0) Close(player, mission.mission_id);
                else if (!IsCleared(player, mission.mission_id)) Win(visit, mission.mission_id);
            }
        });
        Edit<ModPlayerRankRequestBodyData>((request, player, visit) =>
        {
            uint before = player.status.player_rank;
            player.status.player_rank = (uint)Math.Clamp(request.player_rank, 1, tables.LastRank);
            player.status.player_exp = player.status.player_rank == 1 ? 0 : tables.Rank(player.status.player_rank - 1).totalExp;
            AddExperience(visit, 0, before);
        });
        Edit<ModPvPEnergyRequestBodyData>(static (request, player) => (player.status.pvp_energy, player.status.pvp_energy_over) = (request.pvp_energy, 0));
        Edit<ModStaminaRequestBodyData>(static (request, player) => (player.status.stamina, player.status.stamina_over) = (request.stamina, 0));
        Edit<ModPvPPointRequestBodyData>(static (request, player) => ArenaOf(player, request.pvp_id).pvp_point = request.pvp_point);
        Edit<ModPvPWinLoseRequestBodyData>(static (request, player) =>
        {
            var arena = ArenaOf(player, request.pvp_id);
            (arena.win_count, arena.lose_count) = (request.win_count, request.lose_count);
        });
        Edit<ModRtPvPRequestBodyData>((request, player) => SetStanding(player, own =>
        {
            (own.win_count, own.lose_count, own.draw_count) = (Short(request.win_count), Short(request.lose_count), Short(request.draw_count));
            (own.wins_count, own.loses_count, own.title_pt, own.ranking_pt) = (Short(request.wins_count), Short(request.loses_count),
                request.title_pt, request.ranking_pt);
        }));
        Edit<ModRtPvP2RequestBodyData>((request, player) => SetStanding(player, own =>
        {
            (own.win_count, own.lose_count, own.draw_count) = (request.win_count, request.lose_count, request.draw_count);
            (own.wins_count, own.loses_count, own.title_pt, own.ranking_pt) = (request.wins_count, request.loses_count, request.title_pt, request.ranking_pt);
            own.final_status = request.rtpvp2_final_status;
        }));
        Edit<ModGashaFreeCounterRequestBodyData>((request, player) =>
        {
            foreach (var series in tables.FreeDraws)
            {
                var way = Of(player.record.u_gasha_free, series.gasha_free_id);
                (way.gasha_free_id, way.counter) = (series.gasha_free_id, Short(request.counter));
            }
        });
        Edit<ModGashaStepUpCountRequestBodyData>((request, player) =>
        {
            foreach (var series in tables.StepDraws)
            {
                var way = Of(player.record.u_gasha_stepup, series.gasha_stepup_id);
                (way.gasha_stepup_id, way.stepup_count) = (series.gasha_stepup_id, Short(request.stepup_count));
            }
        });
        Edit<ResetGashaRequestBodyData>(static (_, player) =>
        {
            player.record.u_gasha_free.Clear();
            player.record.u_gasha_stepup.Clear();
            player.record.u_gasha_rare_counter_each.Clear();
        });
        Edit<ModTutorialRequestBodyData>((request, player) =>
        {
            player.record.tutorial_id = (int)request.tutorial_id;
            // The next lessons can't be finished without these gifts.
            if (request.tutorial_id == (uint)TutorialProgress.Mission2) player.Give(tables.LessonGifts, new("newcomer_gift"));
        });

        Change<AddBoxRequestBodyData, ResDebugAddBox>(static (request, visit) =>
        {
            foreach (var line in Values(request.add_box_list)) visit.player.Give([ToItem(line, (PresentItemType)line.type)], new("developers_gift"));
            return new ResDebugAddBox();
        });
        Change<ModLoginCountRequestBodyData, CommonData>(static (request, visit) =>
        {
            var player = visit.player;
            (player.loginTotal, player.loginContinuity) = (request.login_total_count, request.login_continuity_count);
            if (player.loginDays.ContainsKey(player.lastLogin)) player.loginDays[player.lastLogin] = player.loginContinuity; // for further visits on that day
            return new CommonData();
        });
        Change<AddSupportPassiveRequestBodyData, CommonData>(static (request, visit) =>
        {
            foreach (uint points in request.add_friend_point_list ?? [])
                visit.player.helpPoints = (uint)Math.Min((ulong)visit.player.helpPoints + points, uint.MaxValue);
            return new CommonData();
        });
        // There is no store that could be asked about purchases, so there is nothing to switch.
        Tell<ModShopiOSVerify511RequestBodyData, CommonData>(static (_, _) => new CommonData());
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
            if (visit.player.record.tutorial_id == (int)GameConfig.TutorialProgress.Start) learners.Add(visit.player.device);
            store.Delete(visit.player);
            sessions.Remove(visit.request.ssid);
            visit.known = null;
            return new CommonData();
        });
    }

    /// <summary>Adds a path that answers with the player's whole new record.</summary>
    private void Edit<TRequest>(Action<TRequest, Player> edit) where TRequest : RequestBody<ResPlayer>, new() =>
        Edit<TRequest>((request, player, _) => edit(request, player));

    private void Edit<TRequest>(Action<TRequest, Player, Visit> edit) where TRequest : RequestBody<ResPlayer>, new() => Change<TRequest, ResPlayer>((request, visit) =>
    {
        edit(request, visit.player, visit);
        visit.player.Recover(tables);
        return RecordOf(visit.player);
    });

    /// <summary>Completes a mission as if the player had won it alone, reached every goal and found every unit. The units themselves aren't added.</summary>
    private void Win(Visit visit, uint id)
    {
        var (player, mission, begun) = (visit.player, tables.Missions[id], visit.player.battle);
        byte[] found = Array.ConvertAll(mission.missionDropComplete.dropUnits, static scout => (byte)(scout != 0 ? 1 : 0));
        player.record.u_mission_drop_complete[$"{id}"] = new MissionDropCompleteData(id) { drop_normal_1_flag = found[0], drop_normal_2_flag = found[1],
            drop_normal_3_flag = found[2], drop_luck_flag = (byte)(mission.missionDropComplete.luckDropRewards.Count > 0 ? 1 : 0) };
        player.battle = new OpenBattle { hash = NewKey(), mission = id };
        uint[] goals = [.. mission.subMission.Select(static goal => (uint)goal.id)];
        Settle(new ResultSoloRequestBodyData { hash = player.battle.hash, mission_sub_id_list = goals }, [], visit, new Gains(player, tables));
        player.battle = begun;
    }

    /// <summary>Deletes all results of the player in a mission.</summary>
    private static void Close(Player player, uint mission)
    {
        string key = $"{mission}";
        player.record.u_mission[key] = new Net.MissionData { mission_id = mission };
        player.record.u_mission_solo_clear.Remove(key);
        player.record.u_mission_sub.Remove(key);
        player.record.u_mission_drop_complete.Remove(key);
    }

    /// <summary>Both versions of the league's requests change the same standing. The title follows from the points.</summary>
    private void SetStanding(Player player, Action<RtPvP2Data> set)
    {
        EndOldCycle(player);
        var own = player.league.standing;
        set(own);
        own.title_pt = Math.Clamp(own.title_pt, tables.LeagueTitles[0].titlePoint, MostTitlePoints);
        own.title_id = TitleOf(own.title_pt).titleId;
        player.record.rtpvp2_academy_flag = (byte)(own.title_id > LastAcademyTitle ? 0 : 1);
        Standings(player);
    }

    private static ushort Short(uint number) => (ushort)Math.Min(number, ushort.MaxValue);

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
