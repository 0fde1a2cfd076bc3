/// <summary>
/// Words that identify groups of bundles. A path belongs to a group if it contains all its words. Each of the main groups stands for a single table or list.
/// </summary>
public static class ABRParams
{
    /// <summary>Bundles that are only downloaded when they are needed, unless the player wants to download everything.</summary>
    public static readonly string[][] cacheParams =
    [
        ["language/", "/fontsub/"], ["missiondatabin/"], ["storytexturelist/"], ["language/", "/font/"], ["language/", "/fontmain/"],
        ["language/", "/string/"], ["homebanners/"], ["helptextures/"], ["card/"], ["story/", "/mission_story_"], ["storybg/"],
        ["storychara/"], ["storypicture/"], ["crimovie/"], ["cutin/"], ["mapobj/"], ["sprite/bg/sprite/"], ["sprite/effect/"],
        ["sprite/unit/mockanimations/"], ["sprite/unit/sprite/"], ["sprite/unit/textures/"],
    ];

    /// <summary>Bundles that are only downloaded when they are needed, in any case.</summary>
    public static readonly string[][] onDemandParams = cacheParams[..8];

    public static readonly string[][] trimFirstCacheParams = [["downloadertextures/"]];

    /// <summary>The sounds of the player's voice language. Until it is known, all sounds match.</summary>
    public static string[] criAudioParams = [];

    public static readonly string[] languageFontMainParams = ["language/", "/fontmain/"];
    public static readonly string[] languageFontSubParams = ["language/", "/fontsub/"];
    public static readonly string[] languageStringBinParams = ["language/", "/stringbin/"];
    public static readonly string[] ngWordDataParams = ["ngwordedatabin"];
    public static readonly string[] setRulesParams = ["rulesbin/rules"];
    public static readonly string[] setPlayerParamInfoParams = ["playerparam"];
    public static readonly string[] commonTextureListParams = ["commontexturelist"];
    public static readonly string[] atlasParams = ["atlas.png"];
    public static readonly string[] atlasSpriteListParams = ["atlasspritelistbin"];
    public static readonly string[] titleCallDataListParams = ["titlecalldatabin"];
    public static readonly string[] unitListParams = ["unitdata/unitlist"];
    public static readonly string[] enemyUnitListParams = ["unitdata/enemyunitlist"];
    public static readonly string[] skillListParams = ["unitdata/skilllist"];
    public static readonly string[] passiveSkillListParams = ["unitdata/passiveskilllist"];
    public static readonly string[] buddySkillListParams = ["unitdata/buddyskilllist"];
    public static readonly string[] fieldSkillListParams = ["unitdata/fieldskilllist"];
    public static readonly string[] abilitySkillListParams = ["unitdata/abilityskilllist"];
    public static readonly string[] unitLeagueListParams = ["unitdata/unitleaguedatalist"];
    public static readonly string[] evolutionAbilityTableParams = ["unitdatabin/evolutionabilitytable"];
    public static readonly string[] bossListParams = ["bossbattlebin/bosslist"];
    public static readonly string[] stageBannerStoryParams = ["stagebannerstory/"];
    public static readonly string[] stageBannerEventParams = ["stagebannerevent/"];
    public static readonly string[] multiStampParams = ["multistamp/"];
    public static readonly string[] gimmickSymbolParams = ["gimmicksymbol/"];
    public static readonly string[] storyBgListParams = ["storybglist"];
    public static readonly string[] storyCharaListParams = ["storycharalist"];
    public static readonly string[] storyPictureListParams = ["storypicturelist"];
    public static readonly string[] stageBannerGaidenImageListParams = ["stagebannergaidenimagelist"];
    public static readonly string[] cardImageListParams = ["cardimagelist"];
    public static readonly string[] trimmingCardListParams = ["trimmingcarddata"];
    public static readonly string[] gashaTicketListParams = ["gashaticketlist"];
    public static readonly string[] gashaCharaBgImageListParams = ["gashacharabgimagelist"];
    public static readonly string[] achievementTextureListParams = ["achievementstexturelist"];
    public static readonly string[] iconImageListParams = ["/iconimagelist"];
    public static readonly string[] thumbnailImageListParams = ["thumbnailimagelist"];
    public static readonly string[] gimmickSymbolImageListParams = ["gimmicksymbolimagelist"];
    public static readonly string[] mapObjListParams = ["mapobjlist"];
    public static readonly string[] stageBannerStoryListParams = ["stagebannerstorylist"];
    public static readonly string[] stageBannerEventListParams = ["stagebannereventlist"];
    public static readonly string[] homeHelpData2Params = ["homehelpdata2"];
    public static readonly string[] homeHelpTextureDataListParams = ["homehelptexturedatalist"];
    public static readonly string[] circleDataBinParams = ["circledatabin"];
    public static readonly string[] ttpDataListParams = ["ttpbin/ttp"];
    public static readonly string[] nguiEffectListParams = ["nguieffect/datalist"];
    public static readonly string[] aiDataBinParams = ["aidatabin"];
    public static readonly string[] arenaListParams = ["arenadatabin/arenalist"];
    public static readonly string[] arenaParamDataParams = ["arenadatabin/arenaparamdata"];
    public static readonly string[] arenaPhantomDataParams = ["arenadatabin/arenaphantomdata"];
    public static readonly string[] ngWordParams = ["ngworddatabin/ngword"];
    public static readonly string[] matchBonusParams = ["matchbonusbin/matchbonus"];
    public static readonly string[] storyTextureDataListBinParams = ["storytexturedatalistbin/"];
    public static readonly string[] rankTableBinParams = ["ranktablebin"];
    public static readonly string[] fileListUnitSpriteParams = ["idlist/spritelist"];
    public static readonly string[] fileListUnitAnimationParams = ["spriteanimationlist"];
    public static readonly string[] fileListUnitTexturesParams = ["spritetexturelist"];
    public static readonly string[] fileListEffectParams = ["spriteeffectlist"];
    public static readonly string[] fileListCutinParams = ["spritecutinlist"];
    public static readonly string[] fileListBgParams = ["spritebglist"];
    public static readonly string[] fileListGimmickParams = ["spritegimmicklist"];
    public static readonly string[] stageDataBinParams = ["stagedatabin/"];
    public static readonly string[] missionDataListBinParams = ["missiondatalistbin/missiondatalist"];
    public static readonly string[] multiStampDataBinParams = ["multistampbin/"];
    public static readonly string[] gimmickDataBinParams = ["gimmickdatabin/"];
    public static readonly string[] descriptionDisplayBinParams = ["descriptiondatabin/"];
    public static readonly string[] descriptionTextureListParams = ["descriptiontexturelist"];
    public static readonly string[] unitDropMissionListBinParams = ["unitdropmissionlist"];
    public static readonly string[] mapGimmickListBinParams = ["mapgimmicklistbin/"];
    public static readonly string[] missionRewardDataParams = ["missionrewarddatabin/"];
    public static readonly string[] transitModeDataParams = ["transitdatabin/"];
    public static readonly string[] achievementsDataParams = ["achievementsbin/"];
    public static readonly string[] achievementsCategoryRankParams = ["achievementscategoryrankbin/"];
    public static readonly string[] sroadMapClearRewardDataParams = ["sroadmapclearrewardbin/"];
    public static readonly string[] achievementsCharaIconsParams = ["achievementscharaicons"];
    public static readonly string[] achievementsCharaIconListParams = ["achievementscharaiconlist"];
    public static readonly string[] gemLimitedListParams = ["gemlimitedlist"];
    public static readonly string[] unitTypeListParams = ["unitdata/unittypelist"];
    public static readonly string[] connectSkillParams = ["unitdata/connectskill"];
    public static readonly string[] leagueRankingFrameParams = ["rtpvpchampdatabin/rtpvpchamprankingframelist"];
    public static readonly string[] leagueLeagueDataParams = ["rtpvpchampdatabin/rtpvpchampleaguelist"];
    public static readonly string[] leagueCycleDataParams = ["rtpvpchampdatabin/rtpvpchampcyclelist"];
    public static readonly string[] leagueParamDataParams = ["rtpvpchampdatabin/rtpvpchampparamdata"];
    public static readonly string[] leagueRankingDataListParams = ["rtpvpchampdatabin/rtpvpchamprankingdatalist"];
    public static readonly string[] leagueItemParams = ["rtpvpchampdatabin/rtpvpchampitemdata"];
    public static readonly string[] leagueResultBonusParams = ["rtpvpchampdatabin/rtpvpchampresultbonus"];
    public static readonly string[] leagueSeasonDataParams = ["rtpvpchampdatabin/rtpvpchampseasonlist"];
    public static readonly string[] leagueTitleParams = ["rtpvpchampdatabin/rtpvpchamptitlelist"];
    public static readonly string[] leagueCPUBinParams = ["rtpvpchampdatabin/rtpvpchampcpu"];
    public static readonly string[] leagueSpecialRuleParams = ["rtpvpchampdatabin/rtpvpchampspecialruledata"];
    public static readonly string[] leagueMatchingDataParams = ["rtpvpchampdatabin/rtpvpchampmatchinglistdata"];
    public static readonly string[] unitListBinParams = ["language/", "/unitdata/unitlist"];
    public static readonly string[] enemyUnitListBinParams = ["language/", "/unitdata/enemyunitlist"];
    public static readonly string[] skillListBinParams = ["unitdatabin/skilllist"];
    public static readonly string[] passiveSkillListBinParams = ["unitdatabin/passiveskilllist"];
    public static readonly string[] buddySkillListBinParams = ["unitdatabin/buddyskilllist"];
    public static readonly string[] fieldSkillListBinParams = ["unitdatabin/fieldskilllist"];
    public static readonly string[] abilitySkillListBinParams = ["unitdatabin/abilityskilllist"];
    public static readonly string[] unitLeagueListBinParams = ["unitdatabin/unitleaguedatalist"];
    public static readonly string[] unitTypeListBinParams = ["unitdatabin/unittypelist"];
    public static readonly string[] connectSkillBinParams = ["unitdatabin/connectskill"];
    public static readonly string[] criMovieParams = ["crimovie/"];
    public static readonly string[] tutorialDataParams = ["tutorialdata/"];
    public static readonly string[] pvpNaviCharaTexturesParams = ["pvpnavichara/"];
    public static readonly string[] onDemandMissionDataListBinParams = ["ondemandmissiondatalistbin/"];
    public static readonly string[] helperDataBinParams = ["helperdatabin/"];
    public static readonly string[] beginnerSignDataBinParams = ["beginnersigndatabin/"];
    public static readonly string[] SpecialAttackDataBinParams = ["specialattackdatabin/"];
    public static readonly string[] LotteryTicketListBinParams = ["lotteryticketlistbin/"];
    public static readonly string[] TitleCallDataBinParams = ["titlecalldatabin/"];
}
