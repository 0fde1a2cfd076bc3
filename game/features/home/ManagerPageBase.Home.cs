/// <summary>This manager cast to a type from this folder, or null.</summary>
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
