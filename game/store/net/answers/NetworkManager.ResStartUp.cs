using Net;

public partial class NetworkManager
{
    /// <summary>The tables of this run. Null until the server has answered.</summary>
    public ResStartUp startUpData { get; set; }

    /// <summary>The bundles that the boot needs, and the list of all bundles. Null until they have been read.</summary>
    public List<AssetBundleAssetData> asset_bundle_list_first { get; private set; }
    public List<AssetBundleAssetData> asset_bundle_list { get; private set; }

    public void SetAssetConvertDataFirst(List<AssetBundleAssetData> bundles)
    {
        asset_bundle_list_first = bundles;
        ed.SetBootLanguageTextureList(bundles);
    }

    public void SetAssetConvertData(IEnumerable<AssetBundleAssetData> bundles)
    {
        asset_bundle_list = [.. bundles];
        ed.SetDownloadLanguageTextureList(asset_bundle_list);
    }

    /// <summary>
    /// The first answer of a run. It contains the tables that don't come in bundles, the addresses of services and the limits of the player's lists.
    /// </summary>
    public class ResStartUp : CommonData
    {
        /// <summary>The server's version. Servers before 1.1.0 don't send it.</summary>
        public string app_version = "";
        public string base_url_apple_review = "", base_url_assetbundle = "", url_store = "", url_support = "";
        public ushort chara_list_max_cap, friend_list_max_cap;
        public uint friend_point_max_cap;
        public ushort g_ticket_max_cap;
        public DateTime end_service_date;
        /// <summary>The difference between the server's clock and UTC, in minutes. Servers that don't send it use the game's default.</summary>
        public int clock_offset = (int)TimeUtility.serverOffset.TotalMinutes;
        public ushort[] mainte_function_status_code_list = [];
        public OrderedDictionary<string, ProductLimitData> m_product_limit = new();
        public OrderedDictionary<string, ProductData> m_product = new();
        public OrderedDictionary<string, ProductBonusMasterData> m_product_bonus = new();
        public OrderedDictionary<string, JewelShopMasterData> m_jewel_shop = new();
        public OrderedDictionary<string, JewelLimitedMasterData> m_jewel_limited_open = new();
        public OrderedDictionary<string, JewelLimitedMissionStageMasterData> m_jewel_limited_mission_stage = new();
        public OrderedDictionary<string, JewelShopLimitedMasterData> m_jewel_shop_limited = new();
        public OrderedDictionary<string, LoginBonusTotalData> m_loginbonus_total = new();
        public OrderedDictionary<string, LoginBonusContinuityData> m_loginbonus_continuity = new();
        public OrderedDictionary<string, PresentLoginCountData> m_present_login_count = new();
        public OrderedDictionary<string, OrderedDictionary<string, PresentLoginCountDetailData>> m_present_login_count_detail = new();
        public OrderedDictionary<string, BannerData> m_banner = new();
        public OrderedDictionary<string, BackgroundData> m_background = new();
        public OrderedDictionary<string, GrowthCampData> m_camp_growth = new();
        public OrderedDictionary<string, MissionCampData> m_camp_mission = new();
        public OrderedDictionary<string, MissionCampSubCategoryData> m_camp_mission_subcategory = new();
        public OrderedDictionary<string, PvPCampData> m_camp_pvp = new();
        public OrderedDictionary<string, RtPvPCampData> m_camp_rtpvp = new();
        public OrderedDictionary<string, RtPvP2CampData> m_camp_rtpvp2;
        public OrderedDictionary<string, StageOpenData> m_mission_stage_open = new();
        public OrderedDictionary<string, MissionLimitedUserData> m_mission_limited = new();
        public OrderedDictionary<string, GashaFriendData> m_gasha_friend = new();
        public OrderedDictionary<string, GashaRareData> m_gasha_rare = new();
        public OrderedDictionary<string, GashaStepupData> m_gasha_stepup = new();
        public OrderedDictionary<string, GashaFreeData> m_gasha_free = new();
        public OrderedDictionary<string, PvPData> m_pvp = new();
        public OrderedDictionary<string, RtPvPOpenData> m_rtpvp_open = new();
        public OrderedDictionary<string, RtPvP2OpenData> m_rtpvp2_open;
        public OrderedDictionary<string, GashaTicketExpireData> m_g_ticket_expire = new();
        public OrderedDictionary<string, GashaTicketOpenData> m_gasha_g_ticket = new();
        public OrderedDictionary<string, CharaBoostData> m_chara_boost = new();
        public OrderedDictionary<string, AchievementOpenData> m_achievement_open = new();
        public OrderedDictionary<string, PlayerNotificationData> u_notification = new();
        public OrderedDictionary<string, DescriptionData> m_description = new();
        public OrderedDictionary<string, DescriptionOpenData> m_description_open = new();
        public OrderedDictionary<string, BGMOpenData> m_bgm_open = new();
        public OrderedDictionary<string, NewsData> m_news = new();
        public GDPRData gdpr = new();
        public OrderedDictionary<string, TokkouCharaData> m_special_attack_open = new();
        public OrderedDictionary<string, NewsImportantData> m_news_important = new();

        public GashaTicketOpenData[] GetGashaTicketOpenDatas() => m_gasha_g_ticket?.Values.ToArray() ?? [];

        public GashaTicketExpireData[] GetGashaTicketExpireDatas() => m_g_ticket_expire?.Values.ToArray() ?? [];
    }
}
