using static TransitMode;

/// <summary>Loads what the game needs at the start, in eight steps. The number of the current step is shown, except to new players.</summary>
public partial class BootManager
{
    public enum BootProgress { Start, Startup, Manifest, AssetBundleList, Download, Dataload, Banner, Complete, Max }

    [Serializable]
    public class DataPageBootDownload
    {
        public UILabel progress;
        public UIProgressBar slider;
        public Indicator indicator;
    }

    private int bootProgress;

    public void SetBootProgress(int progress) => bootProgress = progress;

    public string GetBootProgressText() => $"{bootProgress + 1} / {(int)BootProgress.Max}";

    public sealed partial class PageBootDownload(BootManager mpb, Transform root) : PageBase(mpb, root)
    {
        private readonly BarProgress bar = new();
        private int shownProgress = -1;

        public override bool isOnTransitMode(TransitMode mode) => mode == Boot_Connecting;

        public override void Start()
        {
            base.Start();
            bool isStepShown = !isNewcomer;
            var page = bm.dataPageBootDownload;
            page.progress.sceneObject.SetActive(isStepShown);
            page.slider.sceneObject.SetActive(isStepShown);
            page.indicator.Init();
            Services.device.allowsSleep = false;
            ABRParams.criAudioParams = ["criaudio", ResourceManager.instance.GetVoiceAssetPath()];
            ChangePhase(phase == Phase.Startup ? Phase.StartupRetry : Phase.Startup);
        }

        public override void End()
        {
            base.End();
            Services.device.allowsSleep = true;
        }

        public override void Update()
        {
            base.Update();
            if (!isOn || isTweenActive) return;
            ShowProgress();
            UpdatePhase();
        }

        private void ShowProgress()
        {
            SetProgress(bm.bootProgress, (int)BootProgress.Complete);
            if (shownProgress == bm.bootProgress) return;
            shownProgress = bm.bootProgress;
            SetProgressText(bm.GetBootProgressText());
        }

        public void SetProgress(int current, int max) => bm.dataPageBootDownload.slider.value = bar.Follow(current, max);

        public void SetProgressText(string text) => bm.dataPageBootDownload.progress.text = text;
    }
}
