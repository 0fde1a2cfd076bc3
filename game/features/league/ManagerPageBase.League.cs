/// <summary>This manager cast to a type from this folder, or null.</summary>
[Offered]
public partial class ManagerPageBase
{
    public LeaguePageManager leaguePageManager => this as LeaguePageManager;
    public LeagueResultPageManager leagueResultPageManager => this as LeagueResultPageManager;
}

[Offered]
public partial class PageBase
{
    protected LeaguePageManager lgpm => mpb.leaguePageManager;
    protected LeagueResultPageManager lrpm => mpb.leagueResultPageManager;
}
