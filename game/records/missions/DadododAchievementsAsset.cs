/// <summary>The table of tasks, and its categories.</summary>
public class DadododAchievementsAsset
{
    public const int AchievementsCategoryNone = 0;

    public enum AchievementsCategory { Tutorial = 1, RankC, RankB, RankA, Daily, Panel, Panel2, Panel3, Limited, Panel4, BeginnerPanel }

    public enum AchievementsCategoryBit
    {
        BitTutorial = 2, BitRankC = 4, BitRankB = 8, BitRankA = 16, BitDaily = 32, Panel = 64, Panel2 = 128, Panel3 = 256,
        BitLimited = 512, Panel4 = 1024, BeginnerPanel = 2048,
    }

    public List<DadododAchievementsData> list = [];

    public List<DadododAchievementsData> AchievementsCategoryTutorial() => Of(AchievementsCategory.Tutorial);

    public List<DadododAchievementsData> AchievementsCategoryRankC() => Of(AchievementsCategory.RankC);

    public List<DadododAchievementsData> AchievementsCategoryRankB() => Of(AchievementsCategory.RankB);

    public List<DadododAchievementsData> AchievementsCategoryRankA() => Of(AchievementsCategory.RankA);

    public List<DadododAchievementsData> AchievementsCategoryDaily() => Of(AchievementsCategory.Daily);

    public List<DadododAchievementsData> AchievementsCategoryLimited() => Of(AchievementsCategory.Limited);

    public List<DadododAchievementsData> AchievementsCategoryPanel() => Of(AchievementsCategory.Panel);

    public List<DadododAchievementsData> Clone() => list.Select(achievement => achievement.Clone()).ToList();

    public DadododAchievementsAsset AchievementsClone() => new() { list = Clone() };

    private List<DadododAchievementsData> Of(AchievementsCategory category) =>
        list.FindAll(achievement => achievement.category == (int)category);
}
