/// <summary>A button of the footer.</summary>
public partial class CommonFooterObject : Component
{
    /// <summary>The scenes in which the button is highlighted. It leads to the first one.</summary>
    public SceneList[] scene = [];
    public TransitMode page;

    public BoxCollider footerCollider;
    public SceneObject footerFlash;
    public TweenAlpha tweenAlpha;
    public UISprite footerIcon;
    public UILabel footerLabel;
    /// <summary>Shows that there is something new behind the button.</summary>
    [Optional("nothing to call out")] public UIWidget badge;

    /// <summary>Whether the button also lights up in its own scene when it is pressed.</summary>
    [NotKept] public bool isForceFlash;

    /// <summary>Whether the scene to which the button leads exists.</summary>
    public bool isThere { get; private set; }

    public bool isCurrent => Array.Exists(scene, static own => own.ToString() == ExternalData.instance.transitParamScene);

    protected override void OnCreated()
    {
        isThere = Scenes.Exists(scene[0].ToString());
        isEnabled = true;
    }

    /// <summary>The button stays grey if its scene doesn't exist.</summary>
    public virtual bool isEnabled
    {
        set
        {
            footerIcon.color = footerLabel.color = value && isThere ? Color.white : Shut;
            if (badge != null) badge.alpha = value ? 1 : 0.4f;
        }
    }

    /// <summary>Pale enough not to be taken for a button.</summary>
    private static readonly Color Shut = new(0.5f, 0.5f, 0.5f, 0.4f);

    public void Light(bool isOn)
    {
        if (isOn && !footerFlash.isActiveSelf)
        {
            tweenAlpha.ResetToBeginning();
            tweenAlpha.PlayForward();
        }
        footerFlash.SetActive(isOn);
    }

    public virtual void SetFlashOn() => Light(true);
    public virtual void SetFlashOff() => Light(false);

    public void OnPressFooter()
    {
        if (isThere) UIManager.instance.OnPressFooter(this);
    }

    public void OnReleaseFooter()
    {
        if (isThere) UIManager.instance.OnReleaseFooter(this);
    }

    public void OnClickFooter()
    {
        if (isThere) UIManager.instance.OnClickFooter(this);
    }
}
