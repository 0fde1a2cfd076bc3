namespace GameBattle;

/// <summary>An enemy flees. Ends at once until it is built.</summary>
public partial class EscapeInfo : ActionManager.ActionInfo
{
    public override bool Start() => false;

    public override void Update() => SetEnd();
}
