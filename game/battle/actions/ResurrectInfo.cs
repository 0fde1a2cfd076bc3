namespace GameBattle;

/// <summary>An enemy brings back the defeated ones of a character. Ends at once until it is built.</summary>
public partial class ResurrectInfo(uint characterId) : ActionManager.ActionInfo
{
    public readonly uint characterId = characterId;

    public override bool Start() => false;

    public override void Update() => SetEnd();
}
