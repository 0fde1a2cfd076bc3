using static RoomKey;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>Whose turn follows whose, who is gone, and who decides in the host's place.</summary>
public sealed partial class MultiplayClient
{
    private const int COMEBACK_INTERVAL = 2000, AliveInterval = 1000, LongestSilence = 5 * AliveInterval;

    /// <summary>A place without a player.</summary>
    public const string Nobody = "0";

    private int lastMove;

    /// <summary>Since when the player stands in for a host who may come back.</summary>
    private int? lastComeback;

    /// <summary>Who is in the room, by their numbers.</summary>
    public MultiplayPlayer[] IndexedPlayers { get; private set; }

    /// <summary>Who was there when the battle began.</summary>
    public MultiplayPlayer[] OrderedPlayers { get; private set; }

    /// <summary>Who plays each place of the battle. The master plays for those who are gone.</summary>
    public string[] OrderedIds { get; set; }

    /// <summary>Who has lost his place, in that order.</summary>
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

    /// <summary>Fixes the order for a battle. What the master has told before holds: whoever has come in since then isn't in it.</summary>
    public bool SetOrderedIdsList(int length)
    {
        if (IndexedPlayers == null) return false;
        string[] ids = OrderedIds ?? [.. IndexedPlayers.Select(static player => player.UserId)];
        OrderedIds = [.. Enumerable.Range(0, length).Select(index => ids.ElementAtOrDefault(index) ?? Nobody)];
        LeftIds = [.. Enumerable.Repeat(Nobody, length)];
        OrderedPlayers = [.. IndexedPlayers.Where(player => OrderedIds.Contains(player.UserId))];
        return true;
    }

    /// <summary>The host takes over the places of those who are gone. All go by what he tells: else two could lead the same scout.</summary>
    private void UpdateOrderedIdsList()
    {
        if (OrderedPlayers == null || OrderedIds == null || !isMaster || !IsCreateRoomPlayer) return;
        TakeOrder([.. OrderedIds.Select(id => id == Nobody || CurrentRoom.Players.Values.Any(player => player.UserId == id) ? id : userId)]);
        Say(MultiPlayEventCode.SendParameters, new() { [OrderList] = OrderedIds.ToArray() });
        // Only a service that has begun anew lets somebody in again whose place was given up.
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

    /// <summary>Without a connection all others count as gone.</summary>
    private void SetLeftPlayers()
    {
        if (OrderedIds == null || LeftIds == null) return;
        foreach (string id in OrderedIds)
        {
            if (id != userId) Record(id);
        }
    }

    /// <summary>The next who has lost his place; each is told once. Empty if there is none.</summary>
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
        if (OnCompleteSync != null && now - lastSendSync > SYNC_TIMEOUT_INTERVAL) CompleteSync();
        if (!isInRoom || now - lastMove <= AliveInterval) return;
        lastMove = now;
        ShowPresence();
    }

    /// <summary>Somebody may have lost his line. Whoever has lost his own can't tell.</summary>
    public bool isAnybodySilent => isInRoom && others.Any(static player => now - player.LastUpdate > LongestSilence);

    // ---- who comes and goes --------------------------------------------------------------------------------------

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
