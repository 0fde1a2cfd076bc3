using Net;
using static NetworkManager.ResponseType;

/// <summary>Changes to the player's units and teams.</summary>
public partial class NetworkManager
{
    public ResGrowth growthData { get; set; }

    public void CharaGrowth(ulong _base_chara_no, ulong[] _material_chara_no_list,
        OrderedDictionary<string, CharaMaterialData> _material_chara_id_list,
        uint _consume_coin, uint[] _camp_growth_ids, Action<CommonData> _success) => Act(new GrowthRequestBodyData
    {
        base_chara_no = _base_chara_no, material_chara_no_list = _material_chara_no_list, material_chara_id_list = _material_chara_id_list,
        consume_coin = _consume_coin, camp_growth_ids = _camp_growth_ids,
    }, _success, answer =>
    {
        growthData = answer;
        var grown = ed.GetPlayerCharaData(_base_chara_no);
        ed.mixResultData.SetCharaData(ed.mixResultData.oldCharaData, grown);
        ed.SetSelectCharaData(grown);
    }, _ =>
    {
        ed.ResetMixResultData();
        ed.mixResultData.SetCharaData(ed.GetPlayerCharaData(_base_chara_no), null);
    });

    public void CharaAwake(uint _awake_type, ulong _base_chara_no, OrderedDictionary<string, CharaMaterialData> _material_chara_id_list,
        uint _consume_coin, Action<CommonData> _success) => Act(new CharaAwakeRequestBodyData
    {
        awake_type = _awake_type, base_chara_no = _base_chara_no, material_chara_id_list = _material_chara_id_list,
        consume_coin = _consume_coin,
    }, _success, answer =>
    {
        charaAwakeData = answer;
        ed.SetAfterAwakeCharaData(ed.GetPlayerCharaData(_base_chara_no));
    });

    public void CharaAwakeMaterial(uint _base_chara_id, OrderedDictionary<string, CharaMaterialData> _material_chara_id_list,
        uint _consume_coin, Action<CommonData> _success) => Act(new CharaAwakeMaterialRequestBodyData
    {
        base_chara_id = _base_chara_id, material_chara_id_list = _material_chara_id_list, consume_coin = _consume_coin,
    }, _success, answer =>
    {
        charaAwakeMaterialData = answer;
        ed.SetAfterAwakeMaterialCharaData(new(_base_chara_id));
    });

    public void CharaExLimit(ulong _base_chara_no, OrderedDictionary<string, CharaMaterialData> _material_chara_id_list, uint _consume_coin,
        Action<CommonData> _success) => Ask(new ExLimitRequestBodyData
    {
        base_chara_no = _base_chara_no, material_chara_id_list = _material_chara_id_list, consume_coin = _consume_coin,
    }, _success, answer =>
    {
        ed.SetAfterExLimitCharaData(ed.GetPlayerCharaData(_base_chara_no));
    });

    public void Sale(ulong[] _sale_chara_no_list, OrderedDictionary<string, CharaMaterialData> _sale_chara_id_list, uint _get_coin,
        Action<CommonData> _success) =>
        Ask(new SaleRequestBodyData
        {
            sale_chara_no_list = _sale_chara_no_list, sale_chara_id_list = _sale_chara_id_list, get_coin = _get_coin,
        }, _success, answer =>
        {
            saleData = answer;
        });

    public void CharaFavarite(ulong[] _on_chara_no_list, ulong[] _off_chara_no_list, Action<CommonData> _success) =>
        Ask(new CharaFavariteRequestBodyData { on_chara_no_list = _on_chara_no_list, off_chara_no_list = _off_chara_no_list }, _success);

    /// <summary>Chooses the unit that the player lends to others.</summary>
    public void CharaSupport(ulong _support_chara_no, Action<CommonData> _success) =>
        Ask(new CharaSupportRequestBodyData { support_chara_no = _support_chara_no }, _success);

    // ---- teams --------------------------------------------------------------------------------------------------

    public void TeamMission(OrderedDictionary<string, CharaTeamMissionData> _u_chara_team_mission, Action<CommonData> _success,
        Action<string> _failed) =>
        SaveTeams(new TeamMissionRequestBodyData { u_chara_team_mission = _u_chara_team_mission }, true, _success, _failed);

    public void TeamPvP(OrderedDictionary<string, CharaTeamPvPData> _u_chara_team_pvp, Action<CommonData> _success,
        Action<string> _failed) =>
        SaveTeams(new TeamPvPRequestBodyData { u_chara_team_pvp = _u_chara_team_pvp }, false, _success, _failed);

    public void TeamRtPvP2(OrderedDictionary<string, CharaTeamLeagueData> _u_chara_team_rtpvp2, Action<CommonData> _success,
        Action<string> _failed) =>
        SaveTeams(new TeamLeague2RequestBodyData { u_chara_team_rtpvp2 = _u_chara_team_rtpvp2 }, true, _success, _failed);

    /// <summary>Saves teams. The pages have already changed them in the player's record, so the answer contains nothing to store.</summary>
    private void SaveTeams(RequestBody<CommonData> request, bool isPlayAction, Action<CommonData> _success, Action<string> _failed) =>
        Send(request, (answer, result) =>
        {
            if (result == Success && isPlayAction) ed.SetPlayAction(() => _success(answer));
            else if (result is Success or ResourceError) _success(answer);
            else _failed("");
        });
}

[Offered]
public partial class NetworkManager
{
    public void TeamRtPvP(OrderedDictionary<string, CharaTeamLeagueData> _u_chara_team_rtpvp, Action<CommonData> _success,
        Action<string> _failed) =>
        SaveTeams(new TeamLeagueRequestBodyData { u_chara_team_rtpvp = _u_chara_team_rtpvp }, true, _success, _failed);

    public ResCharaAwake charaAwakeData { get; set; }
    public ResCharaAwakeMaterial charaAwakeMaterialData { get; set; }
    public ResSale saleData { get; set; }
    public void ResetGrowthData() => growthData = null;
}
