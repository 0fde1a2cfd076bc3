using Net;

/// <summary>Opens, enters and leaves rooms.</summary>
public partial class MultiplayManager
{
    public const int LEAGUE_PLAYER_COUNT = 2;

    public MultiplayRoom CurrentRoom => Client?.CurrentRoom;
    public bool isCurrentRoom => CurrentRoom != null;

    /// <summary>The lobby's rooms by their names. Null until the lobby has sent them.</summary>
    public Dictionary<string, RoomListing> RoomInfoList => Client?.RoomInfoList;
    public int RoomCount => RoomInfoList?.Count ?? 0;

    public string LobbyId => Client?.LobbyId ?? "";

    public string RoomPassword => CurrentRoom?.properties.GetValueOrDefault(RoomsCustomPropaties.Password) ?? "";

    /// <summary>The id of the player who opened the room.</summary>
    public string RoomCreatePlayerID => CurrentRoom?.Opener;

    public LeaveCause LastLeaveCause => Client?.LastLeaveCause ?? LeaveCause.None;

    /// <summary>
    /// If the player is alone now: whether the others have left. Otherwise, the player has lost the connection. A room is closed soon after its host has left.
    /// </summary>
    public bool wasLeft => isCurrentRoom || LastLeaveCause == LeaveCause.Deleted;

    /// <summary>Returns the cause only once.</summary>
    public LeaveCause GetAndResetLeaveCause()
    {
        var cause = LastLeaveCause;
        if (Client != null) Client.LastLeaveCause = LeaveCause.None;
        return cause;
    }

    public bool CreateRoom(
        uint playerRank, CharaData leader, int maxPlayers, string roomPass, string comment, int stageId, int stageType, uint missionId,
        uint frameId, int trendPoint,
        ushort grade) =>
        OpenRoom("", () => NameOf(playerRank, leader, stageId, stageType, missionId, frameId, trendPoint, grade), maxPlayers, roomPass, comment);

    public bool CreateRoomForLeague(
        uint rank, uint seasonId, uint league, uint title, int winning, uint charaID, uint charaLevel, ushort exLimitCount, uint totalLevel,
        int trendPoint, ushort grade)
    {
        bool isAsked = OpenRoom(LEAGUE_LOBBY_PREFIX,
            () => NameOfLeague(rank, seasonId, league, title, winning, charaID, charaLevel, exLimitCount, totalLevel, trendPoint, grade), LEAGUE_PLAYER_COUNT);
        if (isAsked) CreateRoomCount++;
        return isAsked;
    }

    public bool CreateRoomForLeagueFriendBattle(
        uint rank, uint league, uint title, uint charaID, uint charaLevel, ushort exLimitCount, string roomID, int trendPoint, ushort grade) =>
        CreateRoomForLeagueFriendBattle(NameOfFriendBattle(rank, league, title, charaID, charaLevel, exLimitCount, roomID, trendPoint, grade), false);

    public bool CreateRoomForLeagueFriendBattle(string roomName, bool isRematch) =>
        OpenRoom(isRematch ? LEAGUE_FRIEND_REMATCH_LOBBY_PREFIX : LEAGUE_FRIEND_LOBBY_PREFIX, () => roomName, LEAGUE_PLAYER_COUNT);

    private bool OpenRoom(string lobby, Func<string> name, int maxPlayers, string password = "", string comment = "")
    {
        if (Client is not { isInLobby: true })
        {
            isFailed = true;
            return false;
        }
        if (!LobbyId.Contains(lobby)) return false;
        playerIdList = new string[maxPlayers];
        Client.SetCreateRoom(name(), maxPlayers, password, comment);
        (isFailed, IsHost) = (false, true);
        return true;
    }

    /// <summary>Asks to enter a room. If that fails, <see cref="LastLeaveCause"/> contains the reason afterwards.</summary>
    public bool JoinRoom(RoomListing targetRoom, string inputPass)
    {
        if (Client is not { isInLobby: true }) return false;
        Client.SetJoinRoom(targetRoom, inputPass);
        IsHost = false;
        return true;
    }

    public void LeaveRoom() => Client?.SetLeaveRoom(LeaveCause.MySelf);

    public void KickPlayer(int number) => Client?.SetRequestKick(number);

    public bool KickPlayerByIndex(int index) => GetPlayerByIndex(index) is { } player && Client.SetRequestKick(player.number);
}

[Offered]
public partial class MultiplayManager
{
    public bool IsConnectLobby(string lobbyId) => Client is { isInLobby: true } && LobbyId == lobbyId;

    /// <summary>The room that the player is asked about.</summary>
    public RoomListing toEntryRoom { get; set; }

    /// <summary>Why the room couldn't be opened.</summary>
    public RoomMessage.Refusal? CreateRoomResponse => Client?.CreateRoomResponse;

    public void ResetCreateRoomResponse()
    {
        if (Client != null) Client.CreateRoomResponse = null;
    }

    public void KickPlayer(MultiplayPlayer player) => KickPlayer(player.number);

    /// <summary>Removes all players from the room and leaves it.</summary>
    public void DeleteRoom() => Client?.SetDeleteRoom();
}
