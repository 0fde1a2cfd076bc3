namespace Engine;

public enum ButtonSound { Select, Cancel, Fix, None }

/// <summary>Calls somebody when it is clicked, and looks the part: resting, pressed, or greyed and out of reach.</summary>
public class UIButton : Component
{
    public CallbackList onClick = new();

    /// <summary>What is heard when it is clicked, unless what it does is heard itself.</summary>
    public ButtonSound sound;

    /// <summary>Whoever has the sounds lets the button run, and lets it be heard.</summary>
    public static Action<UIButton> clicked { get; set; }

    /// <summary>What changes its look; the object's own widget unless it is set.</summary>
    [Optional] public UIWidget target;

    // Sprites for the states; one that isn't named leaves the sprite as it is.
    public string normalSprite, pressedSprite, disabledSprite;

    public Color pressedColor = Color.white;
    public Color disabledColor = Color.grey;

    /// <summary>Of its texts, where a sprite shows that it is greyed.</summary>
    public Color disabledTextColor = Color.Rgb(185, 173, 154);

    [Kept] private bool ownIsEnabled = true;
    private Color? restingColor;

    /// <summary>The texts that are greyed with it, and how they looked.</summary>
    private List<(UILabel text, Color color, LabelEffect effect, bool usesGradient)> greyedTexts;

    /// <summary>Says why it is grey, to whoever taps it then.</summary>
    public Action whyGrey
    {
        get;
        set
        {
            field = value;
            SetCollider();
        }
    }

    /// <summary>A button that isn't enabled is grey, and its collider is off unless it says why.</summary>
    public bool isEnabled
    {
        get => ownIsEnabled;
        set
        {
            ownIsEnabled = value;
            Show(false);
            SetCollider();
        }
    }

    private void SetCollider()
    {
        var collider = Get<BoxCollider>();
        if (collider != null) collider.enabled = ownIsEnabled || whyGrey != null;
    }

    private UIWidget Target => target != null ? target : target = Get<UIWidget>();

    protected override void OnStart()
    {
        if (!ownIsEnabled) isEnabled = false;
    }

    public virtual void OnPress(bool isDown) => Show(isDown);

    public virtual void OnClick()
    {
        if (!isActiveAndEnabled) return;
        if (!ownIsEnabled) whyGrey?.Invoke();
        else if (clicked != null && onClick.count > 0) clicked(this);
        else Run();
    }

    public void Run() => onClick.Run(sceneObject);

    private void Show(bool isPressed)
    {
        if (Target == null) return;
        var sprite = Target as UISprite;
        if (isPressed && restingColor == null) normalSprite = sprite?.spriteName; // somebody may have lit it
        restingColor ??= Target.color;
        var tint = !ownIsEnabled ? disabledColor : isPressed ? pressedColor : Color.white;
        var color = restingColor.Value * tint;
        Target.color = color.WithAlpha(Target.alpha);

        string name = !ownIsEnabled ? disabledSprite : isPressed ? pressedSprite : normalSprite;
        if (!string.IsNullOrEmpty(name) && sprite != null) sprite.spriteName = name;
        if (!isPressed && ownIsEnabled) restingColor = null; // somebody may colour it until the next press
        if (ownIsEnabled) LightTexts();
        else if (greyedTexts == null && !string.IsNullOrEmpty(disabledSprite)) GreyTexts();
    }

    private void GreyTexts()
    {
        greyedTexts = [];
        foreach (var text in sceneObject.GetAllBelow<UILabel>(alsoInactive: true))
        {
            greyedTexts.Add((text, text.color, text.effect, text.usesGradient));
            (text.color, text.effect, text.usesGradient) = (disabledTextColor.WithAlpha(text.alpha), LabelEffect.None, false);
        }
    }

    private void LightTexts()
    {
        if (greyedTexts == null) return;
        foreach (var (text, color, effect, usesGradient) in greyedTexts)
            if (text != null) (text.color, text.effect, text.usesGradient) = (color.WithAlpha(text.alpha), effect, usesGradient);
        greyedTexts = null;
    }
}
