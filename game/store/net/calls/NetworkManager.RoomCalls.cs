using Net;
using static GameConfig;
using static NetworkManager.ResponseType;

/// <summary>Missions for several players. The host reports the battle's result, guests only report that they take part.</summary>
public partial class NetworkManager
{
    public ResStartMultiHost startMultiHostData { get; set; }

    public void TapMulti(TapMultiScene _scene, Action<CommonData> _success) =>
        Send(new TapMultiRequestBodyData { scene = (ushort)_scene }, (answer, result) =>
        {
            if (result is Success or GameDataUpdate or ResourceError) _success(answer);
        });

    public void StartMultiHost(uint _mission_id, ushort[] _camp_mission_ids, ulong[] _guest_player_id_list, Action<CommonData> _success,
        Action<CommonData> _failed) =>
        Start(new StartMultiHostRequestBodyData
        {
            mission_id = _mission_id, camp_mission_ids = _camp_mission_ids, guest_player_id_list = _guest_player_id_list,
        }, _success, _failed, answer =>
        {
            startMultiHostData = answer;
            ed.userInfo.SetSupportCharas(ed.getMultiTeamCharaData);
            ed.battleMode = BattleMode.Multi;
            KeepBattle(answer, answer.u_status, answer.hash, answer.enemy_sets, answer.drop_units, answer.drop_gems);
            KeepParty(ed.getMultiTeamCharaData);
        });

    public void StartMultiGuest(Action<CommonData> _success, Action<CommonData> _failed) =>
        Start(new StartMultiGuestRequestBodyData(), _success, _failed, _ =>
        {
            ed.userInfo.SetSupportCharas(ed.getMultiTeamCharaData);
            KeepParty(ed.getMultiTeamCharaData);
        });

    public void ResultMultiHost(string _hash, uint[] _mission_sub_id_list, uint _get_coin, ulong[] _leave_player_ids,
        ExcludeDropUnitData[] _exclude_drop_units, ExcludeDropGemData[] _exclude_drop_gems, Action<CommonData> _success) =>
            Ask(new ResultMultiHostRequestBodyData
    {
        hash = _hash, mission_sub_id_list = _mission_sub_id_list, get_coin = _get_coin, leave_player_ids = _leave_player_ids,
        exclude_drop_units = _exclude_drop_units, exclude_drop_gems = _exclude_drop_gems,
    }, _success, reckon: answer =>
    {
        resultMultiHostData = answer;
        var cleared = ClearedSubMissions(answer.mission_sub_event_info);
        var (before, after) = SubMissionFlags(cleared);
        ed.userInfo.AddSupportCharasToAlbum();
        ed.SetCharaDropResultDatas(answer.drop_event_info, false);
        ed.UpdateMissionDropComplete(answer.u_mission_drop_complete, answer.drop_luck_event_info, answer.drop_complete_event_info);
        KeepLimitedGems(answer.jewel_limited_clear_reward_event_info, answer.jewel_limited_host_reward_event_info,
            answer.jewel_limited_allclear_reward_event_info);

        var (now, ratios) = (answer.item_save_info.u_status, Ratios());
        ed.missionResultData = new(before, after, ed.GetMissionCoins(now, answer.drop_luck_event_info), ed.GetMissionExp(now), ed.getPlayerExp,
            ratios[MissionCampaignType.CoinCampaign], ratios[MissionCampaignType.ExpCampaign], ratios[MissionCampaignType.CharaExpCampaign],
            GainedJewels(now), (int)ed.getPlayerRank, (int)now.player_rank, 0, answer.drop_event_info, answer.stage_event_info, null, null,
            answer.mission_sub_event_info, answer.item_save_info.u_chara, answer.mission_meeting_event_info?.Count ?? 0);

        ed.AddOrReplaceLimitedMissionInfo(answer.u_mission_limited);
    }, store: answer =>
    {
        ed.UpdateMissionProgress(ed.missionId, 1, ClearedSubMissions(answer.mission_sub_event_info));
        EndMission();
    });

    /// <summary>Reports a guest's result. Guests get the drops, but the mission only counts as cleared for the host.</summary>
    public void ResultMultiGuest(string _hash, ulong[] _leave_player_ids, ExcludeDropUnitData[] _exclude_drop_units,
        ExcludeDropGemData[] _exclude_drop_gems, Action<CommonData> _success) => Ask(new ResultMultiGuestRequestBodyData
    {
        hash = _hash, leave_player_ids = _leave_player_ids, exclude_drop_units = _exclude_drop_units,
        exclude_drop_gems = _exclude_drop_gems,
    }, _success, reckon: answer =>
    {
        resultMultiGuestData = answer;
        ed.userInfo.AddSupportCharasToAlbum();
        ed.SetCharaDropResultDatas(answer.drop_event_info, false);
        ed.UpdateMissionDropComplete(null, answer.drop_luck_event_info, null);
        KeepLimitedGems(answer.jewel_limited_clear_reward_event_info, null, answer.jewel_limited_allclear_reward_event_info);

        var now = answer.item_save_info.u_status;
        var (flags, _) = SubMissionFlags([]); // unchanged, since goals don't count for guests
        ed.missionResultData = new(flags, flags, 0, 0, ed.getPlayerExp, 1, 1, 1, GainedJewels(now), (int)ed.getPlayerRank, (int)ed.getPlayerRank,
            0, answer.drop_event_info, null, null, null, null, null, answer.mission_meeting_event_info?.Count ?? 0);

        ed.userInfo.ResetMissionHash();
    }, store: _ =>
    {
        ed.DeleteMissionSaveData();
        ed.userInfo.Save();
    });

    /// <summary>Each kind of event token has its own result page. The first one is shown, the others are queued.</summary>
    private static void KeepLimitedGems(OrderedDictionary<string, EventInfoData> clear, OrderedDictionary<string, EventInfoData> host,
        OrderedDictionary<string, EventInfoData> allClear)
    {
        if (clear is not { Count: > 0 })
        {
            ed.limitedTavolenDropDatas.Set(clear, null, allClear);
            return;
        }
        foreach (string key in clear.Keys)
        {
            var page = new ExternalData.LimitedTavolenDropData();
            page.Set(Only(clear, key), host == null ? null : Only(host, key), Only(allClear, key));
            ed.limitedTavolenDataQueue.Enqueue(page);
        }
        ed.limitedTavolenDropDatas = ed.limitedTavolenDataQueue.Dequeue();

        static OrderedDictionary<string, EventInfoData> Only(OrderedDictionary<string, EventInfoData> rewards, string key) =>
            rewards != null && rewards.TryGetValue(key, out var reward) ? new() { [key] = reward } : new();
    }
}

[Offered]
public partial class NetworkManager
{
    public ResResultMultiHost resultMultiHostData { get; set; }
    public ResResultMultiGuest resultMultiGuestData { get; set; }
}
