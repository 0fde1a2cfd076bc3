/// <summary>Boards of tasks side by side. The dots say which one is seen.</summary>
public sealed class PanelMissionRollListAdviser : RollListAdviser
{
    private const string DotOff = "slide_paging_02_off", DotOn = "slide_paging_02_on";
    /// <summary>How near a board must be to be touched.</summary>
    private const float Near = 10;

    public SceneObject bannerRightButton, bannerLeftButton;
    /// <summary>Another board than the one in the middle has something to collect.</summary>
    public SceneObject waitingMark;
    public UIGrid pageSymbol;
    public UISprite pageSymbolPrefab;

    private readonly List<UISprite> symbolImages = [];

    public bool isMoving => springPanel != null && springPanel.enabled && Math.Abs(springPanel.target.x - scrollView.localPosition.x) >= Near;

    public override void Initialize(int first)
    {
        base.Initialize(first);
        bannerRightButton.SetActive(max > 1);
        bannerLeftButton.SetActive(max > 1);
        scrollViewScript.enabled = max > 1;
        while (symbolImages.Count < max && max > 1) symbolImages.Add(pageSymbolPrefab.Copy(pageSymbol.transform));
        for (int i = 0; i < symbolImages.Count; i++) symbolImages[i].sceneObject.SetActive(max > 1 && i < max);
        pageSymbol.Reposition();
        ResetImages(first);
    }

    protected override void OnFrame()
    {
        if (max == 0) return;
        base.OnFrame();
        ResetImages(target);
    }

    private void ResetImages(int current)
    {
        for (int i = 0; i < symbolImages.Count; i++) symbolImages[i].spriteName = i == current ? DotOn : DotOff;
    }

    [Offered]
    public void BannerMove(int board) => SetCenterChild(board);

    public void OnBannerRightButton() => ImageMove(1);
    public void OnBannerLeftButton() => ImageMove(-1);
}
