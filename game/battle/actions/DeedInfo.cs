namespace GameBattle;

/// <summary>An enemy takes a pose before its action takes effect.</summary>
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
