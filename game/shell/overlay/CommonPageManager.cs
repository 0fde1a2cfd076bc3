using System.Collections;
using static TransitMode;

/// <summary>The pages that lie over every scene: bars, and one window at a time.</summary>
public partial class CommonPageManager : ManagerPageBase
{
    public DataPageCommon dataPageCommon = new();
    public Transform rootPageIn;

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
        AddConnectingPages();
        AddDialogPages();
        AddAgreementPages();
        dataPageCommon.transitMask.enabled = dataPageCommon.systemMask.enabled = dataPageCommon.maskSprite.enabled = false;
        TransitPage(Common_In);
        isReady = sm.isCommonPage = true;
        yield break;
    }

    /// <summary>Goes to a mode. A callback is what the page for a lost connection repeats.</summary>
    public void NextPage(TransitMode mode, Action retryCallback)
    {
        if (retryCallback != null) pageNetworkError.Open(retryCallback);
        TransitPage(mode);
    }
}
