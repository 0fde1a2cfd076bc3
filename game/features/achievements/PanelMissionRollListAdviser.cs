/// <summary>Boards of tasks side by side. The dots say which one is seen.</summary>
public sealed class PanelMissionRollListAdviser : RollListAdviser
{
    /// <summary>How near a board must be to be touched.</summary>
    private const float Near = 10;

    public SceneObject bannerRightButton, bannerLeftButton;
    /// <summary>Another board than the one in the middle has something to collect.</summary>
    public SceneObject waitingMark;
    public PageDots pageSymbol;

    public bool isMoving => springPanel != null && springPanel.enabled && Math.Abs(springPanel.target.x - scrollView.localPosition.x) >= Near;

    public override void Initialize(int first)
    {
        base.Initialize(first);
        bannerRightButton.SetActive(max > 1);
        bannerLeftButton.SetActive(max > 1);
        scrollViewScript.enabled = max > 1;
        pageSymbol.SetCount(max);
        pageSymbol.Light(first);
    }

    protected override void OnFrame()
    {
        if (max == 0) return;
        base.OnFrame();
        pageSymbol.Light(target);
    }

    [Offered]
    public void BannerMove(int board) => SetCenterChild(board);

    public void OnBannerRightButton() => ImageMove(1);
    public void OnBannerLeftButton() => ImageMove(-1);
}
