/// <summary>
/// The player's teams in a circle, or in a line. Three rows do for any number of them: whoever leaves on one side comes back on the other with another
/// team. The one in the middle is the current team.
/// </summary>
public abstract class TeamRollListAdviser<TRow> : RollListAdviser where TRow : Component
{
    private const int Rows = 3;

    public TRow rowTemplate;

    /// <summary>Gets the arrows of the first row, which all share. They stand still, so that who taps again while the teams roll hits them again.</summary>
    public Transform arrows;

    protected readonly List<TRow> rows = [];

    protected abstract int teamCount { get; }

    /// <summary>From 1.</summary>
    protected abstract int currentTeam { get; set; }

    /// <summary>It can't be pulled, because units are carried.</summary>
    protected virtual bool isLocked => false;

    /// <param name="team">Counted from 0.</param>
    protected abstract void ShowTeam(TRow row, int team);

    protected virtual void OnTeamChanged() { }

    /// <summary>After the last team comes the first.</summary>
    protected virtual bool isRound => true;

    /// <summary>Another team may still come to the middle. The last of its way can't be seen, so buttons don't wait for that.</summary>
    public bool isRollListStatic => scrollViewScript.isDragging
        || isMoving && (PlaceOf(-goal.x) != PlaceOf(-scrollView.localPosition.x) || GetDeckIndex + 1 != currentTeam);

    private bool isMoving => scrollViewScript.isDragging || springPanel != null && springPanel.enabled;

    /// <summary>A team stands in the middle, though a touch alone has the list spring there.</summary>
    public bool isInPlace => Math.Abs(scrollView.localPosition.x + PlaceOf(-scrollView.localPosition.x) * itemSize) <= 1;

    private UIWrapContent ring => contents.Get<UIWrapContent>();

    protected void CreateRows()
    {
        rows.Add(rowTemplate.Copy(contents));
        foreach (string arrow in (string[])["LeftButton", "RightButton"]) rows[0].sceneObject.FindBelow(arrow).transform.SetParent(arrows);
        while (rows.Count < Rows) rows.Add(rows[0].Copy(contents));
        // Teams are pulled wherever a finger lies, also on portraits and tabs.
        foreach (var touched in GetAllBelow<BoxCollider>(alsoInactive: true))
        {
            var pull = touched.sceneObject.GetOrAdd<UIDragScroll>();
            (pull.scrollView, pull.waitsForDrag) = (scrollView.Get<UIScrollView>(), touched.transform.parent == arrows);
        }
        ring.onInitializeItem = (_, row, place) => ShowTeam(rows[row], TeamAt(place));
    }

    /// <summary>The current team comes to the middle, and all rows show theirs afresh.</summary>
    public void ResetAllItems()
    {
        max = teamCount;
        if (!isRound)
        {
            (ring.minIndex, ring.maxIndex) = (0, Math.Max(0, max - 1));
            for (int i = 0; i < rows.Count; i++) rows[i].sceneObject.SetActive(i < max);
        }
        scrollViewScript.enabled = max > 1 && !isLocked;
        scrollViewScript.Halt();
        scrollViewScript.MoveBy(new Vector3(-itemSize * (currentTeam - 1) - scrollView.localPosition.x, 0));
        ring.Arrange();
        Refresh();
    }

    public void Refresh()
    {
        foreach (var row in rows) ShowTeam(row, TeamAt(PlaceOf(row.transform.localPosition.x)));
    }

    public TRow centerRow => rows.MinBy(row => Math.Abs(row.transform.localPosition.x + scrollView.localPosition.x));

    /// <summary>The team in the middle, counted from 0.</summary>
    public int GetDeckIndex => TeamAt(PlaceOf(-scrollView.localPosition.x));

    private int PlaceOf(float x) => (int)MathF.Round(x / itemSize);

    private int TeamAt(int place) => max == 0 ? 0 : (place % max + max) % max;

    public override void ImageMove(int direction) => Turn(direction);

    /// <summary>So many teams further.</summary>
    public void Turn(int direction)
    {
        int next = PlaceOf(-goal.x) + direction;
        if (max > 1 && !isLocked && (isRound || next >= 0 && next < max))
            UISpring.Begin(scrollView.sceneObject, new Vector3(-next * itemSize, scrollView.localPosition.y), centerOnChild.strength);
    }

    protected override void OnFrame()
    {
        if (max == 0 || !isMoving || GetDeckIndex + 1 == currentTeam) return;
        currentTeam = GetDeckIndex + 1;
        Refresh();
        OnTeamChanged();
    }
}
