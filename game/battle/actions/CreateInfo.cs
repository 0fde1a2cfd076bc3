namespace GameBattle;

/// <summary>An enemy calls others: a character, its level and how many of it there may be. Ends at once until it is built.</summary>
public partial class CreateInfo(params CreateInfo.Call[] calls) : ActionManager.ActionInfo
{
    public readonly record struct Call(uint characterId, uint level, uint max);

    public readonly Call[] calls = calls;

    public override bool Start() => false;

    public override void Update() => SetEnd();
}
