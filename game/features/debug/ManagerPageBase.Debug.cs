/// <summary>This manager cast to a type from this folder, or null.</summary>
public partial class ManagerPageBase
{
    [Offered]
    public DebugAPIPageManager debugAPIPageManager => this as DebugAPIPageManager;
}

[Offered]
public partial class PageBase
{
    protected DebugAPIPageManager dapim => mpb.debugAPIPageManager;
    protected DebugAPIPageManager dapm => mpb.debugAPIPageManager;
}
