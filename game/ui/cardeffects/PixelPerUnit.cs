/// <summary>Shows the sparks of a card only while the card's size doesn't change and is large enough.</summary>
public sealed class PixelPerUnit : Component
{
    [NotKept] public UnitParticle ttp;
    public float enableScale = 0.2f;

    private float beforeScale;
    private bool enabledTtP = true;

    public void Play() => enabledTtP = true;

    public void Stop() => enabledTtP = false;

    protected override void OnFrame()
    {
        if (ttp == null || ttp.card == null) return;
        float scale = 1;
        for (var at = ttp.card.transform; at.parent != null; at = at.parent) scale *= at.localScale.y; // the outermost object is the canvas
        ttp.enabled = enabledTtP && scale > 0 && scale == beforeScale && scale >= enableScale;
        beforeScale = scale;
    }

    protected override void OnDisabled()
    {
        if (ttp != null) ttp.enabled = false;
    }
}
