namespace Net;

/// <summary>A player as other players see it; the unit fields describe the leader.</summary>
public class PlayerData : CharaUnitData
{
    public ulong player_id;
    public string player_name = "";
    /// <summary>The number by which players find each other.</summary>
    public ulong public_id;
    public uint player_rank;
    public DateTime last_access_date, last_login_date, in_date;
    public ushort growth_count;
    public uint rtpvp_title_pt, rtpvp_title_id, rtpvp_ranking_pt, rtpvp_ranking, rtpvp_frame_id;
    public uint rtpvp2_title_pt, rtpvp2_title_id, rtpvp2_ranking_pt, rtpvp2_ranking, rtpvp2_frame_id;

    public PlayerData() { }

    public PlayerData(string name) => player_name = name;

    public PlayerData(MultiJoinPlayerData member) => SetMember(member);

    public PlayerData Clone() => (PlayerData)MemberwiseClone();

    protected void SetMember(MultiJoinPlayerData member)
    {
        player_id = member.player_id;
        player_name = member.player_name;
        player_rank = member.player_rank;
        rtpvp_title_pt = member.rtpvp_title_pt;
        rtpvp_title_id = member.rtpvp_title_id;
        rtpvp_ranking_pt = member.rtpvp_ranking_pt;
        rtpvp_ranking = member.rtpvp_ranking;
        rtpvp_frame_id = member.rtpvp_frame_id;
        rtpvp2_title_pt = member.rtpvp2_title_pt;
        rtpvp2_title_id = member.rtpvp2_title_id;
        rtpvp2_ranking_pt = member.rtpvp2_ranking_pt;
        rtpvp2_ranking = member.rtpvp2_ranking;
        rtpvp2_frame_id = member.rtpvp2_frame_id;
    }
}
