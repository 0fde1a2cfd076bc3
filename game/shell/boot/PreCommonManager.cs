using Net;
using static TransitMode;

/// <summary>The overlay of the boot, with an error page and a question. Its texts are shipped with the program.</summary>
public partial class PreCommonManager : SingleObject<PreCommonManager>, ICallOverlay
{
    public enum CommonDialogType { DownloadSizeConfirm1st, DownloadSizeConfirm2nd }

    public PreCommonPageManager pageManager;
    public UICamera systemCamera;
    public SceneObject SystemLayer;

    /// <summary>The status code of the server's last answer. 0 if there was none.</summary>
    [NotKept] public int statusCode;

    protected override void OnCreated() => NetworkManager.overlay = this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(NetworkManager.overlay, this)) NetworkManager.overlay = null;
        base.OnDestroyed();
    }

    /// <param name="retry">Called when the button is pressed. The page stays open until the callback closes it. If null, the previous callback is kept.</param>
    public void OpenNetwokError(int statusCode, Action retry)
    {
        this.statusCode = statusCode;
        pageManager.NextPage(PreCommon_NetworkError, retry);
    }

    public void CloseNetwokError() => pageManager.OpenNone();

    // ---- messages of requests -----------------------------------------------------------------------------------

    void ICallOverlay.ConnectOpen() { }
    void ICallOverlay.ConnectClose() { }
    void ICallOverlay.ReleaseBackButton() { }
    void ICallOverlay.AnnounceAchievements(List<uint> ids) { }
    void ICallOverlay.AllowFriendRequest() { }

    void ICallOverlay.Go(TransitMode page) => SceneManager.instance.Go(page);
    void ICallOverlay.GoBack() => SceneManager.instance.GoBack();

    void ICallOverlay.OpenNetwokError(Action retry) => OpenAndClose(0, retry);

    /// <summary>Ignored while the error page is open: it usually shows the reason already, and its button continues in the right place.</summary>
    void ICallOverlay.OpenConfirmDialog(CommonManager.ConfirmDialogType dialogType, Action pressed, params object[] values)
    {
        if (pageManager.transitMode != PreCommon_NetworkError) OpenAndClose(0, pressed);
    }

    void ICallOverlay.OpenMaintenanceDialog(DialogData text, Action pressed) => OpenAndClose((int)StatusCode.ServiceUnavailable, pressed);

    /// <summary>If a new version is required, the page stays open, so that players find it again when they return from the store.</summary>
    void ICallOverlay.OpenBootError(StatusCode status, Action retry)
    {
        if (status == StatusCode.RequiredNewestVersion) OpenNetwokError((int)status, retry);
        else OpenAndClose((int)status, retry);
    }

    private void OpenAndClose(int statusCode, Action pressed) => OpenNetwokError(statusCode, () =>
    {
        CloseNetwokError();
        pressed?.Invoke();
    });
}

[Offered]
public partial class PreCommonManager
{
    private static ExternalData ed => ExternalData.instance;

    /// <summary>Asks whether to download the given number of megabytes.</summary>
    public void OpenCommonExDialog(CommonDialogType dialogType, Action<Action> yesCallback, Action<Action> noCallback, params object[] values)
    {
        string body = dialogType switch
        {
            CommonDialogType.DownloadSizeConfirm1st => ed.GetPreCommonDownloadSizeConfirm1stLanguage(values),
            CommonDialogType.DownloadSizeConfirm2nd => ed.GetPreCommonDownloadSizeConfirm2ndLanguage(values),
            _ => null,
        };
        if (body != null) pageManager.pageDialogWindow.Open("", body, "", "", yesCallback, noCallback, false);
    }

    public static PreCommonManager Create()
    {
        ProjectManager.Create().CreatePreCommonManager();
        return instance;
    }

    public void OpenCommonDialog(CommonDialogType dialogType, Action<Action> yesCallback, Action<Action> noCallback, params object[] values) =>
        OpenCommonExDialog(dialogType, yesCallback, noCallback, values);

    public void OpenCustumDialog(CommonDialogType dialogType, Action<Action> yesCallback, Action<Action> noCallback, params object[] values) =>
        OpenCommonExDialog(dialogType, yesCallback, noCallback, values);
}
