/// <summary>Shows the name of a technique across the screen for a moment.</summary>
public sealed class CutInLabel : FrameAnimBase
{
    private const int FrameIn = 3, FrameOut = 75, End = 81;
    private const float Darkness = 0.8f;

    public UILabel title;
    public UISprite bg;

    protected override void OnCreated() => Fade(0);

    /// <summary>A new name replaces one that is still visible, and disappears when the old one would have disappeared.</summary>
    public void SetText(string text)
    {
        title.text = text;
        bg.width = (int)VerticalResolution.seenWidth;
        AddUpdate((progress, _) => Fade(progress), 0, FrameIn);
        AddUpdate((progress, _) => Fade(1 - progress), FrameOut, End);
        AutoDestroy = true;
    }

    private void Fade(float alpha) => (title.alpha, bg.alpha) = (alpha, alpha * Darkness);
}
