namespace Net;

public class MissionData : ServerRecord
{
    public uint mission_id;
    public byte clear_flag;
}

public class MissionSoloClearData : ServerRecord
{
    public uint mission_id;

    public MissionSoloClearData() { }

    public MissionSoloClearData(uint mission_id) => this.mission_id = mission_id;
}

/// <summary>A goal that the player has reached.</summary>
public class MissionSubData : ServerRecord
{
    public uint mission_id, mission_sub_id;

    public MissionSubData() { }

    public MissionSubData(uint mission_id, uint mission_sub_id)
    {
        this.mission_id = mission_id;
        this.mission_sub_id = mission_sub_id;
    }
}

/// <summary>How often the player has played a limited mission.</summary>
public class MissionLimitedData : ServerRecord
{
    public ushort mission_limited_id;
    public byte count;
    public DateTime up_date;
}

/// <summary>The number of times that a mission can be played, and when the count is reset.</summary>
public class MissionLimitedUserData : ServerRecord
{
    public ushort mission_limited_id;
    public uint mission_id;
    public byte reset_type;
    public int limited_count;
    public DateTime op_date, ed_date;
}

public class MissionStoryData : ServerRecord
{
    public int[] cur = new int[3], next = new int[3];
}

public class StageData : ServerRecord
{
    public MissionStoryData storys;
    public int[][] events;
}

public class MissionEventData : ServerRecord
{
    public int[] data = new int[5];
}

/// <summary>A tower mission, and the highest map that the player has cleared in it.</summary>
public class SRoadData : ServerRecord
{
    public uint mission_id;
    public ushort clear_map_max;

    public SRoadData() { }

    public SRoadData(uint mission_id, ushort clear_map_max)
    {
        this.mission_id = mission_id;
        this.clear_map_max = clear_map_max;
    }
}

/// <summary>A solo battle in progress.</summary>
public class MissionSessionSoloData : ServerRecord
{
    public uint mission_id, mission_camp_id;
    public ulong support_player_id;
    public uint add_friend_point;
    public string hash = "", enemy_sets = "", drop_units = "", drop_gems = "";
}

/// <summary>
/// When a stage is open. Weeks has a character for each day from Sunday, and hours one for each hour: "1" means open. An empty text means always.
/// </summary>
public class StageOpenData : ServerRecord
{
    public ushort mission_stage_open_id;
    public uint mission_stage_id;
    public string weeks = "", hours = "", group_ids = "";
    public ushort news_id;
    public uint sort_no;
    public DateTime op_date, ed_date;

    public StageOpenData() { }

    public StageOpenData(IDictionary<string, object> values) => Read(values);
}
