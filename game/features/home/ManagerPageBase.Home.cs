/// <summary>This manager as one of those in this folder, or null.</summary>
public partial class ManagerPageBase
{
    [Offered]
    public HomeManager homeManager => this as HomeManager;
}

public partial class PageBase
{
    [Offered]
    protected HomeManager hm => mpb.homeManager;
}
