using Net;

/// <summary>Windows that wait for an answer. Each callback is given the action that closes its window.</summary>
public partial class CommonManager
{
    public enum CommonFrameWindowType { ClearCacheConfirm, DownloadAllCacheConfirm, None }

    /// <summary>Closes whatever is open.</summary>
    public void CloseDialog()
    {
        if (pageManager != null) pageManager.TransitPage(TransitMode.Transit_NONE);
    }

    public void OpenConfirmDialog(ConfirmDialogType dialogType, Action<Action> callback, params object[] values) { }

    public void OpenCommonDialog(CommonDialogType dialogType, Action<Action> yesCallback, Action<Action> noCallback, params object[] values) =>
        OpenCommonExDialog(dialogType, yesCallback, noCallback, values);

    public void OpenCustumDialog(CommonDialogType dialogType, Action<Action> yesCallback, Action<Action> noCallback, params object[] values) =>
        OpenCommonExDialog(dialogType, yesCallback, noCallback, values);

    public void OpenCommonExDialog(CommonDialogType dialogType, Action<Action> yesCallback, Action<Action> noCallback, params object[] values) { }

    public void OpenFrameWindow(CommonFrameWindowType dialogType, Action<Action> yesCallback, Action<Action> noCallback, params object[] values) { }

    public void OpenConfirmFrameWindow(ConfirmFrameWindowType dialogType, Action<Action> callback, params object[] values) { }

    /// <summary>The page of the help that was chosen.</summary>
    public void OpenHelpPageDialog() { }

    // ---- the server's own words ---------------------------------------------------------------------------------

    public bool IsOpenNotificationDialog() => false;

    public bool IsOpenNotificationConfirmDialog() => false;

    public void OpenNotificationDialog(DialogData dialogData, string dialogType, Action<Action> callback, Action<Action> closeCallback) { }

    public void OpenNotificationConfirmDialog(DialogData dialogData, string dialogType, Action<Action> callback) { }

    public void OpenMaintenanceDialog(DialogData dialogData, Action<Action> callback) { }
}
