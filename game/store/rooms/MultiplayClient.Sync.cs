using static MultiPlayEventKey;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>Steps at which the players of a room wait for each other.</summary>
public sealed partial class MultiplayClient
{
    private const int SYNC_TIMEOUT_INTERVAL = 6000;

    /// <summary>
    /// The maximum length of a step's key. The answer repeats the key: a longer one could exceed the service's limit, and break the connection at each attempt.
    /// </summary>
    private const int LongestStep = 10;

    private Action OnCompleteSync;
    private int lastSendSync;

    /// <summary>Sends a step to all players. Calls back when all have reached it, or after a timeout.</summary>
    /// <param name="completed">The state of all players after they have reached the step.</param>
    /// <param name="received">The state of the other players as soon as they receive the step.</param>
    public bool SetRequestSync(string key, Action callback, Code? completed = null, Code? received = null)
    {
        if (CurrentRoom == null) return false;
        foreach (var player in others) player.SyncKey = "";
        if (key != "") LocalPlayer.SyncKey = key;
        (OnCompleteSync, lastSendSync) = (callback, now);
        SendRequestSync(key, completed, received);
        return true;
    }

    /// <summary>Reports a step to the other players without waiting for them.</summary>
    public bool SetRequestSyncSingle(string key, Code? received = null)
    {
        if (CurrentRoom == null) return false;
        foreach (var player in others)
        {
            player.SyncKey = key;
            if (received is { } state) player.ActionState = state;
        }
        LocalPlayer.SyncKey = key;
        SendRequestSync(key, null, received);
        return true;
    }

    private void SendRequestSync(string key, Code? completed, Code? received)
    {
        RoomTable table = new() { [SyncKey] = key };
        if (completed is { } end) table[TargetState] = (int)end;
        if (received is { } state) table[OtherState] = (int)state;
        Say(MultiPlayEventCode.RequestSync, table);
    }

    private void ReceiveRequestSync(MultiplayPlayer sender, RoomTable table)
    {
        if (table.Text(SyncKey) is not { Length: > 0 and <= LongestStep } key) return; // an empty key only shows that the player is connected
        if (table.ContainsKey(TargetID)) ReceiveAnswer(sender, key, table);
        else
        {
            LocalPlayer.SyncKey = key;
            RoomTable answer = new() { [TargetID] = sender.number, [SyncKey] = key };
            if (table.ContainsKey(TargetState)) answer[TargetState] = table.Number(TargetState);
            Say(MultiPlayEventCode.RequestSync, answer);
            if (table.State(OtherState) is { } state && (state == Code.Prepare || Leads(sender))) LocalPlayer.ActionState = state;
            // Only the host can pay for continuing after a defeat, or decide against it.
            if (sender.number == CurrentRoom.master || key is not (SyncKeyString.Continue or SyncKeyString.GameOver)) OnReceiveSync?.Invoke(key);
        }
    }

    private void ReceiveAnswer(MultiplayPlayer sender, string key, RoomTable table)
    {
        if (table.Number(TargetID) != LocalPlayer.number) return;
        sender.SyncKey = key;
        if (OnCompleteSync == null || CurrentRoom.Players.Values.Any(player => player.SyncKey != LocalPlayer.SyncKey)) return;
        if (table.State(TargetState) is { } state)
        {
            SendParametersForAllPlayers(new() { [TargetState] = (int)state });
            SetStates(LocalPlayer, state, state);
        }
        ExecuteCompleteSyncCallback();
    }

    private void ExecuteCompleteSyncCallback()
    {
        var callback = OnCompleteSync;
        OnCompleteSync = null;
        callback?.Invoke();
    }
}
