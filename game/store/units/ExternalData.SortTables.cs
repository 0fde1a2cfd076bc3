using static GameConfig;
using static InfiniteScrollItemBase;
using By = InfiniteScrollItemBase.SortType;

/// <summary>The texts and buttons of the window for sorting and filtering lists.</summary>
public partial class ExternalData
{
    /// <summary>The keys of the texts on the window's button and on the list's own button.</summary>
    public class SortTypeString(string windowButtonString, string buttonString)
    {
        public string windowButtonString = windowButtonString, buttonString = buttonString;

        public SortTypeString(string text) : this(text, text) { }
    }

    public class RareButtonInfo(int rareValue, RareType rareType)
    {
        public int rareValue = rareValue;
        public RareType rareType = rareType;
    }

    public static readonly Dictionary<SortOrder, string> sortOrderStrings = new() { [SortOrder.up] = "common_name_381", [SortOrder.down] = "common_name_382" };

    public static readonly Dictionary<SortType, SortTypeString> sortTypeStrings = new()
    {
        [By.None] = new(""),
        [By.Attribute] = new("common_name_95"),
        [By.Level] = new("common_name_84"),
        [By.Hp] = new("common_name_92"),
        [By.Attack] = new("common_name_93"),
        [By.Reach] = new("common_name_94"),
        [By.Rare] = new("common_name_242"),
        [By.Cost] = new("common_name_89"),
        [By.GetTime] = new("common_name_243"),
        [By.MixCount] = new("common_name_244"),
        [By.Luck] = new("common_name_431"),
        [By.Plus] = new("common_name_501"),
        [By.Favorite] = new("common_name_245"),
        [By.RegNo] = new("common_name_258"),
        [By.LastPlay] = new("common_name_396"),
        [By.ExLimit] = new("common_name_539"),
        [By.Affiliation] = new("common_name_631"),
        [By.L_Hp] = new("common_name_92"),
        [By.L_Attack] = new("common_name_93"),
        [By.L_Speed] = new("common_name_635"),
        [By.L_Reach] = new("common_name_94"),
        [By.L_Plus] = new("common_name_501"),
        [By.CharNo] = new("common_name_453"),
        [By.ListNo] = new("common_name_452"),
        [By.Tokkou] = new("system_1044", "common_name_783"),
    };

    // ---- the buttons of each list, and those that pages disable -------------------------------------------------

    public static readonly List<SortType> sortButtonOrderOfMissionUnit =
    [
        By.Attribute, By.Level, By.Hp, By.Attack, By.Reach, By.Rare, By.Cost, By.GetTime, By.MixCount, By.Luck, By.Plus, By.Favorite,
        By.ExLimit, By.Affiliation, By.CharNo, By.ListNo,
    ];
    public static readonly List<SortType> sortButtonOrderOfLeagueUnit = [By.L_Hp, By.L_Attack, By.L_Speed, By.L_Reach, By.L_Plus];
    public static readonly List<SortType> sortButtonOrderOfFriend =
    [
        By.Attribute, By.Level, By.Hp, By.Attack, By.Reach, By.Rare, By.Cost, By.Luck, By.Plus, By.Favorite, By.RegNo, By.LastPlay,
        By.ExLimit, By.Affiliation,
    ];
    public static readonly List<SortType> sortButtonOrderOfTokkou = [By.Tokkou];
    public static readonly List<SortType> disableButtonsAtCharaList = [By.CharNo, By.ListNo];
    public static readonly List<SortType> disableButtonsAtMaterial =
    [
        By.Level, By.Hp, By.Attack, By.Reach, By.Cost, By.GetTime, By.MixCount, By.Luck, By.Favorite, By.ExLimit, By.Affiliation, By.CharNo,
        By.ListNo, By.L_Hp, By.L_Attack, By.L_Speed, By.L_Reach, By.Tokkou,
    ];
    public static readonly List<SortType> disableButtonsAtMission = [By.CharNo, By.ListNo, By.L_Hp, By.L_Attack, By.L_Speed, By.L_Reach, By.L_Plus];
    public static readonly List<SortType> disableButtonsAtMissionGuest =
    [
        By.CharNo, By.ListNo, By.L_Hp, By.L_Attack, By.L_Speed, By.L_Reach, By.L_Plus, By.Tokkou,
    ];
    public static readonly List<SortType> disableButtonsAtLeague = [By.Hp, By.Attack, By.Reach, By.Plus, By.CharNo, By.ListNo];
    public static readonly List<SortType> disableButtonsAtAlbum =
    [
        By.Level, By.GetTime, By.MixCount, By.Luck, By.Plus, By.Favorite, By.ExLimit, By.L_Plus, By.Tokkou,
    ];
    public static readonly List<SortType> disableButtonsAtHelper = [By.CharNo, By.ListNo, By.Tokkou];

    public static readonly List<UNIT_ATTRIBUTE> filterAttributeButtonTypes =
    [
        UNIT_ATTRIBUTE.UNIT_ATTRIBUTE_SHIN, UNIT_ATTRIBUTE.UNIT_ATTRIBUTE_GI, UNIT_ATTRIBUTE.UNIT_ATTRIBUTE_TAI, UNIT_ATTRIBUTE.UNIT_ATTRIBUTE_YU,
        UNIT_ATTRIBUTE.UNIT_ATTRIBUTE_CHI,
    ];

    public static readonly List<RareButtonInfo> filterRareButtonInfos =
    [
        new(1, RareType.Rare),
        new(2, RareType.Rare),
        new(3, RareType.Rare),
        new(4, RareType.Rare),
        new(5, RareType.Rare),
        new(6, RareType.Rare),
        new(6, RareType.Glimmax),
        new(7, RareType.Rare),
        new(7, RareType.Glimmax),
        new(7, RareType.Legend),
    ];

    // ---- other tables of pages ----------------------------------------------------------------------------------

    /// <summary>The pages for each kind of change to a unit.</summary>
    public static readonly Dictionary<EvolveType, Dictionary<EvolveTypeTransitIndex, TransitMode>> evolveTypeTransitTable = new()
    {
        [EvolveType.Evolve] = Pages(TransitMode.Evolve_Top, TransitMode.Evolve_RareConfirm, TransitMode.UnitDetail_Evolve_UXView),
        [EvolveType.Glimmax] = Pages(TransitMode.GlimmaxEvolve_Top, TransitMode.GlimmaxEvolve_RareConfirm, TransitMode.UnitDetail_GlimmaxEvolve_UXView),
        [EvolveType.Revert] = Pages(TransitMode.RevertEvolve_Top, TransitMode.RevertEvolve_RareConfirm, TransitMode.UnitDetail_RevertEvolve_UXView),
        [EvolveType.Exlimit] = Pages(TransitMode.ExceedLimit_Top, TransitMode.ExceedLimit_RareConfirm, TransitMode.UnitDetail_ExceedLimit_UXView),
    };

    private static Dictionary<EvolveTypeTransitIndex, TransitMode> Pages(TransitMode top, TransitMode confirm, TransitMode detail) =>
        new() { [EvolveTypeTransitIndex.Top] = top, [EvolveTypeTransitIndex.Confirm] = confirm, [EvolveTypeTransitIndex.Detail] = detail };

    /// <summary>The parts of the path before and after the language, for the folders of pictures with words.</summary>
    public static readonly List<string> bootStringTextureParams = ["language/", "/stringtextures/boot/"];
    public static readonly List<string> downloadStringTextureParams = ["language/", "/stringtextures/download/"];

    public enum StateTypeRange { Small = 1, Middle, Large, ExtraLarge }

    public enum StateTypeAttribute { Kokoro = 1, Waza, Tai, Yuu, Chi }

    /// <summary>The keys of the texts for the ranges and attributes of effects, by their kinds.</summary>
    public readonly string[] stateTypeRangeLanguegeIds = ["", "system_828", "system_829", "system_830", "system_831", "", "", "", "system_831"];
    public readonly string[] stateTypeAttributeLanguageId = ["", "system_823", "system_824", "system_825", "system_826", "system_827"];
}
