/// <summary>This manager as one of those in this folder, or null.</summary>
public partial class ManagerPageBase
{
    public CommonPageManager commonPageManager => this as CommonPageManager;
    public SystemTextPageManager systemTextPageManager => this as SystemTextPageManager;
}

[Awaiting("pages that ask for their manager by its short name")]
public partial class PageBase
{
    protected CommonPageManager cpm => mpb.commonPageManager;
    protected SystemTextPageManager stpm => mpb.systemTextPageManager;
}
