using System.Collections;
using static TransitMode;

public partial class BootManager
{
    /// <summary>One thing after the other. What fails shows the page for errors, whose button goes on from there.</summary>
    public sealed partial class PageBootDownload
    {
        public enum Phase
        {
            Idle, Startup, StartupRetry, Manifest, AssetBundleList, InAppGameManifest, InAppGameAssetBundleList, InAppGameLoadResources,
            LoadLocalResources, InAppGameDataloadList, CheckCache, Download, DataloadList, Dataload, Banner, BannerRetry, NetworkError, Complete,
        }

        private Phase phase;

        public void ChangePhase(Phase next)
        {
            if (next == phase) return;
            phase = next;
            if (StepOf(next) is { } step) bm.SetBootProgress((int)step);
            switch (next)
            {
                case Phase.Startup: Startup(); break;
                case Phase.StartupRetry: ChangePhase(Phase.Startup); break;
                case Phase.Dataload: bm.StartRoutine(LoadTables()); break;
                case Phase.Complete: Complete(); break;
            }
        }

        private static BootProgress? StepOf(Phase phase) => phase switch
        {
            Phase.Startup => BootProgress.Startup,
            Phase.Dataload => BootProgress.Dataload,
            Phase.Complete => BootProgress.Complete,
            _ => null,
        };

        private void UpdatePhase() { }

        private void Startup() => ExternalData.nm.StartUp(answer =>
        {
            if (answer.status_code == (int)StatusCode.OK) ChangePhase(Phase.Dataload);
        }, _ => OpenNetworkError(Phase.Startup));

        private void OpenNetworkError(Phase returnPhase)
        {
            ChangePhase(Phase.NetworkError);
            pcm.OpenNetwokError(0, () =>
            {
                pcm.CloseNetwokError();
                ChangePhase(returnPhase);
            });
        }

        private IEnumerator LoadTables()
        {
            yield return MasterLoader.Load(MasterKind.First);
            ChangePhase(Phase.Complete);
        }

        private void Complete()
        {
            var project = ProjectManager.Create();
            project.DestroyPreCommonManager();
            project.CreateCommonManager();
            project.CreateWebviewManager();
            project.CreateSystemTextManager();
            project.CreatePurchaseManager();
            project.CreateTutorialManager();
            sm.LoadScene(SceneList.SceneNotes, Notes_Top, false, false, null);
            ChangePhase(Phase.Idle);
        }
    }
}
