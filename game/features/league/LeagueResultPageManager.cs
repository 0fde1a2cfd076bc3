/// <summary>What a league battle has brought.</summary>
public partial class LeagueResultPageManager : ManagerPageBase;
