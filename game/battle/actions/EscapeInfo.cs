namespace GameBattle;

/// <summary>An enemy flees, and nobody waits for it.</summary>
public sealed class EscapeInfo : ActionManager.ActionInfo
{
    public override void AddEnd() => _isIgnoreWait = true;

    public override bool Start() => true;

    public override void Update()
    {
        unit.EscapeSet();
        SetEnd();
    }
}
