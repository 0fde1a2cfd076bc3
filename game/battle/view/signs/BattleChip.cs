/// <summary>A sign above a unit with its number, on a background as wide as both.</summary>
public sealed class BattleChip : Component
{
    /// <summary>The sign for "no target". Its text is shown in full.</summary>
    public const string Nobody = "06_Icon_no_target";

    private const int Padding = 36, SignGap = 14, Rim = 5;

    public UILabel label;
    public UISprite ground, icon;

    private string text, sign;

    /// <param name="text">A name, or a name with a number after a colon. The sign replaces the name, so only the number is shown.</param>
    public void Show(string text, string sign)
    {
        if (text == this.text && sign == this.sign) return;
        (this.text, this.sign) = (text, sign);
        int colon = text.LastIndexOf(':');
        label.text = colon >= 0 ? text[(colon + 1)..] : sign == Nobody ? text : "";
        icon.spriteName = sign;
        float width = label.text == "" ? 0 : label.width;
        ground.SetSize((int)width + Padding, ground.height);
        icon.transform.localPosition = new(width == 0 ? 0 : -width / 2 - SignGap, 0);
        ground.transform.localPosition = new(width == 0 ? 0 : -SignGap + Rim / 2f, 0);
    }
}
