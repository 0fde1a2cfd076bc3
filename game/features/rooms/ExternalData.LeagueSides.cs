/// <summary>The teams of a league match by their sides. Against the computer, the player is the host.</summary>
public partial class ExternalData
{
    private bool isHostsMatch => MultiplayManager.instance.IsHost || !MultiplayManager.instance.isCurrentRoom && IsCPUData(otherLeagueTeam?.playerID ?? 0);

    public LeagueTeam GetLeagueHostTeam => isHostsMatch ? myLeagueTeam : otherLeagueTeam;
    public LeagueTeam GetLeagueGuestTeam => isHostsMatch ? otherLeagueTeam : myLeagueTeam;
}
