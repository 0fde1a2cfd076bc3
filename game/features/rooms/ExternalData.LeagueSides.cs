/// <summary>Both teams of a league match. The host's game is responsible for the battle.</summary>
public partial class ExternalData
{
    private bool isHostsMatch => MultiplayManager.instance.IsHost || !MultiplayManager.instance.isCurrentRoom && IsCPUData(otherLeagueTeam?.playerID ?? 0);

    public LeagueTeam GetLeagueHostTeam => isHostsMatch ? myLeagueTeam : otherLeagueTeam;
    public LeagueTeam GetLeagueGuestTeam => isHostsMatch ? otherLeagueTeam : myLeagueTeam;
}
