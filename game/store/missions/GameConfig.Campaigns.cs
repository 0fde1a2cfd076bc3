using static CampaignItemBase;
using static Engine.FontStyle;
using static Engine.UILabel.LanguageFontType;

public static partial class GameConfig
{
    public static readonly Gradation RookieProductLimitedColor = Fading(0xFFCC30, 0xF85E2F);
    public static readonly Gradation RookieProductLimitedColor_Last = Fading(0xFFA197, 0xFF2941);

    // The badges of the campaigns, by their kinds.
    public static readonly Dictionary<GrowthCampaignType, UIInfoBase> growthCampaignUIList = new()
    {
        [GrowthCampaignType.SuccessUpCampaign] = Badge(0xFF8A73, "campaign_9", 24, SubFont, Normal),
        [GrowthCampaignType.CostCutCampaign] = Badge(0xF8F789, "campaign_15", 24, SubFont, Normal),
        [GrowthCampaignType.MixDecisionHugeSuccess] = Badge(0xFF8A73, "campaign_28", 24, SubFont, Normal),
    };

    public static readonly Dictionary<PvPCampaignType, UIInfoBase> pvpCampaignUIList = new()
    {
        [PvPCampaignType.GetPointCampaign] = Badge(0xFFFFFF, "campaign_27", 24, SubFont, Normal, Fading(0xFFFF00, 0xFF9900)),
        [PvPCampaignType.EncountPvPPhantom] = Badge(0xFFFFFF, "common_name_882", 26, SubFont, Normal, Fading(0xFF9900, 0xFF5A00)),
    };

    public static readonly Dictionary<MissionCampaignType, UIInfoBase> missionCampaignUIList = new()
    {
        [MissionCampaignType.StaminaHalfCampaign] = Badge(0xF8F789, "campaign_1", 22, MainFont, Italic),
        [MissionCampaignType.DropCampaign] = Badge(0xFF8A73, "campaign_2", 22, MainFont, Italic),
        [MissionCampaignType.ExpCampaign] = Badge(0xFF8A73, "campaign_3", 22, MainFont, Italic),
        [MissionCampaignType.CoinCampaign] = Badge(0xFF8A73, "campaign_4", 22, MainFont, Italic),
        [MissionCampaignType.FriendPointCampaign] = Badge(0xFF8A73, "campaign_13", 22, MainFont, Italic),
        [MissionCampaignType.CharaExpCampaign] = Badge(0xFF8A73, "campaign_29", 22, MainFont, Italic),
        [MissionCampaignType.TrialCoinCampaign] = Badge(0xFF8A73, "campaign_40", 22, MainFont, Italic),
    };

    public static readonly Dictionary<RtPvP2CampaignType, UIInfoBase> rtpvpCampaignUIList = new()
    {
        [RtPvP2CampaignType.GetTitlePointCampaign] = Badge(0xFF8A73, "campaign_36", 22, MainFont, Italic),
        [RtPvP2CampaignType.GetRankPointCampaign] = Badge(0xFF8A73, "campaign_35", 22, MainFont, Italic),
        [RtPvP2CampaignType.GetSpecialGemCampaign] = Badge(0xFF8A73, "campaign_38", 22, MainFont, Italic),
        [RtPvP2CampaignType.GetPlayerExpCampaign] = Badge(0xFF8A73, "common_name_779", 22, MainFont, Italic),
    };

    public static readonly Dictionary<jewelCampaignType, UIInfoBase> jewelCampaignUIList = new()
    {
        [jewelCampaignType.Campaign] = Badge(0xFFFFFF, "common_name_537", 26, SubFont, Normal, Fading(0xFFFF00, 0x66EEFF)),
        [jewelCampaignType.Sale] = Badge(0xFFFFFF, "common_name_541", 26, SubFont, Normal, Fading(0xFFFF00, 0xFF7050)),
        [jewelCampaignType.Rookie] = Badge(0xFFFFFF, "", 26, SubFont, Normal, RookieProductLimitedColor, RookieProductLimitedColor_Last),
    };

    public static readonly Dictionary<limitedTavolenCampaignType, UIInfoBase> limitedTavolenCampaignUIList = new()
    {
        [limitedTavolenCampaignType.Sale] = Badge(0xFFFFFF, "common_name_629", 26, SubFont, Normal, Fading(0xFFFF00, 0xFF7050)),
    };

    public static readonly Dictionary<tavolenCampaignType, UIInfoBase> tavolenCampaignUIList = new()
    {
        [tavolenCampaignType.Sale] = Badge(0xFFFFFF, "common_name_536", 24, SubFont, Italic, Fading(0xFFFF78, 0xFFC800)),
    };

    /// <summary>The campaigns that count in each kind of league season.</summary>
    public static readonly Dictionary<RTPvPChampSeasonData.SeasonType, RtPvP2CampaignType[]> rtpvpCampainValidList = new()
    {
        [RTPvPChampSeasonData.SeasonType.Academy] = [],
        [RTPvPChampSeasonData.SeasonType.Exhibition] = [RtPvP2CampaignType.GetSpecialGemCampaign],
        [RTPvPChampSeasonData.SeasonType.Prelim] = [RtPvP2CampaignType.GetSpecialGemCampaign, RtPvP2CampaignType.GetTitlePointCampaign],
        [RTPvPChampSeasonData.SeasonType.Final] = [RtPvP2CampaignType.GetRankPointCampaign, RtPvP2CampaignType.GetSpecialGemCampaign],
    };

    private static UIInfoBase Badge(
        int color, string text, int size, UILabel.LanguageFontType font, FontStyle style, Gradation usual = null, Gradation last = null) =>
        new(Rgb(color), text, size, font, style, usual, last);

    private static Gradation Fading(int top, int bottom) => new(Rgb(top), Rgb(bottom));
}
