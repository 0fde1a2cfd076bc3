namespace Engine;

public enum ButtonSound { Select, Cancel, Fix, None }

/// <summary>A button: calls its callbacks on a click and shows whether it is normal, pressed or disabled.</summary>
public class UIButton : Component
{
    public CallbackList onClick = new();

    /// <summary>The sound of a click; None if the callbacks play their own.</summary>
    public ButtonSound sound;

    /// <summary>Handles clicks on all buttons: has to call <see cref="Run"/>. The game sets it to play the sounds.</summary>
    public static Action<UIButton> clicked { get; set; }

    /// <summary>The widget whose colour and sprite change; by default the object's own.</summary>
    [Optional] public UIWidget target;

    // Sprites for the states. If a name is empty, the sprite doesn't change.
    public string normalSprite, pressedSprite, disabledSprite;

    public Color pressedColor = Color.white;
    public Color disabledColor = Color.grey;

    /// <summary>The colour of the button's texts while it is disabled, if it has a disabled sprite.</summary>
    public Color disabledTextColor = Color.Rgb(185, 173, 154);

    [Kept] private bool ownIsEnabled = true;
    private Color? restingColor;

    /// <summary>The texts that are greyed with the button, and their original looks.</summary>
    private List<(UILabel text, Color color, LabelEffect effect, bool usesGradient)> greyedTexts;

    /// <summary>Called when the player taps the disabled button, to explain why it is disabled.</summary>
    public Action whyGrey
    {
        get;
        set
        {
            field = value;
            SetCollider();
        }
    }

    /// <summary>A disabled button is grey. Its collider is off, unless <see cref="whyGrey"/> is set.</summary>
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
        if (isPressed && restingColor == null) normalSprite = sprite?.spriteName; // other code may have changed the sprite
        restingColor ??= Target.color;
        var tint = !ownIsEnabled ? disabledColor : isPressed ? pressedColor : Color.white;
        var color = restingColor.Value * tint;
        Target.color = color.WithAlpha(Target.alpha);

        string name = !ownIsEnabled ? disabledSprite : isPressed ? pressedSprite : normalSprite;
        if (!string.IsNullOrEmpty(name) && sprite != null) sprite.spriteName = name;
        if (!isPressed && ownIsEnabled) restingColor = null; // other code may change the colour until the next press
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
