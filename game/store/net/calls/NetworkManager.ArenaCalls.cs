using Net;
using static NetworkManager.ResponseType;

/// <summary>The arena. Rankings and opponents change slowly, so they are only reloaded after some time.</summary>
public partial class NetworkManager
{
    public const int MinPvPUpdateTime = 600, MinPvPOpponentSelect = 3;
    public const int RankingAroundUpdateTime = 60, RankingFriendUpdateTime = 60, RankingLogListUpdateTime = 60, RankingSelfUpdateTime = 60,
        RankingTotalUpdateTime = 60;

    private int new_pvp_update_time, ranking_around_update_time, ranking_friend_update_time, ranking_log_list_update_time;
    private int ranking_self_update_time, ranking_total_update_time;
    private uint ranking_log_pvp_id = uint.MaxValue;

    public ResOpponentList opponentListData { get; private set; }
    public ResPvPStart pvpStartData { get; set; }
    public ResRankingTotal rankingTotalData { get; set; }
    public ResRankingTotal rankingAroundData { get; set; }
    public ResRankingFriend rankingFriendData { get; set; }
    public ResRankingLogList rankingLogListData { get; set; }
    public ResRankingLog rankingLogData { get; set; }

    public bool CheckUpdatePvPOpponentList() =>
        !(opponentListData?.opponent_list?.Count >= MinPvPOpponentSelect) || IsOlder(new_pvp_update_time, MinPvPUpdateTime);
    public bool CheckRankingAroundUpdateTime() => IsOlder(ranking_around_update_time, RankingAroundUpdateTime);
    public bool CheckRankingFriendUpdateTime() => IsOlder(ranking_friend_update_time, RankingFriendUpdateTime);
    public bool CheckRankingLogListUpdateTime() => IsOlder(ranking_log_list_update_time, RankingLogListUpdateTime);
    public bool CheckRankingSelfUpdateTime() => IsOlder(ranking_self_update_time, RankingSelfUpdateTime);
    public bool CheckRankingTotalUpdateTime() => IsOlder(ranking_total_update_time, RankingTotalUpdateTime);

    /// <summary>The past round whose ranking was loaded last.</summary>
    public PvPLogListData rankingLogRound => rankingLogListData?.m_pvp?.GetValueOrDefault($"{ranking_log_pvp_id}");

    /// <summary>Whether the ranking of a past round has to be loaded. It never changes afterwards.</summary>
    public bool CheckRankingLog(uint pvp_id) => pvp_id != ranking_log_pvp_id;

    // Update methods mark data as just received, Reset methods let it be loaded again.
    public void UpdatePvPOpponentListTime() => new_pvp_update_time = TimeUtility.GetNowTime();
    public void ResetUpdatePvPOpponentListTime() => new_pvp_update_time = 0;
    public void UpdateRankingAroundUpdateTime() => ranking_around_update_time = TimeUtility.GetNowTime();
    public void ResetRankingAroundUpdateTime() => ranking_around_update_time = 0;
    public void UpdateRankingFriendUpdateTime() => ranking_friend_update_time = TimeUtility.GetNowTime();
    public void ResetRankingFriendUpdateTime() => ranking_friend_update_time = 0;
    public void UpdateRankingLogListUpdateTime() => ranking_log_list_update_time = TimeUtility.GetNowTime();
    public void UpdateRankingSelfUpdateTime() => ranking_self_update_time = TimeUtility.GetNowTime();
    public void ResetRankingSelfUpdateTime() => ranking_self_update_time = 0;
    public void UpdateRankingTotalUpdateTime() => ranking_total_update_time = TimeUtility.GetNowTime();
    public void ResetRankingTotalUpdateTime() => ranking_total_update_time = 0;
    public void UpdateRankingLog(uint pvp_id) => ranking_log_pvp_id = pvp_id;

    public void PvPTop(Action<CommonData> _success) => Send(new PvPTopBodyData(), (answer, result) =>
    {
        if (result == Success)
        {
            pvpTopData = answer;
            if (answer.u_pvp != null) ed.UpdatePvPPlayerData(answer.u_pvp, (int)answer.ranking);
        }
        if (result is Success or GameDataUpdate or ResourceError) _success(answer);
    });

    public void OpponentList(Action<CommonData> _success) => Ask(new OpponentListRequestBodyData(), _success, answer =>
    {
        UpdatePvPOpponentListTime();
        opponentListData = answer;
        ed.userInfo.SavePvPRanking((int)answer.ranking);
        ed.userInfo.Save();
    });

    /// <summary>Starts a battle. If that fails, it isn't repeated automatically, since the player may choose another opponent.</summary>
    public void PvPStart(uint _pvp_id, ulong _opponent_player_id, uint[] _camp_pvp_ids, Action<CommonData> _success) =>
        new Call<ResPvPStart>(this, new PvPStartRequestBodyData
        {
            pvp_id = _pvp_id, opponent_player_id = _opponent_player_id, camp_pvp_ids = _camp_pvp_ids,
        }, (answer, result) =>
        {
            if (result == Success && !Keep(answer, BeginArenaBattle)) return;
            if (result is Success or ResourceError) _success(answer);
        })
        {
            reduce = (answer, _) => IsRequestOK(answer, static () => { }, false),
        }.Begin();

    private void BeginArenaBattle(ResPvPStart answer)
    {
        ResetUpdatePvPOpponentListTime();
        ResetRankingTotalUpdateTime();
        ResetRankingFriendUpdateTime();
        ResetRankingAroundUpdateTime();
        ResetRankingSelfUpdateTime();
        pvpStartData = answer;
        ed.userInfo.hash = answer.hash;
        SetAPIFinishDate(answer);
        ed.missionId = ExternalData.ArenaMission;
        ed.userInfo.Save();
        var opponent = ed.PvPOopponentData;
        KeepParty(ed.getCurrentPvPTeamAddFriendCharaDatas, battle =>
        {
            battle.enemyPlayerName = opponent.player_name;
            battle.startEnemies = [.. ed.getPvPOpponentTeam];
            battle.phantomId = ed.IsPhantomDataId((long)opponent.player_id) ? opponent.player_id : 0;
        });
    }

    /// <summary>Reports the result of a battle. The battle ends for the client as soon as the server has answered, even if the result is refused.</summary>
    public void Result(string _hash, uint _win_lose, int _damage_to, int _damage_from, short _turn, Action<CommonData> _success) =>
        Send(new PvPResultRequestBodyData
        {
            hash = _hash, win_lose = _win_lose, damage_to = _damage_to, damage_from = _damage_from, turn = _turn,
        }, (answer, result) =>
        {
            if (result == Success) KeepArenaResult(answer, _win_lose);
            if (result is Success or ResourceError or GameDataUpdate or NetworkError) ed.userInfo.ClearMissionHash(true);
            if (result is Success or ResourceError) _success(answer);
        });

    private void KeepArenaResult(ResPvPResult answer, uint winLose)
    {
        pvpResultData = answer;
        ed.UpdatePvPPlayerData(answer.u_pvp, (int)answer.ranking);
        uint arena = ed.getOpenPvPId;
        ed.pvpResultData = new(winLose, answer.get_pvp_point, [.. ed.getCurrentPvPTeamCharaDatas],
            answer.u_pvp?.GetValueOrDefault($"{arena}") ?? new(),
            ed.GetPvPData(arena)?.floorMax ?? 0, answer.pvp_floor_event_info, answer.sa_correction_pvp_point,
            answer.phantom_win_event_info);
        ed.userInfo.SavePvPRanking((int)answer.ranking);
    }

    // ---- rankings -----------------------------------------------------------------------------------------------

    public void RankingTotal(uint _pvp_id, Action<CommonData> _success) =>
        Ask(new RankingTotalRequestBodyData { pvp_id = _pvp_id }, _success, answer =>
        {
            UpdateRankingTotalUpdateTime();
            rankingTotalData = answer;
        });

    public void RankingAround(uint _pvp_id, Action<CommonData> _success) =>
        Ask(new RankingAroundRequestBodyData { pvp_id = _pvp_id }, Noted(UpdateRankingAroundUpdateTime, _success), answer => rankingAroundData = answer);

    public void RankingFriend(uint _pvp_id, Action<CommonData> _success) =>
        Ask(new RankingFriendRequestBodyData { pvp_id = _pvp_id }, _success, answer =>
        {
            UpdateRankingFriendUpdateTime();
            rankingFriendData = answer;
        });

    public void RankingSelf(uint _pvp_id, Action<CommonData> _success) =>
        Ask(new RankingSelfRequestBodyData { pvp_id = _pvp_id }, Noted(UpdateRankingSelfUpdateTime, _success), answer =>
        {
            rankingSelfData = answer;
            ed.userInfo.SavePvPRanking((int)answer.ranking);
            ed.userInfo.Save();
        });

    public void RankingLogList(Action<CommonData> _success) =>
        Ask(new RankingLogListRequestBodyData(), Noted(UpdateRankingLogListUpdateTime, _success), answer => rankingLogListData = answer);

    /// <summary>Adds a timestamp to a callback, so that a refused request isn't repeated too early, either.</summary>
    private static Action<CommonData> Noted(Action note, Action<CommonData> then) => answer =>
    {
        note();
        then?.Invoke(answer);
    };

    public void RankingLog(uint _pvp_id, Action<CommonData> _success) =>
        Ask(new RankingLogRequestBodyData { pvp_id = _pvp_id }, _success, answer =>
        {
            rankingLogData = answer;
            UpdateRankingLog(_pvp_id);
        });
}

[Offered]
public partial class NetworkManager
{
    public void ResetRankingLogListUpdateTime() => ranking_log_list_update_time = 0;

    public ResPvPResult pvpResultData { get; set; }
    public ResRankingSelf rankingSelfData { get; set; }
}
