using System.Collections;
using static CommonManager;
using static TransitMode;

/// <summary>Signs the player in, registers new players, and loads their data from the server.</summary>
public partial class ConnectPageManager : ManagerPageBase
{
    public Transform rootPageConnecting, rootPagePlayerRegist, rootPagePlayerConfirmation, rootPageLost;

    /// <summary>The page with which the scene began, either after the title or on a new day.</summary>
    private TransitMode beginning = Connect_Connecting;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneConnect);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        if ((TransitMode)ed.transitParamTo == Connect_DateConnecting) beginning = Connect_DateConnecting;
        pages.AddPage(new ConnectPageConnecting(this, rootPageConnecting));
        pages.AddPage(new PagePlayerRegist(this, rootPagePlayerRegist));
        pages.AddPage(new PagePlayerConfirmation(this, rootPagePlayerConfirmation));
        pages.AddPage(pageConnectWebview = new PageConnectWebview(this, rootPageConnectWebview));
        pages.AddPage(new PlainPage(this, rootPageLost, Common_NetworkError));
        OpenScene(beginning);
    }

    /// <summary>Returns whether the request succeeded. Without an overlay, the page for a lost connection is opened, whose button repeats the step.</summary>
    private bool IsConfirmed(Net.CommonData answer)
    {
        if (this == null) return false; // the player has left in the meantime
        if (NetworkManager.overlay != null) return NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code);
        if (answer.status_code == (int)StatusCode.OK) return true;
        TransitPage(Common_NetworkError);
        return false;
    }

    private void Tell(ConfirmDialogType notice, Action pressed = null, params object[] values)
    {
        if (NetworkManager.overlay is { } overlay) overlay.OpenConfirmDialog(notice, pressed, values);
        else if (pressed != null) TransitPage(Common_NetworkError);
    }

    private static void GoToBoot() => sm.Go(Boot_Top);
    private static void GoToTitle() => sm.Go(Title_Title);

    /// <summary>Starts the first battle if the player hasn't fought it yet, otherwise the download.</summary>
    private static void GoOn()
    {
        if (!ed.IsInAppFirstBattle)
        {
            Fetch();
            return;
        }
        if (CommonManager.isInstance) cm.ConnectOpen();
        InAppGameManager.instance.Begin(static () => nm.FirstPlay(static _ => Fetch()));

        static void Fetch() => sm.Go(DownLoader_DownLoader);
    }

    public void OnClickRetry()
    {
        if (transitMode == Common_NetworkError) TransitPage(beginning);
    }
}
