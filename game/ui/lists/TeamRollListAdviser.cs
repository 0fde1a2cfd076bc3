/// <summary>
/// The player's teams in a circle or in a line. Three rows are enough for any number of teams: a row that leaves on one side returns on the other with another
/// team. The team in the middle is the current one.
/// </summary>
public abstract class TeamRollListAdviser<TRow> : RollListAdviser where TRow : Component
{
    private const int Rows = 3;

    public TRow rowTemplate;

    /// <summary>
    /// Contains the arrows of the first row, which all rows share. They don't move, so that the player can tap them repeatedly while the teams are scrolling.
    /// </summary>
    public Transform arrows;

    protected readonly List<TRow> rows = [];

    protected abstract int teamCount { get; }

    /// <summary>Counted from 1.</summary>
    protected abstract int currentTeam { get; set; }

    /// <summary>Whether the list can't be dragged, because the player moves units.</summary>
    protected virtual bool isLocked => false;

    /// <param name="team">Counted from 0.</param>
    protected abstract void ShowTeam(TRow row, int team);

    /// <summary>Called when another team has become the current one.</summary>
    protected virtual void SettingTeamNoFinished() { }

    /// <summary>Whether the first team follows the last one.</summary>
    protected virtual bool isRound => true;

    /// <summary>Whether the current team may still change because the list is moving. After that, buttons react even if the list hasn't stopped yet.</summary>
    public bool isRollListStatic => scrollViewScript.isDragging
        || isMoving && (PlaceOf(-goal.x) != PlaceOf(-scrollView.localPosition.x) || GetDeckIndex + 1 != currentTeam);

    private bool isMoving => scrollViewScript.isDragging || springPanel != null && springPanel.enabled;

    /// <summary>Whether a team is exactly in the middle.</summary>
    public bool isInPlace => Math.Abs(scrollView.localPosition.x + PlaceOf(-scrollView.localPosition.x) * itemSize) <= 1;

    protected void CreateRows()
    {
        rows.Add(rowTemplate.Copy(contents));
        foreach (string arrow in (string[])["LeftButton", "RightButton"]) rows[0].sceneObject.FindBelow(arrow).transform.SetParent(arrows);
        while (rows.Count < Rows) rows.Add(rows[0].Copy(contents));
        // Teams can be dragged by any part, including portraits and tabs.
        foreach (var touched in GetAllBelow<BoxCollider>(alsoInactive: true))
        {
            var pull = touched.sceneObject.GetOrAdd<UIDragScroll>();
            (pull.scrollView, pull.waitsForDrag) = (scrollView.Get<UIScrollView>(), touched.transform.parent == arrows);
        }
        wrapContent.onInitializeItem = (_, row, place) => ShowTeam(rows[row], TeamAt(place));
    }

    /// <summary>Moves the current team to the middle, and updates all rows.</summary>
    public void ResetAllItems()
    {
        max = teamCount;
        if (!isRound)
        {
            (wrapContent.minIndex, wrapContent.maxIndex) = (0, Math.Max(0, max - 1));
            for (int i = 0; i < rows.Count; i++) rows[i].sceneObject.SetActive(i < max);
        }
        scrollViewScript.enabled = max > 1 && !isLocked;
        SetCenterTeam();
    }

    private void SetCenterTeam()
    {
        scrollViewScript.Halt();
        scrollViewScript.MoveBy(new Vector3(-itemSize * (currentTeam - 1) - scrollView.localPosition.x, 0));
        wrapContent.Arrange();
        Refresh();
    }

    public void Refresh()
    {
        foreach (var row in rows) ShowTeam(row, TeamAt(PlaceOf(row.transform.localPosition.x)));
    }

    public TRow centerRow => rows.MinBy(row => Math.Abs(row.transform.localPosition.x + scrollView.localPosition.x));

    public override bool IsInCurrentItem(Component part) => part.GetAbove<TRow>() == centerRow && GetDeckIndex + 1 == currentTeam;

    /// <summary>The team in the middle, counted from 0.</summary>
    public int GetDeckIndex => TeamAt(PlaceOf(-scrollView.localPosition.x));

    private int PlaceOf(float x) => (int)MathF.Round(x / itemSize);

    private int TeamAt(int place) => max == 0 ? 0 : (place % max + max) % max;

    public override void ImageMove(int direction) => Turn(direction);

    /// <summary>Moves by the given number of teams.</summary>
    public void Turn(int direction)
    {
        int next = PlaceOf(-goal.x) + direction;
        if (max > 1 && !isLocked && (isRound || next >= 0 && next < max))
            UISpring.Begin(scrollView.sceneObject, new Vector3(-next * itemSize, scrollView.localPosition.y), centerOnChild.strength);
    }

    protected override void OnFrame()
    {
        if (max > 0 && isMoving && GetDeckIndex + 1 != currentTeam) UpdateCurrentTeamNo();
    }

    private void UpdateCurrentTeamNo()
    {
        currentTeam = GetDeckIndex + 1;
        Refresh();
        SettingTeamNoFinished();
    }
}
