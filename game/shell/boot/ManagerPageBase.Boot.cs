/// <summary>Returns this manager as one of the types in this folder, or null.</summary>
public partial class ManagerPageBase
{
    public BootManager bootManager => this as BootManager;
    public PreCommonPageManager preCommonPageManager => this as PreCommonPageManager;
}

public partial class PageBase
{
    protected BootManager bm => mpb.bootManager;
    protected PreCommonPageManager pcpm => mpb.preCommonPageManager;
}
