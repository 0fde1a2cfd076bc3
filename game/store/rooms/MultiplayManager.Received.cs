using static BattleInfoConnecter;

/// <summary>Receives the messages of other players, and queues them until the battle is ready.</summary>
public partial class MultiplayManager
{
    private sealed record Battle(
        Action<ConnectInfo> receiveInfo, Action<NextInfo> receiveNext, Action gameGiveup, Action gameContinue, Action gameOver, Action gameExit,
        Action<string, Vector2> receivePoint, Action<string, uint> receiveStamp);

    /// <summary>Null until the battle is ready.</summary>
    private Battle battle;

    private const int MostCached = 1000;

    private readonly Queue<Action<Battle>> receiveCache = [];

    /// <summary>The steps that other players have reported. After a lost connection, several may arrive at once.</summary>
    private readonly HashSet<string> heardSteps = [];

    /// <summary>Whether another player has reported a step.</summary>
    public bool HasHeard(string step) => heardSteps.Contains(step);

    /// <summary>Sets the receivers of later messages. Earlier messages wait for <see cref="PopCachedReceiveInfo"/>.</summary>
    public void SetReceiveInfoCallback(
        Action<ConnectInfo> receiveInfo, Action<NextInfo> receiveNext, Action gameGiveup, Action gameContinue, Action gameOver, Action gameExit,
        Action<string, Vector2> receivePoint, Action<string, uint> receiveStamp) =>
        battle = new(receiveInfo, receiveNext, gameGiveup, gameContinue, gameOver, gameExit, receivePoint, receiveStamp);

    /// <summary>Passes the oldest queued message to the battle.</summary>
    public void PopCachedReceiveInfo()
    {
        if (battle != null && receiveCache.TryDequeue(out var news)) news(battle);
    }

    private void Cache()
    {
        battle = null;
        receiveCache.Clear();
        heardSteps.Clear();
        if (Client == null) return;
        Client.OnReceiveInfo = (sender, table) => Hand(Read(sender, table));
        Client.OnReceiveSync = key =>
        {
            heardSteps.Add(key);
            Hand(Read(key));
        };
    }

    private void Hand(Action<Battle> news)
    {
        if (battle != null) news(battle);
        else if (receiveCache.Count < MostCached) receiveCache.Enqueue(news);
    }

    /// <summary>Copies the values at once, since the sender may have moved again before the battle needs them.</summary>
    private static Action<Battle> Read(MultiplayPlayer sender, RoomTable table)
    {
        string id = sender.UserId;
        Vector2 point = new(sender.posX, sender.posY);
        switch ((BattleInfoType)table.Number(MultiPlayEventKey.InfoType, -1))
        {
            case BattleInfoType.ActionInfo:
                ConnectInfo move = new() { userId = id, turn = sender.turn, px = point.x, py = point.y, action = sender.action, change = sender.isChange };
                return battle => battle.receiveInfo?.Invoke(move);
            case BattleInfoType.NextInfo:
                NextInfo next = new() { userId = id, turn = sender.turn };
                return battle => battle.receiveNext?.Invoke(next);
            case BattleInfoType.Point: return battle => battle.receivePoint?.Invoke(id, point);
            case BattleInfoType.Stamp:
                uint stamp = (uint)table.Number(MultiPlayEventKey.StampId);
                return battle => battle.receiveStamp?.Invoke(id, stamp);
            default: return static _ => { };
        }
    }

    private static Action<Battle> Read(string key) => battle => (key switch
    {
        SyncKeyString.GiveUp => battle.gameGiveup,
        SyncKeyString.Continue => battle.gameContinue,
        SyncKeyString.GameOver => battle.gameOver,
        SyncKeyString.GameExit => battle.gameExit,
        _ => null,
    })?.Invoke();

    // ---- the host's data -----------------------------------------------------------------------------------------

    /// <summary>Returns the host's last text, which starts with its kind. Each text is returned only once. Null if there is none.</summary>
    public string GetDataJsonFromHost()
    {
        if (MasterPlayer is not { DataJson: { Length: > 0 } text } master) return null;
        master.DataJson = null;
        return text;
    }

    public string GetDataJsonFromHost(out JsonDataKind kind)
    {
        kind = JsonDataKind.NoData;
        if (GetDataJsonFromHost() is not { } text) return null;
        int start = text.IndexOf('{');
        if (start <= 0) return text;
        Enum.TryParse(text[..start], out kind); // an unknown kind from a newer version stays NoData
        return text[start..];
    }

    public void ClearSync()
    {
        if (LocalPlayer != null) LocalPlayer.SyncKey = "";
    }

    public void ResetPrepare()
    {
        if (CurrentPlayerState == MultiplayPlayer.ActionStateCode.Prepare) LocalPlayer.ActionState = MultiplayPlayer.ActionStateCode.Entered;
    }
}
