/// <summary>The sign that a call is under way, and the page that offers to repeat it.</summary>
public partial class CommonManager
{
    /// <summary>A callback may tell how far the work is.</summary>
    public void ConnectOpen(Func<CommonPageManager.CommonPageConnecting.ProgressResult> callback = null) => sm.isConnectOpen = true;

    /// <summary>Takes actions again, under the sign.</summary>
    public void ConnectReset() => sm.isConnectOpen = false;

    public void ConnectClose() => sm.isConnectOpen = false;

    public void OpenNetwokError(Action retryCallBack) => Ask(Say("system_99"), ed.GetLanguageData("boot_lost"), Say("common_name_372"), () =>
    {
        CloseDialog();
        retryCallBack?.Invoke();
    }, mode: TransitMode.Common_NetworkError);
}
