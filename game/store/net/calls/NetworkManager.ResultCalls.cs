using Net;
using static GameConfig;

/// <summary>The end of a mission. What the result pages show is calculated before the rewards are added to the player's record.</summary>
public partial class NetworkManager
{
    public void ResultSolo(string _hash, uint[] _mission_sub_id_list, uint _get_coin, ExcludeDropUnitData[] _exclude_drop_units,
        ExcludeDropGemData[] _exclude_drop_gems, Action<CommonData> _success) => Act(new ResultSoloRequestBodyData
    {
        hash = _hash, mission_sub_id_list = _mission_sub_id_list, get_coin = _get_coin,
        exclude_drop_units = _exclude_drop_units, exclude_drop_gems = _exclude_drop_gems,
    }, _success, reckon: answer =>
    {
        resultSoloData = answer;
        var cleared = ClearedSubMissions(answer.mission_sub_event_info);
        var (before, after) = SubMissionFlags(cleared);
        ed.AddOrReplaceLimitedMissionInfo(answer.u_mission_limited);
        ed.userInfo.AddSupportCharasToAlbum();
        ed.SetCharaDropResultDatas(answer.drop_event_info, false);
        ed.UpdateMissionDropComplete(answer.u_mission_drop_complete, answer.drop_luck_event_info, answer.drop_complete_event_info);

        var (now, ratios) = (answer.item_save_info.u_status, Ratios());
        ed.missionResultData = new(before, after, ed.GetMissionCoins(now, answer.drop_luck_event_info), ed.GetMissionExp(now), ed.getPlayerExp,
            ratios[MissionCampaignType.CoinCampaign], ratios[MissionCampaignType.ExpCampaign], ratios[MissionCampaignType.CharaExpCampaign],
            GainedJewels(now, GetLuckDropJewelNum(answer)), (int)ed.getPlayerRank, (int)now.player_rank, answer.sa_correction_jewel_rare,
            answer.drop_event_info, answer.stage_event_info,
            answer.mission_bonus_event_info, answer.rare_map_event_info, answer.mission_sub_event_info, answer.item_save_info.u_chara, 0)
        {
            friendPoints = ed.GetMissionFriendPoints(now, answer.drop_luck_event_info),
        };
        ed.limitedTavolenDropDatas.Set(answer.jewel_limited_clear_reward_event_info, null, null);
    }, store: answer =>
    {
        ed.UpdateMissionProgress(ed.missionId, 1, ClearedSubMissions(answer.mission_sub_event_info));
        ed.userInfo.AddMissionSoloClearData(answer.u_mission_solo_clear);
        EndMission();
    });

    /// <summary>Completes a mission several times without playing it.</summary>
    public void Skip(uint _mission_id, uint _skip_count, uint _get_coin, Action<CommonData> _success) =>
        Start(new SkipRequestBodyData { mission_id = _mission_id, skip_count = _skip_count, get_coin = _get_coin }, _success, null,
            answer =>
        {
            skipData = answer;
            ed.AddOrReplaceLimitedMissionInfo(answer.u_mission_limited);
            ed.CreateBattleSkipRewards(answer.battle_skip_list);
            var gems = new OrderedDictionary<string, EventInfoData>();
            foreach (var run in answer.battle_skip_list.Values)
            {
                ed.SetCharaDropResultDatas(run.drop_event_info, false);
                ed.UpdateMissionDropComplete(run.u_mission_drop_complete, run.drop_luck_event_info, run.drop_complete_event_info);
                ed.SavePlayerData(run.item_save_info);
                Merge(gems, run.jewel_limited_clear_reward_event_info);
            }
            ed.limitedTavolenDropDatas.Set(gems, null, null);
            ed.userInfo.Save();
        });

    /// <summary>Returns the number of jewels that dropped by luck. The result shows them separately.</summary>
    public static int GetLuckDropJewelNum(ResResultSolo res) =>
        (int)ExternalData.SumOf(res.drop_luck_event_info, PresentItemType.Jewel);

    private void EndMission()
    {
        ed.ApplyAllStageData();
        ed.DeleteMissionSaveData();
        ed.userInfo.Save();
    }

    private static List<uint> ClearedSubMissions(OrderedDictionary<string, MissionSubEventInfoData> rewards) =>
        rewards?.Values.Select(reward => reward.mission_sub_id).ToList() ?? [];

    /// <summary>Returns for each goal on the result page whether it was reached before, and whether it was reached in this battle.</summary>
    private static (List<bool> before, List<bool> after) SubMissionFlags(List<uint> cleared)
    {
        var known = ed.userInfo.selectMissionData.subMisisons;
        var ids = ed.GetMissionInfo(ed.missionId)?.subMission ?? [];
        int count = Math.Min(Math.Min(known.Count, ids.Count), 3);
        return (known.Take(count).Select(mission => mission.clear).ToList(),
            ids.Take(count).Select(mission => cleared.Contains((uint)mission.id)).ToList());
    }

    private static Dictionary<MissionCampaignType, float> Ratios() =>
        ed.GetStageCampaignData((uint)ed.userInfo.stageId,
            [MissionCampaignType.CoinCampaign, MissionCampaignType.ExpCampaign, MissionCampaignType.CharaExpCampaign]);

    /// <summary>Returns the number of jewels that a result adds, without those that dropped by luck.</summary>
    private static int GainedJewels(PlayerStatusData now, int byLuck = 0) =>
        (int)Math.Clamp((long)now.stone_free - PlayerData.u_status.stone_free - byLuck, 0, int.MaxValue);
}

[Offered]
public partial class NetworkManager
{
    public ResResultSolo resultSoloData { get; set; }
    public ResSkip skipData { get; set; }
}
