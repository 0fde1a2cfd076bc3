/// <summary>A room of the league, with the information about the waiting player that its name contains.</summary>
public class RoomInfoDataLeague
{
    public ulong player_id;
    public string player_name;
    public uint player_rank;
    public string roomName;
    public uint seasonId, leagueId, titleId, totalLevel;
    public int winningStreak;
    /// <summary>The strength of the player's team.</summary>
    public int trendPoint;
    public ushort grade;
}
