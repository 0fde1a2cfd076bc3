/// <summary>The sight of a victory. It is over at once until it is built.</summary>
public partial class BattleClearManager : RoutineManagerBase
{
    public Action exitCall;

    public bool IsClear { get; private set; }

    public void Initialize() => IsClear = false;

    public void Destroy() { }

    public void GameClear()
    {
        IsClear = true;
        exitCall?.Invoke();
    }

    public void Update() { }

    public void GameExit() { }
}
