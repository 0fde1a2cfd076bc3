/// <summary>The boards of panels, side by side. The dots mark the current one.</summary>
public sealed class PanelMissionRollListAdviser : RollListAdviser
{
    /// <summary>The distance from its final position at which a board can be tapped.</summary>
    private const float Near = 10;

    public SceneObject bannerRightButton, bannerLeftButton;
    /// <summary>Shown if a board other than the current one has rewards to receive.</summary>
    public SceneObject waitingMark;
    public PageDots pageSymbol;

    public bool IsPanelMove => springPanel != null && springPanel.enabled && Math.Abs(springPanel.target.x - scrollView.localPosition.x) >= Near;

    public override void Initialize(int first)
    {
        base.Initialize(first);
        SetScrollPanelMission(max > 1);
        pageSymbol.CreatePageSymbol(max);
        pageSymbol.SetIndexSymbolSprite(first);
    }

    private void SetScrollPanelMission(bool isOn)
    {
        bannerRightButton.SetActive(isOn);
        bannerLeftButton.SetActive(isOn);
        scrollViewScript.enabled = isOn;
    }

    protected override void OnFrame()
    {
        if (max == 0) return;
        base.OnFrame();
        pageSymbol.SetIndexSymbolSprite(target);
    }

    [Offered]
    public void BannerMove(int board) => SetCenterChild(board);

    public void OnBannerRightButton() => ImageMove(1);
    public void OnBannerLeftButton() => ImageMove(-1);
}
