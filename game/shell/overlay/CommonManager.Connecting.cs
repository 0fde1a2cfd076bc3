using static TransitMode;

/// <summary>The sign that a call is under way, and the page that offers to repeat it.</summary>
public partial class CommonManager
{
    /// <summary>Screens take no actions until it is closed. A callback may tell how far the work is.</summary>
    public void ConnectOpen(Func<CommonPageManager.CommonPageConnecting.ProgressResult> callback = null)
    {
        if ((TransitMode)ed.transitParamTo == DownLoader_DataLoader) return; // it has a bar of its own
        sm.isConnectOpen = true;
        if (!isReady) return;
        pageManager.pageConnecting.SetProgressCallback(callback);
        if (!isOpenNetworkErrorDialog) pageManager.pageConnecting.Open(); // lost calls would have no way back
    }

    /// <summary>Takes actions again, under the sign.</summary>
    [Offered]
    public void ConnectReset() => sm.isConnectOpen = false;

    /// <summary>What has opened over the sign stays.</summary>
    public void ConnectClose()
    {
        sm.isConnectOpen = false;
        if (isReady) pageManager.pageNetworkError.ForgetRetry();
        if (mode == Common_Connecting) pageManager.pageConnecting.Close();
    }

    public void OpenNetwokError(Action retryCallBack)
    {
        sm.isConnectOpen = false;
        if (isReady) pageManager.pageNetworkError.Open(retryCallBack);
    }
}
