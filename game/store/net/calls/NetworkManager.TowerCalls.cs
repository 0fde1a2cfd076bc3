using Net;
using static GameConfig;

/// <summary>The tower, where three teams fight one after another.</summary>
public partial class NetworkManager
{
    public void StartSRoad(uint _mission_id, string _team_chara_nos, Action<CommonData> _success) =>
        Start(new StartSRoadRequestBodyData { mission_id = _mission_id, team_chara_nos = _team_chara_nos }, _success, null, answer =>
        {
            if (ed.ModifiedCharaTeamTowerData())
            {
                ed.CacheCharaTeamTowerData();
                ed.isMemberChange = false;
            }
            uint missionId = ed.selectedTowerMissionId;
            ed.ResetUsedTowerTeams();
            ed.SetMissionPlayMode(ExternalData.MissionPlayMode.Tower);
            ed.battleMode = BattleMode.Tower;
            ed.missionId = missionId;
            ed.subMissionAchievementInfo = new(ed.GetMissionInfo(missionId)?.subMission ?? []);
            ed.userInfo.ResetCurrentTeamLuck();
            startSRoadData = answer;
            KeepBattle(answer, answer.u_status, answer.hash, answer.enemy_sets);
            KeepParty(ed.GetTowerTeamAllCharaDatas(), battle => battle.SetMission(missionId));
        });

    public void ResultSRoad(string _hash, string _team_order, string _analysis, uint[] _mission_sub_id_list, uint _get_coin,
        uint _hit_count, Action<CommonData> _success) => Act(new ResultSRoadRequestBodyData
    {
        hash = _hash, team_order = _team_order, analysis = _analysis, mission_sub_id_list = _mission_sub_id_list,
        get_coin = _get_coin, hit_count = _hit_count, sent_teams = [.. ed.userInfo.towerSentTeams ?? []],
    }, _success, reckon: answer =>
    {
        resultSRoadData = answer;
        var cleared = ClearedSubMissions(answer.mission_sub_event_info);
        var (before, after) = SubMissionFlags(cleared);
        ed.SetCharaDropResultDatas(null, false);
        var (now, ratios) = (answer.item_save_info.u_status, Ratios());
        ed.sroadResultData = new(before, after, ed.GetMissionCoins(now), ed.GetMissionExp(now), ed.getPlayerExp,
            ratios[MissionCampaignType.CoinCampaign],
            ratios[MissionCampaignType.ExpCampaign], ratios[MissionCampaignType.CharaExpCampaign], (int)ed.getPlayerRank,
            (int)now.player_rank, answer.sa_correction_jewel_normal,
            answer.drop_event_info, answer.mission_event_info, answer.mission_bonus_event_info, answer.hit_bonus_event_info,
            answer.map_event_info, answer.rare_map_event_info, answer.map_first_event_info, answer.mission_sub_event_info,
            answer.item_save_info.u_chara);
    }, store: answer =>
    {
        ed.UpdateSRoadInfo(answer.u_sroad);
        ed.towerResultType = ExternalData.TowerResultType.Clear;
        ed.UpdateMissionProgress(ed.missionId, 1, ClearedSubMissions(answer.mission_sub_event_info));
        EndMission();
    });

    /// <summary>Reports that the player has given up. Maps that were already cleared still count.</summary>
    public void GiveUpSRoad(string _hash, string _team_order, string _analysis, ushort _giveup_type, ushort _clear_map,
        Action<CommonData> _success) =>
        Ask(new GiveUpSRoadRequestBodyData
        {
            hash = _hash, team_order = _team_order, analysis = _analysis, giveup_type = _giveup_type, clear_map = _clear_map,
            sent_teams = [.. ed.userInfo.towerSentTeams ?? []],
        }, _success, reckon: answer =>
        {
            var (flags, _) = SubMissionFlags([]);
            ed.SetCharaDropResultDatas(null, false);
            var now = answer.item_save_info.u_status;
            ed.sroadResultData = new(flags, flags, ed.GetMissionCoins(now), ed.GetMissionExp(now), ed.getPlayerExp, 1, 1, 1,
                (int)ed.getPlayerRank, (int)now.player_rank, answer.sa_correction_jewel_normal,
                null, null, null, null, answer.map_event_info, answer.rare_map_event_info, answer.map_first_event_info, new(),
                answer.item_save_info.u_chara);
        }, store: answer =>
        {
            ed.UpdateSRoadInfo(answer.u_sroad);
            ed.towerResultType = ExternalData.TowerResultType.Giveup;
            ed.DeleteMissionSaveData();
            ed.userInfo.Save();
        });
}

[Offered]
public partial class NetworkManager
{
    public ResStartSRoad startSRoadData { get; set; }
    public ResResultSRoad resultSRoadData { get; set; }
}
