/// <summary>Turns the pages of stamps, which are arranged in a loop, and shows the number of the current one.</summary>
public sealed class MultiStampRollListAdviser : RollListAdviser
{
    public UILabel pageLabel;
    public UIButton LeftButton, RightButton;

    /// <summary>How far the player has scrolled, in pages.</summary>
    private int place => (int)MathF.Round(-scrollView.localPosition.x / itemSize);

    protected override void OnCreated()
    {
        base.OnCreated();
        scrollViewScript.onDragStarted.Add(StayUnlessPulledAside);
    }

    /// <summary>The start of a movement decides what it does: if it is vertical, the pages don't scroll until the finger is lifted.</summary>
    private void StayUnlessPulledAside()
    {
        var way = Touches.current.totalDelta;
        if (Math.Abs(way.y) > Math.Abs(way.x)) scrollViewScript.Press(false);
    }

    /// <summary>Starts with the first page.</summary>
    /// <param name="count">The number of visible pages.</param>
    public void ShowPages(int count)
    {
        max = count;
        foreach (var part in (Component[])[pageLabel, LeftButton, RightButton]) part.sceneObject.SetActive(max > 1);
        scrollViewScript.Halt();
        scrollViewScript.MoveBy(new(-scrollView.localPosition.x, 0));
        wrapContent.Arrange();
        ResetLabel(0);
    }

    /// <summary>Whether the pages can be turned.</summary>
    public bool isEnabled
    {
        set
        {
            LeftButton.isEnabled = RightButton.isEnabled = value;
            if (scrollViewScript != null) scrollViewScript.enabled = value && max > 1;
        }
    }

    public void OnClickLeftArrow() => ImageMove(-1);
    public void OnClickRightArrow() => ImageMove(1);

    public override void ImageMove(int direction)
    {
        Play(SE_Type.SE_SELECT);
        GetAbove<BattleMultiStamp>().ResetMultiStampInterval();
        UISpring.Begin(scrollView.sceneObject, new(-(place + direction) * itemSize, scrollView.localPosition.y), centerOnChild.strength);
    }

    protected override void OnFrame()
    {
        if (max > 0 && target != PageAt(place)) ResetLabel(PageAt(place));
    }

    private int PageAt(int place) => (place % max + max) % max;

    private void ResetLabel(int page) => pageLabel.text = $"{(target = page) + 1:#,0}/{max:#,0}";
}
