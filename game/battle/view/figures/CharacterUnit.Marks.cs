using GameBattle;

/// <summary>Marks a unit with colours, and hides it while a technique is shown.</summary>
public partial class CharacterUnit
{
    public void SetPauseLockState(bool isOn) => SetMask(isOn, StateColor.PauseLock);

    public void SetTargetState(bool isOn) => SetMask(isOn, StateColor.Target);

    public void SetSelectState(bool isOn) => SetMask(isOn, StateColor.Select);

    public void SetTranslucentState(bool isOn) => SetMask(isOn, StateColor.Translucent);

    protected void SetMask(bool isOn, StateColor state)
    {
        if (controller == null) return;
        if (isOn) controller.SetStateMask(state);
        else controller.RemoveStateMask(state);
    }

    public virtual void BlindBegin() => SetBlind(true);

    public virtual void BlindEnd() => SetBlind(false);

    private void SetBlind(bool isBlind)
    {
        blindEnabled = isBlind;
        SetMask(isBlind, StateColor.Blind);
        if (hudSprite != null) hudSprite.sceneObject.SetActive(!isBlind && alive);
        buffVisible = !isBlind;
        if (isBossParts) return;
        foreach (var aura in new[] { standEf, chakraEf, shadow, rareEf }) ShowAura(aura, !isBlind && alive);
    }

    /// <summary>Shows the unit during a technique, until <see cref="BlindRestart"/> hides it again.</summary>
    public void BlindClear() => SetBlindMark(false);

    public void BlindRestart() => SetBlindMark(true);

    private void SetBlindMark(bool isOn)
    {
        if (!blindEnabled) return;
        SetMask(isOn, StateColor.Blind);
        buffVisible = false;
    }
}

[Offered]
public partial class CharacterUnit
{
    protected bool IsMask(StateColor state) => controller != null && controller.IsStateMask(state);

    public bool isPauseLockState => IsMask(StateColor.PauseLock);
    public bool isTargetState => IsMask(StateColor.Target);
    public bool isTranslucentState => IsMask(StateColor.Translucent);
}
