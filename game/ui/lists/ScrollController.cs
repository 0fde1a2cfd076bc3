/// <summary>A reel that turns until it is stopped, and then shows the text in its middle.</summary>
[Offered]
public sealed class ScrollController : Component
{
    private const float Speed = 5, Row = 100, Near = 2, Slowness = 50;

    public UILabel resultLabel;
    public UIScrollView reel;
    public UICenterOnChild center;

    private bool isGamePlay, isReelPlay;

    protected override void OnCreated() => center.onCentered = Reel1CenterObj;

    public void PlayStart()
    {
        resultLabel.text = "";
        isGamePlay = isReelPlay = true;
    }

    public void Reel1Stop() => isReelPlay = false;

    public void Reel1CenterObj(SceneObject row)
    {
        if (row.FindBelow("Label") is var label && label != null) resultLabel.text = label.Get<UILabel>().text;
    }

    protected override void OnFrame()
    {
        if (!isGamePlay) return;
        float rest = Row - Math.Abs(reel.transform.localPosition.y % Row);
        if (isReelPlay) reel.Scroll(Time.delta * Speed);
        else if (rest > Near) reel.Scroll(rest / Slowness * Time.delta);
        else
        {
            isGamePlay = false;
            center.Recenter();
        }
    }
}
