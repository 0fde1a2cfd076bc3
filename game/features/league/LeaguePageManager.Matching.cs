using Net;
using static CommonManager;
using static NetworkManager;
using static TransitMode;
using static UIManager;

/// <summary>Starts a match: saves the team, registers the search on the server, and begins it.</summary>
public partial class LeaguePageManager
{
    /// <summary>Whether a tap is being processed. Other taps are ignored until then.</summary>
    private bool isClickMatchingButton;

    /// <summary>The league's top page doesn't show the team, so players are asked before they fight with an incomplete one.</summary>
    public void OnClickMatching_MatchingButton() => AskAboutRoom(FindOpponent);

    private void AskAboutRoom(Action go)
    {
        if (page is League_BrigadeTeam or League_BrigadeTeamLocked || !ed.hasRoomInLeagueTeam) go();
        else cm.OpenCommonDialog(CommonDialogType.LeagueTeamHasRoom, close =>
        {
            close();
            go();
        }, static close => close());
    }

    private void FindOpponent() => OnClickMatching_Common(() => TellSearch(RtPvP2MatchingStatus.SearchStart, ToMatching1stTime, ReleaseTap));

    /// <summary>The button for friend battles on the top page.</summary>
    public void OnClickFriendBattle() => AskAboutRoom(() => OnClickMatching_Common(static () =>
    {
        ed.friendBattleInputId = "";
        sm.Go(League_SelectFriendBattle);
    }));

    /// <summary>Checks and saves the team before a search or a friend battle.</summary>
    private void OnClickMatching_Common(Action go)
    {
        if (page == League_BrigadeTeam && dataPageLeagueBrigadeTeam.rollListAdviser.isRollListStatic || ed.isMatched || sm.isTransiting
            || isClickMatchingButton) return;
        Play(SE_Type.SE_SELECT);
        if (!CheckLeagueOnButton(Transit_NONE)) return;
        if (ed.currentLeagueTeamCharaDatas.FirstOrDefault() == null)
        {
            if (page is League_BrigadeTeam or League_BrigadeTeamLocked) cm.OpenConfirmDialog(ConfirmDialogType.LocationMultiNoLeader, static close => close());
            else UIManager.AskForLeader(OnClickLeagueTop_BrigadeButton);
            return;
        }
        isClickMatchingButton = true;
        sm.SetTransitMaskCollider(true);
        OnDemandManager.OnDemand(OnDemandManager.OnDemandType.ToLeagueStartMatching, () =>
        {
            sm.SetTransitBackButton(false); // for the notices that may follow
            SaveTeams(go);
        });
    }

    private void ReleaseTap()
    {
        isClickMatchingButton = false;
        cm.SetTransitMaskCollider(false);
    }

    private void SaveTeams(Action saved)
    {
        if (!ed.ModifiedCharaTeamLeagueData()) saved();
        else nm.TeamRtPvP2(ed.userInfo.playerData.u_chara_team_rtpvp2, answer =>
        {
            if (IsLeagueResponseOk((StatusCode)answer.status_code, false, true))
            {
                ed.CacheCharaTeamLeagueData();
                ed.isMemberChange = false;
                ed.userInfo.Save();
                saved();
            }
            else ReleaseTap();
        }, _ => ReleaseTap());
    }

    private static void TellSearch(RtPvP2MatchingStatus status, Action accepted, Action refused = null) => nm.RtPvP2Matching(ed.selectedCycleId, ed.selectedSeasonId, status, answer =>
    {
        if (IsLeagueResponseOk((StatusCode)answer.status_code, false, false)) accepted();
        else refused?.Invoke();
    });

    // ---- search -------------------------------------------------------------------------------------------------

    private void ToMatching1stTime()
    {
        um.SetMatching1stTime();
        ToMatching(FrienfBattleMatchingMode.None);
    }

    /// <summary>Searches again, in a wider range.</summary>
    private void ToMatching2ndTime()
    {
        um.SetMatching2ndTime();
        ToMatching(FrienfBattleMatchingMode.None);
    }

    /// <summary>Selects the league's map and the player's team, and connects to the room server.</summary>
    public void ToMatching(FrienfBattleMatchingMode mode)
    {
        if (isSeasonOver) // a window was open when the season ended, so the player wasn't told
        {
            ReleaseTap();
            TellAndLeave(ConfirmDialogType.ReturnHomeForChangeSeason);
            return;
        }
        ed.SetLeagueMissionData();
        (ed.missionId, ed.paramMode) = (ed.selectedLeagueMissionId, GameConfig.BattleMode.League);
        (ed.myLeagueTeam, ed.otherLeagueTeam) = (DescribeTeam(), new());
        // Matches and missions use different keys.
        ed.SetMissionPlayMode(mode == FrienfBattleMatchingMode.None ? ExternalData.MissionPlayMode.League : ExternalData.MissionPlayMode.FriendBattle);
        ed.userInfo.Save();
        SaveTeams(() => ToLeagueMacthing(mode));
    }

    private static ExternalData.LeagueTeam DescribeTeam()
    {
        var members = ed.currentLeagueTeamCharaDatas;
        return new()
        {
            seasonId = ed.selectedSeasonId, playerID = ed.getPlayerId, playerName = ed.getPlayerName, playerRank = ed.getPlayerRank,
            titleId = ed.selectedLeagueTitleId, titlePoint = ed.selectedLeagueTitlePoint, frameId = ed.getFrameInfoData.frame_id,
            totalLevel = (uint)members.Sum(static member => member?.chara_level ?? 0),
            winningStreak = (int)ed.selectedLeagueWinningStreak - (int)ed.selectedLeagueLosingStreak,
            teamCharacters = [.. members],
        };
    }

    private void ToLeagueMacthing(FrienfBattleMatchingMode mode)
    {
        switch (mode)
        {
            case FrienfBattleMatchingMode.None when FindsComputer():
                ed.isFriendBattle = false;
                pageLeagueMatching.isAgainstComputer = true;
                sm.Go(League_Matching);
                break;
            case FrienfBattleMatchingMode.None when um.SetupBattleOkLeague(ed.selectedLeagueMatchingGroup):
                pageLeagueMatching.isAgainstComputer = false;
                sm.Go(League_Matching);
                break;
            case FrienfBattleMatchingMode.Host when um.SetupBattleOkFriendBattle(mode): sm.Go(League_MatchingFriendBattle); break;
            case FrienfBattleMatchingMode.Guest when um.SetupBattleOkFriendBattle(mode): cm.OpenConfirmDialog(ConfirmDialogType.LeagueFriendBattleSearchTargetRoom, close =>
            {
                close();
                StopConnection();
                ReleaseTap();
                sm.Go(League_SelectFriendBattle);
            }); break;
            case FrienfBattleMatchingMode.Guest when um.notFountTargetRoom: break; // the page asks whether to continue
            default:
                StopMatching();
                break;
        }
    }

    /// <summary>Whether the player meets a computer team without a search: in the academy, in exhibitions, and if there is no room server.</summary>
    private static bool FindsComputer() => !MultiplayManager.hasRooms || ed.isExhibitionCPUBattle ||
        ed.getRtPvPChampMatchingData(ed.selectedLeagueTitleId, (int)ed.selectedLeagueLosingStreak, ed.getTeamTrendPoint)
            is { isCpuBattle: true, matchingRangeList_3.Count: 0 };

    /// <summary>Whether the server is being asked to cancel the search, or to start a match against the computer. Only one of them can happen.</summary>
    private bool isDecided;

    public void OnClickMatching_CancelMatchingButton()
    {
        if (isDecided || ed.isMatched || um.isInRoom || cm.IsMatchingTeamInitializing) return;
        isDecided = true;
        TellSearch(RtPvP2MatchingStatus.Cancel, () =>
        {
            if (isDecided) StopMatching(); // otherwise the player has left the page in the meantime, because the connection was lost
        }, () => isDecided = false);
    }

    private void StopMatching()
    {
        if (ed.isMatched) return; // an opponent was found in the meantime
        StopConnection();
        ReleaseTap();
        cm.CloseLeagueMatching();
        sm.Go(League_Top);
    }
}
