/// <summary>The pages of stamps. They are arranged in a loop.</summary>
public sealed class MultiStampController : RollListAdviser
{
    public MultiStampListItem pageTemplate;
    public UILabel pageLabel;
    public UIButton LeftButton, RightButton;

    private readonly List<MultiStampListItem> pages = [];
    private bool isActive = true, canSend = true;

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
    public void Initialize(List<MultiStampData> stamps)
    {
        max = Math.Max(1, (stamps.Count + MultiStampListItem.MAX_STAMP_ITEM_COUNT - 1) / MultiStampListItem.MAX_STAMP_ITEM_COUNT);
        while (pages.Count < max) pages.Add(pageTemplate.Copy(contents));
        foreach (var (i, page) in pages.Index())
        {
            page.sceneObject.SetActive(i < max);
            page.Initialize(stamps.Skip(i * MultiStampListItem.MAX_STAMP_ITEM_COUNT));
        }
        foreach (var part in (Component[])[pageLabel, LeftButton, RightButton]) part.sceneObject.SetActive(max > 1);
        scrollViewScript.Halt();
        scrollViewScript.MoveBy(new(-scrollView.localPosition.x, 0));
        contents.Get<UIWrapContent>().Arrange();
        ShowPage(0);
        Allow();
    }

    public void OnClickLeftArrow() => Turn(-1);
    public void OnClickRightArrow() => Turn(1);

    private void Turn(int step)
    {
        Play(SE_Type.SE_SELECT);
        GetAbove<BattleMultiStamp>().ResetMultiStampInterval();
        UISpring.Begin(scrollView.sceneObject, new(-(place + step) * itemSize, scrollView.localPosition.y), centerOnChild.strength);
    }

    protected override void OnFrame()
    {
        if (max > 0 && target != PageAt(place)) ShowPage(PageAt(place));
    }

    private int PageAt(int place) => (place % max + max) % max;

    private void ShowPage(int page) => pageLabel.text = $"{(target = page) + 1:#,0}/{max:#,0}";

    /// <summary>Turned off while a window of the battle is open.</summary>
    public void SetTargetActive(bool isActive)
    {
        this.isActive = isActive;
        Allow();
    }

    /// <summary>Turned off until the next stamp can be sent.</summary>
    public void SetTargetActiveColliderAll(bool canSend)
    {
        this.canSend = canSend;
        Allow();
    }

    private void Allow()
    {
        bool isOpen = isActive && canSend;
        foreach (var page in pages) page.SetActive(isOpen);
        LeftButton.isEnabled = RightButton.isEnabled = isOpen;
        if (scrollViewScript != null) scrollViewScript.enabled = isOpen && max > 1;
    }
}

/// <summary>A page of stamps.</summary>
public sealed class MultiStampListItem : Component
{
    /// <summary>The number of stamps on a page.</summary>
    public const int MAX_STAMP_ITEM_COUNT = 8;

    public List<MultiStampItemButton> buttons = [];

    /// <summary>Shows the first stamps of the sequence. Buttons without a stamp are hidden.</summary>
    public void Initialize(IEnumerable<MultiStampData> stamps)
    {
        var shown = stamps.Take(MAX_STAMP_ITEM_COUNT).ToList();
        foreach (var (i, button) in buttons.Index()) button.SetState(shown.ElementAtOrDefault(i));
    }

    public void SetActive(bool isActive)
    {
        foreach (var button in buttons) button.button.isEnabled = isActive;
    }
}
