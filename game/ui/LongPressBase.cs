/// <summary>Distinguishes long presses from taps.</summary>
public class LongPressBase : LanguageUtil
{
    /// <summary>The duration of a long press in seconds. It is measured in real time, even while the game is paused.</summary>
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
