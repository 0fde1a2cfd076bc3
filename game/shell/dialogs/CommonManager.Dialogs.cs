using Net;

/// <summary>Windows that wait for an answer. Each callback is given the action that closes its window.</summary>
public partial class CommonManager
{
    public enum CommonFrameWindowType { ClearCacheConfirm, DownloadAllCacheConfirm, None }

    /// <summary>Closes whatever is open.</summary>
    public void CloseDialog()
    {
        if (pageManager != null) pageManager.TransitPage(TransitMode.Common_In);
    }

    /// <summary>A notice with one button.</summary>
    public void OpenConfirmDialog(ConfirmDialogType dialogType, Action<Action> callback, params object[] values)
    {
        var text = ConfirmTexts.GetValueOrDefault(dialogType) ?? UnknownNotice;
        Ask(Say(text.title), Fill(text.body, values), Say(text.button), () => Pass(callback));
    }

    /// <summary>A question.</summary>
    public void OpenCommonDialog(CommonDialogType dialogType, Action<Action> yesCallback, Action<Action> noCallback, params object[] values)
    {
        var text = DialogTexts[dialogType];
        Ask(Say(text.title), Fill(text.body, values), Say(text.yes), () => Pass(yesCallback), Say(text.no), () => Pass(noCallback));
    }

    public void OpenCustumDialog(CommonDialogType dialogType, Action<Action> yesCallback, Action<Action> noCallback, params object[] values) =>
        OpenCommonDialog(dialogType, yesCallback, noCallback, values);

    public void OpenCommonExDialog(CommonDialogType dialogType, Action<Action> yesCallback, Action<Action> noCallback, params object[] values) =>
        OpenCommonDialog(dialogType, yesCallback, noCallback, values);

    public void OpenFrameWindow(CommonFrameWindowType dialogType, Action<Action> yesCallback, Action<Action> noCallback, params object[] values) { }

    public void OpenConfirmFrameWindow(ConfirmFrameWindowType dialogType, Action<Action> callback, params object[] values) { }

    /// <summary>Opens the window. Whoever has no overlay asks nothing.</summary>
    private void Ask(string title, string body, string yes, Action pressedYes, string no = null, Action pressedNo = null, TransitMode mode = TransitMode.Common_DialogWindow)
    {
        if (pageManager == null) return;
        pageManager.dialog.Show(title, body, yes, pressedYes, no, pressedNo);
        pageManager.TransitPage(mode);
    }

    /// <summary>The caller decides when the window closes; without one it does at once.</summary>
    private void Pass(Action<Action> callback)
    {
        if (callback == null) CloseDialog();
        else callback(CloseDialog);
    }

    private static string Say(string key) => string.IsNullOrEmpty(key) ? "" : ed.GetLanguageData(key);

    private static string Fill(string body, object[] values)
    {
        string text = string.Join('\n', body.Split('\n').Select(Say));
        return values.Length == 0 ? text : string.Format(text, values);
    }

    /// <summary>The page of the help that was chosen.</summary>
    public void OpenHelpPageDialog() { }

    // ---- the server's own words ---------------------------------------------------------------------------------

    public bool IsOpenNotificationDialog() => false;

    public bool IsOpenNotificationConfirmDialog() => false;

    public void OpenNotificationDialog(DialogData dialogData, string dialogType, Action<Action> callback, Action<Action> closeCallback) { }

    public void OpenNotificationConfirmDialog(DialogData dialogData, string dialogType, Action<Action> callback) { }

    public void OpenMaintenanceDialog(DialogData dialogData, Action<Action> callback) =>
        Ask(dialogData.header, dialogData.body, Say("common_name_372"), () => Pass(callback));
}
