/// <summary>This manager cast to a type from this folder, or null.</summary>
[Offered]
public partial class ManagerPageBase
{
    public GashaPageManager gashaPageManager => this as GashaPageManager;
    public GashaViewPageManager gashaViewPageManager => this as GashaViewPageManager;
    public GashaResultPageManager gashaResultPageManager => this as GashaResultPageManager;
}

[Offered]
public partial class PageBase
{
    protected GashaPageManager gpm => mpb.gashaPageManager;
    protected GashaViewPageManager gvpm => mpb.gashaViewPageManager;
    protected GashaResultPageManager grpm => mpb.gashaResultPageManager;
}
