using static ABRParams;
using static ExternalData;
using static ResourceManager;

/// <summary>A kind of table or list in the bundles: the words that its path contains, and the callback that receives it.</summary>
/// <param name="isLoad">If false, only its path is stored, and the table is loaded when it is needed.</param>
public sealed record MasterKind(string[] words, LoadCallback callback, bool isLoad = true)
{
    /// <summary>Tables that the boot has already loaded. A download only loads them again after the first battle.</summary>
    public static readonly MasterKind[] First =
    [
        Table(languageStringBinParams, (ed, table, done) => ed.SetLanguageString(table, done)),
        Table(ngWordDataParams, (ed, table, done) => ed.NgWordData(table, done)),
        Table(setRulesParams, (ed, table, done) => ed.SetRules(table, done)),
        Table(setPlayerParamInfoParams, (ed, table, done) => ed.SetPlayerParamInfo(table, done)),
        Pictures(commonTextureListParams, TextureNamesType.CommonTextures),
        Table(atlasSpriteListParams, (ed, table, done) => ed.SetAtlasSpriteList(table, done)),
        Table(titleCallDataListParams, (ed, table, done) => ed.SetTitleCallDataList(table, done)),
    ];

    /// <summary>Tables that every download loads. If a path contains the words of several kinds, the first kind is used.</summary>
    public static readonly MasterKind[] Main =
    [
        Table(unitListBinParams, (ed, table, done) => ed.SetUnitList(table, done)),
        Table(enemyUnitListBinParams, (ed, table, done) => ed.SetEnemyUnitList(table, done)),
        Table(skillListBinParams, (ed, table, done) => ed.SetSkillList(table, done)),
        Table(passiveSkillListBinParams, (ed, table, done) => ed.SetPassiveSkillList(table, done)),
        Table(buddySkillListBinParams, (ed, table, done) => ed.SetBuddySkillList(table, done)),
        Table(fieldSkillListBinParams, (ed, table, done) => ed.SetFieldSkillList(table, done)),
        Table(abilitySkillListBinParams, (ed, table, done) => ed.SetAbilityList(table, done)),
        Table(unitLeagueListBinParams, (ed, table, done) => ed.SetUnitLeagueDataList(table, done)),
        Table(unitTypeListBinParams, (ed, table, done) => ed.SetUnitTypeList(table, done)),
        Table(connectSkillBinParams, (ed, table, done) => ed.SetConnectSkillList(table, done)),
        Table(evolutionAbilityTableParams, (ed, table, done) => ed.SetEvoAbilityTree(table, done)),
        Table(bossListParams, (ed, table, done) => ed.SetBossList(table, done)),
        Pictures(storyBgListParams, TextureNamesType.StoryBg),
        Pictures(storyCharaListParams, TextureNamesType.StoryChara),
        Pictures(storyPictureListParams, TextureNamesType.StoryPicture),
        Pictures(cardImageListParams, TextureNamesType.Card),
        Table(trimmingCardListParams, (ed, table, done) => ed.SetTrimmingCardData(table, done)),
        new(stageBannerEventParams, (store, _, finished, bundle) =>
        {
            store.AddStageBannerEventPath(bundle.asset_path);
            finished(true);
        }, isLoad: false),
        Table(gashaTicketListParams, (ed, table, done) => ed.SetGashaTicketData(table, done)),
        Pictures(gashaCharaBgImageListParams, TextureNamesType.UnitGashaBg),
        Pictures(iconImageListParams, TextureNamesType.Icon),
        Pictures(thumbnailImageListParams, TextureNamesType.Thumbnail),
        Pictures(mapObjListParams, TextureNamesType.MapObj),
        Pictures(stageBannerStoryListParams, TextureNamesType.StageBannerStory),
        Pictures(stageBannerEventListParams, TextureNamesType.StageBannerEvent),
        Pictures(gimmickSymbolImageListParams, TextureNamesType.GimmickSymbol),
        Pictures(achievementTextureListParams, TextureNamesType.AchievementsTextures),
        Pictures(stageBannerGaidenImageListParams, TextureNamesType.StageBannerGaiden),
        Pictures(achievementsCharaIconListParams, TextureNamesType.AchievementsCharaIcons),
        Table(homeHelpData2Params, (ed, table, done) => ed.SetHelpData(table, done)),
        Pictures(homeHelpTextureDataListParams, TextureNamesType.HomeHelp),
        Table(circleDataBinParams, (ed, table, done) => ed.SetCircleData(table, done)),
        Table(nguiEffectListParams, (ed, table, done) => ed.SetUIEffectData(table, done)),
        Table(ttpDataListParams, (ed, table, done) => ed.SetTtPData(table, done)),
        Table(aiDataBinParams, (ed, table, done) => ed.SetAIData(table, done)),
        Table(arenaListParams, (ed, table, done) => ed.SetPvPListData(table, done)),
        Table(arenaParamDataParams, (ed, table, done) => ed.SetPvPParamData(table, done)),
        Table(arenaPhantomDataParams, (ed, table, done) => ed.SetPvPPhantomData(table, done)),
        Table(ngWordParams, (ed, table, done) => ed.NgWordData(table, done)),
        Table(matchBonusParams, (ed, table, done) => ed.MatchBonusData(table, done)),
        Table(storyTextureDataListBinParams, (ed, table, done) => ed.SetStoryTextureList(table, done)),
        Table(rankTableBinParams, (ed, table, done) => ed.SetRankTable(table, done)),
        Figures(fileListUnitSpriteParams, SpriteTextType.Sprite),
        Figures(fileListUnitAnimationParams, SpriteTextType.Motion),
        Figures(fileListUnitTexturesParams, SpriteTextType.Texture),
        Figures(fileListEffectParams, SpriteTextType.Effect),
        Figures(fileListCutinParams, SpriteTextType.CutIn),
        Figures(fileListBgParams, SpriteTextType.Bg),
        Figures(fileListGimmickParams, SpriteTextType.Gimmick),
        Table(stageDataBinParams, (ed, table, done) => ed.SetStageInfo(table, done)),
        Table(missionDataListBinParams, (ed, table, done) => ed.SetMissionInfos(table, done)),
        Table(multiStampDataBinParams, (ed, table, done) => ed.SetMultiStampData(table, done)),
        Table(gimmickDataBinParams, (ed, table, done) => ed.SetGimmickData(table, done)),
        Table(descriptionDisplayBinParams, (ed, table, done) => ed.SetDescriptionDisplayData(table, done)),
        Pictures(descriptionTextureListParams, TextureNamesType.Description),
        Table(unitDropMissionListBinParams, (ed, table, done) => ed.SetUnitDropMissionListData(table, done)),
        Table(mapGimmickListBinParams, (ed, table, done) => ed.SetMapGimmickListData(table, done)),
        Table(missionRewardDataParams, (ed, table, done) => ed.SetMissionRewardData(table, done)),
        Table(transitModeDataParams, (ed, table, done) => ed.SetTransitModeData(table, done)),
        Table(achievementsDataParams, (ed, table, done) => ed.SetAchievementsData(table, done)),
        Table(achievementsCategoryRankParams, (ed, table, done) => ed.SetAchievementsCategoryData(table, done)),
        Table(sroadMapClearRewardDataParams, (ed, table, done) => ed.SetSRoadMapClearRewardData(table, done)),
        Table(gemLimitedListParams, (ed, table, done) => ed.SetGemLimitedListData(table, done)),
        Table(leagueRankingFrameParams, (ed, table, done) => ed.SetLeagueRankingFrameData(table, done)),
        Table(leagueCycleDataParams, (ed, table, done) => ed.SetLeagueCycleData(table, done)),
        Table(leagueLeagueDataParams, (ed, table, done) => ed.SetLeagueLeagueData(table, done)),
        Table(leagueParamDataParams, (ed, table, done) => ed.SetLeagueParamData(table, done)),
        Table(leagueRankingDataListParams, (ed, table, done) => ed.SetLeagueRankingListData(table, done)),
        Table(leagueItemParams, (ed, table, done) => ed.SetLeagueItemListData(table, done)),
        Table(leagueResultBonusParams, (ed, table, done) => ed.SetLeagueresultBonusData(table, done)),
        Table(leagueSeasonDataParams, (ed, table, done) => ed.SetLeagueSeasonData(table, done)),
        Table(leagueTitleParams, (ed, table, done) => ed.SetLeagueTitleData(table, done)),
        Table(leagueCPUBinParams, (ed, table, done) => ed.SetLeagueCPUData(table, done)),
        Table(leagueSpecialRuleParams, (ed, table, done) => ed.SetLeagueSpecialRuleData(table, done)),
        Table(leagueMatchingDataParams, (ed, table, done) => ed.SetLeagueMatchingData(table, done)),
        Table(tutorialDataParams, (ed, table, done) => ed.SetTutorialData(table, done)),
        new(pvpNaviCharaTexturesParams, (store, portrait, finished, _) => finished(store.SetPvPNaviCharaTexture(portrait))),
        Table(onDemandMissionDataListBinParams, (ed, table, done) => ed.SetOnDemandMissionDataList(table, done)),
        Table(helperDataBinParams, (ed, table, done) => ed.SetHelperData(table, done)),
        Table(beginnerSignDataBinParams, (ed, table, done) => ed.SetBeginnerSignData(table, done)),
        Table(SpecialAttackDataBinParams, (ed, table, done) => ed.SetSpecialAttackData(table, done)),
        Table(LotteryTicketListBinParams, (ed, table, done) => ed.SetLotteryTicketList(table, done)),
    ];

    /// <summary>Returns the kind of a bundle. Null if it contains no table, or pictures with words in another language.</summary>
    public static MasterKind Find(MasterKind[] kinds, string path, string language) =>
        ABRManager.IsValidLanguageAssetBundle(path, language)
            ? Array.Find(kinds, kind => ABRManager.IsContainedAssetBundlePath(path, kind.words))
            : null;

    private static MasterKind Pictures(string[] words, TextureNamesType type) =>
        Table(words, (ed, list, done) => ed.SetTextList(list, type, done));

    private static MasterKind Figures(string[] words, SpriteTextType type) =>
        Table(words, (ed, list, done) => ed.SetSpriteTextList(list, type, done));

    private static MasterKind Table(string[] words, Action<ExternalData, DataAsset, Action<bool>> set) =>
        new(words, (store, asset, finished, _) => set(store, asset as DataAsset, finished));
}

/// <summary>A table that belongs to no kind, and the callback that receives it.</summary>
/// <param name="isCache">Whether the table is only stored on the device, and loaded when it is needed.</param>
[Offered]
public sealed record DataloadParams(bool isCache, string path0, string path1, Action<ExternalData, LiveObject> callback)
{
    /// <summary>The kind by which the table is loaded together with the others.</summary>
    public MasterKind kind => new([path0, path1], (store, table, finished, _) =>
    {
        callback(store, table);
        finished(true);
    }, !isCache);
}
