using Net;

/// <summary>
/// The first league. Players only see its world rankings: among friends, around the player and of past cycles. The developers' desk also loads the player's
/// record.
/// </summary>
public partial class NetworkManager
{
    public void RtPvPTop(uint _rtpvp_id, bool _isDeleteHash, Action<CommonData> _success) =>
        AskLeague(new RtPvPTopRequestBodyData { rtpvp_id = _rtpvp_id }, _success, static answer => ed.SetLeaguePlayerData(answer.u_rtpvp));

    public void RtPvPRRankingAround(uint _rtpvp_id, Action<CommonData> _success) =>
        AskLeague(new RtPvPRRankingAroundBodyData { rtpvp_id = _rtpvp_id }, _success, answer => ed.rRankingAroundList = Today(answer.ranking_list));

    public void RtPvPRRankingFriend(uint _rtpvp_id, Action<CommonData> _success) =>
        AskLeague(new RtPvPRRankingFriendBodyData { rtpvp_id = _rtpvp_id }, _success, answer => ed.rRankingFriendList = Today(answer.ranking_list));

    public void RtPvPRRankingLog(Action<CommonData> _success, uint _rtpvp_id) =>
        AskLeague(new RtPvPRRankingLogBodyData { rtpvp_id = _rtpvp_id }, _success, answer => ed.rRankigLog = Today(answer.ranking_list));

    private static OrderedDictionary<string, RtPvP2RankingData> Today(OrderedDictionary<string, RtPvPRankingData> ranking) =>
        new(ranking.Select(static player => KeyValuePair.Create(player.Key, player.Value.ToRtPvP2())));

    public void RtPvPRankingLogList(Action<CommonData> _success) =>
        AskLeague(new RtPvPRankingLogListBodyData(), _success, answer => ed.rRankigLogList = answer.m_rtpvp_list);
}

[Offered]
public partial class NetworkManager
{
    public void RtPvPStartHost(uint _rtpvp_id, ulong _opponent_player_id, string _hash, Action<CommonData> _success, Action _exitScene) =>
        AskLeague(new RtPvPStartHostRequestBodyData { rtpvp_id = _rtpvp_id, opponent_player_id = _opponent_player_id, hash = _hash },
            _success, BeginLeagueBattleAsHost, _exitScene: _exitScene);

    public void RtPvPStartGuest(uint _rtpvp_id, Action<CommonData> _success) =>
        AskLeague(new RtPvPStartGuestRequestBodyData { rtpvp_id = _rtpvp_id }, _success, _ => BeginLeagueBattle());

    public void RtPvPPracticeStartHost(ulong _opponent_player_id, string _hash, Action<CommonData> _success, Action _exitScene) =>
        AskLeague(new RtPvPPracticeStartHostRequestBodyData { opponent_player_id = _opponent_player_id, hash = _hash },
            _success, BeginLeagueBattleAsHost, _exitScene: _exitScene);

    public void RtPvPPracticeStartGuest(Action<CommonData> _success) =>
        AskLeague(new RtPvPPracticeStartGuestRequestBodyData(), _success, _ => BeginLeagueBattle());

    public void RtPvPResult(string _hash, uint _result, uint _giveup_type, uint _turn, uint _cattack, string _result_info,
        Action<CommonData> _success) =>
        AskLeague(new RtPvPResultRequestBodyData
        {
            hash = _hash, result = _result, giveup_type = _giveup_type, turn = _turn, cattack = _cattack, result_info = _result_info,
        }, _success, null, _ => ed.DeleteLeagueSaveData());

    public void RtPvPPracticeResult(string _hash, uint _result, uint _giveup_type, Action<CommonData> _success) =>
        AskLeague(new RtPvPPracticeResultRequestBodyData { hash = _hash, result = _result, giveup_type = _giveup_type }, _success,
            _ => ed.DeleteLeagueResultData(), _ => ed.DeleteLeagueSaveData());

    public void RtPvPCheckTitleReward(Action<CommonData> _success) =>
        AskLeague(new RtPvPCheckTitleRewardRequestBodyData(), _success);

    public void RtPvPLogCurrent(uint _rtpvp_id, Action<CommonData> _success) =>
        AskLeague(new RtPvPLogCurrentBodyData { rtpvp_id = _rtpvp_id }, _success);

    public void RtPvPPracticeLogCurrent(Action<CommonData> _success) => AskLeague(new RtPvPPracticeLogCurrentBodyData(), _success,
        answer => KeepPractice(answer.win_count, answer.lose_count, answer.draw_count));

    public void RtPvPRRankingTotal(uint _rtpvp_id, Action<CommonData> _success) =>
        AskLeague(new RtPvPRRankingTotalBodyData { rtpvp_id = _rtpvp_id }, _success);

    public void RtPvPTRankingTotal(uint _rtpvp_id, uint _title_id, Action<CommonData> _success) =>
        AskLeague(new RtPvPTRankingTotalBodyData { rtpvp_id = _rtpvp_id, title_id = _title_id }, _success);

    public void RtPvPTRankingAround(uint _rtpvp_id, uint _title_id, Action<CommonData> _success) =>
        AskLeague(new RtPvPTRankingAroundBodyData { rtpvp_id = _rtpvp_id, title_id = _title_id }, _success);
}
