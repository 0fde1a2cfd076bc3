using static BattleLabelManager;

/// <summary>Lets all numbers and words of a battle float without one: <c>./play --scene SceneLabelTest</c>.</summary>
public sealed class LabelTest : Component, IStage
{
    private const int Frames = 60, Rise = 100, MarginQueue = 10;
    private const float HalfWidth = 375;

    public Rect hitsArea => new(150, 440, 225, 90);

    public UIPanel labelPanel;
    public DamageCountLabel labelTemplate;
    public UISprite spriteTemplate;
    public DebugMenuList controls;

    private BattleLabelManager labelMng;
    private int hits;

    protected override void OnStart()
    {
        labelMng = new() { stage = this };
        controls.Show([
            Damage("ダメージ 100→200", 200), Damage("ダメージ 100", 100), Damage("ダメージ 100→0", 0), Critical("クリティカル 100→200", 200), Critical("クリティカル 100", 100), Critical("クリティカル 100→0", 0),
            new("回復 100", () => labelMng.AddLabel(new HealLabel { heal = 100, toUp = Rise, renderQueue = labelPanel.startingRenderQueue + MarginQueue }, Frames)),
            new("ミス", () => labelMng.AddLabel(new MissLabel { toUp = Rise }, Frames)),
            new("ヒット数", () => labelMng.AddLabel(new HitsLabel { hits = ++hits, labelP = new(250, 470), spriteP = new(250, 470) }, Frames, activateStrTex: true, labelHud: true)),
            new("ヒット数終了", () =>
            {
                hits = 0;
                labelMng.DisablePause();
                labelMng.SkipPhase();
            }),
        ]);
    }

    /// <summary>With the smaller number that a second attribute adds.</summary>
    private DebugRow Damage(string name, int to) => new(name, () =>
    {
        labelMng.AddLabel(new UniqueDamageLabel { fromDamage = 100, toDamage = to, toUp = Rise }, Frames);
        labelMng.AddLabel(new UniqueSubDamageLabel { fromDamage = 100, toDamage = to, toUp = Rise, uniqueId = 1, labelP = new(50, -50), rootScale = 0.75f }, Frames);
        labelMng.DisablePause();
    });

    private DebugRow Critical(string name, int to) => new(name, () =>
    {
        labelMng.AddLabel(new UniqueCriticalDamageLabel { fromDamage = 100, toDamage = to, toUp = Rise }, Frames, activateStrTex: true);
        labelMng.AddLabel(new UniqueSubCriticalDamageLabel { fromDamage = 100, toDamage = to, toUp = Rise, uniqueId = 1, labelP = new(50, -50), rootScale = 0.75f }, Frames);
        labelMng.DisablePause();
    });

    protected override void OnFrame() => labelMng.Update();

    // ---- the pieces ---------------------------------------------------------------------------------------------

    public DamageCountLabel CreateDCLabel(bool isHud)
    {
        var label = labelTemplate.Copy(labelPanel.transform);
        label.startRenderQueue = labelPanel.startingRenderQueue + MarginQueue;
        return label;
    }

    public UISprite CreateDCSprite() => spriteTemplate.Copy(labelPanel.transform);

    public TextureString CreateTextureString(bool isHud)
    {
        var made = new SceneObject("TextureString") { layer = labelPanel.sceneObject.layer };
        made.transform.SetParent(labelPanel.transform);
        made.transform.localScale = Vector3.one;
        made.Add<UITexture>();
        return made.Add<TextureString>();
    }

    public float KeepInView(float x, float width) => Math.Clamp(x, width / 2 - HalfWidth, HalfWidth - width / 2);
}
