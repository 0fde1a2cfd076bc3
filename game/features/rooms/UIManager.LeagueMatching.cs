using static ExternalData;
using static MultiplayManager.MatchingPhase;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>Looks for an opponent of similar strength, until two players are in a room and have received each other's teams.</summary>
public partial class UIManager
{
    /// <summary>The current search. It gets wider with each room that the player has opened without finding an opponent.</summary>
    private MultiLeagueFilter leaguefilter = new();

    private LeagueTeam leagueTeam;

    /// <summary>Whether the host has sent the time from which bonuses count.</summary>
    public bool isReceiveTokkouStartTime { get; private set; }

    /// <summary>Whether the next search ends with an opponent played by the computer.</summary>
    public bool forceCPUBattle { private get; set; }

    /// <summary>Whether two players are in the room and have received each other's teams.</summary>
    public bool isInRoom { get; set; }

    /// <summary>Whether the computer plays the opponent, since there is no player who fits.</summary>
    public bool isMatchingCpu => leaguefilter.isCpu;
    public bool isMatchingCpuBattlePlay => leaguefilter.isCPUBattleCountPlay;
    /// <summary>Whether the computer plays the opponent once the first search has run out of time.</summary>
    public bool isCPUTimeOut => leaguefilter.isCPUTimeOut;
    public bool isMatchingFinished => leaguefilter.isFinished;

    /// <summary>Whether the player has agreed to a wider search.</summary>
    private bool isExpanded;

    public void SetMatching1stTime() => SetExpanded(false);
    public void SetMatching2ndTime() => SetExpanded(true);
    public bool IsMatching1stTime => !isExpanded;

    private void SetExpanded(bool isExpanded)
    {
        this.isExpanded = isExpanded;
        leaguefilter.Initialize();
    }

    [Offered]
    public void ResetInRoom() => isInRoom = false;

    /// <param name="lobbyNumber">Players with similar results share a lobby.</param>
    public bool SetupBattleOkLeague(uint lobbyNumber)
    {
        ed.isFriendBattle = false;
        friendBattleMatchingMode = FrienfBattleMatchingMode.None;
        return ConnectMultiLeague($"{MultiplayManager.LEAGUE_LOBBY_PREFIX}{lobbyNumber:D7}");
    }

    /// <param name="isTold">Whether to tell the player if the connection can't be started.</param>
    public bool ConnectMultiLeague(string lobbyName, bool isTold = true)
    {
        isClickStandbyOk = true;
        leagueTeam = ed.myLeagueTeam.Clone();
        leaguefilter = new();
        isStartMatchingCpu = isInRoom = notFountTargetRoom = false;
        retryRoomListCount = RETRY_COUNT_MAX;
        var times = ed.playerParamInfo.league;
        mm.SetLeagueParameter(times.leagueMatchingTime, times.leagueMatchingHostPhaseInterval_min, times.leagueMatchingHostPhaseInterval_max,
            times.leagueMatchingGuestPhaseInterval_min, times.leagueMatchingGuestPhaseInterval_max);
        if (!mm.ConnectStart(lobbyName, StringUtil.Serialize(leagueTeam)))
        {
            if (isTold) FailedConnectMultiToStay(null);
            return false;
        }
        if (friendBattleMatchingMode == FrienfBattleMatchingMode.None) mm.CreateRoomCount = 0;
        mm.ChangeLeagueMatchingPhase(PhaseGuest);
        mm.SetUpdateCallback(friendBattleMatchingMode == FrienfBattleMatchingMode.None ? MultiplayCallbackLeague : MultiplayCallbackLeagueFriendBattle);
        mm.ClearSync();
        return true;
    }

    private void MultiplayCallbackLeague()
    {
        if (isInRoom) ReceiveTokkouStartTime();
        else if (mm.CurrentPlayerState == Code.Entered && MultiplayCallbackLeagueInRoom()) { }
        else if (mm.RoomInfoList == null) { } // the lobby hasn't sent its rooms yet
        else if (mm.LeagueMatchingPhase == PhaseGuest) MultiplayCallbackLeagueGuestPhase();
        else if (mm.LeagueMatchingPhase == PhaseHost) MultiplayCallbackLeagueHostPhase();
    }

    private void MultiplayCallbackLeagueHostPhase()
    {
        if (mm.IsLeagueMatchingPhaseTime) mm.ChangeLeagueMatchingPhase(PhaseGuest);
        else if (mm.CurrentPlayerState == Code.Entered && FindHost() != null)
        {
            // Two players have opened a room at the same moment. Only the later one sees the other room, and moves there.
            mm.CreateRoomCount--;
            mm.ChangeLeagueMatchingPhase(PhaseGuest);
        }
        if (mm.CurrentPlayerState != Code.InLobby) return;
        var (team, leader) = (leagueTeam, ed.getCurrentTeamLeaderData);
        mm.CreateRoomForLeague(team.playerRank, team.seasonId, ed.GetLeagueId(team.titleId), team.titleId, team.winningStreak,
            leader.chara_id, leader.chara_level,
            leader.exlimit_count, team.totalLevel, ed.getTeamTrendPoint, leader.grade);
    }

    private void MultiplayCallbackLeagueGuestPhase()
    {
        if (mm.CurrentPlayerState == Code.Entered && mm.Client.isMaster)
        {
            mm.LeaveRoom();
            leaguefilter.Initialize(); // the next search is wider
            return;
        }
        if (mm.CurrentPlayerState != Code.InLobby) return;
        if (leaguefilter.isInitialized)
        {
            leaguefilter.SetFilter(leagueTeam, mm.CreateRoomCount, isExpanded, forceCPUBattle);
            forceCPUBattle = false;
        }
        if (FindHost() is { } room) mm.JoinRoom(room, "");
        else if (mm.RoomCount > 0 || mm.IsLeagueMatchingPhaseTime) mm.ChangeLeagueMatchingPhase(PhaseHost);
    }

    private RoomListing FindHost() => leaguefilter.FindRoom(mm.RoomInfoList.Values, leagueTeam.titleId, ed.getTeamTrendPoint);

    /// <summary>The host creates the match's key and sends it with the team. Returns false while the player is alone.</summary>
    private bool MultiplayCallbackLeagueInRoom()
    {
        if (mm.PlayerCountInRoom < MultiplayManager.LEAGUE_PLAYER_COUNT) return false;
        if (mm.Client.isMaster) WelcomeGuest();
        else if (mm.GetDataJsonFromHost(out var kind) is { } text && kind == JsonDataKind.LeagueTeam) FollowHost(Json.ReadOrDefault<LeagueTeamHost>(text));
        return true;
    }

    private void WelcomeGuest()
    {
        if (!mm.CurrentRoom.IsVisible) return;
        var guest = mm.GetPlayerByIndex(1);
        if (Json.ReadOrDefault<LeagueTeam>(guest.ParamsJson) is not { } team || !ed.CanBe(team.teamCharacters))
        {
            if (ed.isFriendBattle) mm.KickPlayer(guest.number);
            else mm.LeaveRoom(); // look for another opponent
            return;
        }
        (isReceiveTokkouStartTime, isInRoom) = (false, true);
        mm.Client.SetVisible(false);
        ed.otherLeagueTeam = team;
        ed.userInfo.hash = SystemConfig.getUniqueHashData();
        mm.SendGuestInfoList(JsonDataKind.LeagueTeam,
            StringUtil.Serialize(new LeagueTeamHost { hash = ed.userInfo.hash, leagueTeam = leagueTeam }), (uint)Dice.Range(0, int.MaxValue));
    }

    private void FollowHost(LeagueTeamHost host)
    {
        if (host?.leagueTeam is not { } team || !ed.CanBe(team.teamCharacters) || !mm.IsHostPlayerExist)
        {
            mm.LeaveRoom(); // look for another opponent
            return;
        }
        (isReceiveTokkouStartTime, isInRoom) = (false, true);
        (ed.userInfo.hash, ed.otherLeagueTeam) = (host.hash, team);
        mm.Announce(SyncKeyString.LeagueHost, Code.Prepare);
    }

    // ---- bonuses -------------------------------------------------------------------------------------------------

    /// <summary>Both players need the same bonuses, even if the battle begins around midnight.</summary>
    public void SendTokkouStartTime() =>
        mm.SendGuestInfoList(JsonDataKind.LeagueTokkouStartTime, StringUtil.Serialize(new TokkouStartTime(ed.userInfo.specialAttackStartTime)), mm.randomSeed);

    public void ReceiveTokkouStartTime()
    {
        if (isReceiveTokkouStartTime || mm.GetDataJsonFromHost(out var kind) is not { } text || kind != JsonDataKind.LeagueTokkouStartTime) return;
        if (Json.ReadOrDefault<TokkouStartTime>(text) is not { } told) return;
        ed.userInfo.specialAttackStartTime = told.startTime;
        isReceiveTokkouStartTime = true;
    }
}
