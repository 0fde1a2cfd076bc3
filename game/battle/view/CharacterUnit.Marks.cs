using GameBattle;

/// <summary>How a unit is marked, and darkened while a technique shows.</summary>
public partial class CharacterUnit
{
    public void SetPauseLockState(bool isOn) => SetMask(isOn, StateColor.PauseLock);

    public void SetTargetState(bool isOn) => SetMask(isOn, StateColor.Target);

    public void SetSelectState(bool isOn) => SetMask(isOn, StateColor.Select);

    public void SetTranslucentState(bool isOn) => SetMask(isOn, StateColor.Translucent);

    public bool isTargetState => IsMask(StateColor.Target);
    public bool isTranslucentState => IsMask(StateColor.Translucent);

    protected void SetMask(bool isOn, StateColor state)
    {
        if (controller == null) return;
        if (isOn) controller.SetStateMask(state);
        else controller.RemoveStateMask(state);
    }

    protected bool IsMask(StateColor state) => controller != null && controller.IsStateMask(state);

    public virtual void BlindBegin() => blindEnabled = true;

    public virtual void BlindEnd() => blindEnabled = false;

    public void BlindClear() { }

    public void BlindRestart() { }
}
