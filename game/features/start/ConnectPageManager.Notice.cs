using static TransitMode;

/// <summary>The server's notice for players who can't sign in now.</summary>
public partial class ConnectPageManager
{
    public Transform rootPageConnectWebview;
    public DataPageConnectWebview dataPageConnectWebview = new();

    private PageConnectWebview pageConnectWebview;

    [Serializable]
    public class DataPageConnectWebview : PageNotice.DataPageNotice
    {
        [NotKept] public ulong webviewUserId;
        /// <summary>Negative if there is no notice.</summary>
        [NotKept] public int webviewNewsId;
    }

    private sealed class PageConnectWebview(ConnectPageManager manager, Transform root)
        : PageNotice(manager, root, manager.dataPageConnectWebview, Connect_Webview)
    {
        protected override string Address => manager.dataPageConnectWebview is { webviewNewsId: >= 0 } notice
            ? ExternalData.GetNoticeURL(notice.webviewNewsId, notice.webviewUserId) : "";

        protected override void Leave() => GoToTitle();
    }

    private void ShowNotice(Net.CommonData answer)
    {
        (dataPageConnectWebview.webviewUserId, dataPageConnectWebview.webviewNewsId) = (answer.player_id, answer.news_id);
        TransitPage(Connect_Webview);
    }

    public void OnClickConnectWebviewCloseButton() => pageConnectWebview?.Close();
}
