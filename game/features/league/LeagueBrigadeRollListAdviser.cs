/// <summary>The list of the player's league teams. The one in the middle is the current one.</summary>
public sealed class LeagueBrigadeRollListAdviser : TeamRollListAdviser<LeagueBrigadeListItem>
{
    private LeaguePageManager manager => GetAbove<LeaguePageManager>();

    protected override int teamCount => ed.leagueTeamCount;

    protected override int currentTeam { get => ed.currentLeagueTeamNo; set => ed.SetCurrentLeagueTeamNo(value); }

    protected override bool isLocked => LeaguePageManager.isChangingPlaces;

    protected override void OnCreated()
    {
        base.OnCreated();
        CreateRows();
    }

    protected override void ShowTeam(LeagueBrigadeListItem row, int team) => row.SetItem(team);

    /// <summary>Removes all marks, since rows are reused for other teams.</summary>
    public void StopViolateSprite() => rows.ForEach(static row => row.StopViolateSprite());

    protected override void SettingTeamNoFinished()
    {
        LeaguePageManager.TellJoinedAttacks();
        manager.CheckAndPlayViolateAnim();
    }
}
