/// <summary>This manager cast to a type from this folder, or null.</summary>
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
