namespace Net;

/// <summary>A league ranking entry with the player's information text.</summary>
public partial class RtPvP2RankingData : ServerRecord
{
    public ushort win_count, lose_count, draw_count;
    public uint ranking;
    public string player_name = "", rtpvp2_info = "";
    public uint frame_id;
}

/// <summary>An entry of a past ranking.</summary>
public class RtPvP2RRankingLogData : RtPvP2RankingData;

/// <summary>One battle of the current season.</summary>
public partial class RtPvP2LogCurrentData : ServerRecord
{
    public uint seq;
    public ulong player_id;
    public string player_name = "", opponent_info = "";
    public uint frame_id;
    public ushort result;
    /// <summary>Whether the opponent has the highest title.</summary>
    public bool final_title_flag;
    public bool cpu_only_flag;
}
