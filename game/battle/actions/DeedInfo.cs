namespace GameBattle;

/// <summary>An enemy takes its pose, and then something happens.</summary>
public abstract class DeedInfo : ActionManager.ActionInfo
{
    public override bool Start()
    {
        move = new CharacterUnit.ChainUnitData(unit, Act);
        return true;
    }

    public override void Update()
    {
        if (!MoveUpdate()) SetEnd();
    }

    protected abstract void Act();
}
