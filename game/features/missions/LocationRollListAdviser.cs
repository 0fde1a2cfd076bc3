/// <summary>The teams that go on missions; the one in the middle sets out.</summary>
public class LocationRollListAdviser : TeamRollListAdviser<LocationListItem>
{
    private LocationPageManager manager;

    protected override int teamCount => ed.getMissionTeamCount;

    protected override int currentTeam { get => ed.getCurrentMissionTeamNo; set => ed.SetCurrentMissionTeam(value); }

    /// <summary>A lesson is about the first one.</summary>
    protected override bool isLocked => LocationPageManager.isChangingPlaces || ed.isNowTutorialPlay;

    public void CreateRows(LocationPageManager manager)
    {
        this.manager = manager;
        CreateRows();
    }

    protected override void ShowTeam(LocationListItem row, int team) => row.SetItem(team, manager);

    protected override void OnTeamChanged()
    {
        manager.SetDropRate();
        LocationPageManager.TellJoinedAttacks();
    }
}
