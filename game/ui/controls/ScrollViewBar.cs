/// <summary>Shows how far something has been pulled through its window. What fits into it needs no bar.</summary>
public sealed class ScrollViewBar : Component
{
    private const int LeastKnob = 40;

    public UIScrollView scrollView;
    public UISprite bar, knob;

    protected override void OnFrame()
    {
        float window = scrollView.panel.clipSize.y, content = scrollView.bounds.height;
        bar.enabled = knob.enabled = content > window;
        if (!bar.enabled) return;
        knob.height = Math.Max(LeastKnob, (int)(bar.height * window / content));
        knob.transform.localPosition = new Vector3(0, -Math.Clamp(scrollView.share.y, 0, 1) * (bar.height - knob.height));
    }
}
