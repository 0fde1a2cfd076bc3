using System.Collections;
using static ABRParams;
using static CommonManager;

/// <summary>Players who have finished the first lessons can open the album without signing in. Only the data that the album needs is loaded.</summary>
public partial class TitleManager
{
    private static readonly string[][] charaBookCacheParams = [["iconlist/iconlist"], ["uxsprite/system"], ["thumbnaillist"], ["battleatlas"]];

    private static readonly MasterKind[] BookTables = Array.FindAll(MasterKind.Main, static kind => Array.IndexOf(
    [
        unitListBinParams, unitLeagueListBinParams, unitTypeListBinParams, evolutionAbilityTableParams, skillListBinParams,
        abilitySkillListBinParams, buddySkillListBinParams,
        connectSkillBinParams, fieldSkillListBinParams, passiveSkillListBinParams, circleDataBinParams, ttpDataListParams,
        nguiEffectListParams, trimmingCardListParams,
        cardImageListParams, iconImageListParams, mapObjListParams, thumbnailImageListParams,
        fileListUnitAnimationParams, fileListBgParams, fileListCutinParams, fileListEffectParams, fileListGimmickParams,
        fileListUnitSpriteParams, fileListUnitTexturesParams,
    ], kind.words) >= 0);

    public SceneObject albumButton;

    private static bool IsValidTitleCharaBook => ed.isFinishedTutorial && ed.userInfo.playerData?.u_chara_book is { Count: > 0 };

    public void OnClickTitleUnitAlbumButton()
    {
        if (!isLeaving) nm.CharaBook(_ =>
        {
            if (isLeaving) return; // the player has already left
            if (IsValidTitleCharaBook) StartRoutine(LoadCharaBookResourcesCoroutine());
            else cm.OpenConfirmDialog(ConfirmDialogType.TutorialNotFinished, static close => close());
        });
    }

    private IEnumerator LoadCharaBookResourcesCoroutine()
    {
        isLeaving = true;
        cm.ConnectOpen();
        yield return CacheCharaBookResources();
        yield return MasterLoader.Load(BookTables);
        cm.ConnectClose();
        sm.Go(TransitMode.Title_UnitAlbum_Top);
    }

    private static IEnumerator CacheCharaBookResources()
    {
        var pictures = new ABRCache();
        pictures.Cache(CreateCacheTUAResourceList(), null);
        while (!pictures.Update()) yield return null;
    }

    private static List<AssetBundleAssetData> CreateCacheTUAResourceList() => nm.asset_bundle_list?.FindAll(static bundle =>
        Array.Exists(charaBookCacheParams, words => ABRManager.IsContainedAssetBundlePath(bundle.asset_path, words))) ?? [];
}
