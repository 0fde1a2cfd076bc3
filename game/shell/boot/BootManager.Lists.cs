using static GameConfig;

public partial class BootManager
{
    /// <summary>What the server has: the catalogue, and then the two lists of bundles side by side.</summary>
    public sealed partial class PageBootDownload
    {
        /// <summary>How often a list is tried again before the player is asked.</summary>
        private const int LOAD_ASSETBUNDLELIST_ERROR_RETRY_COUNT = 3;

        /// <summary>A list on its way, with the copy that players without a server have of it.</summary>
        private sealed record BundleList(string path, Func<string> key, Action<List<AssetBundleAssetData>> take)
        {
            public bool isLoaded;
            public int failures;
        }

        private readonly BundleList[] lists =
        [
            new(ASSET_BUNDLE_FIRST_DATA_PATH, static () => ed.GetABListFirstSaveKey(), static rows => ExternalData.nm.SetAssetConvertDataFirst(TrimSwitchableAssetBundle(rows))),
            new(ASSET_BUNDLE_DATA_PATH, static () => ed.GetABListSaveKey(), static rows => ExternalData.nm.SetAssetConvertData(rows)),
        ];

        private static ABRManager abrm => ABRManager.instance;

        private void LoadAssetBundleParam()
        {
            ABRManager.DeleteAllCaches();
            abrm.UnloadAssetBundleParam();
            bm.StartRoutine(abrm.LoadAssetBundleParam(() => ChangePhase(Phase.AssetBundleList), () => ChangePhase(Phase.NetworkError, Phase.Manifest)));
        }

        private void ForgetLists()
        {
            foreach (var list in lists) (list.isLoaded, list.failures) = (false, 0);
        }

        private void LoadAssetBundleLists()
        {
            foreach (var list in lists)
            {
                if (!list.isLoaded) Load(list);
            }
        }

        private void Load(BundleList list)
        {
            string path = string.Format(list.path, ed.languageName);
            bm.StartRoutine(abrm.LoadObfuscatedTextCoroutine(path, Path.GetFileName(path), true, false, false, text =>
            {
                if (Take(list, text)) Preferences.Set(list.key(), text);
                else Retry(list);
            }, _ => Retry(list)));
        }

        private void Retry(BundleList list)
        {
            if (++list.failures <= LOAD_ASSETBUNDLELIST_ERROR_RETRY_COUNT) bm.StartRoutine(WaitFrame(() => Load(list)));
            else if (!ed.IsLocalPlayMode || !Take(list, Preferences.GetText(list.key())))
            {
                list.failures = 0;
                ChangePhase(Phase.NetworkError, Phase.AssetBundleList);
            }
        }

        private bool Take(BundleList list, string text)
        {
            if (list.isLoaded) return true;
            var rows = string.IsNullOrEmpty(text) ? null : Json.ReadOrDefault<List<AssetBundleAssetData>>(text);
            if (rows == null) return false;
            list.take(rows);
            (list.isLoaded, list.failures) = (true, 0);
            if (Array.TrueForAll(lists, static each => each.isLoaded)) ChangePhase(Phase.CheckCache);
            return true;
        }

        private static System.Collections.IEnumerator WaitFrame(Action action)
        {
            yield return null;
            action();
        }

        // ---- what of the lists counts here --------------------------------------------------------------------------

        /// <summary>Without the sounds of voices that the player doesn't hear.</summary>
        private static List<AssetBundleAssetData> TrimSwitchableAssetBundle(List<AssetBundleAssetData> rows) =>
            rows.FindAll(static row => !IsSwitchableAssets(row.asset_path));

        private static bool IsSwitchableAssets(string path) =>
            path.Contains("criaudio") && !ABRManager.IsContainedAssetBundlePath(path, ABRParams.criAudioParams);

        /// <summary>Without the pictures that only the download shows.</summary>
        private static List<AssetBundleAssetData> TrimAssetBundle(List<AssetBundleAssetData> rows) =>
            rows.FindAll(static row => !Array.Exists(ABRParams.trimFirstCacheParams, words => ABRManager.IsContainedAssetBundlePath(row.asset_path, words)));
    }
}
