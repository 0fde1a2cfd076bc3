/// <summary>A button of the bar below.</summary>
public partial class CommonFooterObject : Component
{
    /// <summary>Where it leads first, and where it is the current one.</summary>
    public SceneList[] scene = [];
    public TransitMode page;

    public BoxCollider footerCollider;
    public SceneObject footerFlash;
    public TweenAlpha tweenAlpha;
    public UISprite footerIcon;
    public UILabel footerLabel;
    /// <summary>What it calls out.</summary>
    [Optional("nothing to call out")] public UIWidget badge;

    /// <summary>A finger lights it also in its own scene.</summary>
    [NotKept] public bool isForceFlash;

    /// <summary>What it leads to can be entered.</summary>
    public bool isThere { get; private set; }

    public bool isCurrent => Array.Exists(scene, static own => own.ToString() == ExternalData.instance.transitParamScene);

    protected override void OnCreated()
    {
        isThere = Scenes.Exists(scene[0].ToString());
        isEnabled = true;
    }

    /// <summary>It stays grey while there is nothing that it could lead to.</summary>
    public virtual bool isEnabled
    {
        set
        {
            footerIcon.color = footerLabel.color = value && isThere ? Color.white : Shut;
            if (badge != null) badge.alpha = value ? 1 : 0.4f;
        }
    }

    /// <summary>Nobody takes it for a button then.</summary>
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
