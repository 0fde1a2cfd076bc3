/// <summary>Moves everything around the field away while a major skill is shown. The speed is per frame, and nothing waits for the end.</summary>
public class UnitUiMoveEffectControl : Component
{
    private const float Step = 0.1f, Way = 67;

    /// <summary>The instance of the current scene: the battle or the skill viewer. Null in all other scenes.</summary>
    public static UnitUiMoveEffectControl instance { get; private set; }

    /// <summary>The objects that move up and down.</summary>
    public Transform upper, lower;
    public UIPanel hudPanel;

    private bool isHidden;
    /// <summary>From 0 for the normal position to 1 for hidden.</summary>
    private float gone;
    /// <summary>The label with the technique's name, which moves up twice as far.</summary>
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
        // An interrupted skill never calls FadeIn.
        if (gm != null && gm.GetPhase() == GameManager.Phase.Touch) isHidden = false;
        bool isAway = isHidden && (gm == null || !gm.IsUpdatePause);
        float next = Math.Clamp(gone + (isAway ? Step : -Step), 0, 1);
        if (next == 0 && gone == 0) return;
        gone = next;
        upper.localPosition = new(0, gone * Way);
        lower.localPosition = new(0, -gone * Way);
        if (upCutInLabel != null) upCutInLabel.localPosition = labelPlace + new Vector3(0, 2 * gone * Way);
        hudPanel.alpha = 1 - gone;
        if (gm == null) return;
        foreach (var effect in gm.container.panelHud.GetAllBelow<SpriteEffectController>()) effect.mulColor = Color.white.WithAlpha(hudPanel.alpha);
        if (gm.container.vsGauge != null) gm.container.vsGauge.alpha = hudPanel.alpha;
    }
}
