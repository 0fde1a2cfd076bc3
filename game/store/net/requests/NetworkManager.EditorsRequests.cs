using Net;

/// <summary>Changes a player on a server that allows it.</summary>
public partial class NetworkManager
{
    public class AddBoxRequestBodyData() : RequestBody<ResDebugAddBox>("apidebug/addbox.json")
    {
        public OrderedDictionary<string, EventInfoData> add_box_list = new();
    }

    public class AddCharaRequestBodyData() : RequestBody<ResPlayer>("apidebug/addchara.json")
    {
        public OrderedDictionary<string, EventInfoData> add_chara_list = new();
    }

    public class AddFriendRequestRequestBodyData() : RequestBody<ResAddFriendRequest>("apidebug/addfriendrequest.json");

    public class AddPlayerExpRequestBodyData() : RequestBody<ResPlayer>("apidebug/addplayerexp.json")
    {
        public uint add_player_exp;
    }

    public class AddSupportPassiveRequestBodyData() : RequestBody<CommonData>("apidebug/addsupportpassive.json")
    {
        public uint[] add_friend_point_list = [];
    }

    public class DelPlayerRequestBodyData() : RequestBody<CommonData>("apidebug/delplayer.json");

    public class ModCharaRequestBodyData() : RequestBody<ResPlayer>("apidebug/modchara.json")
    {
        public OrderedDictionary<string, CharaData> mod_chara_list = new();
    }

    public class ModCharaBookRequestBodyData() : RequestBody<ResPlayer>("apidebug/modcharaBook.json")
    {
        public OrderedDictionary<string, CharaBookData> add_mod_chara_book_list = new();
    }

    public class ModCharaMaterialRequestBodyData() : RequestBody<ResPlayer>("apidebug/modcharamaterial.json")
    {
        public OrderedDictionary<string, CharaMaterialData> mod_chara_material_list = new();
    }

    public class ModFirstPlayRequestBodyData() : RequestBody<ResPlayer>("apidebug/modfirstplay.json")
    {
        public bool first_play_flag;
    }

    public class ModGashaFreeCounterRequestBodyData() : RequestBody<ResPlayer>("apidebug/modgashafreecounter.json")
    {
        public uint counter;
    }

    public class ModGashaStepUpCountRequestBodyData() : RequestBody<ResPlayer>("apidebug/modgashastepupcount.json")
    {
        public uint stepup_count;
    }

    public class ModGashaTicketRequestBodyData() : RequestBody<ResPlayer>("apidebug/modgticket.json")
    {
        public uint g_ticket_id, g_ticket_num;
    }

    public class ModItemRequestBodyData() : RequestBody<ResPlayer>("apidebug/moditem.json")
    {
        public uint type, num;
    }

    public class ModLoginCountRequestBodyData() : RequestBody<CommonData>("apidebug/modlogincount.json")
    {
        public uint login_total_count, login_continuity_count;
    }

    public class ModMissionRequestBodyData() : RequestBody<ResPlayer>("apidebug/modmission.json")
    {
        public OrderedDictionary<string, Net.MissionData> add_mod_mission_list = new();
    }

    public class ModPlayerRankRequestBodyData() : RequestBody<ResPlayer>("apidebug/modplayerrank.json")
    {
        public uint player_rank;
    }

    public class ModPvPEnergyRequestBodyData() : RequestBody<ResPlayer>("apidebug/modpvpenergy.json")
    {
        public uint pvp_energy;
    }

    public class ModPvPPointRequestBodyData() : RequestBody<ResPlayer>("apidebug/modpvppoint.json")
    {
        public uint pvp_id, pvp_point;
    }

    public class ModPvPWinLoseRequestBodyData() : RequestBody<ResPlayer>("apidebug/modpvpwinlose.json")
    {
        public uint pvp_id, win_count, lose_count;
    }

    public class ModRtPvPRequestBodyData() : RequestBody<ResPlayer>("apidebug/modrtpvp.json")
    {
        public uint rtpvp_id, win_count, lose_count, draw_count, wins_count, title_pt, title_id, ranking_pt, loses_count;
        public byte benefit_flag;
    }

    public class ModRtPvP2RequestBodyData() : RequestBody<ResPlayer>("apidebug/modrtpvp2.json")
    {
        public uint rtpvp2_id;
        public ushort win_count, lose_count, draw_count, wins_count, loses_count;
        public uint title_pt, title_id, ranking_pt;
        public byte rtpvp2_final_status;
    }

    public class ModShopiOSVerify511RequestBodyData() : RequestBody<CommonData>("apidebug/modshopiosverify511.json")
    {
        public byte force_511_flag;
    }

    public class ModStaminaRequestBodyData() : RequestBody<ResPlayer>("apidebug/modstamina.json")
    {
        public uint stamina;
    }

    public class ModTutorialRequestBodyData() : RequestBody<ResPlayer>("apidebug/modtutorial.json")
    {
        public uint tutorial_id;
    }

    public class ResetGashaRequestBodyData() : RequestBody<ResPlayer>("apidebug/resetgasha.json");
}
