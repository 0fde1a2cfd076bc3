/// <summary>A number that counts up or down to its new value. The first value is shown at once.</summary>
public sealed class RollingNumber : Component
{
    private const float Seconds = 0.4f;

    private double from, to, since;
    private bool isShown;

    public UILabel label => Get<UILabel>();

    public void RollTo(long value, bool isAtOnce = false)
    {
        (from, to, since) = (isShown && !isAtOnce ? Now : value, value, Time.unscaledNow);
        isShown = true;
        Show();
    }

    private double Now
    {
        get
        {
            double left = 1 - Math.Clamp((Time.unscaledNow - since) / Seconds, 0, 1);
            return to + (from - to) * left * left;
        }
    }

    protected override void OnFrame()
    {
        if (from != to) Show();
    }

    private void Show()
    {
        double now = Now;
        if (Time.unscaledNow - since >= Seconds) from = now = to;
        label.text = $"{Math.Round(now):#,0}";
    }
}
