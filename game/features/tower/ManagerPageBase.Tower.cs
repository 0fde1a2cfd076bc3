/// <summary>This manager as one of those in this folder, or null.</summary>
public partial class ManagerPageBase
{
    [Offered]
    public TowerPageManager towerPageManager => this as TowerPageManager;
}

public partial class PageBase
{
    [Offered]
    protected TowerPageManager tpm => mpb.towerPageManager;
}
