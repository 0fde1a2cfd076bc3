using static TransitMode;

/// <summary>An important notice from the server, which all players see before they start.</summary>
public partial class TitleManager
{
    public Transform rootPageTitleWebview;
    public PageNotice.DataPageNotice dataPageTitleWebview = new();

    private PageTitleWebview pageTitleWebview;

    private sealed class PageTitleWebview(TitleManager manager, Transform root) : PageNotice(manager, root, manager.dataPageTitleWebview, Title_Webview)
    {
        protected override string Address => ed.GetImportantNoticeURL();

        protected override void Leave() => mpb.TransitPage(Title_Title);
    }

    public void OnClickTitleWebviewCloseButton() => pageTitleWebview?.Close();
}
