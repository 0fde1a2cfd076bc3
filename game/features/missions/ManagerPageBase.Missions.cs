/// <summary>This manager as one of those in this folder, or null.</summary>
public partial class ManagerPageBase
{
    public MissionPageManager missionPageManager => this as MissionPageManager;
    public LocationPageManager locationPageManager => this as LocationPageManager;
}

[Awaiting("pages that ask for their manager by its short name")]
public partial class PageBase
{
    protected MissionPageManager mpm => mpb.missionPageManager;
    protected LocationPageManager lpm => mpb.locationPageManager;
}
