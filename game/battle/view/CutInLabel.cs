/// <summary>The name of a technique, across the screen for a moment.</summary>
public sealed class CutInLabel : Component
{
    private const float FrameIn = 0.1f, FrameOut = 2.5f, End = 2.7f, Darkness = 0.8f;

    public UILabel title;
    public UISprite bg;

    private float time;

    public bool isPause { get; set; }

    public void Show(string text)
    {
        title.text = text;
        time = 0;
        Fade();
    }

    protected override void OnFrame()
    {
        if (isPause) return;
        time += Time.delta;
        if (time < End) Fade();
        else Destroy(sceneObject);
    }

    private void Fade()
    {
        title.alpha = Math.Clamp(Math.Min(time / FrameIn, (End - time) / (End - FrameOut)), 0, 1);
        bg.alpha = title.alpha * Darkness;
    }
}
