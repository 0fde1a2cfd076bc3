using GameBattle;

/// <summary>The colour of a figure. If the figure has several states, the first one with a colour is used.</summary>
public partial class SpriteUnitController
{
    private const float cBlindTimeInv = 2;

    private StateColor StateBit, LastBit;
    private bool UpdateStateBit = true;

    /// <summary>The figure's alpha while other units show a technique.</summary>
    private float blindBlend = 1;
    private SpriteEffectController blindLinkEffect;

    public void SetStateMask(StateColor bits) => StateBit |= bits;

    public void RemoveStateMask(StateColor bits) => StateBit &= ~bits;

    [Offered]
    public void StateMaskClear() => StateBit = StateColor.None;

    public void ChangeStateBit(StateColor bits) => StateBit = bits;

    public bool IsStateMask(StateColor bits) => (StateBit & bits) != 0;

    /// <summary>Sets an effect that fades together with the figure.</summary>
    public void SetBlindLinkEffect(SpriteEffectController effect) => blindLinkEffect = effect;

    private void UpdateColors()
    {
        UpdateStateBit |= StateBit != LastBit;
        LastBit = StateBit;
        if (!UpdateStateBit) return;
        UpdateStateBit = false;
        if (IsStateMask(StateColor.Target)) Pulse(GameUtility.updateTargetColor);
        else if (IsStateMask(StateColor.Select)) Pulse(GameUtility.updateSelectColor);
        else if (IsStateMask(StateColor.Translucent)) SetColor(GameUtility.cTranslucent);
        else if (IsStateMask(StateColor.Shadow)) SetColor(new(0.5f, 0.5f, 0.5f, 1));
        else if (IsStateMask(StateColor.Blow)) SetColor(new(0.5f, 0.5f, 0.5f, 0.5f));
        else if (IsStateMask(StateColor.Blind)) Fade(-cBlindTimeInv, untilSeen: false);
        else if (blindBlend < 1) Fade(cBlindTimeInv, untilSeen: true);
        else SetColor(Color.white);
    }

    private void SetColor(Color color) => root.SetColorAndAddition(color, Color.clear);

    private void Pulse(Color addition)
    {
        root.SetColorAndAddition(Color.white, addition);
        UpdateStateBit = true;
    }

    private void Fade(float speed, bool untilSeen)
    {
        blindBlend = Math.Clamp(blindBlend + speed * Time.delta, 0, 1);
        var color = new Color(1, 1, 1, blindBlend);
        SetColor(color);
        if (blindLinkEffect != null) blindLinkEffect.mulColor = color;
        UpdateStateBit = !untilSeen || blindBlend < 1;
    }
}
