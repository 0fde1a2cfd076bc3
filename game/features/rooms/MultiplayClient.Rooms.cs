using static RoomMessage;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>Why a player has left a room, or couldn't enter it.</summary>
public enum LeaveCause : byte { None, MySelf, Deleted, Kicked, WrongPass, Full, NotExist }

/// <summary>The lobby, and the ways into rooms and out of them.</summary>
public sealed partial class MultiplayClient
{
    private MultiplayRoom room;

    /// <summary>Null outside a room, and as long as the connection to it is broken.</summary>
    public MultiplayRoom CurrentRoom => isInRoom ? room : null;

    public string LobbyId { get; private set; } = "";

    /// <summary>When the lobby was entered; 0 outside.</summary>
    public int joinLobbyTime { get; private set; }

    /// <summary>The lobby's rooms by their names; null until it has told of them.</summary>
    public Dictionary<string, RoomListing> RoomInfoList { get; private set; }

    public LeaveCause LastLeaveCause { get; set; }

    /// <summary>Why no room could be opened.</summary>
    public Refusal? CreateRoomResponse { get; set; }

    public bool isMaster => isInRoom && room.master == LocalPlayer.number;

    /// <summary>The room is the player's own; he isn't just there in its host's place.</summary>
    public bool IsCreateRoomPlayer => isInRoom && MultiplayManager.GetRoomInfoValue(room.Name, RoomInfoDataKey.PlayerId) == userId;

    public void SetCreateRoom(string name, int maxPlayers, string password, string comment)
    {
        (CreateRoomResponse, LastLeaveCause, LocalPlayer.ActionState) = (null, LeaveCause.None, Code.Entering);
        line.Send(new Open(new RoomListing
        {
            name = name, maxPlayers = maxPlayers,
            properties = { [RoomListing.PlayerName] = playerName, [RoomListing.Password] = password ?? "", [RoomListing.Comment] = comment ?? "" },
        }));
    }

    /// <summary>False if the password is another one.</summary>
    public bool SetJoinRoom(RoomListing target, string password)
    {
        bool isRight = (password ?? "") == (target.properties.GetValueOrDefault(RoomListing.Password) ?? "");
        LastLeaveCause = isRight ? LeaveCause.None : LeaveCause.WrongPass;
        if (!isRight) return false;
        LocalPlayer.ActionState = Code.Entering;
        line.Send(new Enter(target.name, 0));
        return true;
    }

    public bool SetLeaveRoom(LeaveCause cause)
    {
        if (!isInRoom) return false;
        LastLeaveCause = cause;
        line.Send(new Leave());
        (State, LocalPlayer.ActionState, RoomInfoList) = (ClientState.InLobby, Code.InLobby, null);
        CleanPlayerInfo();
        return true;
    }

    /// <summary>Forgets the room: a connection that breaks doesn't lead back into it.</summary>
    public void CleanPlayerInfo()
    {
        room = null;
        LocalPlayer.number = 0;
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
        if (!isMaster) return;
        room.IsVisible = isVisible;
        line.Send(new Show(isVisible));
    }

    private void TakeRooms(Rooms news)
    {
        if (news.isWhole) RoomInfoList = [];
        if (RoomInfoList == null) return;
        foreach (string name in news.gone) RoomInfoList.Remove(name);
        foreach (var listing in news.rooms) RoomInfoList[listing.name] = listing;
        if (State != ClientState.Connecting) return;
        (State, RetryCount, lastRetry, joinLobbyTime) = (ClientState.InLobby, 0, null, now);
        LocalPlayer.ActionState = room == null ? Code.InLobby : Code.Entering;
        if (room != null) line.Send(new Enter(room.Name, LocalPlayer.number));
    }

    private void TakeEntry(Entered entry)
    {
        var before = room;
        room = new(entry.room) { master = entry.master };
        LocalPlayer.number = entry.number;
        foreach (var member in entry.members) room.Players[member.number] = before?.Players.GetValueOrDefault(member.number) ?? PlayerOf(member);
        State = ClientState.InRoom;
        if (before == null) BeginRoom();
        LocalPlayer.ActionState = Code.Entered;
        SetIndexedPlayerList();
        SendPlayerParameters(LocalPlayer, LocalPlayer.GetPlayerInfo());
        if (before != null && isMaster && !IsCreateRoomPlayer) SetTemporaryMaster();
    }

    private MultiplayPlayer PlayerOf(Member member) =>
        member.number == LocalPlayer.number ? LocalPlayer : new(member.number, member.userId, member.name, member.paramsJson);

    private void TakeRefusal(Refusal why)
    {
        if (why == Refusal.Stranger)
        {
            (isRunning, RetryCount) = (false, MostRetries);
            Hang();
            return;
        }
        if (why == Refusal.Taken) CreateRoomResponse = why;
        else LastLeaveCause = why == Refusal.Full ? LeaveCause.Full : LeaveCause.NotExist;
        LocalPlayer.ActionState = Code.InLobby;
        CleanPlayerInfo();
    }
}
