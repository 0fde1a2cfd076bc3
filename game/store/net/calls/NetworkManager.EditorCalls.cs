using Net;
using static NetworkManager.ResponseType;

/// <summary>Changes the player's record on a server that allows it. The callback is called for every result.</summary>
public partial class NetworkManager
{
    /// <summary>Sends a change whose answer is the player's complete new record.</summary>
    private void Edit(RequestBody<ResPlayer> request, Action<CommonData> _success, Action<ResPlayer> store = null) =>
        Change(request, _success, answer =>
    {
        store?.Invoke(answer);
        ed.userInfo.playerData = answer;
        ed.userInfo.Save();
    });

    private void Change<T>(RequestBody<T> request, Action<CommonData> _success, Action<T> store = null) where T : CommonData, new() =>
        Send(request, (answer, result) =>
    {
        if (result == Success && !Keep(answer, store)) return;
        _success(answer);
    });

    public void AddBox(OrderedDictionary<string, EventInfoData> add_box_list, Action<CommonData> _success) =>
        Change(new AddBoxRequestBodyData { add_box_list = add_box_list }, _success);

    public void AddFriendRequest(Action<CommonData> _success) =>
        Change(new AddFriendRequestRequestBodyData(), _success, answer => friend_accept_count = answer.friend_accept_count);

    /// <param name="isAddItem">Whether the counts are added to what the player has.</param>
    public void ModCharaMaterial(OrderedDictionary<string, CharaMaterialData> mod_chara_material_list, bool isAddItem,
        Action<CommonData> _success)
    {
        if (isAddItem)
        {
            foreach (var (key, material) in mod_chara_material_list)
                material.num += PlayerData?.u_chara_material?.GetValueOrDefault(key)?.num ?? 0;
        }
        Edit(new ModCharaMaterialRequestBodyData { mod_chara_material_list = mod_chara_material_list }, _success);
    }

    public void ModMission(OrderedDictionary<string, Net.MissionData> add_mod_mission_list, Action<CommonData> _success) =>
        Edit(new ModMissionRequestBodyData { add_mod_mission_list = add_mod_mission_list }, _success, answer =>
        {
            ed.playerMissions.Clear();
            ed.SetMissionClearData(answer.u_mission, answer.u_mission_sub);
            ed.ApplyAllStageData();
        });

    public void ModPvPEnergy(uint pvp_energy, Action<CommonData> _success) =>
        Edit(new ModPvPEnergyRequestBodyData { pvp_energy = pvp_energy }, _success);

    public void AddChara(OrderedDictionary<string, EventInfoData> add_chara_list, Action<CommonData> _success) =>
        Edit(new AddCharaRequestBodyData { add_chara_list = add_chara_list }, _success);

    public void AddPlayerExp(uint add_player_exp, Action<CommonData> _success) =>
        Edit(new AddPlayerExpRequestBodyData { add_player_exp = add_player_exp }, _success);

    public void AddSupportPassive(uint[] add_friend_point_list, Action<CommonData> _success) =>
        Change(new AddSupportPassiveRequestBodyData { add_friend_point_list = add_friend_point_list }, _success);

    public void DelPlayer(Action<CommonData> _success) => Change(new DelPlayerRequestBodyData(), _success);

    public void ModChara(OrderedDictionary<string, CharaData> mod_chara_list, Action<CommonData> _success) =>
        Edit(new ModCharaRequestBodyData { mod_chara_list = mod_chara_list }, _success);

    public void ModCharaBook(OrderedDictionary<string, CharaBookData> add_mod_chara_book_list, Action<CommonData> _success) =>
        Edit(new ModCharaBookRequestBodyData { add_mod_chara_book_list = add_mod_chara_book_list }, _success);

    [Offered]
    public void ModFirstPlay(bool first_play_flag, Action<CommonData> _success) =>
        Edit(new ModFirstPlayRequestBodyData { first_play_flag = first_play_flag }, _success);

    public void ModGashaFreeCounter(uint counter, Action<CommonData> _success) =>
        Edit(new ModGashaFreeCounterRequestBodyData { counter = counter }, _success);

    public void ModGashaStepUpCount(uint stepup_count, Action<CommonData> _success) =>
        Edit(new ModGashaStepUpCountRequestBodyData { stepup_count = stepup_count }, _success);

    [Offered]
    public void ModGashaTicket(uint g_ticket_id, uint g_ticket_num, Action<CommonData> _success) =>
        Edit(new ModGashaTicketRequestBodyData { g_ticket_id = g_ticket_id, g_ticket_num = g_ticket_num }, _success);

    public void ModItem(uint type, uint num, Action<CommonData> _success) =>
        Edit(new ModItemRequestBodyData { type = type, num = num }, _success);

    public void ModLoginCount(uint login_total_count, uint login_continuity_count, Action<CommonData> _success) =>
        Change(new ModLoginCountRequestBodyData { login_total_count = login_total_count, login_continuity_count = login_continuity_count },
            _success);

    public void ModPlayerRank(uint player_rank, Action<CommonData> _success) =>
        Edit(new ModPlayerRankRequestBodyData { player_rank = player_rank }, _success);

    public void ModPvPPoint(uint pvp_id, uint pvp_point, Action<CommonData> _success) =>
        Edit(new ModPvPPointRequestBodyData { pvp_id = pvp_id, pvp_point = pvp_point }, _success);

    public void ModPvPWinLose(uint pvp_id, uint win_count, uint lose_count, Action<CommonData> _success) =>
        Edit(new ModPvPWinLoseRequestBodyData { pvp_id = pvp_id, win_count = win_count, lose_count = lose_count }, _success);

    public void ModRtPvP(uint rtpvp_id, uint win_count, uint lose_count, uint draw_count, uint wins_count, uint title_pt, uint title_id,
        uint ranking_pt, uint loses_count, byte benefit_flag, Action<CommonData> _success) =>
        Edit(new ModRtPvPRequestBodyData
        {
            rtpvp_id = rtpvp_id, win_count = win_count, lose_count = lose_count, draw_count = draw_count, wins_count = wins_count,
            title_pt = title_pt, title_id = title_id, ranking_pt = ranking_pt, loses_count = loses_count, benefit_flag = benefit_flag,
        }, _success);

    public void ModRtPvP2(uint rtpvp2_id, ushort win_count, ushort lose_count, ushort draw_count, ushort wins_count, ushort loses_count,
        uint title_pt, uint title_id, uint ranking_pt, byte rtpvp2_final_status, Action<CommonData> _success) =>
        Edit(new ModRtPvP2RequestBodyData
        {
            rtpvp2_id = rtpvp2_id, win_count = win_count, lose_count = lose_count, draw_count = draw_count, wins_count = wins_count,
            loses_count = loses_count, title_pt = title_pt, title_id = title_id, ranking_pt = ranking_pt,
            rtpvp2_final_status = rtpvp2_final_status,
        }, _success);

    public void ModShopiOSVerify511(byte force_511_flag, Action<CommonData> _success) =>
        Change(new ModShopiOSVerify511RequestBodyData { force_511_flag = force_511_flag }, _success);

    public void ModStamina(uint stamina, Action<CommonData> _success) =>
        Edit(new ModStaminaRequestBodyData { stamina = stamina }, _success);

    public void ModTutorial(uint tutorial_id, Action<CommonData> _success) =>
        Edit(new ModTutorialRequestBodyData { tutorial_id = tutorial_id }, _success);

    public void ResetGasha(Action<CommonData> _success) => Edit(new ResetGashaRequestBodyData(), _success);
}
