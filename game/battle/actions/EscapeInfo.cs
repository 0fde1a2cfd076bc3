namespace GameBattle;

/// <summary>An enemy flees. There is no delay before this action.</summary>
public sealed class EscapeInfo : ActionManager.ActionInfo
{
    public override void AddEnd() => _isIgnoreWait = true;

    public override bool Start() => true;

    public override void Update()
    {
        gm.AddSubAchivement((int)GameConfig.SubMissionConditionType.AllDestroyEnemy, 1);
        unit.EscapeSet();
        SetEnd();
    }
}
