using static RoomMessage;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>Why a player has left a room, or couldn't enter it.</summary>
public enum LeaveCause : byte { None, MySelf, Deleted, Kicked, WrongPass, Full, NotExist }

/// <summary>The lobby, and how players enter and leave rooms.</summary>
public sealed partial class MultiplayClient
{
    /// <summary>With this ticket, the player can return to the room after a lost connection.</summary>
    private string ticket;

    /// <summary>The room that the player is in or wants to enter. Answers about other rooms are outdated.</summary>
    private string wanted;

    /// <summary>The request to enter a room, until it is answered. The other players may already see this player in the room.</summary>
    private Enter unanswered;

    /// <summary>When the player last noticed that the service had restarted.</summary>
    private int? begunAnew;

    /// <summary>Null outside a room. If the connection breaks, the player returns to this room while the others wait.</summary>
    public MultiplayRoom CurrentRoom { get; private set; }

    public string LobbyId { get; private set; } = "";

    /// <summary>When the player entered the lobby. 0 outside the lobby.</summary>
    public int joinLobbyTime { get; private set; }

    /// <summary>The lobby's rooms by their names. Null until the lobby has sent them.</summary>
    public Dictionary<string, RoomListing> RoomInfoList { get; private set; }

    public LeaveCause LastLeaveCause { get; set; }

    /// <summary>Why the room couldn't be opened.</summary>
    [Offered]
    public Refusal? CreateRoomResponse { get; set; }

    public bool isMaster => CurrentRoom is { } room && room.master == LocalPlayer.number;

    /// <summary>Whether this player has opened the room, and doesn't just replace its host.</summary>
    public bool IsCreateRoomPlayer => CurrentRoom?.Opener == userId;

    public void SetCreateRoom(string name, int maxPlayers, string password, string comment)
    {
        (CreateRoomResponse, LastLeaveCause, LocalPlayer.ActionState, wanted) = (null, LeaveCause.None, Code.Entering, name);
        Ask(new Open(new RoomListing
        {
            name = name, maxPlayers = maxPlayers,
            properties =
            {
                [RoomsCustomPropaties.PlayerName] = playerName, [RoomsCustomPropaties.Password] = password ?? "",
                [RoomsCustomPropaties.Comment] = comment ?? "",
            },
        }));
    }

    /// <summary>Asks to enter a room. If that fails, <see cref="LastLeaveCause"/> contains the reason.</summary>
    public void SetJoinRoom(RoomListing target, string password)
    {
        (LastLeaveCause, LocalPlayer.ActionState, wanted) = (LeaveCause.None, Code.Entering, target.name);
        Ask(unanswered = new(target.name, password));
    }

    public bool SetLeaveRoom(LeaveCause cause)
    {
        if (CurrentRoom == null) return false;
        LastLeaveCause = cause;
        if (isInRoom) (State, RoomInfoList) = (ClientState.InLobby, null);
        if (isInLobby) LocalPlayer.ActionState = Code.InLobby;
        CleanPlayerInfo();
        return true;
    }

    /// <summary>Forgets the room, so that the player doesn't return to it after a lost connection.</summary>
    public void CleanPlayerInfo()
    {
        if (wanted != null) line?.Send(new Leave()); // the player may be entering it
        (CurrentRoom, wanted, unanswered, lostSince, LocalPlayer.number) = (null, null, null, null, 0);
        IndexedPlayers = OrderedPlayers = null;
    }

    /// <summary>Removes a player from the room. Only the room's master can do that.</summary>
    public bool SetRequestKick(int number)
    {
        if (!isMaster || number == LocalPlayer.number) return false;
        Say(MultiPlayEventCode.RequestLeave, new() { [MultiPlayEventKey.TargetID] = number });
        return true;
    }

    /// <summary>Removes all players from the room and leaves it.</summary>
    public bool SetDeleteRoom() => SetRequestKick(ALL_PLAYER_IN_ROOM) && SetLeaveRoom(LeaveCause.Deleted);

    public void SetVisible(bool isVisible)
    {
        if (!isMaster || !IsCreateRoomPlayer) return;
        CurrentRoom.IsVisible = isVisible;
        if (isInRoom) line.Send(new Show(isVisible)); // otherwise it is sent after the player has returned
    }

    private void TakeRooms(Rooms news)
    {
        if (news.isWhole) RoomInfoList = [];
        if (RoomInfoList == null) return;
        foreach (string name in news.gone) RoomInfoList.Remove(name);
        foreach (var listing in news.rooms) RoomInfoList[listing.name] = listing;
        bool isPutOut = isInRoom && news.isWhole; // only players in the lobby get the full list: an older connection, handled late, has replaced this one
        if (isPutOut) AskBack();
        else if (State != ClientState.Connecting) return;
        if (CurrentRoom != null) lostSince = now; // the place is reserved from now on
        (State, RetryCount, lastRetry, joinLobbyTime, signIns) = (ClientState.InLobby, 0, null, now, 0);
        LocalPlayer.ActionState = CurrentRoom == null && unanswered == null ? Code.InLobby : Code.Entering;
    }

    private void EnteredRoom(Entered entry)
    {
        var before = CurrentRoom;
        if (entry.room.name != wanted) return; // the player has left it meanwhile
        unanswered = null;
        if (entry.password != "") entry.room.properties[RoomsCustomPropaties.Password] = entry.password;
        CurrentRoom = new(entry.room) { master = entry.master };
        (LocalPlayer.number, ticket, lostSince, State) = (entry.number, entry.ticket, null, ClientState.InRoom);
        foreach (var member in entry.members)
        {
            var player = CurrentRoom.Players[member.number] = PlayerOf(member, before);
            player.LastUpdate = now;
        }
        if (before == null) BeginRoom();
        LocalPlayer.ActionState = Code.Entered;
        SetIndexedPlayerList();
        if (before != null)
        {
            SetVisible(before.IsVisible);
            SayAgain();
        }
        SendPlayerParameters(LocalPlayer, LocalPlayer.GetPlayerInfo());
        if (before != null && isMaster && !IsCreateRoomPlayer) SetTemporaryMaster();
    }

    /// <summary>
    /// Returns the player object of a member. A returning player keeps the old one, with the number of received messages. The user id is compared, too, since a
    /// restarted service may have given the number to another player.
    /// </summary>
    private MultiplayPlayer PlayerOf(Member member, MultiplayRoom before) =>
        member.number == LocalPlayer.number ? LocalPlayer
        : before?.Players.GetValueOrDefault(member.number) is { } known && known.UserId == member.userId ? known
        : new(member.number, member.userId, member.name, member.paramsJson) { confirmed = sayCount };

    private void TakeRefusal(Refusal why, string room)
    {
        if (room != null && room != wanted) return;
        if (why == Refusal.Stranger)
        {
            Hang();
            LastDisconnectedCause = DisconnectCause.NotSignedIn;
            if (signIn == null || signIns == MostSignIns)
            {
                (isRunning, RetryCount) = (false, MostRetries);
                GiveUpRoom();
                return;
            }
            (signIns, lastRetry, begunAnew) = (signIns + 1, null, now); // the service has restarted, and players have to sign in again
            signIn(() =>
            {
                if (!isRunning || line != null) return;
                lastRetry = now;
                Dial();
            });
            return;
        }
        if (why == Refusal.NotExist && unanswered != null && now - begunAnew < MISSING_INTERVAL)
        {
            Hang();
            lastRetry = now; // the room exists again as soon as one of the others is back
            return;
        }
        if (why == Refusal.Taken) CreateRoomResponse = why;
        else LastLeaveCause = why switch
        {
            Refusal.Full => LeaveCause.Full,
            Refusal.WrongPass => LeaveCause.WrongPass,
            _ => LeaveCause.NotExist,
        };
        LocalPlayer.ActionState = Code.InLobby;
        GiveUpRoom();
    }
}
