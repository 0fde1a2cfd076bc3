using static TransitMode;

/// <summary>Handles the back key, and buttons that do the same. It closes the top window, or goes back.</summary>
public partial class SceneManager
{
    private Action<Action> backKeyWindowCallback;

    /// <summary>Whether a window or page has its own action for the back key.</summary>
    public bool IsExistBackKeyCallback() => FindBackKey() != null;

    public void UseBackKeyCallback() => FindBackKey()?.Invoke(CommonManager.isInstance ? cm.CloseDialog : null);

    public void ClearBackKeyCallback() => backKeyWindowCallback = null;

    private Action<Action> FindBackKey() => backKeyWindowCallback
        ?? FromTop().Where(static layer => layer != null).Select(static layer => layer.pages.FindBackKey(layer.transitMode))
            .FirstOrDefault(static answer => answer != null);

    /// <summary>The overlays with windows, from top to bottom, and the scene below them.</summary>
    private IEnumerable<ManagerPageBase> FromTop() =>
    [
        WebviewPageManager.instance, TutorialManager.isInstance ? TutorialManager.instance.tpm : null,
        CommonManager.isInstance ? cm.pageManager : null, PreCommonManager.isInstance ? PreCommonManager.instance.pageManager : null, GetNowSceneCache(),
    ];

    public void BackAction()
    {
        if (ed.isLeagueMatchingMask || ed.transitParam == null || isCovered || isConnectOpen || isTransitBackButton
            || ed.isLocationMovePositionUnitIconBase || ed.isMatched || TtPResourceManager.isInstance && TtPResourceManager.instance.IsLoading) return;
        if (IsExistBackKeyCallback()) UseBackKeyCallback();
        else if (GetNowSceneCache() is var scene && scene != null && !scene.TakesBackKey()
            && !ed.isTutorialOpen && IsAndroidBackKey && IsAndroidBackKeyTransitMode) Leave();
    }

    /// <summary>Called by a button that replaces the device's own key.</summary>
    public void AndroidBackKeyAction() => BackAction();

    /// <summary>Whether the scene is covered. Questions are above the cover, so the back key works while one is open.</summary>
    private static bool isCovered => CommonManager.isInstance && cm.systemFadeSprite != null && cm.systemFadeSprite.color.a != 0 && !cm.isOpenCommonDialogOpen;

    /// <summary>Whether the back key works in this scene.</summary>
    private static bool IsAndroidBackKey => !PageBook.Of(ed.transitParam.scene).refusesBackKey;

    /// <summary>Whether the back key works on this page.</summary>
    private static bool IsAndroidBackKeyTransitMode => !PageBook.Of((TransitMode)ed.transitParamTo).refusesBackKey;

    private void Leave()
    {
        Play(SE_Type.SE_CANCEL_AUDIO);
        var page = (TransitMode)ed.transitParamTo;
        if (AsksToLeave()) return; // asks immediately, so that the next press answers the question
        if (HeadingOf(ed.transitParam) is { } heading) Go(heading.transitParam, isBack: true, leavesRoom: IsMultPlayStandBy(page));
        else GoBack();
    }
}

[Offered]
public partial class SceneManager
{
    /// <summary>For callers without a page: sets the action of the back key until it is cleared. It receives the action that closes the window.</summary>
    public void SetBackKeyCallback(Action<Action> _callback) => backKeyWindowCallback = _callback;

    public void SetBackKeyCallback(Action _callback) => backKeyWindowCallback = _ => _callback();

    /// <summary>Closes the window that shows received items. Returns false if it isn't open.</summary>
    public bool CloseDialog()
    {
        if (ed.transitParam == null || !CommonManager.isInstance || cm.pageManager == null || cm.pageManager.transitMode != Common_PaymentItem) return false;
        cm.pageManager.OnClickPaymentItemOk();
        return true;
    }
}
