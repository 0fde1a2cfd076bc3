/// <summary>Shows which part of a list is seen.</summary>
[Awaiting("lists that are led by their bar")]
public sealed class ScrollBar : Component
{
    private const float Least = 0.01f;

    public UISprite frameSprite, barSprite;
    /// <summary>The shares of everything at the upper and the lower end of the view.</summary>
    [NotKept] public float start, end = 1;
    public float top, height = 1, padding = 3;
    public Color offColor = Color.white;

    private Color orgBarColor;

    protected override void OnStart() => orgBarColor = barSprite.color;

    protected override void OnFrame()
    {
        var (bar, frame) = (barSprite.transform, frameSprite.transform);
        bar.localPosition = bar.localPosition with { y = top - height * Math.Clamp(start, 0, 1) };
        frame.localPosition = frame.localPosition with { y = top + padding };
        barSprite.height = (int)(height * Math.Clamp(end - start, Least, 1));
        frameSprite.height = (int)(height + 2 * padding);
        barSprite.color = orgBarColor * offColor with { a = barSprite.alpha };
    }
}
