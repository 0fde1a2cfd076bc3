using System.Collections;
using Net;
using static GameConfig;
using static ResourceManager.TextureNamesType;

/// <summary>Finds the bundles that a page needs but that aren't downloaded at the start, such as the pictures on cards.</summary>
public static partial class OnDemandManager
{
    private static List<AssetBundleAssetData> assetBundleDatas = [];
    private static Action postCallback;

    private static ExternalData ed => ExternalData.instance;

    /// <summary>The bundles that the last requested page needs.</summary>
    public static List<AssetBundleAssetData> GetAssetBundleDatas() => assetBundleDatas;

    /// <summary>Opens the last requested page.</summary>
    public static Action GetPostCallback() => postCallback;

    public static OnDemandType GetOnDemandType(TransitMode mode) => PageBook.Of(mode).needs;

    /// <summary>Whether the page downloads its bundles itself while it is open.</summary>
    private static bool IsInPlace(OnDemandType type) => type is OnDemandType.None or >= OnDemandType.ToLeagueStartMatching;

    /// <summary>Whether the page may need a download before it opens.</summary>
    public static bool IsOnDemand(TransitMode mode) => !IsInPlace(GetOnDemandType(mode));

    /// <summary>
    /// Calls <paramref name="through"/> if nothing is missing. Otherwise, calls <paramref name="pre"/> immediately, so that the caller can open the download
    /// page, and <paramref name="post"/> after the download.
    /// </summary>
    public static void OnDemand(TransitMode mode, Action pre, Action post, Action through)
    {
        assetBundleDatas = IsOnDemand(mode) ? FindBundles(GetOnDemandType(mode)) : [];
        CheckCache(assetBundleDatas, isThere =>
        {
            if (!isThere) postCallback = post;
            (isThere ? through : pre)?.Invoke();
        });
    }

    /// <summary>Calls back immediately with whether all bundles that this player needs are on the device.</summary>
    public static void CheckCache(List<AssetBundleAssetData> bundles, Action<bool> callback) =>
        callback(ABRCache.IsAllCached(DataPageOnDemandCommon.Trim(bundles)));

    /// <summary>Downloads what is missing while the page is open.</summary>
    public static void OnDemand(OnDemandType type, Action callback)
    {
        if (type is OnDemandType.ToUnitDetail or OnDemandType.ToLeagueStartMatching or OnDemandType.ToLeagueMatching)
            SystemOnDemand.instance.DownloadAssetBundle(assetBundleDatas = FindBundles(type), callback);
        else if (BannersOf(type) is { } banners) SystemOnDemand.instance.DownloadBanner(callback, [banners]);
        else callback?.Invoke();
    }

    private static BannerType? BannersOf(OnDemandType type) => type switch
    {
        OnDemandType.ToGashaBanner => BannerType.GashaBanner,
        OnDemandType.ToGashaTopBanner => BannerType.GashaTopBanner,
        OnDemandType.ToEventMissionBanner => BannerType.EventMission,
        OnDemandType.ToTowerBanner => BannerType.TowerMission,
        OnDemandType.ToLeagueBanner => BannerType.RtPvPChamp,
        _ => null,
    };

    /// <summary>Downloads what the pages of draws show, so that players don't have to wait on their first visit.</summary>
    public static void FetchGashaAhead() =>
        ABRManager.instance.StartRoutine(FetchAhead(DataPageOnDemandCommon.Trim(FindBundles(OnDemandType.ToGashaTop))));

    /// <summary>Downloads a few bundles at a time, without showing the progress.</summary>
    private static IEnumerator FetchAhead(List<AssetBundleAssetData> bundles)
    {
        const int atOnce = 4;
        int running = 0;
        foreach (var bundle in bundles.Where(static bundle => !ABRCache.IsAllCached([bundle])).ToList())
        {
            while (running >= atOnce) yield return null;
            running++;
            ABRManager.instance.StartRoutine(ABRManager.instance.CacheAssetBundle(bundle, _ => running--, (_, _) => running--));
        }
        while (running > 0) yield return null;
        AssetBundleCaching.SaveCacheList(true); // otherwise, the next start downloads them again
    }

    /// <summary>Implemented in <c>game/battle</c>.</summary>
    private static partial IEnumerable<string> GetBattlePaths();
    private static partial IEnumerable<string> GetSkillViewPaths();

    // ---- the bundles of each page -------------------------------------------------------------------------------

    private static List<AssetBundleAssetData> FindBundles(OnDemandType type) => GetAssetBundleAssetDatas(type switch
    {
        OnDemandType.ToHomeTop => ed.getCurrentTeamCharaDatas.Select(static chara => CutOutOf(ImageOf(chara))),
        OnDemandType.ToUnitDetail => [GetUnitCardTextureAssetPath(ed.getDatailCharaData)],
        OnDemandType.ToMix => [GetUnitCardTextureAssetPath(ed.selectCharaData)],
        >= OnDemandType.ToEvolve and <= OnDemandType.ToRevertEvolve =>
            [GetUnitCardTextureAssetPath(ed.beforeAwakeCharaData), GetUnitCardTextureAssetPath(ed.selectCharaData)],
        OnDemandType.ToGashaTop => GetGashaCharas().Select(static id => GetUnitCardTextureAssetPath(new CharaData { chara_id = id })),
        OnDemandType.ToGashaView => ed.dropResultDataList.Select(static drop => GetUnitCardTextureAssetPath(drop.charaData)),
        OnDemandType.ToStory => GetStoryPaths(ed.missionStoryData.story_id),
        OnDemandType.ToBattle => GetBattlePaths(),
        OnDemandType.ToBattleResult => ed.dropResultDataList.Select(static drop => drop.unit)
            .Concat(ed.currentDropLuckRewards.Where(static reward => reward.boxData.ItemType == PresentItemType.Charactor).Select(static reward => reward.unit))
            .Select(static unit => CutOutOf(unit?.cardImageId ?? 0)),
        OnDemandType.ToSkillView => GetSkillViewPaths(),
        OnDemandType.ToLeagueStartMatching => [GetUnitCardTextureAssetPath(ed.currentLeagueTeamCharaDatas.FirstOrDefault())],
        OnDemandType.ToLeagueMatching => [GetUnitCardTextureAssetPath(ed.otherLeagueTeam?.teamCharacters?.FirstOrDefault())],
        _ => [],
    });

    private static int ImageOf(CharaData chara) => chara == null ? 0 : ed.GetUnit(chara.chara_id, BattleMode.Normal).cardImageId;

    private static string GetUnitCardTextureAssetPath(CharaData chara) => PictureOf(Card, ImageOf(chara));

    /// <summary>The same picture without its background.</summary>
    private static string CutOutOf(int imageId) => $"unit/home/{imageId}";

    private static string PictureOf(ResourceManager.TextureNamesType type, int id) => ResourceManager.instance.GetTextureAssetName(type, id).ToLowerInvariant();

    private static IEnumerable<string> GetStoryPaths(uint storyId) =>
        [$"story/mission_story_{storyId}.prefab", .. ResourceManager.instance.GetStoryTextrueList(storyId)?.Keys.AsEnumerable() ?? []];

    /// <summary>Returns the characters on the banners of all open draws.</summary>
    private static IEnumerable<uint> GetGashaCharas()
    {
        if (NetworkManager.instance.startUpData is not { } server) return [];
        var rare = server.m_gasha_rare.Values.Where(static draw => !ed.IsCloseDateTime(draw.ed_date) && IsDrawable(draw))
            .Select(static draw => draw.banner_chara_ids);
        var friends = server.m_gasha_friend.Values.Where(static draw => !ed.IsCloseDateTime(draw.ed_date)).Select(static draw => draw.banner_chara_ids);
        var tickets = ed.GetOpenTicketGasha().Select(static draw => draw.banner_chara_ids);
        return rare.Concat(friends).Concat(tickets).SelectMany(static ids => (ids ?? "").Split(','))
            .Select(static id => uint.TryParse(id, out uint chara) ? chara : 0).Where(static chara => chara != 0).Distinct();
    }

    private static bool IsDrawable(GashaRareData draw) => draw.gasha_rare_type switch
    {
        1 or 2 or 5 => true,
        3 => ed.isTutorialOpen,
        4 or 8 => ed.isPlayRareLimitGasha(draw),
        6 or 7 => ed.isPlayRareDayliyGasha(draw),
        _ => false,
    };

    /// <summary>Returns the bundles with these paths that the server lists.</summary>
    private static List<AssetBundleAssetData> GetAssetBundleAssetDatas(IEnumerable<string> paths)
    {
        var wanted = paths.ToHashSet();
        return NetworkManager.instance.asset_bundle_list?.FindAll(row => wanted.Contains(row.asset_path)) ?? [];
    }
}

[Offered]
public static partial class OnDemandManager
{
    /// <summary>The bundles that each page needs for the current selection.</summary>
    public static List<AssetBundleAssetData> GetAssetBundleDatas_ToHomeTop() => FindBundles(OnDemandType.ToHomeTop);
    public static List<AssetBundleAssetData> GetAssetBundleDatas_ToUnitDetail() => FindBundles(OnDemandType.ToUnitDetail);
    public static List<AssetBundleAssetData> GetAssetBundleDatas_ToMix() => FindBundles(OnDemandType.ToMix);
    public static List<AssetBundleAssetData> GetAssetBundleDatas_ToEvolve() => FindBundles(OnDemandType.ToEvolve);
    public static List<AssetBundleAssetData> GetAssetBundleDatas_ToExceed() => FindBundles(OnDemandType.ToExceed);
    public static List<AssetBundleAssetData> GetAssetBundleDatas_ToGashaTop() => FindBundles(OnDemandType.ToGashaTop);
    public static List<AssetBundleAssetData> GetAssetBundleDatas_ToGashaView() => FindBundles(OnDemandType.ToGashaView);
    public static List<AssetBundleAssetData> GetAssetBundleDatas_ToStory() => FindBundles(OnDemandType.ToStory);
    public static List<AssetBundleAssetData> GetAssetBundleDatas_ToBattle() => FindBundles(OnDemandType.ToBattle);
    public static List<AssetBundleAssetData> GetAssetBundleDatas_ToBattleResult() => FindBundles(OnDemandType.ToBattleResult);
    public static List<AssetBundleAssetData> GetAssetBundleDatas_ToSkillView() => FindBundles(OnDemandType.ToSkillView);
    public static List<AssetBundleAssetData> GetAssetBundleDatas_ToLeagueStartMatching() => FindBundles(OnDemandType.ToLeagueStartMatching);
    public static List<AssetBundleAssetData> GetAssetBundleDatas_ToLeagueMatching() => FindBundles(OnDemandType.ToLeagueMatching);

    /// <summary>The server's banners for each page.</summary>
    public static List<BannerData> GetBannerDatas_ToGashaBanner() => ed.GetDivisionBannsers(BannerType.GashaBanner);

    public static List<BannerData> GetBannerDatas_ToGashaTopBanner() => ed.GetDivisionBannsers(BannerType.GashaTopBanner);
    public static List<BannerData> GetBannerDatas_ToEventMissionBanner() => ed.GetDivisionBannsers(BannerType.EventMission);
    public static List<BannerData> GetBannerDatas_ToTowerBanner() => ed.GetDivisionBannsers(BannerType.TowerMission);
    public static List<BannerData> GetBannerDatas_ToLeagueBanner() => ed.GetDivisionBannsers(BannerType.League);
}
