/// <summary>How far a player is on his way into a room.</summary>
public enum RoomState { Disconnect, Connecting, InLobby, Entering, Entered }

/// <summary>The client that connects players, as pages know it.</summary>
public interface IRoomClient
{
    RoomState CurrentPlayerState { get; }

    /// <summary>The connection can't be used any more.</summary>
    bool isLost { get; }

    /// <summary>All rooms of the lobby. Null as long as the lobby hasn't told; empty if there is none.</summary>
    IReadOnlyList<RoomInfoData> RoomInfoList { get; }

    /// <summary>Why the last room wasn't entered; it is told once.</summary>
    LeaveCause GetAndResetLeaveCause();

    /// <summary>Goes to the lobby of a number, or to the one for everybody. False if there is no way there.</summary>
    bool ConnectStart(string lobbyId);

    void ConnectStop();

    void JoinRoom(RoomInfoData room, string password);
}
