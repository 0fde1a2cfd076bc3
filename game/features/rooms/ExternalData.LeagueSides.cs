/// <summary>Both sides of a league match: the host's, who answers for the battle, and the guest's.</summary>
public partial class ExternalData
{
    public LeagueTeam GetLeagueHostTeam => MultiplayManager.IsHost ? myLeagueTeam : otherLeagueTeam;
    public LeagueTeam GetLeagueGuestTeam => MultiplayManager.IsHost ? otherLeagueTeam : myLeagueTeam;
}
