using Net;
using static CommonManager;
using static ExternalData;
using static GameConfig;
using static TransitMode;

/// <summary>Reports league battles that were interrupted. They count as lost, unless they were already decided.</summary>
public partial class DownLoaderPageManager
{
    /// <summary>Collects the reward for the player's title, which may still be due after the league has closed.</summary>
    private static void StartCheckTitleReward(Action next) => nm.RtPvP2CheckTitleReward(answer =>
    {
        if (!NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) return;
        if (ed.isExistOpenLeague) ed.ChangeSeasonLeagueMatchingPoint();
        next();
    });

    /// <summary>A lost battle always counts as disconnected, whatever the player had chosen.</summary>
    private static (LeagueResultType result, LeagueGiveupType giveup) TakeOutcome()
    {
        var kept = ed.userInfo.opponentPlayerData;
        var result = kept.leagueResultType == 0 ? LeagueResultType.Lose : (LeagueResultType)kept.leagueResultType;
        bool isLost = result == LeagueResultType.Lose;
        ed.leagueResultData = ed.GetLeagueResultData(result, isLost);
        return (result, isLost ? LeagueGiveupType.Disconnect : (LeagueGiveupType)kept.giveupType);
    }

    private static void ExecuteRTPvPResult()
    {
        var player = ed.userInfo;
        if (player.opponentPlayerData.leagueResultType == 0 && player.opponentPlayerData.seasonId != ed.getCurrentLeagueSeasonId)
        {
            cm.OpenConfirmDialog(ConfirmDialogType.UpdateSeason_AppStart, static close =>
            {
                close();
                ed.DeleteLeagueResultData();
                StartCheckTitleReward(ToHome);
            });
            return;
        }
        var (turn, combo) = (player.opponentPlayerData.turn, player.opponentPlayerData.combo);
        var (result, giveup) = TakeOutcome();
        nm.RtPvP2Result(player.hash, (uint)result, (uint)giveup, turn, combo, ed.GetLeagueResultInfo(true), answer =>
        {
            if (!IsLeagueOk(answer)) return;
            if (player.rtpvp2Data == null) StartCheckTitleReward(ToHome);
            else getOpponentAndToLeagueResult();
        });
    }

    private static void ReportFriendBattle()
    {
        ed.isFriendBattle = true;
        var (result, giveup) = TakeOutcome();
        nm.RtPvP2PracticeResult(ed.userInfo.hash, (uint)result, (uint)giveup, answer =>
        {
            if (!IsLeagueOk(answer)) return;
            ed.myLeagueTeam = LeagueTeam.ConvertLeagueTeamData(ed);
            ed.myLeagueTeam.seasonId = ed.selectedSeasonId;
            ed.isExistFriendBattleInterruptData = true;
            getOpponentAndToLeagueResult();
        });
    }

    /// <summary>
    /// Returns whether there is a result to show. There is none if the server has received it before and only its answer was lost, or if the opponent never
    /// joined.
    /// </summary>
    private static bool IsLeagueOk(CommonData answer)
    {
        if (answer.status_code != (int)StatusCode.ConflictGuest) return NetworkManager.IsLeagueResponseOk((StatusCode)answer.status_code, false, false);
        StartCheckTitleReward(ToHome);
        return false;
    }

    /// <summary>Loads the opponent, who is shown with the result.</summary>
    private static void getOpponentAndToLeagueResult()
    {
        var opponent = ed.userInfo.opponentPlayerData.Clone();
        ed.DeleteLeagueResultData();
        if (!opponent.isExistPlayerData || ed.SetComputerOpponent(opponent.opponentId)) toLeagueResult();
        else nm.Detail(opponent.opponentId, answer =>
        {
            if (!NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) return;
            ed.otherLeagueTeam = new();
            if (nm.detailData.player_detail_list?.Values.FirstOrDefault() is { } player) ed.otherLeagueTeam = new()
            {
                playerID = player.player_id, playerName = player.player_name, playerRank = player.player_rank, titlePoint = player.rtpvp2_title_pt,
                titleId = player.rtpvp2_title_id, frameId = player.rtpvp2_frame_id, teamCharacters = [opponent.GetCharaData()],
            };
            toLeagueResult();
        });
    }

    private static void toLeagueResult()
    {
        if (!Scenes.Exists(nameof(SceneList.SceneLeagueResult))) ToHome();
        else if (!ed.leagueResultData.isDisconect) Show();
        else cm.OpenConfirmDialog(ConfirmDialogType.LeagueBrokenOff, static close =>
        {
            close();
            Show();
        });

        static void Show() => sm.Go(ed.leagueResultData.battleKind switch
        {
            LeagueBattleKind.TutorialBattle => LeagueResult_TutorialBattle,
            LeagueBattleKind.FriendBattle => LeagueResult_FriendBattle,
            _ => LeagueResult_PlayerRankExp,
        });
    }
}
