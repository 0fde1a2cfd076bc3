namespace Net;

/// <summary>A helper that the player can choose, in compact form.</summary>
public class SupportData : ServerRecord
{
    public ulong player_id;
    public string player_name = "";
    public ulong public_id;
    public uint player_rank;
    public ulong chara_id;
    public uint chara_level, skill_level, ability_count, luck, plus_s, plus_a, plus_d, growth_count;
    public uint friend_status;
    public byte favorite_flag;
    public uint add_friend_point;
}

/// <summary>The player's counters. The recovery times are in seconds: for one point (0 means no recovery), and until the next point.</summary>
public class PlayerStatusData : ServerRecord
{
    public uint player_exp, player_rank;
    public uint stamina_recovery_time, stamina, stamina_next_recovery_time, stamina_over;
    public uint pvp_energy_recovery_time, pvp_energy, pvp_energy_next_recovery_time, pvp_energy_over;
    /// <summary>The player's jewels: purchased ones, and free ones.</summary>
    public uint stone_purchase, stone_free;
    public uint jewel_normal, jewel_rare, jewel_special;
    public uint coin, friend_point;
    public uint chara_list_max, friend_list_max;
    public uint league_energy_recovery_time, league_energy, league_energy_next_recovery_time, league_energy_over;
    public uint frame_id;
    public uint battle_skip_bill;
}

public class PlayerRankData : ServerRecord
{
    public uint player_rank, player_exp, stamina_max, team_cost_max;
}

/// <summary>A member of a co-op room.</summary>
public class MultiJoinPlayerData : ServerRecord
{
    public ulong player_id;
    public string player_name = "";
    public uint player_rank;
    public uint rtpvp_title_pt, rtpvp_title_id, rtpvp_ranking_pt, rtpvp_ranking, rtpvp_frame_id;
    public uint rtpvp2_title_pt, rtpvp2_title_id, rtpvp2_ranking_pt, rtpvp2_ranking, rtpvp2_frame_id;
    /// <summary>Leader first.</summary>
    public List<CharaData> u_chara_multi = [];
}

public class MultiPlayerListData : ServerRecord
{
    public MultiJoinPlayerData multi_host = new();
    public OrderedDictionary<string, MultiJoinPlayerData> multi_guest = new();
}

/// <summary>A player met in a co-op battle.</summary>
public class MissionMeetingEventInfoData : ServerRecord
{
    public ulong player_id;
}

/// <summary>A message from another player, often an invitation to a co-op room.</summary>
public class MailData : ServerRecord
{
    public ulong mail_no;
    public DateTime in_date;
    public ulong partner_player_id;
    public string message = "";
    public uint mission_id;
    public string room_id = "", room_pass = "", cluster_name = "";
    public byte protect_flag, new_flag;
    /// <summary>Whether the room in the invitation is closed.</summary>
    public bool room_closed;
}

/// <summary>The identity of this device.</summary>
public class UserSystemData(string ckey, int uid) : ServerRecord
{
    public int uid = uid;
    public string ckey = ckey;

    public UserSystemData() : this("", 0) { }
}
