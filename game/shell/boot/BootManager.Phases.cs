using System.Collections;
using static TransitMode;

public partial class BootManager
{
    /// <summary>Runs the phases one after the other. If one fails, the error page opens, and its button continues from there.</summary>
    public sealed partial class PageBootDownload
    {
        public enum Phase
        {
            Idle, Startup, StartupRetry, Manifest, AssetBundleList, InAppGameManifest, InAppGameAssetBundleList, InAppGameLoadResources,
            LoadLocalResources, InAppGameDataloadList, CheckCache, Download, DataloadList, Dataload, Banner, BannerRetry, NetworkError, Complete,
        }

        private Phase phase, returnPhase;
        private bool isBannerDone, isBannerLost;

        public void ChangePhase(Phase next)
        {
            if (next == phase) return;
            phase = next;
            if (StepOf(next) is { } step) bm.SetBootProgress((int)step);
            Enter(next);
        }

        /// <param name="returnPhase">The phase to continue with when the error page is closed.</param>
        public void ChangePhase(Phase next, Phase returnPhase)
        {
            if (next == phase) return;
            this.returnPhase = returnPhase;
            ChangePhase(next);
        }

        public void ReturnPhase()
        {
            var next = returnPhase;
            returnPhase = Phase.Idle;
            if (next != Phase.Idle) ChangePhase(next);
        }

        /// <summary>Returns the step that the player sees. Null if the phase doesn't change it.</summary>
        private static BootProgress? StepOf(Phase phase) => phase switch
        {
            Phase.Startup => BootProgress.Startup,
            Phase.Manifest or Phase.InAppGameManifest => BootProgress.Manifest,
            Phase.AssetBundleList or Phase.InAppGameAssetBundleList => BootProgress.AssetBundleList,
            Phase.Download => BootProgress.Download,
            Phase.Dataload => BootProgress.Dataload,
            Phase.Banner => BootProgress.Banner,
            Phase.Complete => BootProgress.Complete,
            _ => null,
        };

        private void Enter(Phase phase)
        {
            switch (phase)
            {
                case Phase.Startup: Startup(); break;
                case Phase.StartupRetry: ChangePhase(Phase.Startup); break;
                case Phase.Manifest: LoadAssetBundleParam(); break;
                case Phase.AssetBundleList: LoadAssetBundleLists(); break;
                case Phase.InAppGameManifest: LoadInAppGameManifest(); break;
                case Phase.InAppGameAssetBundleList: LoadInAppGameAssetBundleList(); break;
                case Phase.InAppGameLoadResources: LoadInAppGameResource(); break;
                case Phase.CheckCache: CheckCache(); break;
                case Phase.DataloadList or Phase.InAppGameDataloadList: bm.StartRoutine(DataloadListTask()); break;
                case Phase.Dataload: LoadAssetBundle(); break;
                case Phase.LoadLocalResources: bm.StartRoutine(LoadResourcesFromLocal(() => ChangePhase(Phase.Banner))); break;
                case Phase.BannerRetry: RetryBannerDownload(); break;
                case Phase.NetworkError: ABRBase.OpenNetworkError(); break;
                case Phase.Complete: Complete(); break;
            }
        }

        /// <summary>Checks whether a phase has ended that doesn't end with a callback.</summary>
        private void UpdatePhase()
        {
            switch (phase)
            {
                case Phase.Download when cache.Update(): ChangePhase(Phase.DataloadList); break;
                case Phase.Dataload when load.Update(): ChangePhase(Phase.LoadLocalResources); break;
                case Phase.Banner: UpdateBannerDownload(); break;
                case Phase.NetworkError when !ABRBase.IsOpenedNetworkError(): ReturnPhase(); break;
            }
        }

        /// <summary>If the server refuses the start, another page opens, whose button continues.</summary>
        private void Startup() => ExternalData.nm.StartUp(answer =>
        {
            if (NetworkManager.IsStartUpConflictResponseOk((StatusCode)answer.status_code)) StartedUp();
        }, _ =>
        {
            if (ed.IsLocalPlayMode) StartedUp();
            else ChangePhase(Phase.NetworkError, Phase.Startup);
        });

        private void StartedUp()
        {
            StartDownloadBanner();
            ForgetLists();
            ChangePhase(isNewcomer ? Phase.InAppGameManifest : Phase.Manifest);
        }

        /// <summary>The banners are downloaded while the other phases run. If one is missing, the error is only shown after all other phases.</summary>
        private void StartDownloadBanner()
        {
            isBannerDone = isBannerLost = false;
            BannerDownloader.instance.LoadAllTitleBanners(() => isBannerDone = true, () => isBannerLost = true);
        }

        private void UpdateBannerDownload()
        {
            if (isBannerDone) ChangePhase(Phase.Complete);
            else if (isBannerLost) ChangePhase(Phase.NetworkError, Phase.BannerRetry);
        }

        private void RetryBannerDownload()
        {
            isBannerLost = false;
            BannerDownloader.instance.RetryDownload(0);
            ChangePhase(Phase.Banner);
        }

        private void Complete()
        {
            AssetBundleCaching.SaveCacheList(true);
            AssetBundleCaching.DeleteUnusedCache();
            var project = ProjectManager.Create();
            project.DestroyPreCommonManager();
            project.CreateCommonManager();
            if (cm.CommonLayer != null) cm.CommonLayer.SetActive(false); // the bars belong to later scenes
            ed.IsBootReloadInAppResource = false;
            project.CreateWebviewManager();
            project.CreateSystemTextManager();
            project.CreatePurchaseManager();
            project.CreateDebugButton();
            project.CreateTutorialManager();
            project.CreateServices();
            sm.Go(Notes_Top);
            ChangePhase(Phase.Idle);
        }
    }
}
