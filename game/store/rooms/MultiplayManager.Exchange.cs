using static BattleInfoConnecter;
using static MultiPlayEventKey;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>Sends battle data, and the data that guests need before a battle. Outside a room, nothing is sent.</summary>
public partial class MultiplayManager
{
    // ---- sending -------------------------------------------------------------------------------------------------

    public void SendInfo(ConnectInfo info) => Tell(BattleInfoType.ActionInfo, new()
    {
        [turn] = info.turn, [PosX] = info.px, [PosY] = info.py, [MultiPlayEventKey.action] = (int)info.action, [isChange] = info.change,
    }, Code.EndAction, Code.Playing);

    public void SendNext(NextInfo info) => Tell(BattleInfoType.NextInfo, new() { [turn] = info.turn });

    public void SendPoint(Vector2 point) => Tell(BattleInfoType.Point, new() { [PosX] = point.x, [PosY] = point.y });

    public void SendStamp(uint stamp) => Tell(BattleInfoType.Stamp, new() { [StampId] = (int)stamp });

    private void Tell(BattleInfoType type, RoomTable table, Code own = Code.Waiting, Code others = Code.Waiting)
    {
        table[InfoType] = (int)type;
        Client?.SetInfoData(table, own, others);
    }

    /// <summary>Calls back when all players are ready for the battle, or after a timeout.</summary>
    public bool SendBattleReadySync(Action syncCallback) => Client?.SetRequestSync(SyncKeyString.BattleStart, syncCallback, Code.Ready) == true;

    public bool SendGiveup() => Announce(SyncKeyString.GiveUp, Code.GiveUp);
    public bool SendContinue() => Announce(SyncKeyString.Continue, Code.Continue);
    public bool SendGameOver() => Announce(SyncKeyString.GameOver, Code.GameOver);

    /// <summary>Reports a step to the others without waiting for them.</summary>
    public bool Announce(string key, Code? received = null) => Client?.SetRequestSyncSingle(key, received) == true;

    public void SendDataJson(JsonDataKind kind, string dataJson) => Publish(kind, dataJson, []);

    /// <summary>Sends the data that guests need for the battle, and the shared random seed.</summary>
    public void SendGuestInfoList(string dataJson, uint seed)
    {
        RoomTable rules = new() { [RandomSeed] = $"{seed}" };
        if (MultiList is { } order) rules[OrderList] = order.ToArray();
        Publish(JsonDataKind.GuestInfoList, dataJson, rules);
        if (Client != null) Client.randomSeed = seed;
    }

    public void SendGuestInfoList(JsonDataKind kind, string dataJson, uint seed)
    {
        Publish(kind, dataJson, new() { [RandomSeed] = $"{seed}" });
        if (Client != null) Client.randomSeed = seed;
    }

    private void Publish(JsonDataKind kind, string dataJson, RoomTable table)
    {
        table[DataJson] = $"{kind}{dataJson}";
        Client?.SendPlayerParameters(LocalPlayer, table);
    }
}

[Offered]
public partial class MultiplayManager
{
    /// <summary>Changes a player's values for all members of the room.</summary>
    public void SetPlayerPrameters(MultiplayPlayer target, RoomTable table)
    {
        target.SetParameters(table);
        Client?.SendPlayerParameters(target, table);
    }

    public void SetPlayerPosition(MultiplayPlayer target, float px, float py)
    {
        (target.posX, target.posY) = (px, py);
        Client?.SendPlayerPosition(target);
    }

    public bool SendGameExit() => Announce(SyncKeyString.GameExit, Code.GameOver);
    public void SetChatSymbol(ChatSymbol symbol) => Client?.SendChatSymbol(symbol);
}
