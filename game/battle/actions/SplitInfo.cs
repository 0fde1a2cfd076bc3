namespace GameBattle;

/// <summary>An enemy becomes several. Ends at once until it is built.</summary>
public partial class SplitInfo(uint characterId, uint level, params CreateInfo.Call[] others) : ActionManager.ActionInfo
{
    public readonly uint characterId = characterId, level = level;
    public readonly CreateInfo.Call[] others = others;

    public override bool Start() => false;

    public override void Update() => SetEnd();
}
