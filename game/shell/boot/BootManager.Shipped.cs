public partial class BootManager
{
    /// <summary>
    /// Until their first battle, new players use the bundles that are shipped with the program, so that they don't have to wait for a download.
    /// </summary>
    public sealed partial class PageBootDownload
    {
        private static InAppGameManager shipped => InAppGameManager.instance;

        /// <summary>Whether the player hasn't finished the first battle yet, or has declined the download after it.</summary>
        private static bool isNewcomer => ed.userInfo.playerData is not { first_play_flag: true } || ed.IsBootReloadInAppResource;

        private void LoadInAppGameManifest()
        {
            ABRManager.DeleteAllCaches();
            abrm.UnloadAssetBundleParam();
            ed.IsReloadAssetBundleFirst = true;
            bm.StartRoutine(shipped.LoadCRCList(() => ChangePhase(Phase.InAppGameAssetBundleList)));
        }

        /// <summary>If the program was shipped without bundles, they are loaded from the server.</summary>
        private void LoadInAppGameAssetBundleList() => bm.StartRoutine(shipped.LoadAssetBundleList(bundles =>
        {
            ExternalData.nm.SetAssetConvertDataFirst(bundles);
            ChangePhase(bundles.Count == 0 ? Phase.Manifest : Phase.InAppGameLoadResources);
        }));

        private void LoadInAppGameResource() => bm.StartRoutine(shipped.LoadLocalDataList(() => ChangePhase(Phase.InAppGameDataloadList)));
    }
}
