/// <summary>The background of the sign at a targeted unit, with an arrow if the attack's attribute is strong or weak against it.</summary>
public sealed class BattleAim : Component
{
    private const int Rim = 6, ArrowInside = 6, ArrowHeight = 19;

    public UISprite slip, strength;

    /// <param name="sign">The area of the unit's sign, on the canvas.</param>
    /// <param name="factor">How the attack's attribute changes the damage to the target.</param>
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
