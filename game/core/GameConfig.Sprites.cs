public static partial class GameConfig
{
    public static readonly Dictionary<int, string> regionNameList = new() { [1] = "国内", [2] = "海外", [3] = "海外" };
    public static readonly Dictionary<int, string> mainRareBgNameList = new()
    {
        [0] = "", [1] = "charaicon_r01_bg", [2] = "charaicon_r02_bg", [3] = "charaicon_r03_bg", [4] = "charaicon_r04_bg",
        [5] = "charaicon_r05_bg", [6] = "charaicon_r06_bg", [7] = "charaicon_r07_bg", [8] = "charaicon_r08_bg", [9] = "charaicon_r09_bg",
        [90] = "charaicon_r90_bg",
    };
    public static readonly Dictionary<int, string> mainRareFrameNameList = new()
    {
        [0] = "", [1] = "charaicon_r01", [2] = "charaicon_r02", [3] = "charaicon_r03", [4] = "charaicon_r04", [5] = "charaicon_r05",
        [6] = "charaicon_r06", [7] = "charaicon_r07", [8] = "charaicon_r08", [9] = "charaicon_r09", [90] = "charaicon_r90",
    };
    public static readonly Dictionary<int, string> mainRareTextNameList = new()
    {
        [0] = "", [1] = "charaicon_r01_txt", [2] = "charaicon_r02_txt", [3] = "charaicon_r03_txt", [4] = "charaicon_r04_txt",
        [5] = "charaicon_r05_txt", [6] = "charaicon_r06_txt", [7] = "charaicon_r07_txt",
    };
    public static readonly Dictionary<int, string> mainAttrIconLargeNameList = new()
    {
        [0] = "", [1] = "00_IcomZokuseiLarge_shin", [2] = "00_IcomZokuseiLarge_gi", [3] = "00_IcomZokuseiLarge_tai",
        [4] = "00_IcomZokuseiLarge_yu", [5] = "00_IcomZokuseiLarge_chi", [6] = "00_IcomZokuseiLarge_mu",
    };
    public static readonly Dictionary<uint, string> leagueRankingFrameNameList = new()
    {
        [0] = "common_name_765", [1] = "common_name_764", [2] = "common_name_763", [3] = "common_name_762", [4] = "common_name_761",
        [5] = "common_name_760",
    };
    public static readonly Dictionary<int, string> mainAttrIconNameList = new()
    {
        [0] = "", [1] = "06_IcomZokusei_shin", [2] = "06_IcomZokusei_gi", [3] = "06_IcomZokusei_tai", [4] = "06_IcomZokusei_yu",
        [5] = "06_IcomZokusei_chi",
    };
    public static readonly Dictionary<int, string> rareFrameNameList = mainRareTextNameList;
    public static readonly Dictionary<int, string> rareGlimmaxFrameNameList = new()
    {
        [0] = "", [1] = "", [2] = "", [3] = "", [4] = "", [5] = "", [6] = "charaicon_r06_txt_glimmax", [7] = "charaicon_r07_txt_glimmax",
    };
    public static readonly Dictionary<int, string> missionRankNameList = new()
    {
        [0] = "", [1] = "05_Text_Level_D", [2] = "05_Text_Level_C", [3] = "05_Text_Level_B", [4] = "05_Text_Level_A",
        [5] = "05_Text_Level_S",
    };
    public static readonly Dictionary<int, string> dropIconList = new()
    {
        [1] = "00_IconNinfuda_r01", [2] = "00_IconNinfuda_r02", [3] = "00_IconNinfuda_r03", [4] = "00_IconNinfuda_r04",
        [5] = "00_IconNinfuda_r05", [6] = "00_IconNinfuda_r06", [7] = "00_IconNinfuda_r07", [8] = "00_IconNinfuda_r08",
        [9] = "00_IconNinfuda_r09", [90] = "00_IconNinfuda_r90", [91] = "00_IconNinfuda_r91", [92] = "00_IconNinfuda_r92",
        [93] = "00_IconNinfuda_r93", [94] = "00_IconNinfuda_r94", [95] = "00_IconNinfuda_r95", [96] = "00_IconNinfuda_r96",
        [97] = "00_IconNinfuda_r97", [98] = "00_IconNinfuda_r98", [99] = "00_IconNinfuda_r99",
    };
    public static readonly Dictionary<byte, ushort> favoriteType = new() { [0] = 2, [1] = 1 };
    public static readonly Dictionary<byte, string> favoriteIconName = new()
    {
        [0] = "charadetail_rock_btn_off", [1] = "charadetail_rock_btn_on",
    };
    public static readonly Dictionary<int, string> filterRareTextNameList = new()
    {
        [1] = "filter_btn_r01_txt", [2] = "filter_btn_r02_txt", [3] = "filter_btn_r03_txt", [4] = "filter_btn_r04_txt",
        [5] = "filter_btn_r05_txt", [6] = "filter_btn_r06_txt", [7] = "filter_btn_r07_txt",
    };
    public static readonly Dictionary<int, string> filterGlimmaxTextNameList = new()
    {
        [6] = "filter_btn_r06_glimmax_txt", [7] = "filter_btn_r07_txt_glimmax",
    };
    public static readonly Dictionary<int, string> filterLegendTextNameList = new() { [7] = "filter_btn_r07_txt_legendary" };
    public static readonly Dictionary<int, string> AwakenTextureNameDictionary = new()
    {
        [10] = "charadetail_awaken_r06", [20] = "charadetail_awaken_r07", [21] = "charadetail_awaken_r07_glimmax",
        [22] = "charadetail_awaken_r07_legendary",
    };

    public static readonly Dictionary<uint, string> PhantomRankNameDictionary = new() { [1] = "B", [2] = "A" };
    public static readonly Dictionary<uint, string> PhantomRankNameAddColorDictionary = new()
    {
        [1] = "[FFC600]B[-]", [2] = "[FF7800]A[-]",
    };
    public static readonly Dictionary<uint, string> PhantomInfoDialogBGDictionary = new()
    {
        [1] = "pvp_ph_b_info_chara_bg", [2] = "pvp_ph_a_info_chara_bg",
    };
    public static readonly Dictionary<uint, string> PhantomConfirmCharaBGDictionary = new()
    {
        [0] = "pvp_ph_b_info_list_bg", [1] = "pvp_ph_b_info_list_bg", [2] = "pvp_ph_a_info_list_bg",
    };
    public static readonly Dictionary<uint, string> PhantomConfirmBarDictionary = new() { [1] = "pvp_ph_b_line", [2] = "pvp_ph_a_line" };
    public static readonly Dictionary<uint, string> PhantomConfirmIconEffectDictionary = new()
    {
        [1] = "charaicon_pvp_ph_b_effect", [2] = "charaicon_pvp_ph_a_effect",
    };

    public static readonly Dictionary<DropCompleteSpriteType, string> dropCompleteSpriteName = new()
    {
        [DropCompleteSpriteType.NormalMissionCheck] = "drop_check_normal_on",
        [DropCompleteSpriteType.NormalMissionUncheck] = "drop_check_normal_incomplete",
        [DropCompleteSpriteType.LuckBoxClose] = "drop_luck_icon_off",
        [DropCompleteSpriteType.LuckBoxOpen] = "drop_luck_icon_on",
        [DropCompleteSpriteType.NormalCheck] = "drop_check_normal_on",
        [DropCompleteSpriteType.NormalUncheck] = "drop_check_normal_off",
        [DropCompleteSpriteType.LuckCheck] = "drop_check_luck_on",
        [DropCompleteSpriteType.LuckUncheck] = "drop_check_luck_off",
        [DropCompleteSpriteType.DropRateBg] = "drop_common_box",
    };
}
