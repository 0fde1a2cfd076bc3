/// <summary>This manager as one of those in this folder, or null.</summary>
public partial class ManagerPageBase
{
    [Offered]
    public WebviewPageManager webviewPageManager => this as WebviewPageManager;
}

public partial class PageBase
{
    [Offered]
    protected WebviewPageManager wvpm => mpb.webviewPageManager;
}
