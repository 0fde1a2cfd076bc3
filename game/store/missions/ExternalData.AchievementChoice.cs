public partial class ExternalData
{
    private int chosenAchievements;

    /// <summary>The category that the task pages show, a value of <see cref="DadododAchievementsAsset.AchievementsCategory"/>.</summary>
    public int achieveCategory
    {
        get => Math.Clamp(chosenAchievements, 1, 11);
        set => chosenAchievements = value;
    }
}
