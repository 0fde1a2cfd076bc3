/// <summary>The league.</summary>
public partial class LeaguePageManager : ManagerPageBase;
