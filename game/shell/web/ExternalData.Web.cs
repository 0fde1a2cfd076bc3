public partial class ExternalData
{
    public bool IsRedrawWebview() => WebviewPageManager.instance is var web && web != null && web.IsRedrawWebview;
}
