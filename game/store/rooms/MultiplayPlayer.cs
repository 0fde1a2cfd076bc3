using static RoomKey;

/// <summary>A player of a room, as his messages describe him.</summary>
public sealed class MultiplayPlayer(int number, string userId, string name, string paramsJson)
{
    /// <summary>How far somebody is: on his way into a room, before a battle, or in it.</summary>
    public enum ActionStateCode : byte
    {
        Disconnect, Connecting, GettingRegion, OnNameServer, InLobby, Entering, Entered, Prepare, Ready, Waiting, InAction, EndAction,
        Playing, Continue, GiveUp, GameOver, Missing, TempMaster,
    }

    /// <summary>Counts those who have come into his room, from 1. Outside it is 0.</summary>
    public int number { get; set; } = number;

    public string UserId { get; } = userId;
    public string NickName { get; set; } = name;

    /// <summary>What he told about himself when he connected.</summary>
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

    /// <summary>In <see cref="MultiplayClient.now"/>'s time, as <see cref="LastUpdate"/>, when he was last heard of.</summary>
    public int lastStateChange { get; private set; } = MultiplayClient.now;
    public int LastUpdate { get; set; } = MultiplayClient.now;

    /// <summary>How far this device has heard him, and how far he has heard this one's player.</summary>
    public int heard, hears;

    /// <summary>What has come from him before something that was lost with a line: it waits until he has said that again.</summary>
    public readonly Dictionary<int, RoomMessage.Say> early = [];

    public int turn { get => ParamTable.Number(RoomKey.turn); set => ParamTable[RoomKey.turn] = value; }
    public Vector3 position { get => ParamTable.Point(RoomKey.position); set => ParamTable[RoomKey.position] = new object[] { value.x, value.y, value.z }; }
    public float posX { get => position.x; set => position = position with { x = value }; }
    public float posY { get => position.y; set => position = position with { y = value }; }
    public bool isChange { get => ParamTable.Flag(RoomKey.isChange); set => ParamTable[RoomKey.isChange] = value; }
    public byte action { get => (byte)ParamTable.Number(RoomKey.action); set => ParamTable[RoomKey.action] = (int)value; }
    public string SyncKey { get => ParamTable.Text(RoomKey.SyncKey) ?? ""; set => ParamTable[RoomKey.SyncKey] = value; }
    public ChatSymbol LastSymbol { get => (ChatSymbol)ParamTable.Number(RoomKey.ChatSymbol); set => ParamTable[RoomKey.ChatSymbol] = (int)value; }
    /// <summary>-1 as long as he hasn't told.</summary>
    [Offered]
    public int activeBudy { get => ParamTable.Number(ActiveBuddy, -1); set => ParamTable[ActiveBuddy] = value; }
    public string DataJson { get => ParamTable.Text(RoomKey.DataJson); set => ParamTable[RoomKey.DataJson] = value; }

    /// <summary>For whoever logs him.</summary>
    public override string ToString() => $"{number}:'{NickName}':{ActionState}:{LastSymbol}:{SyncKey} dataJson: {DataJson} PlayerProps: {UserId} {ParamsJson}";

    /// <summary>Takes over what a message tells about him.</summary>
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

    /// <summary>All that others know of him, for somebody who has just come.</summary>
    public RoomTable GetPlayerInfo()
    {
        RoomTable all = [];
        foreach (var (key, value) in ParamTable) all[key] = value;
        all[TargetState] = (int)ActionState;
        return all;
    }
}
