/// <summary>This manager as one of those in this folder, or null.</summary>
public partial class ManagerPageBase
{
    public TowerPageManager towerPageManager => this as TowerPageManager;
}

public partial class PageBase
{
    [Awaiting("pages that ask for their manager by its short name")]
    protected TowerPageManager tpm => mpb.towerPageManager;
}
