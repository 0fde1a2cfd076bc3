using Net;

/// <summary>Windows that wait for an answer. Each callback receives the action that closes its window. If the pages don't exist, nothing is opened.</summary>
public partial class CommonManager
{
    public enum CommonFrameWindowType { ClearCacheConfirm, DownloadAllCacheConfirm, None }

    /// <summary>Whether the pages have been created.</summary>
    private bool isReady => pageManager != null && pageManager.isReady;

    /// <summary>Closes all windows.</summary>
    public void CloseDialog()
    {
        if (pageManager != null) pageManager.TransitPage(TransitMode.Transit_NONE);
    }

    /// <summary>Opens a notice with one button.</summary>
    public void OpenConfirmDialog(ConfirmDialogType dialogType, Action<Action> callback, params object[] values)
    {
        var text = ConfirmTexts.GetValueOrDefault(dialogType) ?? UnknownNotice;
        string body = text.fill == null ? Say(text.body) : text.fill(Say(text.body), values);
        string title = Say(text.title), button = Say(text.button);
        OpenNotice(title == button ? "" : title, body, button, callback, text.color); // in some languages both say OK
    }

    /// <summary>Opens a question. If the previous one is still visible, another window is used.</summary>
    public void OpenCommonExDialog(CommonDialogType dialogType, Action<Action> yesCallback, Action<Action> noCallback, params object[] values)
    {
        if (!isReady || !DialogTexts.TryGetValue(dialogType, out var text)) return;
        string body = text.isFormat ? Fill(Say(text.body), values) : Say(text.body);
        var page = pageManager.pageDialogWindow.isSeen ? pageManager.pageCustumDialogWindow : pageManager.pageDialogWindow;
        page.Open(Say(text.title), body, Say(text.yes), Say(text.no), yesCallback, noCallback);
    }

    public void OpenCommonDialog(CommonDialogType dialogType, Action<Action> yesCallback, Action<Action> noCallback, params object[] values) =>
        OpenCommonExDialog(dialogType, yesCallback, noCallback, values);

    public void OpenCustumDialog(CommonDialogType dialogType, Action<Action> yesCallback, Action<Action> noCallback, params object[] values) =>
        OpenCommonExDialog(dialogType, yesCallback, noCallback, values);

    public void OpenFrameWindow(CommonFrameWindowType dialogType, Action<Action> yesCallback, Action<Action> noCallback, params object[] values)
    {
        string body = dialogType switch
        {
            CommonFrameWindowType.ClearCacheConfirm => "Ui_title_0010",
            CommonFrameWindowType.DownloadAllCacheConfirm => "system_685",
            _ => null,
        };
        if (isReady && body != null) pageManager.pageFrameWindow.Open("", Say(body), "", "", yesCallback, noCallback);
    }

    public void OpenConfirmFrameWindow(ConfirmFrameWindowType dialogType, Action<Action> callback, params object[] values)
    {
        if (!FrameTexts.TryGetValue(dialogType, out var text)) OpenConfirmDialog(ConfirmDialogType.None, callback);
        else if (isReady) pageManager.pageConfirmFrameWindow.Open(Say(text.title), Fill(Say(text.body), values), Say(text.button), callback);
    }

    /// <summary>Opens a notice with any text and one button.</summary>
    public void OpenNotice(string title, string body, string button, Action<Action> callback,
        CommonButtonSetting.ButtonType color = CommonButtonSetting.ButtonType.orange)
    {
        if (isReady) pageManager.pageConfirmDialogWindow.Open(title, body, button, callback, false, color);
    }

    /// <summary>Opens a notice, and continues when the player has closed it.</summary>
    public void OpenNotice(string body, Action next) => OpenNotice("", body, ed.GetLanguageData("common_name_372"), close =>
    {
        close();
        next?.Invoke();
    });

    /// <summary>Each line is a separate key.</summary>
    private static string Say(string keys) =>
        string.Join('\n', keys.Split('\n').Select(static key => key == "" ? "" : ed.GetLanguageData(key)));

    /// <summary>If the text has more placeholders than values, it is returned unchanged.</summary>
    private static string Fill(string text, params object[] values)
    {
        try { return text.Fill(values); }
        catch (FormatException) { return text; }
    }

    // ---- messages from the server -------------------------------------------------------------------------------

    public bool IsOpenNotificationDialog() => isReady && pageManager.pageDialogWindow.isSeen;

    public bool IsOpenNotificationConfirmDialog() => isReady && pageManager.pageConfirmDialogWindow.isSeen;

    /// <param name="dialogType">"scroll" for long texts that can be scrolled.</param>
    public void OpenNotificationDialog(DialogData dialogData, string dialogType, Action<Action> callback, Action<Action> closeCallback)
    {
        if (!isReady) return;
        var page = pageManager.pageDialogWindow;
        string yes = Say("system_1073"), no = Say("common_name_449");
        if (dialogType == "scroll") page.OpenScrollDialog(dialogData.header, dialogData.body, yes, no, callback, closeCallback);
        else page.Open(dialogData.header, dialogData.body, yes, no, callback, closeCallback);
    }

    public void OpenNotificationConfirmDialog(DialogData dialogData, string dialogType, Action<Action> callback)
    {
        if (dialogType != "scroll") OpenMaintenanceDialog(dialogData, callback);
        else if (isReady) pageManager.pageConfirmDialogWindow.OpenScrollWindow(dialogData.header, dialogData.body, "", callback);
    }

    public void OpenMaintenanceDialog(DialogData dialogData, Action<Action> callback) => OpenNotice(dialogData.header, dialogData.body, "", callback);
}

[Offered]
public partial class CommonManager
{
    /// <summary>Shows any text on the developers' desk.</summary>
    public void OpenConfirmDialogDebug(string title, string body, Action callback = null) => OpenNotice(title, body, "", close =>
    {
        close();
        callback?.Invoke();
    });

    public void OpenConfirmDialogDebug(string body, Action callback = null) => OpenConfirmDialogDebug("", body, callback);
}
