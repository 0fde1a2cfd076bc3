using static BattleLabelManager;

/// <summary>
/// Shows the numbers and texts that float over a battle, without a battle, and how much memory they use: <c>./play --scene SceneLabelTest</c>.
/// </summary>
public sealed class PlayerController : Component, IStage
{
    private const int Frames = 60, Rise = 100, MarginQueue = 10;
    private const float HalfWidth = 375;
    private static readonly Vector2 HitsPlace = new(250, 470), Beside = new(50, -50);

    public float upperEdge => SystemConfig.virtualScreenHeight / 2;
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
            new("ダメージ 100→200", OnClickDamageUpLabel), new("ダメージ 100", OnClickDamageLabel), new("ダメージ 100→0", OnClickDamageDownLabel),
            new("クリティカル 100→200", OnClickCriticalDamageUpLabel), new("クリティカル 100", OnClickCriticalDamageLabel),
            new("クリティカル 100→0", OnClickCriticalDamageDownLabel),
            new("回復 100", OnClickHealLabel), new("ミス", OnClickMissLabel), new("ヒット数", OnClickHitsLabel), new("ヒット数終了", OnClickEndHitsLabel),
        ]);
    }

    private void OnClickDamageUpLabel() => ShowDamage(200);
    private void OnClickDamageLabel() => ShowDamage(100);
    private void OnClickDamageDownLabel() => ShowDamage(0);
    private void OnClickCriticalDamageUpLabel() => ShowCriticalDamage(200);
    private void OnClickCriticalDamageLabel() => ShowCriticalDamage(100);
    private void OnClickCriticalDamageDownLabel() => ShowCriticalDamage(0);
    private void OnClickHealLabel() => EmitHealLabel(100);
    private void OnClickMissLabel() => EmitMissLabel();
    private void OnClickHitsLabel() => EmitHitsLabel(++hits);

    private void OnClickEndHitsLabel()
    {
        hits = 0;
        labelMng.DisablePause();
        labelMng.SkipPhase();
    }

    /// <summary>Also shows the smaller number that a second attribute adds.</summary>
    private void ShowDamage(int to)
    {
        EmitDamageLabel(100, to);
        EmitSubDamageLabel(100, to);
        labelMng.DisablePause();
    }

    private void ShowCriticalDamage(int to)
    {
        EmitCriticalDamageLabel(100, to);
        EmitSubCriticalDamageLabel(100, to);
        labelMng.DisablePause();
    }

    // ---- labels -------------------------------------------------------------------------------------------------

    private void EmitDamageLabel(int from, int to) =>
        labelMng.AddLabel(new UniqueDamageLabel { fromDamage = from, toDamage = to, toUp = Rise }, Frames);

    private void EmitSubDamageLabel(int from, int to) =>
        labelMng.AddLabel(new UniqueSubDamageLabel { fromDamage = from, toDamage = to, toUp = Rise, uniqueId = 1, labelP = Beside, rootScale = 0.75f }, Frames);

    private void EmitCriticalDamageLabel(int from, int to) =>
        labelMng.AddLabel(new UniqueCriticalDamageLabel { fromDamage = from, toDamage = to, toUp = Rise }, Frames, activateStrTex: true);

    private void EmitSubCriticalDamageLabel(int from, int to) =>
        labelMng.AddLabel(new UniqueSubCriticalDamageLabel { fromDamage = from, toDamage = to, toUp = Rise, uniqueId = 1, labelP = Beside,
            rootScale = 0.75f }, Frames);

    private void EmitHealLabel(int heal) =>
        labelMng.AddLabel(new HealLabel { heal = heal, toUp = Rise, renderQueue = labelPanel.startingRenderQueue + MarginQueue }, Frames);

    private void EmitMissLabel() => labelMng.AddLabel(new MissLabel { toUp = Rise }, Frames);

    private void EmitHitsLabel(int hits) =>
        labelMng.AddLabel(new HitsLabel { hits = hits, labelP = HitsPlace, spriteP = HitsPlace }, Frames, activateStrTex: true, labelHud: true);

    protected override void OnFrame() => labelMng.Update();

    // ---- templates ----------------------------------------------------------------------------------------------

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
