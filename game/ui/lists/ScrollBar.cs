/// <summary>Shows which part of a list is visible.</summary>
[Offered]
public sealed class ScrollBar : Component
{
    private const float Least = 0.01f;
    private const int barExtSize = 18;

    public UISprite frameSprite, barSprite;
    /// <summary>The positions of the upper and lower end of the view, as fractions of the whole.</summary>
    [NotKept] public float start, end = 1;
    public float top, height = 1, padding = 3;
    public Color onColor = Color.grey, offColor = Color.white;
    /// <summary>Whether it is being touched. It is then wider and has another colour.</summary>
    [NotKept] public bool BarActive;

    private Vector3 orgBarPosition;
    private int orgBarWidth;
    private Color orgBarColor;

    protected override void OnStart() => (orgBarPosition, orgBarWidth, orgBarColor) = (barSprite.transform.localPosition, barSprite.width, barSprite.color);

    protected override void OnFrame()
    {
        var (bar, frame) = (barSprite.transform, frameSprite.transform);
        int wider = BarActive ? barExtSize : 0;
        bar.localPosition = orgBarPosition with { x = orgBarPosition.x - wider / 2, y = top - height * Math.Clamp(start, 0, 1) };
        barSprite.width = orgBarWidth + wider;
        frame.localPosition = frame.localPosition with { y = top + padding };
        barSprite.height = (int)(height * Math.Clamp(end - start, Least, 1));
        frameSprite.height = (int)(height + 2 * padding);
        barSprite.color = (orgBarColor * (BarActive ? onColor : offColor)) with { a = barSprite.alpha };
    }
}
