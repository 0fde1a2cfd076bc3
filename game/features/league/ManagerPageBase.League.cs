/// <summary>This manager as one of those in this folder, or null.</summary>
public partial class ManagerPageBase
{
    public LeaguePageManager leaguePageManager => this as LeaguePageManager;
    public LeagueResultPageManager leagueResultPageManager => this as LeagueResultPageManager;
}

[Awaiting("pages that ask for their manager by its short name")]
public partial class PageBase
{
    protected LeaguePageManager lgpm => mpb.leaguePageManager;
    protected LeagueResultPageManager lrpm => mpb.leagueResultPageManager;
}
