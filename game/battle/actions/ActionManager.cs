/// <summary>Plays what units do, one after another. Is idle until it is built.</summary>
public partial class ActionManager : RoutineManagerBase
{
    public void Initialize() { }

    public void Destroy() { }

    /// <summary>Appends an action; false for none.</summary>
    public bool SetInfo(CharacterUnit unit, ActionInfo info) => false;

    /// <summary>Puts an action before all that wait.</summary>
    public void InsertInfo(CharacterUnit unit, ActionInfo info) { }

    /// <summary>A step of the present action; true when there is none.</summary>
    public bool ActionUpdate() => true;

    /// <summary>A cut-in holds the battle up.</summary>
    public bool IsEffect() => false;

    /// <summary>Moves the cut-in on; false without one.</summary>
    public bool IsEffectUpdate() => false;

    public void ActionPauseUpdate(bool pause) { }

    public void Reset() { }
}
