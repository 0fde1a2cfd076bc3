using System.Collections;
using static TransitMode;

/// <summary>The pages that lie over every scene: bars, and one window at a time.</summary>
public partial class CommonPageManager : ManagerPageBase
{
    public DataPageCommon dataPageCommon = new();
    public Transform rootPageIn, rootPageDialogWindow, rootPageConnecting;
    public CommonDialogBase dialog;

    private sealed class Page(ManagerPageBase manager, Transform root, Predicate<TransitMode> isOwn) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => isOwn(mode);
        public override void Start() { }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParent();
    }

    protected override IEnumerator OnStartRoutine()
    {
        pages.AddPage(new Page(this, rootPageIn, static mode => mode != Common_Out));
        pages.AddPage(new Page(this, rootPageDialogWindow, static mode => mode is Common_DialogWindow or Common_ConfirmDialogWindow or Common_NetworkError));
        pages.AddPage(new Page(this, rootPageConnecting, static mode => mode == Common_Connecting));
        dataPageCommon.transitMask.enabled = dataPageCommon.systemMask.enabled = dataPageCommon.maskSprite.enabled = false;
        TransitPage(Common_In);
        isReady = sm.isCommonPage = true;
        yield break;
    }

    /// <summary>Goes to a mode. A callback is what the page for a lost connection repeats.</summary>
    public void NextPage(TransitMode mode, Action retryCallback) => TransitPage(mode);
}
