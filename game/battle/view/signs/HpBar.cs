using static GameUtility;

/// <summary>The bar below a unit, with the sign of its attribute and, in league battles, its HP as a number that blinks when they are low.</summary>
public partial class HpBar : Component
{
    private const float RunTime = 0.5f, BlinkTime = 1.2f, FrameAlpha = 0.5f, SignScale = 0.5f;

    private static readonly Color Red = new(1, 0, 0), OwnColor = new(0, 217 / 255f, 55 / 255f);
    /// <summary>The blinking of all bars; only league battles have it.</summary>
    private static CLerp gAlert;

    public UISprite hpGaugeTexture, hpFrameTexture;
    [Optional] public UISprite AttributeUI;
    [Optional] public UILabel hpText;
    [Optional] public UIWidget whole;

    private readonly CLerp progress = RunTime, progressText = RunTime;
    private UITexture attributeEffect;
    private Color baseColor = Color.white;
    private int fullWidth, hp = -1, maxHp, alertLife = -1;

    /// <summary>Of all of it, where it is a widget.</summary>
    public float alpha { set { if (whole != null) whole.alpha = value; } }

    /// <summary>The unit flees, and the bar stays as it is.</summary>
    public bool escape { get; set; }

    /// <summary>It still runs towards its HP. That of somebody who flees never gets there.</summary>
    public bool isAnimating => !escape && !progress.isEnd;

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

    /// <summary>It shows them, or is on its way there.</summary>
    public bool Shows(int hp, int maxHp) => (hp, maxHp) == (this.hp, this.maxHp);

    public void SetAlertHP(int life) => alertLife = life;

    public void SetProgressColor(Color color)
    {
        hpGaugeTexture.spriteName = "bar_plain"; // others have a colour of their own
        hpGaugeTexture.color = baseColor = color;
    }

    /// <summary>In a league battle nobody sees the other side's numbers.</summary>
    public void ChangeLayout_League(bool isPlayer)
    {
        hpFrameTexture.alpha = 1;
        SetProgressColor(isPlayer ? OwnColor : cOrange);
        if (!isPlayer) RemoveHpText();
    }

    public void RemoveHpText()
    {
        if (hpText != null) Destroy(hpText.sceneObject);
    }

    /// <summary>From 1 to 5; others have no sign.</summary>
    public void SetAttributeName(int attribute)
    {
        if (AttributeUI == null) return;
        bool isSeen = attribute is >= 1 and <= 5;
        AttributeUI.sceneObject.SetActive(isSeen);
        if (!isSeen) return;
        AttributeUI.spriteName = GameConfig.mainAttrIconLargeNameList[attribute];
        AttributeUI.MakePixelPerfect();
        AttributeUI.transform.localScale = Vector3.one * SignScale;
        if (attributeEffect == null)
        {
            attributeEffect = new SceneObject("add") { layer = sceneObject.layer }.Add<UITexture>();
            attributeEffect.enabled = false;
        }
        SetAddTextureChild(AttributeUI, attributeEffect);
    }

    /// <summary>Blinks while the attribute is changed.</summary>
    public void SetEffect(bool enable, float t)
    {
        if (attributeEffect == null) return;
        attributeEffect.enabled = enable;
        attributeEffect.alpha = t;
    }

    /// <param name="enable">Without a gauge, the sign stands where it ends.</param>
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

    // ---- a frame ------------------------------------------------------------------------------------------------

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

    /// <summary>Also where nobody sees the number.</summary>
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

    // ---- the blinking of all ------------------------------------------------------------------------------------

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

    /// <summary>With its sign, its frame and its number. An empty gauge doesn't come back with them.</summary>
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
