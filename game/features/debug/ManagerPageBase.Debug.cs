/// <summary>This manager as one of those in this folder, or null.</summary>
public partial class ManagerPageBase
{
    public DebugAPIPageManager debugAPIPageManager => this as DebugAPIPageManager;
}

[Awaiting("pages that ask for their manager by its short name")]
public partial class PageBase
{
    protected DebugAPIPageManager dapim => mpb.debugAPIPageManager;
    protected DebugAPIPageManager dapm => mpb.debugAPIPageManager;
}
