using static BattleInfoConnecter;

/// <summary>What comes from the others. It waits until the battle is ready for it.</summary>
public partial class MultiplayManager
{
    private sealed record Battle(
        Action<ConnectInfo> receiveInfo, Action<NextInfo> receiveNext, Action gameGiveup, Action gameContinue, Action gameOver, Action gameExit,
        Action<string, Vector2> receivePoint, Action<string, uint> receiveStamp);

    /// <summary>Null until it listens.</summary>
    private Battle battle;

    private const int MostCached = 1000;

    private readonly Queue<Action<Battle>> receiveCache = [];

    /// <summary>Several steps may come at once, after a line that was broken.</summary>
    private readonly HashSet<string> heardSteps = [];

    /// <summary>Somebody else has announced a step.</summary>
    public bool HasHeard(string step) => heardSteps.Contains(step);

    /// <summary>From now on what comes goes to the battle. What came before waits for <see cref="PopCachedReceiveInfo"/>.</summary>
    public void SetReceiveInfoCallback(
        Action<ConnectInfo> receiveInfo, Action<NextInfo> receiveNext, Action gameGiveup, Action gameContinue, Action gameOver, Action gameExit,
        Action<string, Vector2> receivePoint, Action<string, uint> receiveStamp) =>
        battle = new(receiveInfo, receiveNext, gameGiveup, gameContinue, gameOver, gameExit, receivePoint, receiveStamp);

    /// <summary>Hands the oldest piece to the battle that came before it listened.</summary>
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

    /// <summary>Takes the values at once: by the time that the battle asks, the sender has made his next move.</summary>
    private static Action<Battle> Read(MultiplayPlayer sender, RoomTable table)
    {
        string id = sender.UserId;
        Vector2 point = new(sender.posX, sender.posY);
        switch ((BattleInfoType)table.Number(RoomKey.InfoType, -1))
        {
            case BattleInfoType.ActionInfo:
                ConnectInfo move = new() { userId = id, turn = sender.turn, px = point.x, py = point.y, action = sender.action, change = sender.isChange };
                return battle => battle.receiveInfo?.Invoke(move);
            case BattleInfoType.NextInfo:
                NextInfo next = new() { userId = id, turn = sender.turn };
                return battle => battle.receiveNext?.Invoke(next);
            case BattleInfoType.Point: return battle => battle.receivePoint?.Invoke(id, point);
            case BattleInfoType.Stamp:
                uint stamp = (uint)table.Number(RoomKey.StampId);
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

    // ---- the host's texts ----------------------------------------------------------------------------------------

    /// <summary>With its kind in front. Each text is told once; null if there is none.</summary>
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
        Enum.TryParse(text[..start], out kind); // a newer program's kind is none of ours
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
