/// <summary>
/// The game's settings. All of them have default values, which the master data can replace. The other files contain the settings for battles and the league,
/// and the menus.
/// </summary>
public partial class PlayerParamInfo
{
    public int secondPerStamina = 60, secondPerArenaTicket = 3600, secondPerTowerTicket = 3600;
    public int mixRingPerLevel = 100, ultimateEvoRingCoef = 100, degDefaultRing = 100;
    public int friendPointPerGacha = 100, gemPerRareGacha = 5, gemPerEventGacha = 5;
    public int abilityCostDownRate = 10;
    /// <summary>In percent, by ability level. The last value is used for all higher levels.</summary>
    public int[] abiCostDownRate = new int[11];
    public int skillViewBgId = 110101;
    public uint skillViewEnemyId = 11262;
    /// <summary>The version of the terms that the player must have accepted.</summary>
    public int ruleVersion = 2;
    public bool usePvPGlobalRankingReward = true;
    public int pvpChampCPUMatchingTimeOut = 999;

    public string useDownLoadBannerFormat = "img_event_banner_{0:D5}";
    public string useDownLoadTowerBannerFormat = "img_tower_banner_{0:D5}";
    public string useDownLoadLeagueBannerFormat = "img_league_banner_{0:D5}";
    public bool isUseDownLoadEventBanner;
    public bool isJapanSideStory = true, isOverseasSideStory;

    public List<TrackEventTag> trackEventTags = [];
    public PushServiceInfo debugJapanPushInfo = new(), releaseJapanPushInfo = new();
    public PushServiceInfo debugGlobalPushInfo = new(), releaseGlobalPushInfo = new();
    public List<string> mailMessageList = ["", "system_641"];
    public uint reviewMissionId = 100104;
    public string sendMailId = "1";
    /// <summary>Pages on the server's own site, unless the table contains other addresses.</summary>
    public string agreementURL = "/terms", privacyPolicyURL = "/privacy";

    public int maxMailSolt;
    public int maxFriendPoint, maxGashaTicket, maxMoney, maxJewel, maxGem;
    public int TSTlobbyCount = 1, STGlobbyCount = 1, CHKlobbyCount = 1, KVQlobbyCount = 1;
    public float gashaBannerTime = 1.5f;
    public List<RankRange> rankRanges = [];
    public List<MultiFloorRange> multiFloorRange = [];
    public ExLimitMaterialTable exLimitMatTable = new();
    /// <summary>The names of companies in the conditions of skills.</summary>
    public string[] stateTypeAffiliationLanguageId =
    [
        "", "system_832", "system_833", "system_834", "system_835", "system_836", "system_837", "system_838", "system_839", "system_840",
        "system_841", "system_861", "system_881", "", "",
    ];

    public Color[] attrColors, typeColors;
    public string[] typeNamesJP, attrNamesJP;

    public int gashaExpireCaution = 259200, gemLimitedExpireCaution = 259200, gashaEndTokkouNotice = 259200;
    /// <summary>By the highest rarity of a draw, starting with 1.</summary>
    public GashaSpec[] GashaSpecList =
        [new(95, 5), new(10, 90), new(0, 50, 30, 0, 20), new(0, 0, 40, 10, 10, 30, 10), new(0, 0, 0, 40, 0, 0, 20, 40), new(0), new(0)];
    public List<string> GashaCategoryNameLangId =
    [
        "", "common_name_754", "common_name_755", "common_name_756", "common_name_757", "common_name_758", "common_name_778", "common_name_816",
    ];
    public ExternalData.LuckUpItem m_luckUpItem = new();
    public bool useStoryStageClearReaward = true, useEventStageClearReaward = true;
    public bool useStoryMissionClearReaward = true, useEventMissionClearReaward = true;
    public bool isNextDayToTitle = true;
    /// <summary>If None, one of the list below is chosen.</summary>
    public GameConfig.HomeReelButtonTypes homeReelButtonType = GameConfig.HomeReelButtonTypes.None;
    public List<GameConfig.HomeReelButtonTypes> useHomeReelButtonTypeList = [];

    public List<TransitMode> descriptionDisablePage = [TransitMode.Home_Home];
    public Description description = new();
    public PanelMission panelMission = new();
    public List<StatusCode> m_resetConflickResponseTransit = [StatusCode.ServiceUnavailablePvp, StatusCode.ServiceUnavailableRtpvp2];
    public List<uint> tutorialSupportCharaTitleId = [47, 8];
    public FilterMask filterMask = new();
    public string infomationURL = "";
    public LimitedDialogParam limitedDialogParam = new();
    public League league = new();
    public int friendBattleRoomIdKeepMinute = 30, friendBattleRematchSelectSecond = 30;
    public int realtimeDefaultRegionGlobal = 2;
    public string[] realtimeRegionsCodes = ["", "eu", "us", "usw", "cae", "asia", "jp", "au", "sa", "in", "ru", "rue", "kr"];
    public int battleSkipBillLimit = 9999;

    /// <summary>Additions to a unit's values.</summary>
    [Offered]
    public class UnitPlusStatus
    {
        public uint id;
        public int s, a, d;

        public UnitPlusStatus() { }

        public UnitPlusStatus(uint id, int s, int a, int d) => (this.id, this.s, this.a, this.d) = (id, s, a, d);
    }
}
