/// <summary>Tells a finger that rests on it from one that taps.</summary>
public class LongPressBase : LanguageUtil
{
    /// <summary>Seconds until a press is a long one, also while the game stands still.</summary>
    public float longTapDuration = 0.25f;

    private double lastTap;
    private bool tapFlg;

    public virtual void OnPressEvent() => (lastTap, tapFlg) = (Time.unscaledNow, true);

    public virtual void OnRelease()
    {
        ResetPressInfo();
        var body = Get<Body>();
        if (body != null) Destroy(body);
    }

    public virtual void OnLongPress() { }

    public void ResetPressInfo() => (lastTap, tapFlg) = (0, false);

    protected override void OnEnabled() => ResetPressInfo();

    protected override void OnFrame()
    {
        if (!tapFlg || Time.unscaledNow - lastTap <= longTapDuration) return;
        tapFlg = false;
        OnLongPress();
    }
}
