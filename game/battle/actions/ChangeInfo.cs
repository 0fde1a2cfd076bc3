namespace GameBattle;

/// <summary>An enemy becomes another one. Ends at once until it is built.</summary>
public partial class ChangeInfo(uint characterId, uint level) : ActionManager.ActionInfo
{
    public readonly uint characterId = characterId, level = level;

    public override bool Start() => false;

    public override void Update() => SetEnd();
}
