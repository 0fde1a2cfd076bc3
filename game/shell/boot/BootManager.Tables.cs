using System.Collections;
using static LanguageStringParams;

public partial class BootManager
{
    /// <summary>Downloads the first bundles, and loads their tables and the fonts.</summary>
    public sealed partial class PageBootDownload
    {
        /// <summary>The maximum time per frame, in seconds.</summary>
        private const double DATALOAD_LIST_TASK_PROC_TIME = 0.02;

        private readonly ABRCache cache = new();
        private readonly ABRLoad load = new();
        private readonly List<LoadParam> loadParams = [];

        private static List<AssetBundleAssetData> assetBundleList => ExternalData.nm.asset_bundle_list_first;

        private void CheckCache()
        {
            var wanted = TrimAssetBundle(assetBundleList);
            bm.StartRoutine(ABRCache.IsAllCachedCoroutine(wanted, isAllCached =>
            {
                if (isAllCached) ChangePhase(Phase.DataloadList);
                else cache.Cache(wanted, hasDownloads => ChangePhase(hasDownloads ? Phase.Download : Phase.DataloadList));
            }));
        }

        private IEnumerator DataloadListTask()
        {
            loadParams.Clear();
            double end = Time.realNow + DATALOAD_LIST_TASK_PROC_TIME;
            foreach (var bundle in assetBundleList)
            {
                if (MasterKind.Find(MasterKind.First, bundle.asset_path, ed.languageName) is { } kind) loadParams.Add(new LoadParam(bundle, kind.callback));
                else if (Time.realNow > end)
                {
                    yield return null;
                    end = Time.realNow + DATALOAD_LIST_TASK_PROC_TIME;
                }
            }
            ChangePhase(Phase.Dataload);
        }

        private void LoadAssetBundle()
        {
            ExternalData.rm.ResetTextImageList();
            load.Load(loadParams);
        }

        /// <summary>Languages without their own fonts use the standard ones.</summary>
        private static IEnumerator LoadResourcesFromLocal(Action finished)
        {
            yield return null;
            ed.SetLanguageFont(Assets.LoadIfThere<UIFont>(GetMainFontPath((LANGUAGE)ed.language)));
            ed.SetLanguageSubFont(Assets.LoadIfThere<UIFont>(GetSubFontPath((LANGUAGE)ed.language)));
            finished();
        }

        public static string GetMainFontPath(LANGUAGE language) => language switch
        {
            LANGUAGE.ja or LANGUAGE.en => $"Font/{language}/FontMain/FOT-MatisseProN-EB-{language}",
            LANGUAGE.ko => $"Font/{language}/FontMain/FOTK-YDParansaeM",
            _ => "",
        };

        public static string GetSubFontPath(LANGUAGE language) => language switch
        {
            LANGUAGE.ja or LANGUAGE.en => $"Font/{language}/FontSub/FOT-ReggaeStd-B-{language}",
            LANGUAGE.ko => $"Font/{language}/FontSub/FOTK-YDHopeM",
            _ => "",
        };
    }
}
