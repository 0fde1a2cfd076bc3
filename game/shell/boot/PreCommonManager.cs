/// <summary>The little that lies over the boot: a page for lost connections and a question. Its texts are built in.</summary>
public partial class PreCommonManager : SingleObject<PreCommonManager>
{
    public enum CommonDialogType { DownloadSizeConfirm1st, DownloadSizeConfirm2nd }

    public PreCommonPageManager pageManager;
    public UICamera systemCamera;
    public VirtualResolution resolution;
    public SceneObject SystemLayer;

    /// <summary>What the server said; 0 where it said nothing.</summary>
    public int statusCode;

    public void OpenNetwokError(int statusCode, Action retry) => this.statusCode = statusCode;

    public void CloseNetwokError() { }

    public void OpenCommonDialog(CommonDialogType dialogType, Action<Action> yesCallback, Action<Action> noCallback, params object[] values) { }
}
