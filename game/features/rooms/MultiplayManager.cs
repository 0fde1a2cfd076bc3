/// <summary>The way to the rooms in which players meet. Nobody is in one.</summary>
public partial class MultiplayManager : SingleObject<MultiplayManager>
{
    /// <summary>The game is watched for players who have gone; not while one of them is at the store.</summary>
    public bool DoCheckGameThread { get; set; } = true;

    /// <summary>Players can open rooms, and join those of others.</summary>
    public static bool hasRooms => instance.client != null;

    /// <summary>From where a player looks for a room.</summary>
    public enum CallerType { Default, Mail, SelectPlayMode, LeagueMatching }

    public CallerType connectCaller;

    public bool isCurrentRoom => false;

    /// <summary>Battles run on this device: it answers for them. Only a guest in somebody's room doesn't.</summary>
    public static bool IsHost => true;

    /// <summary>Who was in the room and has gone.</summary>
    public readonly List<ulong> leftPlayerIdList = [];

    public static MultiplayManager Create() => instance;

    /// <summary>Leaves the room and ends the connection.</summary>
    public void ConnectStop() => client?.ConnectStop();

    public void LeaveRoom() { }

    public void CheckLeftPlayerAtMissionClear() { }
}
