using Net;

/// <summary>Answers about the account, its gifts and tasks.</summary>
public partial class NetworkManager
{
    public class ResAssetBundleCRC : AssetBundleCaches;

    /// <summary>An answer whose fields have the same names as those of the player's record.</summary>
    public interface ITellsRecord;

    /// <summary>An answer with the changed parts of the player's record.</summary>
    public class ResChanges : CommonData
    {
        public ItemSaveInfoData item_save_info;
    }

    public class ResAuth : CommonData
    {
        public string ssid;
        public uint friend_new_count, friend_accept_count;
        public byte news_flag, event_news_flag;
        /// <summary>Set if the server's database was damaged, and the player's record was restored from a copy that is some minutes old.</summary>
        public byte restored_flag;
        public PresentInfoData[] present_info;
    }

    public class ResDate : CommonData
    {
        public uint purchase_price, login_total_count;
        public byte login_total_flag;
        public uint login_continuity_count;
        public byte login_continuity_flag;
        public uint support_passive_friend_count, support_passive_guest_count, support_passive_friend_point;
        public PlayerStatusData u_status;
        /// <summary>Resets the products that are sold once a day.</summary>
        public OrderedDictionary<string, ProductSaleData> u_product_sale;
        public LoginBonusComebackInfoData loginbonus_comeback_info;
    }

    public class ResMail : CommonData
    {
        public string mail_hash;
        public ushort mail_new_count;
    }

    public class ResNgWord : CommonData;

    public class ResPlayer : CommonData
    {
        public string player_name;
        public ulong public_id;
        public int group_id, tutorial_id;
        public DateTime tutorial_end_date;
        public bool first_play_flag;
        public uint purchase_price;
        public byte comeback_flag;
        public ulong support_chara_no;
        public PlayerStatusData u_status;
        public OrderedDictionary<string, ProductRookieData> u_product_rookie;
        public OrderedDictionary<string, ProductSaleData> u_product_sale;
        public OrderedDictionary<string, ProductBonusData> u_product_bonus;
        public OrderedDictionary<string, JewelShopData> u_jewel_shop;
        public OrderedDictionary<string, JewelLimitedData> u_jewel_limited;
        public OrderedDictionary<string, JewelShopLimitedData> u_jewel_shop_limited;
        public OrderedDictionary<string, GashaRareCounterEachData> u_gasha_rare_counter_each;
        public OrderedDictionary<string, GashaUserStepupData> u_gasha_stepup;
        public OrderedDictionary<string, GashaUserFreeData> u_gasha_free;
        public OrderedDictionary<string, GashaTicketPossessData> u_g_ticket;
        public OrderedDictionary<string, CharaData> u_chara;
        public OrderedDictionary<string, CharaMaterialData> u_chara_material;
        public OrderedDictionary<string, CharaBookData> u_chara_book;
        public OrderedDictionary<string, CharaTeamMissionData> u_chara_team_mission;
        public OrderedDictionary<string, CharaTeamPvPData> u_chara_team_pvp;
        public OrderedDictionary<string, CharaTeamLeagueData> u_chara_team_rtpvp, u_chara_team_rtpvp2;
        public OrderedDictionary<string, Net.MissionData> u_mission;
        public OrderedDictionary<string, MissionLimitedData> u_mission_limited;
        public OrderedDictionary<string, OrderedDictionary<string, MissionSubData>> u_mission_sub;
        public OrderedDictionary<string, MissionDropCompleteData> u_mission_drop_complete;
        public OrderedDictionary<string, PlayerPvPData> u_pvp;
        public OrderedDictionary<string, SRoadData> u_sroad;
        public RtPvP2FrameInfoData rtpvp2_frame_info;
        public byte rtpvp_cpu_flag, rtpvp2_academy_flag;
        public uint rtpvp2_title_id, rtpvp2_frame_id;
        public OrderedDictionary<string, PlayerRtPvP2Data> u_rtpvp2;
        public OrderedDictionary<string, LotteryData> u_lottery;
        public OrderedDictionary<string, OrderedDictionary<string, LotteryWinData>> u_lottery_win;
        public OrderedDictionary<string, MissionSoloClearData> u_mission_solo_clear;

        [Offered]
        public GashaTicketPossessData[] GetGashaTicketPossessDatas() => u_g_ticket?.Values.ToArray() ?? [];
    }

    public class ResCharaBook : CommonData
    {
        public OrderedDictionary<string, CharaBookData> u_chara_book;
    }

    public class ResAchievementGet : CommonData
    {
        public OrderedDictionary<string, OrderedDictionary<string, AchievementEventInfoData>> achievement_event_info = new();
    }

    public class ResAchievementList : CommonData
    {
        public OrderedDictionary<string, OrderedDictionary<string, AchievementData>> u_achievement;
    }

    public class ResBoxList : CommonData
    {
        public OrderedDictionary<string, BoxData> u_box;
    }

    public class ResGet : ResChanges
    {
        public ulong[] get_box_no_list, expired_box_no_list;
    }

    public class ResDebugAddBox : CommonData
    {
    }

    public class ResPublish : CommonData
    {
        public DateTime republish_date;
        public string transfer_code;
        public DateTime expired;
    }

    public class ResInput : CommonData
    {
        public string country, player_name;
    }
}
