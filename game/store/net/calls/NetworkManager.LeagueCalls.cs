using Net;
using static NetworkManager.ResponseType;

/// <summary>The league: standings, battles against other players, results and logs.</summary>
public partial class NetworkManager
{
    /// <summary>Sends a request of the league. Notices never repeat it, since the league's pages and opponents depend on the time.</summary>
    /// <param name="refused">Called if the server refuses the request.</param>
    private void AskLeague<T>(RequestBody<T> request, Action<CommonData> _success, Action<T> store = null, Action<T> refused = null,
        Action _exitScene = null, bool hearsOfUpdates = false) where T : CommonData, new() => new Call<T>(this, request, (answer, result) =>
    {
        if (result == Success && !Keep(answer, store)) return;
        if (result == ResourceError) refused?.Invoke(answer);
        if (result is Success or ResourceError || result == GameDataUpdate && hearsOfUpdates) _success(answer);
    })
    {
        reduce = (answer, _) => IsRequestOK(answer, null, _exitScene, false),
    }.Begin();

    public void RtPvP2Top(uint _rtpvp2_id, bool _isDeleteHash, Action<CommonData> _success) =>
        AskLeague(new RtPvP2TopRequestBodyData { rtpvp2_id = _rtpvp2_id }, _success,
        answer => SetData(answer, _isDeleteHash),
        answer =>
        {
            if (answer.status_code == (int)StatusCode.ServiceUnavailableRtpvp2Portion) SetData(answer, _isDeleteHash);
        }, hearsOfUpdates: true);

    /// <summary>Loads only the ranks and final counts.</summary>
    public void RtPvP2TopLight(uint _rtpvp2_id, bool _isDeleteHash, Action<CommonData> _success) =>
        AskLeague(new RtPvP2TopLightRequestBodyData { rtpvp2_id = _rtpvp2_id }, _success, answer =>
        {
            ed.SetLeagueLightData(answer.u_rtpvp2_light ?? new());
            ed.SetLeagueMatchingPoint();
            if (_isDeleteHash) ed.DeleteAllLeagueResultData();
            ed.userInfo.Save();
        }, hearsOfUpdates: true);

    private void SetData(ResRtPvP2Top answer, bool isDeleteHash)
    {
        if (answer.u_rtpvp2 is { Count: > 0 }) ed.u_rtpvp = answer.u_rtpvp2;
        (ed.selectedSeasonId, ed.isChangeLeagueSeason) = (ed.getCurrentLeagueSeasonId, false);
        ed.selectedCycleId = ed.getOpenLeagueCycleId;
        ed.selectedSeasonType = ed.GetCurrentLeagueSeasonType(ed.getLeagueOpenData);
        ed.userInfo.UpdateLeagueInfo(ed.u_rtpvp);
        overlay?.AllowFriendRequest();
        ed.SetCurrentSpecialRules();
        ed.SetLeagueMatchingPoint();
        if (isDeleteHash) ed.DeleteAllLeagueResultData();
        ed.userInfo.Save();
    }

    // ---- battles ------------------------------------------------------------------------------------------------

    public void RtPvP2Matching(uint _rtpvp2_id, uint _season_id, RtPvP2MatchingStatus _result, Action<CommonData> _success) =>
        AskLeague(new RtPvP2MatchingRequestBodyData { rtpvp2_id = _rtpvp2_id, season_id = _season_id, result = (byte)_result }, _success);

    public void RtPvP2StartHost(uint _rtpvp2_id, uint _season_id, ulong _opponent_player_id, string _hash, Action<CommonData> _success,
        Action _exitScene) =>
        AskLeague(new RtPvP2StartHostRequestBodyData
        {
            rtpvp2_id = _rtpvp2_id, season_id = _season_id, opponent_player_id = _opponent_player_id, hash = _hash,
        }, _success, BeginLeagueBattleAsHost, _exitScene: _exitScene);

    public void RtPvP2StartGuest(uint _rtpvp2_id, uint _season_id, Action<CommonData> _success) =>
        AskLeague(new RtPvP2StartGuestRequestBodyData { rtpvp2_id = _rtpvp2_id, season_id = _season_id }, _success, _ =>
            BeginLeagueBattle());

    public void RtPvP2PracticeStartHost(uint _rtpvp2_id, ulong _opponent_player_id, string _hash, Action<CommonData> _success,
        Action _exitScene) =>
        AskLeague(new RtPvP2PracticeStartHostRequestBodyData
        {
            rtpvp2_id = _rtpvp2_id, opponent_player_id = _opponent_player_id, hash = _hash,
        }, _success, answer =>
        {
            SetAPIFinishDate(answer);
            BeginLeagueBattle(isPractice: true);
        }, _exitScene: _exitScene);

    public void RtPvP2PracticeStartGuest(uint _rtpvp2_id, Action<CommonData> _success) =>
        AskLeague(new RtPvP2PracticeStartGuestRequestBodyData { rtpvp2_id = _rtpvp2_id }, _success, _ => BeginLeagueBattle(isPractice: true));

    public void RtPvP2Result(string _hash, uint _result, uint _giveup_type, uint _turn, uint _cattack, string _result_info,
        Action<CommonData> _success) =>
        AskLeague(new RtPvP2ResultRequestBodyData
        {
            hash = _hash, result = _result, giveup_type = _giveup_type, turn = _turn, cattack = _cattack, result_info = _result_info,
        }, _success, answer =>
        {
            (ed.win_result_info, ed.draw_result_info, ed.lose_result_info) = (answer.win_result_info, answer.draw_result_info,
                answer.lose_result_info);
            ed.u_rtpvp = answer.u_rtpvp2;
            ed.SetRtPvP2Data(answer.u_status, false);
            ed.leagueResultData?.SetTokkouData(answer.sa_correction_title_pt, answer.sa_correction_ranking_pt,
                answer.sa_correction_jewel_special);
            ed.userInfo.UpdateLeagueInfo(answer.u_rtpvp2);
            BattleInterruptedData.ResetReport(); // until now, a restart would have reported the result again
            overlay?.AllowFriendRequest();
            ed.userInfo.Save();
            ed.DeleteLeagueResultData();
        }, _ => ed.DeleteLeagueSaveData());

    public void RtPvP2PracticeResult(string _hash, uint _result, uint giveup_type, Action<CommonData> _success) =>
        AskLeague(new RtPvP2PracticeResultRequestBodyData { hash = _hash, result = _result, giveup_type = giveup_type }, _success, _ =>
        {
            ed.DeleteLeagueResultData();
            overlay?.AllowFriendRequest();
        }, _ => ed.DeleteLeagueSaveData());

    /// <summary>Stores the player's standing and that a result is due. A battle that was interrupted is reported at the next start.</summary>
    /// <param name="isPractice">Whether friends practise. Then a result is only due when both have reached the field.</param>
    private static void BeginLeagueBattle(bool isPractice = false)
    {
        ed.userInfo.rtpvp2Data = ed.selectedLeaguePlayerLeagueData?.Clone() ?? new();
        ed.userInfo.isMatchingHash = !isPractice;
        ExternalData.ClaimMatch();
        ed.userInfo.leagueSeasonType = (int)ed.selectedSeasonType;
        ed.userInfo.Save();
    }

    private void BeginLeagueBattleAsHost(CommonData answer)
    {
        SetAPIFinishDate(answer);
        BeginLeagueBattle();
    }

    // ---- rankings and logs --------------------------------------------------------------------------------------

    public void RtPvP2CheckTitleReward(Action<CommonData> _success) =>
        AskLeague(new RtPvP2CheckTitleRewardRequestBodyData(), _success);

    public void RtPvP2RRankingTotal(uint _rtpvp_id, Action<CommonData> _success) =>
        AskLeague(new RtPvP2RRankingTotalBodyData { rtpvp2_id = _rtpvp_id }, _success, answer =>
            ed.rRankingTotalList = answer.ranking_list);

    public void RtPvP2RRankingLog(uint _rtpvp2_id, Action<CommonData> _success) =>
        AskLeague(new RtPvP2RRankingLogBodyData { rtpvp2_id = _rtpvp2_id }, _success, answer =>
        {
            resRtPvP2RRankingLog = answer;
            ed.rtPvP2RRankingLogDataList = answer.ranking_list;
        });

    public void RtPvP2TRankingTotal(uint _rtpvp_id, uint _title_id, Action<CommonData> _success) =>
        AskLeague(new RtPvP2TRankingTotalBodyData { rtpvp2_id = _rtpvp_id, title_id = _title_id }, _success, answer =>
            ed.tRankingTotalList = answer.ranking_list);

    public void RtPvP2TRankingAround(uint _rtpvp2_id, uint _title_id, Action<CommonData> _success) =>
        AskLeague(new RtPvP2TRankingAroundBodyData { rtpvp2_id = _rtpvp2_id, title_id = _title_id }, _success, answer =>
            ed.tRankingAroundList = answer.ranking_list);

    public void RtPvP2LogCurrent(uint _rtpvp2_id, Action<CommonData> _success) =>
        AskLeague(new RtPvP2LogCurrentBodyData { rtpvp2_id = _rtpvp2_id }, _success, answer => ed.logListCurrent = answer.log_list);

    public void RtPvP2PracticeLogCurrent(Action<CommonData> _success) =>
        AskLeague(new RtPvP2PracticeLogCurrentBodyData { rtpvp2_id = ed.selectedCycleId }, _success, answer =>
        {
            KeepPractice(answer.win_count, answer.lose_count, answer.draw_count);
            ed.logListFriendBattle = answer.log_list;
        });

    public void RtPvP2LogPast(Action<CommonData> _success) => AskLeague(new RtPvP2LogPastBodyData(), _success, answer =>
    {
        resRtPvP2LogPast = answer;
        ed.logListPast = answer.log_list;
    });

    public void RtPvP2LogPastDetail(uint _rtpvp2_id, Action<CommonData> _success) =>
        AskLeague(new RtPvP2LogPastDetailBodyData { rtpvp2_id = _rtpvp2_id }, _success, answer =>
        {
            resRtPvP2LogPastDetail = answer;
            (ed.rtPvP2LogPrelimPastDetailData, ed.rtPvP2LogFinalPastDetailData) = (answer.prelim_league, answer.final_league);
        });

    private static void KeepPractice(uint wins, uint losses, uint draws) =>
        (ed.u_rtpvpPractice.win_count, ed.u_rtpvpPractice.lose_count, ed.u_rtpvpPractice.draw_count) = (wins, losses, draws);
}

[Offered]
public partial class NetworkManager
{
    public ResRtPvP2LogPast resRtPvP2LogPast { get; set; }
    public ResRtPvP2RRankingLog resRtPvP2RRankingLog { get; set; }
    public ResRtPvP2LogPastDetail resRtPvP2LogPastDetail { get; set; }
}
