/// <summary>A room of the league, with what its name tells of the player who waits there.</summary>
public class RoomInfoDataLeague
{
    public ulong player_id;
    public string player_name;
    public uint player_rank;
    public string roomName;
    public uint seasonId, leagueId, titleId, totalLevel;
    public int winningStreak;
    /// <summary>The worth of his team.</summary>
    public int trendPoint;
    public ushort grade;
}
