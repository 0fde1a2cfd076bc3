/// <summary>A bar beside a scroll view, which shows the scroll position. It is hidden if the whole content is visible.</summary>
public sealed class ScrollViewBar : Component
{
    private const int LeastKnob = 40, Gap = 12, Rim = 8;

    public UIScrollView scrollView;
    public UISprite bar, knob;

    protected override void OnFrame()
    {
        var window = scrollView.panel.clipArea;
        float content = scrollView.bounds.height;
        bar.enabled = knob.enabled = content > window.height;
        if (!bar.enabled) return;
        transform.position = scrollView.transform.ToWorld(new(window.xMax + Gap, window.yMax - Rim));
        bar.height = (int)window.height - 2 * Rim;
        knob.height = Math.Max(LeastKnob, (int)(bar.height * window.height / content));
        knob.transform.localPosition = new Vector3(0, -Math.Clamp(scrollView.share.y, 0, 1) * (bar.height - knob.height));
    }
}
