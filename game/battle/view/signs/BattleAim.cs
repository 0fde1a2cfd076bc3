/// <summary>Paper below the sign of somebody who will be hit, with an arrow where attributes matter.</summary>
public sealed class BattleAim : Component
{
    private const int Rim = 6, ArrowInside = 6, ArrowHeight = 19;

    public UISprite slip, strength;

    /// <param name="sign">On the canvas.</param>
    /// <param name="factor">Of the attack's attribute against his.</param>
    public void Show(Rect sign, float factor)
    {
        var (width, height) = ((int)sign.width + 2 * Rim, (int)sign.height + Rim);
        slip.SetSize(width, height);
        transform.localPosition = sign.center;
        strength.enabled = factor != 1;
        if (!strength.enabled) return;
        strength.spriteName = factor > 1 ? "strong_sign" : "weak_sign";
        strength.transform.localPosition = new(ArrowInside - width / 2f, ArrowHeight);
    }
}
