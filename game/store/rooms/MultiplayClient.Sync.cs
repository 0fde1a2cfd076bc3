using static RoomKey;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>Steps on which all players of a room agree.</summary>
public sealed partial class MultiplayClient
{
    private const int SYNC_TIMEOUT_INTERVAL = 6000;

    /// <summary>Whoever answers repeats the step. By a long one he would say more than the service takes, and lose his line at each attempt.</summary>
    private const int LongestStep = 10;

    private Action OnCompleteSync;
    private int lastSendSync;

    /// <summary>Calls back when everybody stands at the step, or when somebody didn't answer.</summary>
    /// <param name="completed">Everybody's state then.</param>
    /// <param name="received">The others' state as soon as they hear of it.</param>
    public bool SetRequestSync(string key, Action callback, Code? completed = null, Code? received = null)
    {
        if (CurrentRoom == null) return false;
        foreach (var player in others) player.SyncKey = "";
        if (key != "") LocalPlayer.SyncKey = key;
        (OnCompleteSync, lastSendSync) = (callback, now);
        SendRequestSync(key, completed, received);
        return true;
    }

    /// <summary>Only tells the others, without waiting for them.</summary>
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
        if (table.Text(SyncKey) is not { Length: > 0 and <= LongestStep } key) return; // he only shows that he is there
        if (table.ContainsKey(TargetID)) ReceiveAnswer(sender, key, table);
        else
        {
            LocalPlayer.SyncKey = key;
            RoomTable answer = new() { [TargetID] = sender.number, [SyncKey] = key };
            if (table.ContainsKey(TargetState)) answer[TargetState] = table.Number(TargetState);
            Say(MultiPlayEventCode.RequestSync, answer);
            if (table.State(OtherState) is { } state && (state == Code.Prepare || Leads(sender))) LocalPlayer.ActionState = state;
            // The host alone pays for getting up again, and decides that nobody does.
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
        CompleteSync();
    }

    private void CompleteSync()
    {
        var callback = OnCompleteSync;
        OnCompleteSync = null;
        callback?.Invoke();
    }
}
