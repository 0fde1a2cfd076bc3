using static GameConfig;

/// <summary>Sends each move to the other players and back into the battle. When no other players are left, moves only come back.</summary>
public partial class BattleInfoConnecter : SingleObject<BattleInfoConnecter>
{
    private Action<ConnectInfo> connectCall;
    private Action nextCall, continueCall, failedCall;
    /// <summary>Called when another player gives up, and when this player does.</summary>
    private Action giveupCall, sendGiveUpCall;
    private Action<int, Vector2> pointCall;
    private Action<int, uint> stampCall;

    /// <summary>Changes to Normal when the other players have left.</summary>
    private BattleMode battleMode;

    private string userId = "";

    private static ExternalData ed => ExternalData.instance;
    private static MultiplayManager mpm => MultiplayManager.instance;

    /// <summary>Whether other players take part.</summary>
    public bool isShared => battleMode is BattleMode.Multi or BattleMode.League;

    /// <summary>Whether the battle has begun for all players. Until then it waits.</summary>
    public bool isSync { get; set; }

    public void SetReceiveCallBack(
        Action<ConnectInfo> connectCall, Action nextCall, Action continueCall, Action failedCall, Action<int, Vector2> pointCall, Action<int, uint> stampCall)
    {
        (this.connectCall, this.nextCall, this.continueCall, this.failedCall) = (connectCall, nextCall, continueCall, failedCall);
        (this.pointCall, this.stampCall) = (pointCall, stampCall);
    }

    public void SetGiveUpReceiveCallBack(Action receiver, Action callback) => (giveupCall, sendGiveUpCall) = (receiver, callback);

    /// <summary>Prepares a battle. All callbacks must be set before.</summary>
    public void Setup()
    {
        battleMode = ed.battleMode == BattleMode.League && UIManager.instance.isStartMatchingCpu ? BattleMode.Normal : ed.battleMode;
        (turn, nextSend, isSync, pause, isTimeExtend) = (0, false, false, false, false);
        nextFuture.Clear();
        Array.Clear(multiNexts);
        if (!isShared) return;
        mpm.SetReceiveInfoCallback(ReceiveInfo, ReceiveNext, ReceiveGiveUp, ReceiveContinue, ReceiveGameOver, null, ReceivePoint, ReceiveStamp);
        userId = mpm.Client?.UserId ?? $"{ed.getPlayerId}";
        for (int place = 0; place < Places; place++)
            multiUserNames[place] = mpm.MultiList == null || IsOwn(place)
                || mpm.MultiList.ElementAtOrDefault(place) == MultiplayClient.Nobody ? "" : mpm.MultiPlayerList[place]?.NickName ?? "";
        if (mpm.PlayerCountInRoom < 2) isSync = true;
        else if (mpm.Client.isMaster) mpm.SendBattleReadySync(() => isSync = true);
    }

    // ---- sending -------------------------------------------------------------------------------------------------

    public void SendInfo(ConnectInfo info)
    {
        (info.userId, info.turn) = (userId, turn);
        if (isShared)
        {
            isTimeExtend = false;
            mpm.SendInfo(info);
        }
        ReceiveInfo(info);
    }

    /// <summary>Reports that the step is over on this device. May be called repeatedly.</summary>
    public void SendNext()
    {
        if (nextSend) return;
        nextSend = true;
        NextInfo notice = new() { userId = userId, turn = turn };
        if (isShared) mpm.SendNext(notice);
        ReceiveNext(notice);
    }

    public void SendContinue()
    {
        if (isShared) mpm.SendContinue();
        ReceiveContinue();
    }

    public void SendGameOver()
    {
        if (isShared) mpm.SendGameOver();
        ReceiveGameOver();
    }

    public void SendGiveUp()
    {
        if (battleMode == BattleMode.League && ed.isLeagueResultData) return;
        if (isShared) mpm.SendGiveup();
        sendGiveUpCall?.Invoke();
    }

    public void SendPoint(Vector2 point)
    {
        if (!isShared) return;
        mpm.SendPoint(point);
        ReceivePoint(userId, point);
    }

    public void SendStamp(uint stampId)
    {
        if (!isShared) return;
        mpm.SendStamp(stampId);
        ReceiveStamp(userId, stampId);
    }

    // ---- receiving -----------------------------------------------------------------------------------------------

    private void ReceiveInfo(ConnectInfo info)
    {
        if (info.turn < turn) return;
        info.places = PlacesOf(info.userId);
        connectCall?.Invoke(info);
    }

    private void ReceiveGiveUp() => giveupCall?.Invoke();
    private void ReceiveContinue() => continueCall?.Invoke();
    private void ReceiveGameOver() => failedCall?.Invoke();

    private void ReceivePoint(string sender, Vector2 point)
    {
        int place = PlaceOf(sender);
        if (place >= 0) pointCall?.Invoke(place, point);
    }

    /// <summary>If the sender controls several places, the stamp appears at the acting one.</summary>
    private void ReceiveStamp(string sender, uint stampId)
    {
        int place = OwnerOf(selectIndex) == sender ? selectIndex : PlaceOf(sender);
        if (place >= 0) stampCall?.Invoke(place, stampId);
    }
}
