public static partial class GameConfig
{
    public static readonly int MULTI_ROOM_LIST_MAX = 20;
    public static readonly int MULTI_ROOM_LIST_OVERLAP = 4;
    public static readonly int ASSET_BUNDLE_VERSION = 1;
    public static readonly string ASSET_BUNDLE_DATA_PATH = "assetbundlelistbin/assetbundlelist_{0}.bytes";
    public static readonly string ASSET_BUNDLE_DATA_NAME = "assetbundlelist_{0}.bytes";
    public static readonly string ASSET_BUNDLE_FIRST_DATA_PATH = "assetbundlelistbin/assetbundlelist_first_{0}.bytes";
    public static readonly string ASSET_BUNDLE_FIRST_DATA_NAME = "assetbundlelist_first_{0}.bytes";
    public static readonly string ASSET_BUNDLE_FIRST_DATA_LOCAL_SAVE_KEY = "LocalABFirstList";
    public static readonly string ASSET_BUNDLE_DATA_LOCAL_SAVE_KEY = "LocalABList";
    public static readonly int[] TowerAutoBrigadeIndices = [0, 2, 4, 1, 3, 5];
    public static readonly Color LEAGUE_UNIT_DETAIL_BG_COLOR = new(1, 0.705f, 0.215f);
    public static readonly List<int> TutorialMissionIds = [100001, 100002];
    public static readonly string jewelPurchaseIconName = "item_jewel_icon_{0:D2}";
    public static readonly int UNIT_ATTRIBUTE_MAX = Enum<UNIT_ATTRIBUTE>.Count - 1;
    public static readonly (int x, int y) PvPPhantomCampaignLabelSize = (380, 30);
    public static readonly Color ExLimitNowColor = Rgb(0xFC566A);
    public static readonly Color ExLimitSlashColor = Rgb(0xFFFFFF);
    /// <summary>For a number that has reached its limit, or is lower than needed. Pure red can't be read on dark plates.</summary>
    public const string LimitTint = "[FF8060]";
    public static readonly Color DownColor = Rgb(0x9DCCE0);
    public static readonly string DownColorCode = "[9DCCE0FF]";
    public static readonly string RareIconNameEnable = "reality_icon";
    public static readonly string RareIconNameDisable = "reality_icon_blank";
    public static readonly string RareIconNameGlimmax = "reality_icon_glimmax";
    public static readonly string RareIconNameLegend = "reality_icon_legendary";
    public static readonly string mainRareTextNameAddGlimmax = "_glimmax";
    public static readonly string mainRareTextNameAddLegend = "_legendary";
    public static readonly Color32 localNotificationSmallIconColor = new(1, 1, 1, 255);
    public static readonly string localNotificationBigIconName = "app_icon";
    public static readonly string SubMissionLabelBgEnable = "common_accent_bg_03";
    public static readonly string SubMissionLabelBgDisable = "common_accent_bg_02";
    public static readonly int PlayShinyUXRarity = 7;
    public static readonly int PHANTOM_RANK_NUM = Enum<PhantomRank>.Count - 1;

    public static readonly string[] missionDifficultyName = ["D", "C", "B", "A", "S", "SS", "SS", "SS", "SS", "SS"];
    public static readonly string[] downLoadTipsTitleList =
    [
        "downlode_8", "downlode_9", "downlode_10", "downlode_11", "downlode_12", "downlode_13", "downlode_14", "downlode_18",
        "downlode_19", "downlode_20", "downlode_21",
    ];
    public static readonly string[] downLoadTipsTextList =
    [
        "downlode_1", "downlode_2", "downlode_3", "downlode_4", "downlode_5", "downlode_6", "downlode_7", "downlode_15", "downlode_16",
        "downlode_17", "downlode_22",
    ];
    public static readonly string[] releaseOtherMenuList =
    [
        "common_name_35", "common_name_280", "common_name_281", "common_name_288", "common_name_283", "common_name_284",
        "common_name_286", "system_570", "common_name_285", "system_571", "common_name_287",
    ];
    public static readonly string[] releaseOtherMenuIconList =
    [
        "list_icon_setting", "list_icon_support", "list_icon_help", "list_icon_dates", "list_icon_rename", "list_icon_backup",
        "list_icon_terms", "list_icon_privacy", "list_icon_copyright", "list_icon_license", "list_icon_return_title",
    ];
    public static readonly string[] releasejewelShopList = ["", "", "", "", "", ""];

    /// <summary>The maximum of a unit's bonuses and of its luck, by rarity.</summary>
    public static readonly Dictionary<int, uint> rarePlusSValues = ByRarity([0, 30, 40, 50, 100, 200, 300, 400, 500, 500, 500], 500);
    public static readonly Dictionary<int, uint> rarePlusAValues = ByRarity([0, 15, 20, 25, 50, 75, 100, 125, 150, 150, 150], 150);
    public static readonly Dictionary<int, uint> rarePlusDValues = ByRarity([0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0], 0);
    public static readonly Dictionary<int, uint> rareLuckValues = ByRarity([0, 15, 20, 40, 60, 80, 99, 99, 99, 99, 99], 99);
    public static readonly Dictionary<int, uint> rarePlusSPValues = ByRarity([0, 5, 10, 15, 20, 25, 30, 35, 30, 30, 30], 30);

    /// <summary>Takes one value for each rarity from 0 to 10, and one for all special rarities from 90 to 99.</summary>
    private static Dictionary<int, uint> ByRarity(uint[] usual, uint special)
    {
        var values = new Dictionary<int, uint>();
        for (int rarity = 0; rarity < usual.Length; rarity++) values[rarity] = usual[rarity];
        for (int rarity = 90; rarity <= 99; rarity++) values[rarity] = special;
        return values;
    }

    private static Color Rgb(int rgb) => new((rgb >> 16) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f);
}
