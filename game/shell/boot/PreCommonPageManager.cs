using System.Collections;
using static TransitMode;

/// <summary>The windows of the boot, until the general overlay exists. Only one is open at a time.</summary>
public partial class PreCommonPageManager : ManagerPageBase
{
    [Serializable]
    public class DataPageCommon
    {
        /// <summary>Blocks touches on everything below a window.</summary>
        public BoxCollider systemMask;
    }

    [Serializable]
    public class DataPageDialogWindow : CommonDialogSetting
    {
        protected override string GetLanguageDataCommonButtonYes() => ed.GetLanguageData("boot_yes");
    }

    [Serializable]
    public class DataPageNetworkError : DataPageDialogWindow
    {
        [NotKept] public Action retryCallback;
    }

    public DataPageDialogWindow dataPageDialogWindow;
    public DataPageNetworkError dataPageNetworkError;
    public DataPageCommon dataPageCommon;
    public Transform rootPageNetworkError, rootPageDialogWindow;

    public PageDialogWindow pageDialogWindow { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParent();
    }

    protected override IEnumerator OnStartRoutine()
    {
        dataPageCommon.systemMask.enabled = false;
        pages.AddPage(pageNetworkError = new PageNetworkError(this, rootPageNetworkError));
        pages.AddPage(pageDialogWindow = new PageDialogWindow(this, rootPageDialogWindow));
        TransitPage(PreCommon_None);
        sm.isPreCommonPage = isReady = true;
        yield break;
    }

    public void NextPage(TransitMode mode, Action retryCallback)
    {
        dataPageNetworkError.retryCallback = retryCallback ?? dataPageNetworkError.retryCallback;
        TransitPage(mode);
    }

    public void OpenNone() => TransitPage(PreCommon_None);

    /// <summary>The page stays open until the callback closes it.</summary>
    public void OnClickErrorWindow()
    {
        if (dataPageNetworkError.retryCallback is { } retry) retry();
        else OpenNone();
    }

    public void OnClickDialogYes() => dataPageDialogWindow.yesCallback?.Invoke(OpenNone);

    public void OnClickDialogNo() => dataPageDialogWindow.noCallback?.Invoke(OpenNone);

    /// <summary>While a window is open, nothing below it can be touched.</summary>
    public abstract class Window(PreCommonPageManager mpb, Transform root, TransitMode own) : PageBase(mpb, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == own;

        public override void Start()
        {
            base.Start();
            pcpm.dataPageCommon.systemMask.enabled = true;
        }

        public override void End()
        {
            base.End();
            pcpm.dataPageCommon.systemMask.enabled = false;
        }
    }
}

[Offered]
public partial class PreCommonPageManager
{
    public PageNetworkError pageNetworkError { get; private set; }
}
