/// <summary>Returns this manager as one of the types in this folder, or null.</summary>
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
