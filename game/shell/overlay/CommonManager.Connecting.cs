using static TransitMode;

/// <summary>The sign that a request is running, and the page that offers to repeat it.</summary>
public partial class CommonManager
{
    /// <summary>Screens ignore actions until it is closed. The callback can return the progress.</summary>
    public void ConnectOpen(Func<CommonPageManager.CommonPageConnecting.ProgressResult> callback = null)
    {
        if ((TransitMode)ed.transitParamTo == DownLoader_DataLoader) return; // it has its own progress bar
        sm.isConnectOpen = true;
        if (!isReady) return;
        pageManager.pageConnecting.SetProgressCallback(callback);
        if (!isOpenNetworkErrorDialog) pageManager.pageConnecting.Open(); // otherwise, the lost requests couldn't be repeated
    }

    /// <summary>Allows actions again, although the sign stays visible.</summary>
    [Offered]
    public void ConnectReset() => sm.isConnectOpen = false;

    /// <summary>Closes the sign. Windows that have opened above it stay open.</summary>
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
