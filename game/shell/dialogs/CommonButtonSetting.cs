/// <summary>
/// Sets the colours of a button, and makes it grey when it can't be pressed. The component belongs to the button's background. If a layout only has this
/// background, with the common sprite, the other parts are created.
/// </summary>
public partial class CommonButtonSetting : Component
{
    public enum ButtonType { beige, orange, wineRed, yellow, green, blueGray, panelOn, panelOff, yellowGreen }

    private const string Body = "Prefabs/Common/CommonButton", CommonSprite = "common_btn_bg";

    [Optional("its own object's")] public BoxCollider buttonCollider;
    public ButtonType buttonType = ButtonType.orange;
    public bool isGray, isLightFrame;
    [Optional("one that it makes")] public CommonButton buttonPrefabBody;

    private UISprite button;
    private UILabel mainLabel;
    private CommonLabelSetting commonLabel;

    public int width => background == null ? 0 : background.width;
    public int height => background == null ? 0 : background.height;

    private UISprite background => button != null ? button : button = Get<UISprite>();

    protected override void OnCreated() => Setup();

    public void Setup()
    {
        if (background == null) return;
        buttonCollider = sceneObject.GetOrAdd<BoxCollider>();
        buttonCollider.size = new Vector3(width, height);
        sceneObject.GetOrAdd<UIPressScale>();
        var ownLabel = FindOwnLabel();
        if (buttonPrefabBody == null) buttonPrefabBody = Get<CommonButton>();
        if (buttonPrefabBody == null && button.spriteName.Contains(CommonSprite)) MakeBody(ownLabel);
        mainLabel = buttonPrefabBody == null ? ownLabel : buttonPrefabBody.label;
        if (mainLabel != null)
        {
            commonLabel = mainLabel.sceneObject.GetOrAdd<CommonLabelSetting>();
            commonLabel.Fit(width, height);
        }
        SetButtonType(buttonType, isLightFrame);
    }

    private UILabel FindOwnLabel()
    {
        foreach (var child in transform)
        {
            if (child.name == "Label") return child.sceneObject.Get<UILabel>();
        }
        return null;
    }

    /// <summary>Keeps the layout's own background, and moves its text to the body's label.</summary>
    private void MakeBody(UILabel ownLabel)
    {
        buttonPrefabBody = Assets.Load<SceneObject>(Body).Copy(transform).Get<CommonButton>();
        var body = buttonPrefabBody.baseBg;
        body.sceneObject.SetLayer(sceneObject.layer);
        body.SetSize(width, height);
        body.enabled = false;
        foreach (var collider in body.sceneObject.GetAll<BoxCollider>()) collider.enabled = false;
        var label = buttonPrefabBody.label;
        (label.languageID, label.text) = ("", "");
        if (ownLabel == null) return;
        (label.text, label.fontSize) = (ownLabel.text, ownLabel.fontSize);
        (label.IsLanguage, label.languagePrefix, label.languageID) = (ownLabel.IsLanguage, ownLabel.languagePrefix, ownLabel.languageID);
        ownLabel.enabled = false;
    }

    // ---- appearance ---------------------------------------------------------------------------------------------

    public void SetButtonType(ButtonType type, bool _isLightFrame, bool? _isGray = null)
    {
        buttonType = type;
        SetLightFrame(_isLightFrame);
        isEnabled = !(_isGray ?? isGray);
    }

    public void SetLightFrame(bool _isLightFrame)
    {
        isLightFrame = _isLightFrame;
        if (buttonPrefabBody != null) buttonPrefabBody.lightFrame.sceneObject.SetActive(_isLightFrame);
    }

    /// <summary>If false, the button is grey, and only reacts to touches if it has a reason to show.</summary>
    public bool isEnabled
    {
        get => !isGray;
        set
        {
            isGray = !value;
            if (background == null) return;
            var press = Get<UIButton>();
            if (buttonCollider != null) buttonCollider.enabled = value || press != null && press.whyGrey != null;
            Paint(isGray ? Gray : PaintOf(buttonType));
            if (commonLabel != null) commonLabel.Show(buttonType, isGray);
        }
    }

    [Offered]
    public void ChangeGrayOutMode(bool _isGray) => isEnabled = !_isGray;

    private void Paint(Paints paints)
    {
        Tint(button, paints.background);
        if (buttonPrefabBody == null) return;
        bool isPanel = buttonType is ButtonType.panelOn or ButtonType.panelOff;
        var body = buttonPrefabBody;
        Tint(body.pattern, paints.pattern);
        Tint(body.shadow, paints.shadow);
        Tint(body.frame, paints.frame);
        body.frame.enabled = !isPanel;
        body.lightFrame.sceneObject.SetActive(isLightFrame && !isGray);
    }

    /// <summary>Keeps the alpha, because the page may be fading.</summary>
    private static void Tint(UIWidget part, Color color) => part.color = color.WithAlpha(part.alpha);

    public void SetLabelText(string _text) => SetButtonLabelLnagID("", _text);

    /// <summary>Sets a text by its key, so that it follows the language.</summary>
    public void SetButtonLabelLnagID(string lngID, string text)
    {
        if (mainLabel == null) Setup();
        if (mainLabel != null) (mainLabel.languageID, mainLabel.text) = (lngID, text);
    }

    public void ResetSize(int w, int h)
    {
        buttonPrefabBody.baseBg.SetSize(w, h);
        background.SetSize(w, h);
        buttonCollider.size = new Vector3(w, h);
        if (commonLabel != null) commonLabel.Fit(w, h);
    }
}
