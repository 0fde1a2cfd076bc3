using static GameUtility;

/// <summary>The bar below a unit, with its attribute icon. In league battles it also shows the HP as a number, which blinks when they are low.</summary>
public partial class HpBar : Component
{
    private const float RunTime = 0.5f, BlinkTime = 1.2f, FrameAlpha = 0.5f, cAttributeScale = 0.5f;

    private static readonly Color Red = new(1, 0, 0), cHpColor_Player = new(0, 217 / 255f, 55 / 255f);
    /// <summary>The blinking that all bars share. Null outside of league battles.</summary>
    private static CLerp gAlert;

    public UISprite hpGaugeTexture, hpFrameTexture;
    [Optional] public UISprite AttributeUI;
    [Optional] public UILabel hpText;
    [Optional] public UIWidget whole;

    private readonly CLerp progress = RunTime, progressText = RunTime;
    private UITexture attributeEffect;
    private Color baseColor = Color.white;
    private int fullWidth, hp = -1, maxHp, alertLife = -1;

    /// <summary>The alpha of the whole bar. Ignored if the bar has no common widget.</summary>
    public float alpha { set { if (whole != null) whole.alpha = value; } }

    /// <summary>Whether the unit is fleeing. The bar no longer changes then.</summary>
    public bool escape { get; set; }

    /// <summary>Whether the bar is still moving to its new value. Always false for a fleeing unit, as its bar never gets there.</summary>
    public bool isUpdateProgress => !escape && !progress.isEnd;

    public void Init()
    {
        fullWidth = hpGaugeTexture.width;
        progress.start = progressText.start = 0;
        hpFrameTexture.alpha = FrameAlpha;
    }

    public void SetProgress(int hp, int maxHp)
    {
        progress.next = maxHp > 0 ? (float)hp / maxHp : 0;
        if (hp != this.hp) progressText.next = hp;
        (this.hp, this.maxHp) = (hp, maxHp);
    }

    /// <summary>Whether the bar shows these values or is moving to them.</summary>
    public bool Shows(int hp, int maxHp) => (hp, maxHp) == (this.hp, this.maxHp);

    public void SetAlertHP(int life) => alertLife = life;

    public void SetProgressColor(Color color)
    {
        hpGaugeTexture.spriteName = "bar_plain"; // the other sprites have a colour of their own
        hpGaugeTexture.color = baseColor = color;
    }

    /// <summary>In league battles, the HP of the opponent's units are hidden.</summary>
    public void ChangeLayout_League(bool isPlayer)
    {
        hpFrameTexture.alpha = 1;
        SetProgressColor(isPlayer ? cHpColor_Player : cOrange);
        if (!isPlayer) RemoveHpText();
    }

    public void RemoveHpText()
    {
        if (hpText != null) Destroy(hpText.sceneObject);
    }

    /// <summary>Shows the icon of an attribute from 1 to 5. Others have no icon.</summary>
    public void SetAttributeName(int attribute)
    {
        if (AttributeUI == null) return;
        bool isSeen = attribute is >= 1 and <= 5;
        AttributeUI.sceneObject.SetActive(isSeen);
        if (!isSeen) return;
        AttributeUI.spriteName = GameConfig.mainAttrIconLargeNameList[attribute];
        AttributeUI.MakePixelPerfect();
        AttributeUI.transform.localScale = Vector3.one * cAttributeScale;
        if (attributeEffect == null)
        {
            attributeEffect = new SceneObject("add") { layer = sceneObject.layer }.Add<UITexture>();
            attributeEffect.enabled = false;
        }
        SetAddTextureChild(AttributeUI, attributeEffect);
    }

    /// <summary>Makes the attribute icon blink while the attribute is changed.</summary>
    public void SetEffect(bool enable, float t)
    {
        if (attributeEffect == null) return;
        attributeEffect.enabled = enable;
        attributeEffect.alpha = t;
    }

    /// <param name="enable">If false, only the attribute icon is left, in the middle.</param>
    public void SetActiveGauge(bool enable)
    {
        if (!enable && AttributeUI != null) AttributeUI.transform.localPosition = Vector3.zero;
        hpGaugeTexture.sceneObject.SetActive(enable);
        hpFrameTexture.sceneObject.SetActive(enable);
        if (hpText != null) hpText.sceneObject.SetActive(enable);
    }

    public void SetAlpha(float alpha)
    {
        hpGaugeTexture.alpha = alpha;
        hpFrameTexture.alpha = alpha * alpha;
        if (hpText != null) hpText.alpha = alpha;
    }

    public int depth
    {
        get => hpFrameTexture.depth;
        set
        {
            (hpFrameTexture.depth, hpGaugeTexture.depth) = (value, value + 1);
            if (hpText != null) hpText.depth = value + 2;
        }
    }

    // ---- frame update -------------------------------------------------------------------------------------------

    protected override void OnFrame()
    {
        if (escape) return;
        if (!progress.isEnd)
        {
            progress.time = 1;
            hpGaugeTexture.SetSize((int)(progress * fullWidth), hpGaugeTexture.height);
            hpGaugeTexture.enabled = progress > 0;
        }
        if (gAlert != null || hpText != null) Warn();
    }

    /// <summary>Colours the bar red when the HP are low, even if the number is hidden.</summary>
    private void Warn()
    {
        bool isCounting = !progressText.isEnd;
        progressText.time = 1;
        int shown = (int)progressText;
        bool isAlert = gAlert != null && hp < maxHp && shown < alertLife;
        if (!isCounting && !isAlert) return;
        float red = shown < 1 ? 1 : isAlert ? gAlert : 0;
        hpGaugeTexture.color = Color.Lerp(baseColor, Red, red);
        if (hpText == null) return;
        hpText.text = $"{shown:#,0}";
        hpText.color = Color.Lerp(Color.white, Red, red);
    }

    // ---- shared blinking ----------------------------------------------------------------------------------------

    public static void gInit() => gAlert = new(BlinkTime) { start = 1, next = 0, easing = EaseCircle };

    public static void gUpdate()
    {
        if (gAlert != null) gAlert.repeat = 1;
    }

    public static void gDestroy() => gAlert = null;
}

[Offered]
public partial class HpBar
{
    private bool isEnabled = true;

    /// <summary>Shows or hides the bar with its icon, frame and number. An empty gauge stays hidden.</summary>
    public bool barEnable
    {
        get => isEnabled;
        set
        {
            if (value == isEnabled) return;
            isEnabled = value;
            foreach (var widget in (UIWidget[])[AttributeUI, hpFrameTexture, hpText])
                if (widget != null) widget.enabled = value;
            hpGaugeTexture.enabled = value && progress > 0;
        }
    }
}
