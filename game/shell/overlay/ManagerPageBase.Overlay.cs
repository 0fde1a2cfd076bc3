/// <summary>Returns this manager as one of the types in this folder, or null.</summary>
[Offered]
public partial class ManagerPageBase
{
    public CommonPageManager commonPageManager => this as CommonPageManager;
    public SystemTextPageManager systemTextPageManager => this as SystemTextPageManager;
}

[Offered]
public partial class PageBase
{
    protected CommonPageManager cpm => mpb.commonPageManager;
    protected SystemTextPageManager stpm => mpb.systemTextPageManager;
}
