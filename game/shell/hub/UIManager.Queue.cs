/// <summary>
/// Windows that open one after another when the player arrives. An action opens one window, whose closing calls
/// <see cref="DequeuePOPUP_Action()"/>, or calls it itself if there is nothing to show.
/// </summary>
public partial class UIManager
{
    private readonly Queue<Action> popUpActions = new();

    /// <summary>All windows of an arrival have been seen.</summary>
    public bool isEndHomePopupAction { get; private set; }

    /// <summary>They are being shown.</summary>
    public bool isHomeDescriptionEnabled { get; set; }

    public void ResetEndHomePopupAction() => isEndHomePopupAction = false;

    public void EnqueuePOPUP_Action(Action action) => popUpActions.Enqueue(action);

    public void DequeuePOPUP_Action() => DequeuePOPUP_Action(null);

    /// <summary>Opens the next window; without one, does something else.</summary>
    public void DequeuePOPUP_Action(Action fallback)
    {
        if (popUpActions.TryDequeue(out var next)) next();
        else fallback?.Invoke();
    }

    public void InitializePOPUP() => popUpActions.Clear();

    /// <summary>The windows of an arrival at home.</summary>
    public void POPUP_StartQueues()
    {
        isHomeDescriptionEnabled = true;
        POPUP_NewsOrEventNews();
        POPUP_ChangeFrameInfo();
        EnqueuePOPUP_Action(POPUP_End);
        DequeuePOPUP_Action();
    }

    /// <summary>The news open once in each run, and then when the server has told of new ones.</summary>
    private void POPUP_NewsOrEventNews()
    {
        var web = WebviewPageManager.instance;
        if (web == null) return;
        if (!ed.isFirstOpenWebview) EnqueuePOPUP_Action(web.POPUP_News);
        else if (web.isOpenTransitWebview) EnqueuePOPUP_Action(static () => { }); // its closing goes on
        else if (ed.isNewsOpen) EnqueuePOPUP_Action(web.POPUP_News);
        else if (ed.isEventNewsOpen) EnqueuePOPUP_Action(web.POPUP_EventNews);
    }

    private void POPUP_ChangeFrameInfo()
    {
        var frame = ed.getFrameInfoData;
        if (ed.userInfo.UpdateLeagueFrameId(frame) && frame.frame_id != 0)
            EnqueuePOPUP_Action(() => CommonManager.instance.OpenChangeFrameInfoWindow(frame, DequeuePOPUP_Action));
    }

    private void POPUP_End()
    {
        (isEndHomePopupAction, isHomeDescriptionEnabled) = (true, false);
        if (CommonManager.isInstance && CommonManager.instance.pageManager != null)
            CommonManager.instance.pageManager.dataPageCommon.SystemColliderEnable(false);
        DequeuePOPUP_Action();
    }

    public void POPUP_StartAchievementQueues() { }

    public void POPUP_StartLeagueQueues() => DequeuePOPUP_Action();
}
