using Net;
using static TransitMode;

/// <summary>The little that lies over the boot: a page for lost connections and a question. Its texts are built in.</summary>
public partial class PreCommonManager : SingleObject<PreCommonManager>, ICallOverlay
{
    public enum CommonDialogType { DownloadSizeConfirm1st, DownloadSizeConfirm2nd }

    public PreCommonPageManager pageManager;
    public UICamera systemCamera;
    public SceneObject SystemLayer;

    /// <summary>What the server said; 0 where it said nothing.</summary>
    [NotKept] public int statusCode;

    protected override void OnCreated() => NetworkManager.overlay = this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(NetworkManager.overlay, this)) NetworkManager.overlay = null;
        base.OnDestroyed();
    }

    /// <param name="retry">What the button does. The page stays until that closes it. Without one, the last one stays.</param>
    public void OpenNetwokError(int statusCode, Action retry)
    {
        this.statusCode = statusCode;
        pageManager.NextPage(PreCommon_NetworkError, retry);
    }

    public void CloseNetwokError() => pageManager.OpenNone();

    // ---- what calls have to say ---------------------------------------------------------------------------------

    void ICallOverlay.ConnectOpen() { }
    void ICallOverlay.ConnectClose() { }
    void ICallOverlay.ReleaseBackButton() { }
    void ICallOverlay.AnnounceAchievements(List<uint> ids) { }
    void ICallOverlay.AllowFriendRequest() { }

    void ICallOverlay.Go(TransitMode page) => SceneManager.instance.Go(page);
    void ICallOverlay.GoBack() => SceneManager.instance.GoBack();

    void ICallOverlay.OpenNetwokError(Action retry) => OpenAndClose(0, retry);

    /// <summary>The page for errors has mostly said it already, and its button knows better where to go on.</summary>
    void ICallOverlay.OpenConfirmDialog(CommonManager.ConfirmDialogType dialogType, Action pressed, params object[] values)
    {
        if (pageManager.transitMode != PreCommon_NetworkError) OpenAndClose(0, pressed);
    }

    void ICallOverlay.OpenMaintenanceDialog(DialogData text, Action pressed) => OpenAndClose((int)StatusCode.ServiceUnavailable, pressed);

    /// <summary>Who needs a new version finds the page again when he returns from the store.</summary>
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

    /// <summary>Asks about a download, of so many megabytes.</summary>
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
