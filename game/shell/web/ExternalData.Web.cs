public partial class ExternalData
{
    [Awaiting("web pages that are fetched anew")]
    public bool IsRedrawWebview() => WebviewPageManager.instance is var web && web != null && web.IsRedrawWebview;
}
