/// <summary>The teams for missions. The one in the middle is the current one.</summary>
public class LocationRollListAdviser : TeamRollListAdviser<LocationListItem>
{
    private LocationPageManager manager;

    protected override int teamCount => ed.getMissionTeamCount;

    protected override int currentTeam { get => ed.getCurrentMissionTeamNo; set => ed.SetCurrentMissionTeam(value); }

    /// <summary>Lessons always use the first team.</summary>
    protected override bool isLocked => LocationPageManager.isChangingPlaces || ed.isNowTutorialPlay;

    public void CreateRows(LocationPageManager manager)
    {
        this.manager = manager;
        CreateRows();
    }

    protected override void ShowTeam(LocationListItem row, int team) => row.SetItem(team, manager);

    protected override void SettingTeamNoFinished()
    {
        manager.SetDropRate();
        LocationPageManager.TellJoinedAttacks();
    }
}
