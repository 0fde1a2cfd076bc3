using static RoomMessage;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>Why a player has left a room, or couldn't enter it.</summary>
public enum LeaveCause : byte { None, MySelf, Deleted, Kicked, WrongPass, Full, NotExist }

/// <summary>The lobby, and the ways into rooms and out of them.</summary>
public sealed partial class MultiplayClient
{
    /// <summary>The way back into the room, should the line break.</summary>
    private string ticket;

    /// <summary>The room where the player is, or wants to be. What is answered about any other comes too late.</summary>
    private string wanted;

    /// <summary>The player has asked for it and wasn't answered: the others may see him there already.</summary>
    private Enter unanswered;

    /// <summary>When the player last found that the service had begun anew.</summary>
    private int? begunAnew;

    /// <summary>Null outside a room. A line that breaks leads back into it, as long as the others wait.</summary>
    public MultiplayRoom CurrentRoom { get; private set; }

    public string LobbyId { get; private set; } = "";

    /// <summary>When the lobby was entered; 0 outside.</summary>
    public int joinLobbyTime { get; private set; }

    /// <summary>The lobby's rooms by their names; null until it has told of them.</summary>
    public Dictionary<string, RoomListing> RoomInfoList { get; private set; }

    public LeaveCause LastLeaveCause { get; set; }

    /// <summary>Why no room could be opened.</summary>
    [Offered]
    public Refusal? CreateRoomResponse { get; set; }

    public bool isMaster => CurrentRoom is { } room && room.master == LocalPlayer.number;

    /// <summary>The room is the player's own; he isn't just there in its host's place.</summary>
    public bool IsCreateRoomPlayer => CurrentRoom?.Opener == userId;

    public void SetCreateRoom(string name, int maxPlayers, string password, string comment)
    {
        (CreateRoomResponse, LastLeaveCause, LocalPlayer.ActionState, wanted) = (null, LeaveCause.None, Code.Entering, name);
        Ask(new Open(new RoomListing
        {
            name = name, maxPlayers = maxPlayers,
            properties = { [RoomListing.PlayerName] = playerName, [RoomListing.Password] = password ?? "", [RoomListing.Comment] = comment ?? "" },
        }));
    }

    /// <summary>The room answers, or <see cref="LastLeaveCause"/> tells why it doesn't.</summary>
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

    /// <summary>Forgets the room: a connection that breaks doesn't lead back into it.</summary>
    public void CleanPlayerInfo()
    {
        if (wanted != null) line?.Send(new Leave()); // he may be on his way into it
        (CurrentRoom, wanted, unanswered, lostSince, LocalPlayer.number) = (null, null, null, null, 0);
        IndexedPlayers = OrderedPlayers = null;
    }

    /// <summary>Only a room's master can send somebody away.</summary>
    public bool SetRequestKick(int number)
    {
        if (!isMaster || number == LocalPlayer.number) return false;
        Say(MultiPlayEventCode.RequestLeave, new() { [RoomKey.TargetID] = number });
        return true;
    }

    /// <summary>Sends everybody away, and leaves.</summary>
    public bool SetDeleteRoom() => SetRequestKick(ALL_PLAYER_IN_ROOM) && SetLeaveRoom(LeaveCause.Deleted);

    public void SetVisible(bool isVisible)
    {
        if (!isMaster || !IsCreateRoomPlayer) return;
        CurrentRoom.IsVisible = isVisible;
        if (isInRoom) line.Send(new Show(isVisible)); // else he says so when he is back
    }

    private void TakeRooms(Rooms news)
    {
        if (news.isWhole) RoomInfoList = [];
        if (RoomInfoList == null) return;
        foreach (string name in news.gone) RoomInfoList.Remove(name);
        foreach (var listing in news.rooms) RoomInfoList[listing.name] = listing;
        bool isPutOut = isInRoom && news.isWhole; // only whoever is in the lobby hears of all rooms: an older line of his, heard late, took his place
        if (isPutOut) AskBack();
        else if (State != ClientState.Connecting) return;
        if (CurrentRoom != null) lostSince = now; // his place is kept from now on
        (State, RetryCount, lastRetry, joinLobbyTime, signIns) = (ClientState.InLobby, 0, null, now, 0);
        LocalPlayer.ActionState = CurrentRoom == null && unanswered == null ? Code.InLobby : Code.Entering;
    }

    private void TakeEntry(Entered entry)
    {
        var before = CurrentRoom;
        if (entry.room.name != wanted) return; // he has left it meanwhile
        unanswered = null;
        if (entry.password != "") entry.room.properties[RoomListing.Password] = entry.password;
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

    /// <summary>Whoever comes back is heard on from where he was. A service that has begun anew may have given the number of somebody who is gone to him.</summary>
    private MultiplayPlayer PlayerOf(Member member, MultiplayRoom before) =>
        member.number == LocalPlayer.number ? LocalPlayer
        : before?.Players.GetValueOrDefault(member.number) is { } known && known.UserId == member.userId ? known
        : new(member.number, member.userId, member.name, member.paramsJson) { hears = sayCount };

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
            (signIns, lastRetry, begunAnew) = (signIns + 1, null, now); // the service has begun anew, and knows nobody until then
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
            lastRetry = now; // the room is there again as soon as one of the others is back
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
