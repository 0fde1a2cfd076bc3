/// <summary>The sight of a defeat. It is over at once until it is built.</summary>
public partial class BattleFailedManager : RoutineManagerBase
{
    public Action failedCall, giveupCall;

    public bool IsFailed { get; private set; }

    public void Initialize() => IsFailed = false;

    public void Destroy() { }

    public void GameFailed() => End(failedCall);

    public void GameGiveUp() => End(giveupCall);

    public void Update() { }

    /// <summary>The battle goes on.</summary>
    public void Continue() => IsFailed = false;

    private void End(Action callback)
    {
        IsFailed = true;
        callback?.Invoke();
    }
}
