/// <summary>Achievements and their rewards.</summary>
public partial class AchievementsPageManager : ManagerPageBase;
