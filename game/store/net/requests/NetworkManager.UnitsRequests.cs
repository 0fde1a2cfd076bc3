using Net;

/// <summary>Units and teams.</summary>
public partial class NetworkManager
{
    public class CharaAwakeRequestBodyData() : RequestBody<ResCharaAwake>("api/chara/awake.json")
    {
        public uint awake_type;
        public ulong base_chara_no;
        public OrderedDictionary<string, CharaMaterialData> material_chara_id_list = new();
        public uint consume_coin;
    }

    public class CharaAwakeMaterialRequestBodyData() : RequestBody<ResCharaAwakeMaterial>("api/chara/awakematerial.json")
    {
        public uint base_chara_id;
        public OrderedDictionary<string, CharaMaterialData> material_chara_id_list = new();
        public uint consume_coin;
    }

    public class ExLimitRequestBodyData() : RequestBody<ResExLimit>("api/chara/exlimit.json")
    {
        public ulong base_chara_no;
        public OrderedDictionary<string, CharaMaterialData> material_chara_id_list = new();
        public uint consume_coin;
    }

    public class CharaFavariteRequestBodyData() : RequestBody<CommonData>("api/chara/favorite.json")
    {
        public ulong[] on_chara_no_list = [];
        public ulong[] off_chara_no_list = [];
    }

    public class GrowthRequestBodyData() : RequestBody<ResGrowth>("api/chara/growth.json")
    {
        public ulong base_chara_no;
        public ulong[] material_chara_no_list = [];
        public OrderedDictionary<string, CharaMaterialData> material_chara_id_list = new();
        public uint consume_coin;
        public uint[] camp_growth_ids = [];
    }

    public class SaleRequestBodyData() : RequestBody<ResSale>("api/chara/sale.json")
    {
        public ulong[] sale_chara_no_list = [];
        public OrderedDictionary<string, CharaMaterialData> sale_chara_id_list = new();
        public uint get_coin;
    }

    public class CharaSupportRequestBodyData() : RequestBody<ResCharaSupport>("api/chara/support.json")
    {
        public ulong support_chara_no;
    }

    public class TeamMissionRequestBodyData() : RequestBody<CommonData>("api/chara/teammission.json")
    {
        public OrderedDictionary<string, CharaTeamMissionData> u_chara_team_mission = new();
    }

    public class TeamPvPRequestBodyData() : RequestBody<CommonData>("api/chara/teampvp.json")
    {
        public OrderedDictionary<string, CharaTeamPvPData> u_chara_team_pvp = new();
    }

    public class TeamLeagueRequestBodyData() : RequestBody<CommonData>("api/chara/teamrtpvp.json")
    {
        public OrderedDictionary<string, CharaTeamLeagueData> u_chara_team_rtpvp = new();
    }

    public class TeamLeague2RequestBodyData() : RequestBody<CommonData>("api/chara/teamrtpvp2.json")
    {
        public OrderedDictionary<string, CharaTeamLeagueData> u_chara_team_rtpvp2 = new();
    }
}
