/// <summary>Shows one banner at a time. The next one appears after a while, or when the player swipes or taps an arrow.</summary>
public class HomeBannerSwapListAdviser : Component
{
    private const int Patience = 300, PullDistance = 100;
    private const float SlideTime = 0.1f;

    /// <summary>The width of a banner.</summary>
    public float itemSize = 490;
    /// <summary>The parent of the banners, which slides.</summary>
    public Transform swapView;
    public SceneObject leftButton, rightButton;

    [NotKept] public List<BannerEventHomeBase> bannerHomes = [];
    [NotKept] public int target;
    /// <summary>The number of frames since the last change.</summary>
    [NotKept] public int moveTime;

    private TweenPosition slide;
    private bool mPressed;

    public int max => bannerHomes.Count;

    private bool isSliding => slide != null && slide.enabled;

    public void Initialize(int index)
    {
        (target, mPressed) = (index, false);
        ReturnBannarMove();
    }

    [Offered]
    public void ResetListItems()
    {
        foreach (var banner in swapView) Destroy(banner.sceneObject);
        bannerHomes.Clear();
    }

    /// <summary>Slides the old banner out, by default to the left. The new one slides in from the left.</summary>
    public void SetCenterChild(int index, bool isRightOut)
    {
        if (max == 0) return;
        (target, mPressed) = (index, false);
        SetBannarMove(swapView.localPosition, new Vector3(isRightOut ? 2 * itemSize : -itemSize, 0), ReturnBannarMove);
    }

    public void ReturnBannarMove()
    {
        ShowTarget();
        SetBannarMove(new Vector3(-itemSize, 0), Vector3.zero, null);
    }

    public void ImageMove(int direction, bool isRightOut)
    {
        moveTime = 0;
        if (max > 0) SetCenterChild(RollListAdviser.Wrap(target + direction, max), isRightOut);
    }

    private void ShowTarget()
    {
        for (int i = 0; i < bannerHomes.Count; i++)
        {
            if (bannerHomes[i] != null) bannerHomes[i].sceneObject.SetActive(i == target);
        }
    }

    public void SetBannarMove(Vector3 from, Vector3 to, Action finished)
    {
        swapView.localPosition = from;
        slide = TweenPosition.Begin(swapView.sceneObject, SlideTime, to);
        slide.onFinished.Clear();
        slide.onFinished.Add(finished, isOnce: true);
    }

    protected override void OnFixedStep()
    {
        if (mPressed || max < 2 || isSliding || ++moveTime < Patience) return;
        ImageMove(1, false);
    }

    // ---- touches, forwarded by the banners ------------------------------------------------------------------------

    public void OnPress(bool isDown)
    {
        if (max == 0) return;
        mPressed = isDown;
        if (isDown) return;
        float x = swapView.localPosition.x;
        if (x < -PullDistance && max > 1) ImageMove(1, false);
        else if (x > PullDistance && max > 1) ImageMove(-1, true);
        else SetBannarMove(swapView.localPosition, Vector3.zero, null);
    }

    public void Drag()
    {
        if (!mPressed) return;
        moveTime = 0;
        swapView.localPosition = new Vector3(Touches.current.totalDelta.x, 0);
    }
}
