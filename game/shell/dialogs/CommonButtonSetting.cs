/// <summary>Gives a button its colours, and greys it out when it can't be pressed.</summary>
public partial class CommonButtonSetting : Component
{
    public enum ButtonType { beige, orange, wineRed, yellow, green, blueGray, panelOn, panelOff, yellowGreen }

    public BoxCollider buttonCollider;
    public ButtonType buttonType = ButtonType.orange;
    public bool isGray, isLightFrame;

    public void SetButtonType(ButtonType type, bool _isLightFrame, bool? _isGray = null)
    {
        buttonType = type;
        SetLightFrame(_isLightFrame);
        ChangeGrayOutMode(_isGray ?? isGray);
    }

    public void SetLightFrame(bool _isLightFrame) => isLightFrame = _isLightFrame;

    /// <summary>Greyed, it takes no touches.</summary>
    public void ChangeGrayOutMode(bool _isGray)
    {
        isGray = _isGray;
        if (buttonCollider != null) buttonCollider.enabled = !_isGray;
    }

    public void SetLabelText(string _text) { }

    public void ResetSize(int w, int h) { }
}
