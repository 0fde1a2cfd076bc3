/// <summary>Takes what surrounds the field out of the way while a great skill shows. It goes by frames, and nothing waits for it.</summary>
public class UnitUiMoveEffectControl : Component
{
    private const float Step = 0.1f, Way = 67;

    /// <summary>That of the scene that is shown: the battle's, or the skill viewer's. Null where nothing makes room.</summary>
    public static UnitUiMoveEffectControl instance { get; private set; }

    /// <summary>What leaves upwards and downwards.</summary>
    public Transform upper, lower;
    public UIPanel panel;

    private bool isHidden;
    /// <summary>From 0, all in its place, to 1.</summary>
    private float gone;
    /// <summary>The name of the technique, which goes upwards twice as far.</summary>
    private Transform upCutInLabel;
    private Vector3 labelPlace;

    protected override void OnEnabled() => instance = this;

    protected override void OnDisabled()
    {
        if (instance == this) instance = null;
    }

    public void SetCutinLabel(Transform label) => (upCutInLabel, labelPlace) = (label, label.localPosition);

    public void FadeOut() => isHidden = true;

    public void FadeIn() => isHidden = false;

    protected override void OnFrame()
    {
        var gm = GameManager.instance;
        // A skill that was broken off never calls it back.
        if (gm != null && gm.GetPhase() == GameManager.Phase.Touch) isHidden = false;
        bool isAway = isHidden && (gm == null || !gm.IsUpdatePause);
        float next = Math.Clamp(gone + (isAway ? Step : -Step), 0, 1);
        if (next == 0 && gone == 0) return;
        gone = next;
        upper.localPosition = new(0, gone * Way);
        lower.localPosition = new(0, -gone * Way);
        if (upCutInLabel != null) upCutInLabel.localPosition = labelPlace + new Vector3(0, 2 * gone * Way);
        panel.alpha = 1 - gone;
        if (gm == null) return;
        foreach (var effect in gm.container.panelHud.GetAllBelow<SpriteEffectController>()) effect.mulColor = Color.white.WithAlpha(panel.alpha);
        if (gm.container.vsGauge != null) gm.container.vsGauge.alpha = panel.alpha;
    }
}
