using static SceneList;
using static TransitMode;

/// <summary>The back key, and whatever button does the same.</summary>
public partial class SceneManager
{
    private Action<Action> backKeyWindowCallback;

    /// <summary>While a window is open, the back key is its affair. It is given the action that closes the window.</summary>
    public void SetBackKeyCallback(Action<Action> _callback) => backKeyWindowCallback = _callback;

    public void SetBackKeyCallback(Action _callback) => backKeyWindowCallback = _ => _callback();

    public void ClearBackKeyCallback() => backKeyWindowCallback = null;

    /// <summary>A window that has opened since then keeps the key.</summary>
    public void ClearBackKeyCallback(Action<Action> _callback)
    {
        if (backKeyWindowCallback == _callback) ClearBackKeyCallback();
    }

    public bool IsExistBackKeyCallback() => backKeyWindowCallback != null;

    public void UseBackKeyCallback() => backKeyWindowCallback?.Invoke(CommonManager.isInstance ? cm.CloseDialog : null);

    /// <summary>Ends the window that tells what was given. False if it isn't open.</summary>
    [Offered]
    public bool CloseDialog()
    {
        if (ed.transitParam == null || !CommonManager.isInstance || cm.pageManager == null || cm.pageManager.transitMode != Common_PaymentItem) return false;
        cm.pageManager.OnClickPaymentItemOk();
        return true;
    }

    /// <summary>What the back key does: it closes what is open, or leads back.</summary>
    public void BackAction()
    {
        if (ed.isLeagueMatchingMask || !IsAndroidBackKey() || !IsAndroidBackKeyTransitMode() || !OnBakground_NotAndroidBackKey() ||
            isConnectOpen || isTransitBackButton || ed.isLocationMovePositionUnitIconBase || ed.isMatched ||
            TtPResourceManager.isInstance && TtPResourceManager.instance.IsLoading) return;
        if (ed.isTutorialOpen && !(CommonManager.isInstance && cm.isOpenTutorialCommonDialogOpen)) return;
        if (IsExistBackKeyCallback()) UseBackKeyCallback();
        else if (isDialogOpen) cm.CloseDialog();
        else if (!ClosesTutorialWindow() && GetNowSceneCache() != null && !GetNowSceneCache().TakesBackKey()) Leave();
    }

    /// <summary>For a button that stands in for the device's own key.</summary>
    public void AndroidBackKeyAction() => BackAction();

    private static bool isDialogOpen => CommonManager.isInstance && cm.isOpenCommonDialogOpen;

    private void Leave()
    {
        Play(SE_Type.SE_CANCEL_AUDIO);
        var page = (TransitMode)ed.transitParamTo;
        if (HeadingOf(ed.transitParam) is { } heading) Go(heading.transitParam, isBack: true, leavesRoom: IsMultPlayStandBy(page));
        else GoBack();
    }

    private static bool ClosesTutorialWindow()
    {
        if (!TutorialManager.isInstance) return false;
        var tutorial = TutorialManager.instance;
        bool isExplaining = tutorial.IsOpenDescriptionPage(), isRanking = tutorial.IsOpenAchievementPage();
        if (!isExplaining && !isRanking) return false;
        if (tutorial.tpm == null) return true;
        if (isExplaining) tutorial.tpm.OnClickDescriptionEvent();
        else tutorial.tpm.OnClickRankAchievementClose();
        return true;
    }

    /// <summary>Some scenes can't be left.</summary>
    private static bool IsAndroidBackKey() =>
        ed.transitParam != null && (!PageBook.Of(ed.transitParam.scene).refusesBackKey || (TransitMode)ed.transitParamTo == Connect_Webview);

    /// <summary>Some pages can't be left either, or only their windows can.</summary>
    private static bool IsAndroidBackKeyTransitMode() => ed.transitParam != null && PageBook.Of((TransitMode)ed.transitParamTo).backKey switch
    {
        BackKey.Free => true,
        BackKey.Windows => isDialogOpen,
        BackKey.AllWindows => CommonManager.isInstance && cm.isAnyDialogOpen,
        _ => false,
    };

    /// <summary>Not while a cover lies over the scene.</summary>
    private static bool OnBakground_NotAndroidBackKey() =>
        !CommonManager.isInstance || cm.systemFadeSprite == null || cm.systemFadeSprite.color.a == 0 || cm.isOpenCommonDialogOpen;
}
