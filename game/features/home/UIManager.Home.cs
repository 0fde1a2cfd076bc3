public partial class UIManager
{
    private static partial void CountTasksAtHome()
    {
        if (sm.GetPageManager<HomeManager>() is var home && home != null) home.UpdateAchievementButton();
    }
}
