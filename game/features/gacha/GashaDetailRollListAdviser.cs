/// <summary>
/// The pictures of a draw: its banner first, then its units. They change by themselves while their row is in the middle of the page. Vertical drags scroll the
/// page's list instead.
/// </summary>
public sealed class GashaDetailRollListAdviser : RollListAdviser
{
    private const float Patience = 8, DragDecides = 32;

    public PageDots pageSymbol;
    public SceneObject leftArrow, rightArrow;

    /// <summary>The page's list that contains this one.</summary>
    [NotKept] public UIScrollView scroller;

    private bool isPlaying, isHeld;
    private bool? goesToList;
    private float moveTimeF;

    protected override void OnStart()
    {
        Initialize(0);
        bool isSeveral = max > 1;
        scrollViewScript.enabled = isSeveral;
        leftArrow.SetActive(isSeveral);
        rightArrow.SetActive(isSeveral);
        pageSymbol.CreatePageSymbol(max);
    }

    public void SetPlay(bool isPlaying)
    {
        if (this.isPlaying == isPlaying) return;
        this.isPlaying = isPlaying;
        ResetMoveTime();
        if (!isPlaying && initFlag) SetCenterChild(0);
    }

    public void ResetMoveTime() => moveTimeF = 0;

    protected override void OnFrame()
    {
        base.OnFrame();
        pageSymbol.SetIndexSymbolSprite(target);
        if (!isPlaying || isHeld || max < 2 || ed.isNowTutorialPlay) return;
        if ((moveTimeF += Time.unscaledDelta) < Patience) return;
        ResetMoveTime();
        ImageMove(1);
    }

    // ---- touches, forwarded by the pictures ----------------------------------------------------------------------

    public void OnPress(bool isDown)
    {
        (isHeld, goesToList) = (isDown, null);
        ResetMoveTime();
        if (isDown && max > 1) scrollViewScript.enabled = true;
        if (max > 1) scrollViewScript.Press(isDown);
        if (scroller != null) scroller.Press(isDown);
    }

    /// <summary>The first clear direction counts until the finger is lifted.</summary>
    public void OnDrag()
    {
        var way = Touches.current.totalDelta;
        goesToList ??= Math.Abs(way.y) > DragDecides ? true : Math.Abs(way.x) > DragDecides ? false : null;
        if (goesToList == true && scroller != null) scroller.Drag();
        else if (goesToList == false && max > 1) scrollViewScript.Drag();
    }

    public void OnScroll(float steps)
    {
        if (scroller != null) scroller.Scroll(steps);
    }
}
