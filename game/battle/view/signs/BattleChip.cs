/// <summary>A sign over a unit with the number that belongs to it, on a ground as wide as both.</summary>
public sealed class BattleChip : Component
{
    /// <summary>Its text is said whole.</summary>
    public const string Nobody = "06_Icon_no_target";

    private const int Padding = 36, SignGap = 14, Rim = 5;

    public UILabel label;
    public UISprite ground, icon;

    private string text, sign;

    /// <param name="text">A name, a number behind it, or both. The sign stands for the name where it can.</param>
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
