public static partial class GameConfig
{
    // Unit, team and account limits
    public const int UNIT_RARE_MAX = 10;
    public const int UNIT_TYPE_MAX = 22;
    public const int LOCATION_UNIT_MAX = 5;
    public const int LOCATION_FRIEND_UNIT_MAX = 1;
    public const int TEAM_MEMBER_MAX = 6;
    public const uint PVP_MISSION_ID = 1;
    public const uint PVP_STAMINA_MAX = 5;
    public const uint PVP_OVER_STAMINA_MAX = 10;
    public const int PVP_POINT_MAX = 3;
    /// <summary>The number of places that one jewel adds to the list of units or friends.</summary>
    public const int PlacesForJewel = 5;
    public const int PVP_LOCATION_UNIT_MAX = 3;
    public const int RECOVER_STAMINA_TIME = 600;
    public const int UNIT_SELL_COUNT_MAX = 20;
    public const int UNIT_MIX_COUNT_MAX = 10;
    public const int UNIT_MATERIAL_SELECT_MAX = 20;
    public const int FRIEND_POINT_MAX = 999999;
    public const int YEN_MAX = 999999;
    public const int ABILITY_COUNT_MAX = 10;
    public const int MAIL_TEXT_LENGTH_MAX = 256;
    public const int UNIT_MATERIAL_COUNT_MAX = 999;
    public const int UNIT_MATERIAL_LIST_MAX = 500;

    // Sound, options, list sizes and flags
    public const float BGM_VOLUME = 0.45f;
    public const float SE_VOLUME = 0.6f;
    public const float VOICE_VOLUME = 1;
    public const float DEFAULT_VOLUME_BGM = 1;
    public const float DEFAULT_VOLUME_SE = 1;
    public const float DEFAULT_VOLUME_VOICE = 1;
    public const int DEFAULT_OPTION = 1023;
    public const int DEFAULT_UNIT_LIST_MAX = 50;
    public const int FRIEND_LIST_MAX = 50;
    public const int MAIL_PROTECT_MAX = 20;
    public const int MAIL_HEAD_LENGTH = 14;
    public const uint DEBUG_CHARA_ID = 500000;
    public const bool UNIT_ICON_LONG_PRESS_YES = true;
    public const bool UNIT_ICON_LONG_PRESS_NO = false;
    public const bool IS_ASSETBUNDLE_NO_CACHE = false;

    // Images, banners, tutorial support and other screen values
    public const float DETAIL_CARD_IMAGE_HEIGHT = 90;
    public const float OTHER_CARD_IMAGE_HEIGHT = -50;
    public const float DETAIL_CARD_IMAGE_SCALE = 0.85f;
    public const float HOME_CARD_IMAGE_SCALE = 1.3f;
    public const float GASHA_CARD_IMAGE_SCALE = 0.8f;
    public const int CARD_IMAGE_SIZE_WIDTH = 1331;
    public const int CARD_IMAGE_SIZE_HEIGHT = 1331;
    public const int HOMEBG_IMAGE_SIZE_WIDTH = 750;
    public const int HOMEBG_IMAGE_SIZE_HEIGHT = 1334;
    public const int PVP_NAVI_IMAGE_SIZE_WIDTH = 250;
    public const int PVP_NAVI_IMAGE_SIZE_HEIGHT = 400;
    public const int DELETE_BUTTON_SEQNO = 0;
    public const int PLAYER_ID_COMMA_LENGTH = 3;
    public const int HOME_BANNER_TIME = 300;
    public const int GASHA_BANNER_TIME = 480;
    public const int GASHA_TOKKOU_DIALOG_TIME = 300;
    public const uint TUTORIAL_SUPPORT_CHARA_ID1 = 10496;
    public const uint TUTORIAL_SUPPORT_CHARA_ID2 = 10023;
    public const uint TUTORIAL_SUPPORT_TITLE_ID1 = 10496;
    public const uint TUTORIAL_SUPPORT_TITLE_ID2 = 10023;
    public const float TUTORIAL_WAIT_TIME = 0.5f;
    public const int PLAYER_NAME_MAX = 8;
    public const int LOGIN_BONUS_MAX = 5;
    public const float COMMON_LAYER_TRANSIT_MASK_TIME = 0.1f;
    public const int CHARA_TYPE_COUNT_MAX = 5;
    public const float NOTIFICATION_DIALOG_BUTTON_WAIT = 1;
    public const int INIT_UNLOCK_MISSION_COUNT = 0;
    public const int BOUNUS_ICON_FONTSIZE = 34;

    // Enhancement, evolution, battle icons and depths
    public const float MIX_ATTR1_BONUS = 1.5f;
    public const float MIX_ATTR2_BONUS = 1.5f;
    public const float MIX_EXP_TRANS_VALUE = 0.25f;
    public const int MIX_COST = 100;
    public const int EVOLVE_COST = 100;
    public const uint CanGlimmaxEvolveLevel = 100;
    public const uint CHECK_MIX_CHARA_RARE = 3;
    public const int FILTER_RARE_MAX = 7;
    public const int StartBonusItemId = 10000;
    public const int MaxTradeGemShop = 99;
    public const int MaxUnits = 4;
    public const int InvalidUnitId = -1;
    public const int InvalidUnitLv = -1;
    public const int AttributeType = 5;
    public const int MULTI_PLAY_USER_MAX = 3;
    public const int SUB_MISSION_MAX = 3;
    public const int UNIT_BATTLE_ICON_DEPTH = -20;
    public const int UNIT_BATTLE_ICON_DRAG_DEPTH = 10;
    public const int UNIT_BATTLE_ICON_DRAG_LENGTH = 10;
    public const int UNIT_BATTLE_ICON_DRAG_MAX = 50;
    public const float UNIT_BATTLE_ICON_DRAG_FRONT_SCALE = 1.28f;
    public const float UNIT_BATTLE_ICON_DRAG_BACK_SCALE = 2;
    public const int UNIT_ICON_DEPTH = 75;
    public const int STAGE_BANNER_DEPTH = 20;
    public const uint OPEN_TUTORIAL_START = 0;
    public const uint OPEN_TUTORIAL_END = 255;
    public const int TEAM_SCROLL_LIST_ITEM_MAX = 3;
    public const int TEAM_SCROLL_LIST_STATIC_FRAMES = 2;
    public const int UNIT_BATTLE_ICON_SIZE = 110;

    // Ranking frames, empty markers and other values
    public const string LEAGUE_RANKING_FRAME = "userinfo_list_frame_{0:D2}";
    public const uint BEGINNER_ACHIEVEMENT_COMPLETE = 1009;
    public const int EndOfAcademyTitleId = 2;
    public const string LEAGUE_RANKING_FRAME_ICON = "item_userinfo_list_frame_{0:D2}";
    public const string UNIT_DATA_NONE = "-";
    public const string PVP_RANKING_EMPTY = "-";
    public const string MULTI_PLAYER_NAME_EMPTY = "-";
    public const string ROOM_ID_EMPTY = "-";
    public const string ROOM_PASSWORD_EMPTY = "-";
    public const string PVP_HOUR_EMPTY = "-";
    public const string MISSION_NAME_NONE = "-";
    public const string LEAGUE_RESULT_DETAIL_EMPTY = "-";
    public const bool CONFIRM_WINDOW_NOWPAGE_CLOSE = true;
    public const int PLAYER_AGE_CHECK_VALUE = 20;
    public const int BATTLE_DROP_RARES = 99;
    public const int GASHA_BACKGROUND_DEFAULT_DEPTH = 5;
    public const int CHARA_RARE_LEGEND = 90;
    public const int USE_CONTINE_JEWEL = 1;
    public const int PVPCHAMP_CPUMATCHING_TIMEOUT_MAX = 1000;

    // Date formats and the web view
    public const string PVP_OPEN_TIME_FORMAT_TOSTRING = " yyyy/MM/dd\nHH:mm";
    public const string TOWER_OPEN_TIME_FORMAT_TOSTRING = " yyyy/MM/dd HH:mm";
    public const string LEAGUE_OPEN_TIME_FORMAT_TOSTRING = "yyyy/MM/dd HH:mm";
    public const string GASHA_OPEN_TIME_FORMAT_TOSTRING = " yyyy/MM/dd HH:mm";
    public const string TAVOLEN_SELL_TIME_FORMAT_TOSTRING = " yyyy/MM/dd\nHH:mm";
    public const int WEB_VIEW_WINDOW_WIDTH = 680;
    public const int WEB_VIEW_WINDOW_HEIGHT = 650;
    public const int WEB_VIEW_WINDOW_HEIGHT_NEWS = 810;
    public const string WEB_VIEW_COMMON_HEADER_PARAMS =
        "platform={0}&region={1}&tz={2}&language={3}&app_package_id={4}&country={5}&player_id={6}";

    // Tower, league, missions' goals and tutorial
    public const uint TOWER_STAMINA_MAX = 3;
    public const int TOWER_TEAM_MAX = 3;
    public const int TOWER_BRIGADE_UNIT_MAX = 6;
    public const int TOWER_SCROLL_LIST_ITEM_MAX = 3;
    public const uint LEAGUE_STAMINA_MAX = 5;
    public const int LEAGUE_BRIGADE_UNIT_MAX = 6;
    public const int LEAGUE_SCROLL_LIST_ITEM_MAX = 3;
    public const float SubMissionStampAnimationWaitTime = 0.5f;
    public const uint MISSION_DEBUG_MISSION = 1000;
    public const int TUTORIAL_Last_Count = 6;
    public const int TUTORIAL_MAX_COUNT = 7;
    public const uint Tutorial_Kestro3 = 10013;
    public const uint Tutorial_Kestro4 = 10014;
    public const uint Tutorial_Dessam3 = 10113;
    public const int Tutorial_PlayerCharaCount = 3;

    // Purchases, gifts, lottery and image name prefixes
    public const int PURCHASE_JEWEL_MAX_COUNT = 1000;
    public const int PRESENT_BOX_MAX_VIEW_COUNT = 9999;
    public const int PRESENT_GET_MAX_COUNT = 80;
    public const uint GASHA_FRIEND_SORT_NO = 99;
    public const int GASHA_BACKGROUND_SIZE = 400;
    public const int FRIEND_GASHA_MULTI_COUNT = 10;
    public const uint DEBUG_ALBUM_CHARA_ID = 0;
    public const int DEBUG_LOTTERY_TICKET_ID = 100;
    public const string IMG_STORY_BANNER_PREFIX = "img_story_banner_";
    public const string IMG_EVENT_BANNER_PREFIX = "img_event_banner_";
    public const string IMG_TOWER_BANNER_PREFIX = "img_tower_banner_";
    public const string IMG_LEAGUE_BANNER_PREFIX = "img_league_banner_";
    public const string IMG_GAIDEN_BANNER_PREFIX = "img_gaiden_banner_";
    public const string IMG_TOKKO_BANNER_PREFIX = "img_tokko_banner_";
    public const string IMG_CARD_PREFIX = "img_card_";
    public const string IMG_ICON_PREFIX = "img_icon_";
    public const string IMG_THUMNAIL_PREFIX = "img_chakraicon_";
    public const string IMG_GIMMICKICON_PREFIX = "img_gimmicksymbol_";
    public const string IMG_TRIAL_LIST_PREFIX = "trial_list_category_chara_";

    // Other constants
    public const string UNIT_DETAIL_FAVORITE_ON = "charadetail_rock_btn_on";
    public const string UNIT_DETAIL_FAVORITE_OFF = "charadetail_rock_btn_off";
    public const int PANELMISSION_WIDTH_NUM = 3;
    public const int PANELMISSION_HEIGHT_NUM = 3;
    public const int RELEASE_SHOP_MENU_ID_RECOVERY_PVP = 2;
    public const int LimitedGemIdNone = 0;
    public const string cUXPathName = "09_00003_kakusei.layout";
    public const string cUXPathNameRare7 = "09_00004_kakusei.layout";
    public const uint cLuckMaxValue = 99;
    public const int forward = 1;
    public const int friendLocation = 5;
    public const int noLocation = 0;
    public const int MISSION_TEAM_LOCATION_1ST = 1;
    public const int MISSION_TEAM_LOCATION_2ND = 2;
    public const int MISSION_TEAM_LOCATION_3RD = 3;
    public const int MISSION_TEAM_LOCATION_4TH = 4;
    public const int MISSION_TEAM_LOCATION_5TH = 5;
    public const int MISSION_TEAM_LOCATION_6TH = 6;
    public const int PVP_TEAM_LOCATION_1ST = 1;
    public const int PVP_TEAM_LOCATION_2ND = 2;
    public const int PVP_TEAM_LOCATION_3RD = 3;
    public const int TOWER_TEAM_LOCATION_1ST = 1;
    public const int TOWER_TEAM_LOCATION_2ND = 2;
    public const int TOWER_TEAM_LOCATION_3RD = 3;
    public const int TOWER_TEAM_LOCATION_4TH = 4;
    public const int TOWER_TEAM_LOCATION_5TH = 5;
    public const int TOWER_TEAM_LOCATION_6TH = 6;
    public const int LEAGUE_TEAM_LOCATION_1ST = 1;
    public const int LEAGUE_TEAM_LOCATION_2ND = 2;
    public const int LEAGUE_TEAM_LOCATION_3RD = 3;
    public const int LEAGUE_TEAM_LOCATION_4TH = 4;
    public const int LEAGUE_TEAM_LOCATION_5TH = 5;
    public const int LEAGUE_TEAM_LOCATION_6TH = 6;
    public const float DOWNLOAD_IMAGE_AUTO_MOVE = 4;
    public const string DOWNLOAD_IMAGE_ICON_ON = "slide_paging_on";
    public const string DOWNLOAD_IMAGE_ICON_OFF = "slide_paging_off";
    public const string GASHABANNERNEXT_ICON_ON = "slide_paging_02_on";
    public const string GASHABANNERNEXT_ICON_OFF = "slide_paging_02_off";
    public const int RookieProductDayLimited = 3;
}
