using Net;
using static UserInfo;

/// <summary>The player's numbers in the open league, and the data for the result of a battle.</summary>
public partial class ExternalData
{
    private RtPvP2Data league => selectedLeaguePlayerLeagueData;

    public uint selectedLeagueWinCount => league?.win_count ?? 0u;

    public uint selectedLeagueLoseCount => league?.lose_count ?? 0u;

    public uint selectedLeagueDrawCount => league?.draw_count ?? 0u;

    public uint selectedLeagueTotalMatchCount => selectedLeagueWinCount + selectedLeagueLoseCount + selectedLeagueDrawCount;

    public uint selectedLeagueWinningStreak => league?.wins_count ?? 0u;

    public uint selectedLeagueLosingStreak => league?.loses_count ?? 0u;

    public uint selectedLeagueRank => league?.ranking ?? 0;

    // ---- the end of a battle ------------------------------------------------------------------------------------

    /// <summary>Uses the standing at the beginning of the battle, since a new league may have begun meanwhile.</summary>
    public LeagueResultData GetLeagueResultData(GameConfig.LeagueResultType result, bool isDisconnected)
    {
        resultOpponentFriendData = null;
        var kind = isFriendBattle ? LeagueBattleKind.FriendBattle
            : isCompleteLeagueTutorialBattle ? LeagueBattleKind.Normal : LeagueBattleKind.TutorialBattle;
        var before = userInfo.rtpvp2Data ?? new();
        return new(result, kind, (RTPvPChampSeasonData.SeasonType)userInfo.leagueSeasonType, isDisconnected, before.ranking_pt,
            Math.Min(getPlayerLeaguePoint, MostPoints), before.title_pt, before.ranking, before.title_id);
    }

    /// <summary>Returns the numbers of the battle, for the server.</summary>
    /// <param name="isUseCache">Whether the program was closed since the battle, so that the stored numbers are used.</param>
    public string GetLeagueResultInfo(bool isUseCache)
    {
        if (isUseCache)
        {
            ReflectTotalDamage();
            BattleInterruptedData.ReflectReport(ref leagueBattleReport);
        }
        var report = leagueBattleReport ?? new();
        var (to, from) = (damageTo, damageFrom);
        var texts = new List<string> { "2", $"{(report.isHost ? to : from)}", $"{(report.isHost ? from : to)}", $"{report.deadUnit_Player}",
            $"{report.deadUnit_Opponent}" };
        report.MostPlayer(texts);
        return string.Join(',', texts);
    }

    /// <summary>Returns the opponent in the form that the player's record stores.</summary>
    public OpponentPlayerData GetOpponentPlayerData()
    {
        var opponent = new OpponentPlayerData(selectedCycleId)
        {
            seasonId = selectedSeasonId, titleId = otherLeagueTeam.titleId, frameId = otherLeagueTeam.frameId, titlePoint = otherLeagueTeam.titlePoint,
            opponentId = otherLeagueTeam.playerID,
        };
        if (isExistOtherLeagueTeam) opponent.SetCharaData(otherLeagueTeam.teamCharacters[0]);
        return opponent;
    }

    // ---- data from the server -----------------------------------------------------------------------------------

    public void ClearLeagueExternalDataEveryTime()
    {
        leagueFriendBattleRecordMatchingInfos.Clear();
        leagueRecordMatchingInfos.Clear();
        leagueRankingWorldRecordInfos.Clear();
    }
}

[Offered]
public partial class ExternalData
{
    public uint selectedLeagueRankPoint => league?.ranking_pt ?? 0;

    public uint leagueStamina => status == null ? 0 : status.league_energy + status.league_energy_over;

    public RtPvP2Data GetLeagueInfo(RTPvPChampCycleData cycle) => cycle == null ? null : GetPlayerLeagueData(cycle.cycleId);

    /// <summary>The time until the next point, in minutes and seconds. Empty if the energy is full.</summary>
    public string leagueStaminaRecoveryTimeText
    {
        get
        {
            if (leagueStamina >= GameConfig.LEAGUE_STAMINA_MAX) return "";
            int seconds = userInfo.UpdateLeagueStamina();
            return GetLanguageData("system_627", $"{seconds / 60 % 60:00}:{seconds % 60:00}");
        }
    }

    public void ClearLeagueNetData()
    {
        (m_rtpvp_open, u_rtpvp, u_rtpvpPractice) = (new(), new(), new());
        (logListCurrent, logListPast, rRankigLogList, rRankigLog) = (new(), new(), new(), new());
        (rRankingTotalList, rRankingAroundList, rRankingFriendList, tRankingTotalList, tRankingAroundList) = (new(), new(), new(), new(), new());
        (win_result_info, draw_result_info, lose_result_info) = (new(), new(), new());
    }
}
