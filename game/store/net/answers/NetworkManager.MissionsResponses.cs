using Net;

/// <summary>Answers about missions and the tower.</summary>
public partial class NetworkManager
{
    public class ResStartSolo : CommonData
    {
        public PlayerStatusData u_status;
        public string hash;
        public uint[] enemy_sets;
        public DropUnitData[] drop_units;
        public DropGemData[] drop_gems;
    }

    public class ResStartMultiHost : CommonData
    {
        public PlayerStatusData u_status;
        public string hash;
        public uint[] enemy_sets;
        public DropUnitData[] drop_units;
        public DropGemData[] drop_gems;
        public OrderedDictionary<string, GuestPlayerinfoData> guest_player_info_list;
    }

    public class ResStartMultiGuest : CommonData;

    public class ResResultSolo : ResChanges
    {
        public OrderedDictionary<string, MissionLimitedData> u_mission_limited;
        public OrderedDictionary<string, MissionSubData> u_mission_sub;
        public OrderedDictionary<string, MissionSubEventInfoData> mission_sub_event_info;
        public OrderedDictionary<string, EventInfoData> stage_event_info, drop_event_info;
        public uint sa_correction_jewel_rare;
        public OrderedDictionary<string, MissionDropCompleteData> u_mission_drop_complete;
        public OrderedDictionary<string, EventInfoData> drop_luck_event_info, drop_complete_event_info;
        public OrderedDictionary<string, EventInfoData> mission_bonus_event_info = new();
        public OrderedDictionary<string, MapEventInfoData> rare_map_event_info = new();
        public OrderedDictionary<string, EventInfoData> jewel_limited_clear_reward_event_info = new();
        public OrderedDictionary<string, MissionSoloClearData> u_mission_solo_clear;
    }

    public class ResResultMultiHost : ResChanges
    {
        public OrderedDictionary<string, MissionLimitedData> u_mission_limited;
        public OrderedDictionary<string, MissionMeetingEventInfoData> mission_meeting_event_info;
        public OrderedDictionary<string, MissionSubData> u_mission_sub;
        public OrderedDictionary<string, MissionSubEventInfoData> mission_sub_event_info;
        public OrderedDictionary<string, EventInfoData> stage_event_info, drop_event_info;
        public OrderedDictionary<string, MissionDropCompleteData> u_mission_drop_complete;
        public OrderedDictionary<string, EventInfoData> drop_luck_event_info, drop_complete_event_info;
        public OrderedDictionary<string, EventInfoData> jewel_limited_clear_reward_event_info, jewel_limited_host_reward_event_info;
        public OrderedDictionary<string, EventInfoData> jewel_limited_allclear_reward_event_info;
    }

    public class ResResultMultiGuest : ResChanges
    {
        public OrderedDictionary<string, MissionMeetingEventInfoData> mission_meeting_event_info;
        public OrderedDictionary<string, EventInfoData> drop_event_info;
        public OrderedDictionary<string, EventInfoData> drop_luck_event_info, jewel_limited_clear_reward_event_info;
        public OrderedDictionary<string, EventInfoData> jewel_limited_allclear_reward_event_info;
    }

    public class ResSkip : CommonData
    {
        public OrderedDictionary<string, MissionLimitedData> u_mission_limited;
        public OrderedDictionary<string, MissionSkipData> battle_skip_list;
    }

    public class ResContinue : CommonData
    {
        public PlayerStatusData u_status;
    }

    public class ResGiveUp : CommonData, ITellsRecord
    {
        public PlayerStatusData u_status;
    }

    public class ResStartSRoad : CommonData
    {
        public PlayerStatusData u_status;
        public string hash;
        public uint[] enemy_sets;
    }

    public class ResResultSRoad : ResChanges
    {
        public OrderedDictionary<string, SRoadData> u_sroad;
        public OrderedDictionary<string, MissionSubData> u_mission_sub;
        public OrderedDictionary<string, MissionSubEventInfoData> mission_sub_event_info;
        public OrderedDictionary<string, EventInfoData> mission_event_info, drop_event_info;
        public OrderedDictionary<string, EventInfoData> mission_bonus_event_info, hit_bonus_event_info;
        public OrderedDictionary<string, MapEventInfoData> map_event_info, rare_map_event_info, map_first_event_info;
        public uint sa_correction_jewel_normal;
    }

    public class ResGiveUpSRoad : ResChanges
    {
        public OrderedDictionary<string, SRoadData> u_sroad;
        public OrderedDictionary<string, MapEventInfoData> map_event_info, rare_map_event_info, map_first_event_info;
        public uint sa_correction_jewel_normal;
    }
}
