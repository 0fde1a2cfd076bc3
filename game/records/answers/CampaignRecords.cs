namespace Net;

public class GrowthCampData : ServerRecord
{
    public uint camp_growth_id;
    public ushort camp_growth_type, correction;
    public DateTime op_date, ed_date;

    public GrowthCampData() { }

    public GrowthCampData(IDictionary<string, object> values) => Read(values);
}

/// <summary>A campaign for the listed stages. The correction is in thousandths.</summary>
public class MissionCampData : ServerRecord
{
    public uint camp_mission_id;
    public ushort camp_mission_type, correction;
    public string mission_stage_id_list = "";
    public DateTime op_date, ed_date;

    public MissionCampData() { }

    public MissionCampData(IDictionary<string, object> values) => Read(values);
}

/// <summary>A campaign for the listed sub-categories of missions.</summary>
public class MissionCampSubCategoryData : ServerRecord
{
    public uint camp_mission_subcategory_id;
    public ushort camp_mission_type, correction;
    public string subcategory_list = "";
    public DateTime op_date, ed_date;

    public MissionCampSubCategoryData() { }

    public MissionCampSubCategoryData(IDictionary<string, object> values) => Read(values);
}

public class PvPCampData : ServerRecord
{
    public ushort camp_pvp_id, camp_pvp_type, correction;
    public DateTime op_date, ed_date;

    public PvPCampData() { }

    public PvPCampData(IDictionary<string, object> values) => Read(values);
}

public class RtPvPCampData : ServerRecord
{
    public ushort camp_rtpvp_id, camp_rtpvp_type, correction;
    public string weeks = "", hours = "";
    public DateTime op_date, ed_date;
}

public class RtPvP2CampData : ServerRecord
{
    public ushort camp_rtpvp2_id, camp_rtpvp2_type, correction;
    public string weeks = "", hours = "";
    public DateTime op_date, ed_date;
}

/// <summary>A period in which the listed units are boosted.</summary>
public class CharaBoostData : ServerRecord
{
    public uint chara_boost_id;
    public string chara_ids = "0";
    public DateTime op_date, ed_date;

    public CharaBoostData() { }

    public CharaBoostData(uint chara_boost_id, string chara_ids, DateTime op_date, DateTime ed_date)
    {
        this.chara_boost_id = chara_boost_id;
        this.chara_ids = chara_ids;
        this.op_date = op_date;
        this.ed_date = ed_date;
    }
}

/// <summary>A period in which a set of bonus units applies.</summary>
public class TokkouCharaData : ServerRecord
{
    public uint special_attack_open_id, special_attack_id;
    public DateTime op_date, ed_date;

    public TokkouCharaData() { }

    public TokkouCharaData(uint special_attack_open_id, uint special_attack_id, DateTime op_date, DateTime ed_date)
    {
        this.special_attack_open_id = special_attack_open_id;
        this.special_attack_id = special_attack_id;
        this.op_date = op_date;
        this.ed_date = ed_date;
    }
}
