using Net;

/// <summary>Missions and the tower.</summary>
public partial class NetworkManager
{
    public class ContinueRequestBodyData() : RequestBody<ResContinue>("api/mission/continue.json")
    {
        public string hash;
        public uint mission_mode;
    }

    public class GiveUpRequestBodyData() : RequestBody<ResGiveUp>("api/mission/giveup.json")
    {
        public ushort giveup_type;
        public string hash;
        public ushort mission_mode;
    }

    public class ResultMultiGuestRequestBodyData() : RequestBody<ResResultMultiGuest>("api/mission/resultmultiguest.json")
    {
        public string hash;
        public ulong[] leave_player_ids = [];
        public ExcludeDropUnitData[] exclude_drop_units = [];
        public ExcludeDropGemData[] exclude_drop_gems = [];
    }

    public class ResultMultiHostRequestBodyData() : RequestBody<ResResultMultiHost>("api/mission/resultmultihost.json")
    {
        public string hash;
        public uint[] mission_sub_id_list = [];
        public uint get_coin;
        public ulong[] leave_player_ids = [];
        public ExcludeDropUnitData[] exclude_drop_units = [];
        public ExcludeDropGemData[] exclude_drop_gems = [];
    }

    public class ResultSoloRequestBodyData() : RequestBody<ResResultSolo>("api/mission/resultsolo.json")
    {
        public string hash;
        public uint[] mission_sub_id_list = [];
        public uint get_coin;
        public ExcludeDropUnitData[] exclude_drop_units = [];
        public ExcludeDropGemData[] exclude_drop_gems = [];
    }

    public class SkipRequestBodyData() : RequestBody<ResSkip>("api/mission/skip.json")
    {
        public uint mission_id, skip_count, get_coin;
    }

    public class StartMultiGuestRequestBodyData() : RequestBody<ResStartMultiGuest>("api/mission/startmultiguest.json");

    public class StartMultiHostRequestBodyData() : RequestBody<ResStartMultiHost>("api/mission/startmultihost.json")
    {
        public uint mission_id;
        public ushort[] camp_mission_ids = [];
        public ulong[] guest_player_id_list = [];
    }

    public class StartSoloRequestBodyData() : RequestBody<ResStartSolo>("api/mission/startsolo.json")
    {
        public uint mission_id;
        public ushort[] camp_mission_ids = [];
        public ulong support_player_id;
        public uint support_chara_id, support_chara_level, support_skill_level, support_ability_count, support_luck, add_friend_point;
    }

    public class SupportListRequestBodyData() : RequestBody<ResSupportList>("api/mission/supportlist.json");

    public class TapMultiRequestBodyData() : RequestBody<CommonData>("api/mission/tapmulti.json")
    {
        public ushort scene;
    }

    /// <summary>Asks whether an interrupted battle is still open. The address depends on the kind of battle.</summary>
    public class RejoinRequestBodyData(string path) : RequestBody<CommonData>(path)
    {
        public string hash;

        public RejoinRequestBodyData() : this(RejoinType.mission) { }

        public RejoinRequestBodyData(RejoinType type) : this($"api/{type}/rejoin.json") { }
    }

    public class GiveUpSRoadRequestBodyData() : RequestBody<ResGiveUpSRoad>("api/sroad/giveup.json")
    {
        public string hash, team_order, analysis;
        public uint[] sent_teams = [];
        public int giveup_type, clear_map;
    }

    public class ResultSRoadRequestBodyData() : RequestBody<ResResultSRoad>("api/sroad/result.json")
    {
        public string hash, team_order, analysis;
        public uint[] sent_teams = [], mission_sub_id_list = [];
        public uint get_coin, hit_count;
    }

    public class StartSRoadRequestBodyData() : RequestBody<ResStartSRoad>("api/sroad/start.json")
    {
        public uint mission_id;
        public string team_chara_nos;
    }

    /// <summary>Where the player gave up: in the battle's menu, when asked to continue for a jewel, or when asked to rejoin.</summary>
    public enum MissionGiveUpType { Menu = 1, Continue, Rejoin }

    public enum RejoinType { mission, pvp, sroad }

    /// <summary>Where the player opened the missions for several players.</summary>
    public enum TapMultiScene { home_guest_start = 1, mission_host_start, mission_guest_start, mail_guest_start }
}
