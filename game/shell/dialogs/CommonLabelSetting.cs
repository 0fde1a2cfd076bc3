using static CommonButtonSetting;

/// <summary>The text of a button, with an outline and a golden gradient. The text of disabled buttons is grey.</summary>
public sealed class CommonLabelSetting : Component
{
    private const int Margin = -10;

    private static readonly Color Dimmed = new(0.8f, 0.8f, 0.8f), Grey = new(128 / 255f, 128 / 255f, 128 / 255f), Gold = new(1, 224 / 255f, 32 / 255f);

    /// <summary>Texts that are too long are shrunk.</summary>
    public void Fit(int width, int height)
    {
        var label = Get<UILabel>();
        label.pivot = Pivot.Center;
        label.SetSize(Math.Max(1, width + Margin), Math.Max(1, height + Margin));
        transform.localPosition = new Vector3(-4, 6);
    }

    public void Show(ButtonType type, bool isGray)
    {
        var label = Get<UILabel>();
        label.color = (isGray ? Dimmed : Color.white).WithAlpha(label.alpha);
        (label.effect, label.effectColor, label.effectDistance) = (LabelEffect.Outline, Color.black, isGray ? Vector2.one : new Vector2(2, 2));
        label.usesGradient = isGray || type is not (ButtonType.panelOn or ButtonType.panelOff);
        (label.gradientTop, label.gradientBottom) = isGray ? (Dimmed, Grey) : (Color.white, Gold);
    }
}
