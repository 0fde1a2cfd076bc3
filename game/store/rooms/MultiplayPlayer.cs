using static MultiPlayEventKey;

/// <summary>A player of a room, as described by received messages.</summary>
public sealed class MultiplayPlayer(int number, string userId, string name, string paramsJson)
{
    /// <summary>The player's progress: connecting, entering a room, preparing for a battle or playing.</summary>
    public enum ActionStateCode : byte
    {
        Disconnect, Connecting, GettingRegion, OnNameServer, InLobby, Entering, Entered, Prepare, Ready, Waiting, InAction, EndAction,
        Playing, Continue, GiveUp, GameOver, Missing, TempMaster,
    }

    /// <summary>Numbers the players in the order in which they entered the room, from 1. Outside a room, it is 0.</summary>
    public int number { get; set; } = number;

    public string UserId { get; } = userId;
    public string NickName { get; set; } = name;

    /// <summary>The data that the player sent when connecting.</summary>
    public string ParamsJson { get; set; } = paramsJson;

    public readonly RoomTable ParamTable = [];

    public ActionStateCode ActionState
    {
        get;
        set
        {
            if (field == value) return;
            (ActionStatePrev, field, lastStateChange) = (field, value, MultiplayClient.now);
        }
    }

    public ActionStateCode ActionStatePrev { get; private set; }

    /// <summary>
    /// When the state last changed, in the time of <see cref="MultiplayClient.now"/>. <see cref="LastUpdate"/> is when the last message arrived.
    /// </summary>
    public int lastStateChange { get; private set; } = MultiplayClient.now;
    public int LastUpdate { get; set; } = MultiplayClient.now;

    /// <summary>The number of this player's messages that have arrived here.</summary>
    public int received;

    /// <summary>The number of the local player's messages that this player has confirmed.</summary>
    public int confirmed;

    /// <summary>Messages that have arrived after a lost one. They wait until the player has sent it again.</summary>
    public readonly Dictionary<int, RoomMessage.Say> early = [];

    public int turn { get => ParamTable.Number(MultiPlayEventKey.turn); set => ParamTable[MultiPlayEventKey.turn] = value; }
    public Vector3 position
    {
        get => ParamTable.Point(MultiPlayEventKey.position);
        set => ParamTable[MultiPlayEventKey.position] = new object[] { value.x, value.y, value.z };
    }
    public float posX { get => position.x; set => position = position with { x = value }; }
    public float posY { get => position.y; set => position = position with { y = value }; }
    public bool isChange { get => ParamTable.Flag(MultiPlayEventKey.isChange); set => ParamTable[MultiPlayEventKey.isChange] = value; }
    public byte action { get => (byte)ParamTable.Number(MultiPlayEventKey.action); set => ParamTable[MultiPlayEventKey.action] = (int)value; }
    public string SyncKey { get => ParamTable.Text(MultiPlayEventKey.SyncKey) ?? ""; set => ParamTable[MultiPlayEventKey.SyncKey] = value; }
    public ChatSymbol LastSymbol
    {
        get => (ChatSymbol)ParamTable.Number(MultiPlayEventKey.ChatSymbol);
        set => ParamTable[MultiPlayEventKey.ChatSymbol] = (int)value;
    }
    /// <summary>-1 until the player has sent it.</summary>
    [Offered]
    public int activeBudy { get => ParamTable.Number(ActiveBuddy, -1); set => ParamTable[ActiveBuddy] = value; }
    public string DataJson { get => ParamTable.Text(MultiPlayEventKey.DataJson); set => ParamTable[MultiPlayEventKey.DataJson] = value; }

    /// <summary>For logs.</summary>
    public override string ToString() => $"{number}:'{NickName}':{ActionState}:{LastSymbol}:{SyncKey} dataJson: {DataJson} PlayerProps: {UserId} {ParamsJson}";

    /// <summary>Copies the values of a message to this player.</summary>
    public void SetParameters(RoomTable table)
    {
        foreach (var (key, value) in table)
        {
            if (key == TargetState) ActionState = table.State(key) ?? ActionState;
            else if (key == PosX) posX = table.Fraction(key);
            else if (key == PosY) posY = table.Fraction(key);
            else if (key < TargetID && value != null) ParamTable[key] = value;
        }
    }

    /// <summary>Returns all values that the others know about this player, for a new member.</summary>
    public RoomTable GetPlayerInfo()
    {
        RoomTable all = [];
        foreach (var (key, value) in ParamTable) all[key] = value;
        all[TargetState] = (int)ActionState;
        return all;
    }
}
