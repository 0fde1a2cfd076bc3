/// <summary>
/// The player's teams in a circle. Three rows do for any number of them: whoever leaves on one side comes back on the other with another
/// team. The one in the middle is the team that sets out.
/// </summary>
public class LocationRollListAdviser : RollListAdviser
{
    private const int Rows = 3;

    public LocationListItem rowTemplate;

    private readonly List<LocationListItem> rows = [];
    private LocationPageManager manager;

    /// <summary>It moves.</summary>
    public bool isRollListStatic => scrollViewScript.isDragging || springPanel != null && springPanel.enabled;

    private UIWrapContent ring => contents.Get<UIWrapContent>();

    public void CreateRows(LocationPageManager manager)
    {
        this.manager = manager;
        for (int i = 0; i < Rows; i++) rows.Add(rowTemplate.Copy(contents));
        ring.onInitializeItem = (_, row, place) => rows[row].SetItem(TeamAt(place), manager);
    }

    /// <summary>The current team comes to the middle, and all rows show theirs afresh.</summary>
    public void ResetAllItems()
    {
        max = ed.getMissionTeamCount;
        scrollViewScript.enabled = max > 1 && !LocationPageManager.isChangingPlaces;
        scrollViewScript.Halt();
        scrollViewScript.MoveBy(new Vector3(-itemSize * (ed.getCurrentMissionTeamNo - 1) - scrollView.localPosition.x, 0));
        ring.Arrange();
        Refresh();
    }

    public void Refresh()
    {
        foreach (var row in rows) row.SetItem(TeamAt(PlaceOf(row.transform.localPosition.x)), manager);
    }

    public LocationListItem centerRow => rows.MinBy(row => Math.Abs(row.transform.localPosition.x + scrollView.localPosition.x));

    /// <summary>The team in the middle, counted from 0.</summary>
    public int GetDeckIndex => TeamAt(PlaceOf(-scrollView.localPosition.x));

    private int PlaceOf(float x) => (int)MathF.Round(x / itemSize);

    private int TeamAt(int place) => max == 0 ? 0 : (place % max + max) % max;

    /// <summary>So many teams further.</summary>
    public void Turn(int direction)
    {
        int next = PlaceOf(-scrollView.localPosition.x) + direction;
        if (max > 1) UISpring.Begin(scrollView.sceneObject, new Vector3(-next * itemSize, scrollView.localPosition.y), centerOnChild.strength);
    }

    protected override void OnFrame()
    {
        if (max == 0 || GetDeckIndex + 1 == ed.getCurrentMissionTeamNo) return;
        ed.SetCurrentMissionTeam(GetDeckIndex + 1);
        Refresh();
        manager.SetDropRate();
    }
}
