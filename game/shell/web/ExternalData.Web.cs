public partial class ExternalData
{
    [Offered]
    public bool IsRedrawWebview() => WebviewPageManager.instance is var web && web != null && web.IsRedrawWebview;
}
