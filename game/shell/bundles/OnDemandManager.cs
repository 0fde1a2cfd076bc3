using Net;
using static ResourceManager.TextureNamesType;
using static TransitMode;

/// <summary>Knows what a page shows that isn't on the device from the start, such as the pictures on cards.</summary>
public static partial class OnDemandManager
{
    public enum OnDemandType
    {
        None, ToHomeTop, ToUnitDetail, ToMix, ToEvolve, ToExceed, ToGlimmaxEvolve, ToRevertEvolve, ToGashaTop, ToGashaView, ToStory, ToBattle,
        ToBattleResult, ToSkillView, ToLeagueStartMatching, ToLeagueMatching, ToGashaBanner, ToGashaTopBanner, ToEventMissionBanner,
        ToTowerBanner, ToLeagueBanner,
    }

    private static List<AssetBundleAssetData> assetBundleDatas = [];
    private static Action postCallback;

    private static ExternalData ed => ExternalData.instance;

    /// <summary>What the page that was asked for last needs.</summary>
    public static List<AssetBundleAssetData> GetAssetBundleDatas() => assetBundleDatas;

    /// <summary>Leads on to that page.</summary>
    public static Action GetPostCallback() => postCallback;

    public static OnDemandType GetOnDemandType(TransitMode mode) => mode switch
    {
        Home_Home => OnDemandType.ToHomeTop,
        Title_UnitAlbum_Detail_Status or UnitDetail_Status or >= UnitDetail_Status_GetFirst and <= UnitDetail_Status_Gasha
            or UnitDetail_StatusPageJump or UnitDetail_Status_Gasha_Top => OnDemandType.ToUnitDetail,
        UnitDetail_Mix_UXView => OnDemandType.ToMix,
        UnitDetail_Evolve_UXView => OnDemandType.ToEvolve,
        UnitDetail_ExceedLimit_UXView => OnDemandType.ToExceed,
        UnitDetail_GlimmaxEvolve_UXView => OnDemandType.ToGlimmaxEvolve,
        UnitDetail_RevertEvolve_UXView => OnDemandType.ToRevertEvolve,
        _ => OnDemandType.None,
    };

    /// <summary>The page may need something first.</summary>
    public static bool IsOnDemand(TransitMode mode) => GetOnDemandType(mode) != OnDemandType.None;

    /// <summary>
    /// Calls through if all is there. Else calls pre within the call, so that the caller can lead to the download, and post when that has
    /// ended.
    /// </summary>
    public static void OnDemand(TransitMode mode, Action pre, Action post, Action through)
    {
        assetBundleDatas = FindBundles(GetOnDemandType(mode));
        if (ABRCache.IsAllCached(OnDemandProgress.Trim(assetBundleDatas)))
        {
            through?.Invoke();
            return;
        }
        postCallback = post;
        pre?.Invoke();
    }

    /// <summary>Fetches it while the page stays.</summary>
    public static void OnDemand(OnDemandType type, Action callback)
    {
        if (type == OnDemandType.ToUnitDetail) SystemOnDemand.instance.DownloadAssetBundle(FindBundles(type), callback);
        else callback?.Invoke();
    }

    // ---- what each page shows -----------------------------------------------------------------------------------

    private static List<AssetBundleAssetData> FindBundles(OnDemandType type) => GetAssetBundleAssetDatas(type switch
    {
        OnDemandType.ToHomeTop => ed.getCurrentTeamCharaDatas.Select(static chara => $"unit/home/{ImageOf(chara)}"),
        OnDemandType.ToUnitDetail => ed.selectCharaTexture != null ? [] : [CardOf(ed.getDatailCharaData)],
        OnDemandType.ToMix => [CardOf(ed.selectCharaData)],
        >= OnDemandType.ToEvolve and <= OnDemandType.ToRevertEvolve => [CardOf(ed.beforeAwakeCharaData), CardOf(ed.selectCharaData)],
        _ => [],
    });

    private static int ImageOf(CharaData chara) => chara == null ? 0 : ed.GetUnit(chara.chara_id, GameConfig.BattleMode.Normal).cardImageId;

    private static string CardOf(CharaData chara) => ResourceManager.instance.GetTextureAssetName(Card, ImageOf(chara)).ToLowerInvariant();

    /// <summary>Those that the server lists.</summary>
    private static List<AssetBundleAssetData> GetAssetBundleAssetDatas(IEnumerable<string> paths)
    {
        var wanted = paths.ToHashSet();
        return NetworkManager.instance.asset_bundle_list?.FindAll(row => wanted.Contains(row.asset_path)) ?? [];
    }
}
