using static TransitMode;

/// <summary>The sign that a request is running, and the page that offers to repeat it.</summary>
public partial class CommonPageManager
{
    public Transform rootPageConnecting, rootPageNetworkError;

    public DataCommonPageConnecting dataCommonPageConnecting = new();
    public CommonDialogSetting dataPageNetworkError = new();

    public CommonPageConnecting pageConnecting { get; private set; }
    public PageNetworkError pageNetworkError { get; private set; }

    [Serializable]
    public sealed class DataCommonPageConnecting
    {
        public Indicator indicator;
        public UIProgressBar slider;
    }

    private void AddConnectingPages()
    {
        pages.AddPage(pageConnecting = new(this, rootPageConnecting));
        pages.AddPage(pageNetworkError = new(this, rootPageNetworkError));
    }

    public sealed class CommonPageConnecting(CommonPageManager manager, Transform root) : PageBase(manager, root)
    {
        private const float Share = 0.1f;

        public struct ProgressResult
        {
            public int current, max;
        }

        private Func<ProgressResult> progressRequest, progressCallback;
        private float shown;

        private UIProgressBar slider => manager.dataCommonPageConnecting.slider;

        /// <summary>The callback is used when the page opens the next time.</summary>
        public void SetProgressCallback(Func<ProgressResult> callback) => progressRequest = callback;

        public void Open() => manager.TransitPage(Common_Connecting);

        public void Close() => manager.TransitPage(Common_In);

        public override bool isOnTransitMode(TransitMode mode) => mode == Common_Connecting;

        public override void Start()
        {
            (progressCallback, progressRequest, shown) = (progressRequest, null, 0);
            slider.sceneObject.SetActive(progressCallback != null);
            slider.value = 0;
        }

        public override void End()
        {
            progressCallback = null;
            slider.sceneObject.SetActive(false);
        }

        public override void Update()
        {
            base.Update();
            if (isOnChanged && isOn) manager.dataCommonPageConnecting.indicator.Init();
            if (progressCallback != null) ShowProgress(progressCallback());
        }

        /// <summary>The bar moves gradually, but is full immediately when everything is done.</summary>
        private void ShowProgress(ProgressResult progress)
        {
            float target = Math.Clamp(progress.max < 1 ? progress.current : (float)progress.current / progress.max, 0, 1);
            shown = progress.current >= progress.max ? target : shown + (target - shown) * Share;
            slider.value = shown;
        }
    }

    /// <summary>Opens when the connection is lost.</summary>
    public sealed class PageNetworkError(CommonPageManager manager, Transform root) : PageBase(manager, root)
    {
        private const int Megabyte = 1 << 20;

        private Action retryCallback;
        private bool hasRetried, isLeaving;

        /// <summary>Requests and downloads are lost together, so one press repeats everything that has been lost since the last press.</summary>
        public void Open(Action retryCallback)
        {
            this.retryCallback += retryCallback;
            manager.TransitPage(Common_NetworkError);
        }

        public override bool isOnTransitMode(TransitMode mode) => mode == Common_NetworkError;

        public override void Start()
        {
            base.Start();
            isLeaving = false;
            var dialog = manager.dataPageNetworkError;
            dialog.SetNoButton(hasRetried);
            if (dialog.window == null) dialog.CreateWindow(activateRoot.transform, OnClickErrorWindow, AskToLeave);
            var (header, body) = GetTexts();
            if (hasRetried) dialog.SetState(header, body, ed.GetLanguageData("system_936"), ed.GetLanguageData("connection_leave"), null, null, false);
            else dialog.SetState(header, body, "", null, false);
            AssetBundleCaching.errorCode = AssetBundleCaching.ErrorCode.None;
            dialog.UpdateUI();
            manager.dataPageCommon.SystemColliderEnable(true);
            backKey = hasRetried ? _ => AskToLeave() : _ => OnClickErrorWindow();
        }

        private static (string header, string body) GetTexts()
        {
            if (AssetBundleCaching.errorCode != AssetBundleCaching.ErrorCode.NoSpace)
                return nm.lossText is { } told ? (told.header, told.body) : (ed.GetLanguageData("system_99"), ed.GetLanguageData("system_64"));
            int size = AssetBundleCaching.instance.GetInstallSize() / Megabyte;
            return (ed.GetLanguageData("ui_title_0073"), ed.GetLanguageData("ui_title_0074", size, Folders.downloads));
        }

        /// <summary>
        /// Going back closes all windows, and the sign of another request may be open by then. This page opens again while a request has to be repeated.
        /// </summary>
        public override void Update()
        {
            base.Update();
            if (isLeaving && sm.isTransitMaskCollider) return;
            if (retryCallback != null && manager.transitMode is (Transit_NONE or Common_In or Common_Out or Common_Connecting)) manager.TransitPage(Common_NetworkError);
        }

        public override void End()
        {
            base.End();
            bool isExplaining = TutorialManager.isInstance && tutorial.IsOpenDescriptionPage();
            if (!isExplaining) manager.dataPageCommon.SystemColliderEnable(false);
        }

        /// <summary>Each press repeats the requests only once, even if this page isn't replaced by the sign of the new ones.</summary>
        private void OnClickErrorWindow()
        {
            if (manager.transitMode != Common_NetworkError) return;
            var retry = retryCallback;
            (retryCallback, hasRetried) = (null, true);
            manager.TransitPage(sm.isConnectOpen ? Common_Connecting : retry == null ? Common_Out : Common_In);
            retry?.Invoke();
        }

        /// <summary>Called when the server has answered, so that the next loss counts as the first one.</summary>
        public void ForgetRetry() => hasRetried &= retryCallback != null;

        /// <summary>
        /// Offers to restart the game, because the server may stay unreachable. If another transition is waiting for the lost request, the player can't leave,
        /// but can still retry.
        /// </summary>
        private void AskToLeave() => cm.OpenCommonDialog(CommonManager.CommonDialogType.ConnectionLeft, close =>
        {
            isLeaving = true;
            close();
            sm.Go(Boot_Top);
        }, static close => close());
    }
}
