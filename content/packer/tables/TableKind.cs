using Net;
using RTPvPChamp;
using RTPvPChampMatching;

namespace Content;

/// <summary>A kind of table: its name in sources, the bundle where the client looks for it, and the record that it is read into.</summary>
internal sealed record TableKind(string Name, string Bundle, Type Record)
{
    public string Asset { get; init; } = Path.GetFileName(Bundle);

    /// <summary>The code that reads and writes tables, as an input for jobs.</summary>
    public static readonly string[] Code = ["content/packer/tables", TextStep.LanguageList, "game/core", "game/records", "game/store", "game/battle"];

    /// <summary>The folder of bundles that only the server reads. Players don't download them.</summary>
    public const string ServerFolder = "serverbin/";

    public static readonly TableKind[] All =
    [
        Of<PlayerParamInfo>("parameters", "playerdatabin/playerparam"),
        Of<List<TitleCallListData>>("title_calls", "titlecalldatabin/titlecalldatalist"),
        Of<List<MultiStampData>>("stamps", "multistampbin/multistampdata"),

        Of<GashaTicketList>("tickets", "idlist/gashaticketlist"),
        Of<GemLimitedList>("limited_gems", "idlist/gemlimitedlist"),
        Of<LotteryTicketListAsset.Contents>("lotteries", "lotteryticketlistbin/lotteryticketlist"),

        Of<List<AchievementsCategoryRankData>>("achievement_categories", "achievementscategoryrankbin/achievementscategoryrank"),
        Of<List<DadododAchievementsData>>("achievements", "achievementsbin/achievements"),

        Of<HelpDirectoryWrapper2>("help", "stringbin/homehelpdata2"),
        Of<List<DescriptionDisplayData>>("explanations", "descriptiondatabin/descriptiondisplaydata"),
        Of<List<TransitModeParamData>>("pages", "transitdatabin/transitmodedata"),
        Of<BeginnerSignDataAsset>("beginner_signs", "beginnersigndatabin/beginnersigndata"),
        Of<OrderedDictionary<string, string[]>>("forbidden_words", "ngworddatabin/ngword"),
        Of<InAppGameData>("first_battle", InAppGameDataAsset.GetAssetBinName),
        new("first_lesson", Assets.BundleName, typeof(InAppBattleDataAsset)) { Asset = InAppBattleDataAsset.GetResourcesPath },

        Of<AssistantCharacterData>("partners", "helperdatabin/helperdata"),
        Of<SerializeListData<SpecialAttackData>>("bonus_units", "specialattackdatabin/specialattackdata"),
        Of<List<GimmickData>>("gimmicks", "gimmickdatabin/gimmickdata"),
        Of<BossListData>("bosses", "bossbattlebin/bosslist"),

        Of<ArenaListBin>("arenas", "arenadatabin/arenalist"),
        Of<ArenaParamBin>("arena_battles", "arenadatabin/arenaparamdata"),
        Of<List<ArenaPhantomData>>("phantoms", "arenadatabin/arenaphantomdata"),
        Of<MatchBonusReward>("match_bonuses", "matchbonusbin/matchbonus"),

        Of<List<RTPvPChampCycleData>>("cycles", "rtpvpchampdatabin/rtpvpchampcyclelist"),
        Of<List<RTPvPChampSeasonData>>("seasons", "rtpvpchampdatabin/rtpvpchampseasonlist"),
        Of<List<RTPvPChampLeagueListData>>("leagues", "rtpvpchampdatabin/rtpvpchampleaguelist"),
        Of<List<RTPvPChampTitleData>>("titles", "rtpvpchampdatabin/rtpvpchamptitlelist"),
        Of<List<RTPvPChampTitleRewardAssetData>>("title_rewards", "rtpvpchampdatabin/rtpvpchamptitlerewarddatalist"),
        Of<List<RTPvPChampCombinedRankingData>>("rankings", "rtpvpchampdatabin/rtpvpchamprankingdatalist"),
        Of<List<RTPvPChampRankingFrameData>>("ranking_frames", "rtpvpchampdatabin/rtpvpchamprankingframelist"),
        Of<List<RTPvPChampResultBonusData>>("result_bonuses", "rtpvpchampdatabin/rtpvpchampresultbonus"),
        Of<LeagueParamData>("league_battles", "rtpvpchampdatabin/rtpvpchampparamdata"),
        Of<List<RTPvPChampItemInfo>>("league_items", "rtpvpchampdatabin/rtpvpchampitemdata"),
        Of<List<ClientRuleData>>("special_rules", "rtpvpchampdatabin/rtpvpchampspecialruledata"),
        Of<RTPvPChampCPUAsset.RTPvPChampCPUList>("computer_opponents", "rtpvpchampdatabin/rtpvpchampcpu"),
        Of<RTPvPChampMatchingAssetData>("matching", "rtpvpchampdatabin/rtpvpchampmatchinglistdata"),

        Of<NetworkManager.ResPlayer>("newcomer", ServerFolder + "newcomer"),
        Of<List<BoxData>>("lesson_gifts", ServerFolder + "lessongifts"),
        Of<List<StageOpenData>>("stage_openings", ServerFolder + "stageopenings"),
        Of<List<TokkouCharaData>>("bonus_periods", ServerFolder + "bonusperiods"),
        Of<List<AchievementOpenData>>("task_periods", ServerFolder + "taskperiods"),
        Of<List<MissionCampData>>("mission_campaigns", ServerFolder + "missioncampaigns"),
        Of<List<MissionCampSubCategoryData>>("kind_campaigns", ServerFolder + "kindcampaigns"),
        Of<List<BGMOpenData>>("music", ServerFolder + "music"),
        Of<List<NewsImportantData>>("important_notices", ServerFolder + "importantnotices"),
        Of<List<NewsData>>("page_news", ServerFolder + "pagenews"),
        Of<List<GrowthCampData>>("growth_campaigns", ServerFolder + "growthcampaigns"),
        Of<List<PvPCampData>>("arena_campaigns", ServerFolder + "arenacampaigns"),
        Of<List<RtPvP2CampData>>("league_campaigns", ServerFolder + "leaguecampaigns"),
        Of<List<MissionLimitedUserData>>("mission_limits", ServerFolder + "missionlimits"),
        Of<List<JewelLimitedMissionStageMasterData>>("limited_gem_stages", ServerFolder + "limitedgemstages"),
        Of<List<BannerData>>("home_banners", ServerFolder + "homebanners"),
        Of<List<BannerData>>("title_banners", ServerFolder + "titlebanners"),
        Of<List<BackgroundData>>("home_backgrounds", ServerFolder + "homebackgrounds"),
        Of<GDPRData>("consent", ServerFolder + "consent"),
        Of<List<LoginBonusContinuityData>>("login_rows", ServerFolder + "loginrows"),
        Of<List<LoginBonusTotalData>>("login_days", ServerFolder + "logindays"),
        Of<List<LoginBonusTotalData>>("login_feasts", ServerFolder + "loginfeasts"),
        Of<List<LoginBonusTotalData>>("login_comebacks", ServerFolder + "logincomebacks"),
        Of<List<PresentLoginCountDetailData>>("login_letters", ServerFolder + "loginletters"),
        Of<List<FriendData>>("helpers", ServerFolder + "helpers"),
        Of<List<PvPRankingData>>("arena_players", ServerFolder + "arenaplayers"),
        Of<List<PvPPhantomRewardData>>("phantom_rewards", ServerFolder + "phantomrewards"),
        Of<List<MailData>>("first_letters", ServerFolder + "firstletters"),
        Of<List<ItemPackageData>>("draw_pools", ServerFolder + "drawpools"),
        Of<List<BannerData>>("draw_banners", ServerFolder + "drawbanners"),
        Of<List<GashaRareData>>("draws", ServerFolder + "draws"),
        Of<List<GashaFreeData>>("free_draws", ServerFolder + "freedraws"),
        Of<List<GashaStepupData>>("step_draws", ServerFolder + "stepdraws"),
        Of<List<GashaFriendData>>("friend_draws", ServerFolder + "frienddraws"),
        Of<List<GashaTicketOpenData>>("ticket_draws", ServerFolder + "ticketdraws"),
        Of<List<GashaTicketExpireData>>("ticket_ends", ServerFolder + "ticketends"),
        Of<List<JewelLimitedMasterData>>("limited_gem_periods", ServerFolder + "limitedgemperiods"),
        Of<List<JewelShopMasterData>>("exchanges", ServerFolder + "exchanges"),
        Of<List<JewelShopLimitedMasterData>>("limited_exchanges", ServerFolder + "limitedexchanges"),
        Of<List<ProductData>>("products", ServerFolder + "products"),
        Of<List<ProductBonusMasterData>>("product_bonuses", ServerFolder + "productbonuses"),
    ];

    private static TableKind Of<T>(string name, string bundle) => new(name, bundle + ".bytes", typeof(T));
}
