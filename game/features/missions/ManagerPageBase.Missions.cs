/// <summary>This manager cast to a type from this folder, or null.</summary>
[Offered]
public partial class ManagerPageBase
{
    public MissionPageManager missionPageManager => this as MissionPageManager;
    public LocationPageManager locationPageManager => this as LocationPageManager;
}

[Offered]
public partial class PageBase
{
    protected MissionPageManager mpm => mpb.missionPageManager;
    protected LocationPageManager lpm => mpb.locationPageManager;
}
