namespace Net;

/// <summary>An arena period.</summary>
public class PvPData : ServerRecord
{
    public uint pvp_id;
    public DateTime op_date, ed_date;

    public PvPData() { }

    public PvPData(IDictionary<string, object> values) => Read(values);
}

public class PlayerPvPData : ServerRecord
{
    public uint pvp_id, pvp_point, win_count, lose_count;
}

public class PvPOopponentData : PlayerData
{
    /// <summary>The points that the opponent will have at the end of the round, if known. With these, a victory is worth the same on every day.</summary>
    public uint end_point;
    public uint pvp_point, win_count, lose_count;
    public ulong ranking;
}

/// <summary>The player's encounters with a phantom, which is a stored team in place of a player.</summary>
public class PvPOpponentPhantomData : ServerRecord
{
    public uint pvp_id, phantom_rank, phantom_id;
    public ushort encount_count, escape_count, get_num;
    public string last_get_date = default(DateTime).ToString();
}

public class PvPRankingData : ServerRecord
{
    public uint pvp_point, end_point, win_count, lose_count;
    public ulong ranking;
    public string player_name = "";
    public uint player_rank;
    public uint rtpvp_frame_id, rtpvp2_frame_id;
    public OrderedDictionary<string, PvPMemberCharaData> u_chara;

    public PvPRankingData Clone() => (PvPRankingData)MemberwiseClone();
}

public class PvPFloorEventInfo : ServerRecord
{
    public uint pvp_floor_id;
    public OrderedDictionary<string, EventInfoData> info = new();
}

public class PvPLogListData : ServerRecord
{
    public uint pvp_id;
    public ushort times;
}
