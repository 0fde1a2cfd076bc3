public partial class BootManager
{
    /// <summary>Loads the server's catalogue, and then both lists of bundles at the same time.</summary>
    public sealed partial class PageBootDownload
    {
        /// <summary>How often loading a list is repeated before the player is asked.</summary>
        private const int LOAD_ASSETBUNDLELIST_ERROR_RETRY_COUNT = 3;

        private readonly BundleList[] lists = BundleList.MakeBoth(GameConfig.ASSET_BUNDLE_FIRST_DATA_LOCAL_SAVE_KEY,
            GameConfig.ASSET_BUNDLE_DATA_LOCAL_SAVE_KEY);

        private static ABRManager abrm => ABRManager.instance;

        private void LoadAssetBundleParam()
        {
            ABRManager.DeleteAllCaches();
            abrm.UnloadAssetBundleParam();
            bm.StartRoutine(abrm.LoadAssetBundleParam(() => ChangePhase(Phase.AssetBundleList), () => ChangePhase(Phase.NetworkError, Phase.Manifest)));
        }

        private void ForgetLists()
        {
            foreach (var list in lists) list.Forget();
        }

        private void LoadAssetBundleLists()
        {
            foreach (var list in lists)
            {
                if (!list.isLoaded) LoadAssetBundleList(list, 0);
            }
            CheckAssetBundleLists();
        }

        private void LoadAssetBundleList(BundleList list, int failures) => bm.StartRoutine(list.Load(isThere =>
        {
            if (!isThere && failures < LOAD_ASSETBUNDLELIST_ERROR_RETRY_COUNT) bm.StartRoutine(WaitFrame(() => LoadAssetBundleList(list, failures + 1)));
            else if (isThere || list.TakeCopy()) CheckAssetBundleLists();
            else ChangePhase(Phase.NetworkError, Phase.AssetBundleList);
        }));

        /// <summary>
        /// Continues when both lists are loaded. The second one may arrive while an error message is still open, so the phase is checked, too.
        /// </summary>
        private void CheckAssetBundleLists()
        {
            if (phase == Phase.AssetBundleList && Array.TrueForAll(lists, static list => list.isLoaded)) ChangePhase(Phase.CheckCache);
        }

        private static System.Collections.IEnumerator WaitFrame(Action action)
        {
            yield return null;
            action();
        }

        // ---- needed bundles -----------------------------------------------------------------------------------------

        /// <summary>Removes the pictures that only the download page shows.</summary>
        private static List<AssetBundleAssetData> TrimAssetBundle(List<AssetBundleAssetData> rows) =>
            rows.FindAll(static row => !Array.Exists(ABRParams.trimFirstCacheParams, words => ABRManager.IsContainedAssetBundlePath(row.asset_path, words)));
    }
}
