/// <summary>Both sides of a league match: the host's, who answers for the battle, and the guest's.</summary>
public partial class ExternalData
{
    private bool isHostsMatch => MultiplayManager.instance.IsHost || !MultiplayManager.instance.isCurrentRoom && IsCPUData(otherLeagueTeam?.playerID ?? 0);

    public LeagueTeam GetLeagueHostTeam => isHostsMatch ? myLeagueTeam : otherLeagueTeam;
    public LeagueTeam GetLeagueGuestTeam => isHostsMatch ? otherLeagueTeam : myLeagueTeam;
}
