/// <summary>This manager as one of those in this folder, or null.</summary>
public partial class ManagerPageBase
{
    public HomeManager homeManager => this as HomeManager;
}

public partial class PageBase
{
    [Awaiting("pages that ask for their manager by its short name")]
    protected HomeManager hm => mpb.homeManager;
}
