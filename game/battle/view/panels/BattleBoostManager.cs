using static GameUtility;

/// <summary>A banner with the boosts of the player's side. It shows one after another, each for one round of its effect.</summary>
public partial class BattleBoostManager : RoutineManagerBase
{
    private const float FadeTime = 0.5f;

    private readonly CLerp blend = new(FadeTime) { start = 0 };
    private SpriteEffectController ef;
    private UILabel label;
    private BossBoostData boost;
    /// <summary>The time of the effect in the last frame, as a share of its length.</summary>
    private float lastT;
    /// <summary>Whether boosts are shown: from the first announcement until no boost is left.</summary>
    private bool view;

    public void Initialize() => blend.start = 0;

    public void Destroy() { }

    /// <param name="view">Whether the boost has just been won.</param>
    public void BoostCheck(BossBoostData boost, bool view)
    {
        this.view = view;
        BoostCheck(boost);
    }

    public void BoostCheck(BossBoostData boost)
    {
        this.boost = boost;
        view &= boost.isBoost;
        if (view && ef == null) Create();
        if (view && label != null) label.text = boost.GetBoostText();
        if (blend.to != (view ? 1 : 0)) blend.next = view ? 1 : 0;
    }

    private void Create()
    {
        var gm = GameManager.instance;
        ef = gm.CreateTowerBoostEffect();
        if (ef == null) return;
        ef.transform.SetParent(gm.container.topRoot);
        ef.PlayEffect(true);
        label = gm.CreateUILabel(ef);
        if (label == null) return;
        label.sceneObject.SetActive(true);
        new LabelSetting { overflow = LabelOverflow.ShrinkContent, width = 750, height = 40, fontSize = 32 }.SettingUILabel(label);
        (label.effect, label.effectColor, label.effectDistance) = (LabelEffect.Outline, Color.black, new(2, 2));
    }

    /// <summary>Hides the banner while something more important is shown.</summary>
    public void SetActive(bool isSeen)
    {
        if (ef != null) ef.SetActive(isSeen);
        if (label != null) label.enabled = isSeen;
    }

    /// <summary>The banner pauses together with the battle: it is paused before each frame, and <see cref="Update"/> continues it.</summary>
    public void UpdateReset()
    {
        if (ef != null) ef.Pause(true);
    }

    public void Update()
    {
        if (ef == null) return;
        ef.Pause(false);
        blend.time = 1;
        float seen = blend, t = ef.GetPlayTimeT();
        ef.sceneObject.SetActive(seen > 0);
        if (seen == 0) return;
        ef.mulColor = Color.white.WithAlpha(seen);
        if (label == null) return;
        label.alpha = seen * EaseOctaRoundTrip(t % 1);
        if (t < lastT)
        {
            boost.NextBoostText();
            label.text = boost.GetBoostText();
        }
        lastT = t;
    }
}
