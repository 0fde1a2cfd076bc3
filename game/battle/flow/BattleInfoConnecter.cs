/// <summary>The way of every move: to the other players, where there are any, and back into the battle. Alone it comes straight back.</summary>
public partial class BattleInfoConnecter : SingleObject<BattleInfoConnecter>
{
    /// <summary>A move: where to, with which attack, and whether the two of a place had changed.</summary>
    public struct ConnectInfo
    {
        public string userId;
        public int turn;
        public float px, py;
        /// <summary>A <see cref="CharacterBase.UseAttackType"/>.</summary>
        public byte action;
        public bool change;

        public readonly Vector2 point => new(px, py);
    }

    public Action<ConnectInfo> connectCall;
    public Action nextCall, continueCall, failedCall;
    /// <summary>Another player has given up, and this one.</summary>
    public Action giveupCall, sendGiveUpCall;
    public Action<int, Vector2> pointCall;
    public Action<int, uint> stampCall;

    public void SendInfo(ConnectInfo info) => connectCall?.Invoke(info);

    public void SendNext() => nextCall?.Invoke();

    public void SendContinue() => continueCall?.Invoke();

    public void SendGameOver() => failedCall?.Invoke();

    public void SendGiveUp() => sendGiveUpCall?.Invoke();
}
