using static MultiPlayEventKey;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>The order of the players, the players who have left, and the replacement of the host.</summary>
public sealed partial class MultiplayClient
{
    private const int COMEBACK_INTERVAL = 2000, ALIVE_SYNC_INTERVAL = 1000, LongestSilence = 5 * ALIVE_SYNC_INTERVAL;

    /// <summary>The id of a place without a player.</summary>
    public const string Nobody = "0";

    private int lastMove;

    /// <summary>Since when this player replaces a host who may come back. Null otherwise.</summary>
    private int? lastComeback;

    /// <summary>The players in the room, sorted by their numbers.</summary>
    public MultiplayPlayer[] IndexedPlayers { get; private set; }

    /// <summary>The players who were present when the battle began.</summary>
    public MultiplayPlayer[] OrderedPlayers { get; private set; }

    /// <summary>The ids of the players who control the places of the battle. The master controls the places of players who have left.</summary>
    public string[] OrderedIds { get; set; }

    /// <summary>The players who have lost their places, in that order.</summary>
    private string[] LeftIds;

    public int leftIdsCount => LeftIds?.Count(static id => id != Nobody) ?? 0;

    private IEnumerable<MultiplayPlayer> others => CurrentRoom.Players.Values.Where(player => player != LocalPlayer);

    private void BeginRoom()
    {
        (lastComeback, OrderedIds, LeftIds, randomSeed, lastMove) = (null, null, null, 0, now);
        ChatLogs.Clear();
        kept.Clear();
        (LocalPlayer.LastSymbol, LocalPlayer.SyncKey) = (ChatSymbol.SymbolNull, "");
    }

    private void SetIndexedPlayerList()
    {
        IndexedPlayers = [.. CurrentRoom.Players.Values];
        UpdateOrderedIdsList();
    }

    /// <summary>
    /// Fixes the order of the players for a battle. An order that the master has already sent is kept, without players who have joined since then.
    /// </summary>
    public bool SetOrderedIdsList(int length)
    {
        if (IndexedPlayers == null) return false;
        string[] ids = OrderedIds ?? [.. IndexedPlayers.Select(static player => player.UserId)];
        OrderedIds = [.. Enumerable.Range(0, length).Select(index => ids.ElementAtOrDefault(index) ?? Nobody)];
        LeftIds = [.. Enumerable.Repeat(Nobody, length)];
        OrderedPlayers = [.. IndexedPlayers.Where(player => OrderedIds.Contains(player.UserId))];
        return true;
    }

    /// <summary>
    /// Gives the places of players who have left to the host. All players use the order that the host sends. Otherwise, two players could control the same
    /// unit.
    /// </summary>
    private void UpdateOrderedIdsList()
    {
        if (OrderedPlayers == null || OrderedIds == null || !isMaster || !IsCreateRoomPlayer) return;
        TakeOrder([.. OrderedIds.Select(id => id == Nobody || CurrentRoom.Players.Values.Any(player => player.UserId == id) ? id : userId)]);
        Say(MultiPlayEventCode.SendParameters, new() { [OrderList] = OrderedIds.ToArray() });
        // Only a restarted service lets players in again whose places were given up.
        foreach (var player in others.Where(player => !OrderedIds.Contains(player.UserId)).ToList()) SetRequestKick(player.number);
    }

    private void TakeOrder(string[] order)
    {
        if (LeftIds != null && OrderedIds != null)
        {
            foreach (string id in OrderedIds.Except(order)) Record(id);
        }
        OrderedIds = order;
    }

    private void Record(string id)
    {
        int free = Array.IndexOf(LeftIds, Nobody);
        if (id != Nobody && free >= 0 && !LeftIds.Contains(id)) LeftIds[free] = id;
    }

    /// <summary>Marks all other players as gone after the connection is lost.</summary>
    private void SetLeftPlayers()
    {
        if (OrderedIds == null || LeftIds == null) return;
        foreach (string id in OrderedIds)
        {
            if (id != userId) Record(id);
        }
    }

    /// <summary>Returns the next player who has lost the place, and removes it from the list. Empty if there is none.</summary>
    public string PullLeftPlayerId()
    {
        int index = LeftIds == null ? -1 : Array.FindIndex(LeftIds, static id => id != Nobody);
        return index < 0 ? "" : (LeftIds[index], LeftIds[index] = Nobody).Item1;
    }

    // ---- presence ------------------------------------------------------------------------------------------------

    private void StepInRoom()
    {
        if (now - lastComeback > COMEBACK_INTERVAL)
        {
            lastComeback = null;
            SetDeleteRoom();
            return;
        }
        if (OnCompleteSync != null && now - lastSendSync > SYNC_TIMEOUT_INTERVAL) ExecuteCompleteSyncCallback();
        if (!isInRoom || now - lastMove <= ALIVE_SYNC_INTERVAL) return;
        lastMove = now;
        ShowPresence();
    }

    /// <summary>Whether another player may have lost the connection. False if this player's own connection is lost.</summary>
    public bool isAnybodySilent => isInRoom && others.Any(static player => now - player.LastUpdate > LongestSilence);

    // ---- joining and leaving players -----------------------------------------------------------------------------

    private void TakeNewcomer(MultiplayPlayer newcomer, int master)
    {
        CurrentRoom.master = master;
        CurrentRoom.Players[newcomer.number] = newcomer;
        if (LocalPlayer.ActionState == Code.TempMaster && !isMaster)
        {
            lastComeback = null;
            SetCurrentActionState(LocalPlayer.ActionStatePrev);
        }
        SendPlayerParameters(LocalPlayer, LocalPlayer.GetPlayerInfo());
        SetIndexedPlayerList();
    }

    private void TakeDeparture(int number, int master)
    {
        CurrentRoom.master = master;
        CurrentRoom.Players.Remove(number);
        if (isMaster && !IsCreateRoomPlayer) SetTemporaryMaster();
        SetIndexedPlayerList();
    }

    private void SetTemporaryMaster()
    {
        lastComeback = now;
        SetCurrentActionState(Code.TempMaster);
    }
}
