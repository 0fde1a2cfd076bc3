/// <summary>This manager cast to a type from this folder, or null.</summary>
[Offered]
public partial class ManagerPageBase
{
    public UnitPageManager unitPageManager => this as UnitPageManager;
    public UnitMenuPageManager unitMenuPageManager => this as UnitMenuPageManager;
    public UnitDetailPageManager unitDetailPageManager => this as UnitDetailPageManager;
    public EvolvePageManager evolvePageManager => this as EvolvePageManager;
    public MixPageManager mixPageManager => this as MixPageManager;
}

[Offered]
public partial class PageBase
{
    protected UnitPageManager upm => mpb.unitPageManager;
    protected UnitMenuPageManager umpm => mpb.unitMenuPageManager;
    protected UnitDetailPageManager udpm => mpb.unitDetailPageManager;
    protected EvolvePageManager epm => mpb.evolvePageManager;
    protected MixPageManager mxpm => mpb.mixPageManager;
}
