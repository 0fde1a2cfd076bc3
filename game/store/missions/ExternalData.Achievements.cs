using static ResourceManager;

/// <summary>The achievements and their categories.</summary>
public partial class ExternalData
{
    public enum AchievementPopupState { before, opening, opened, closing, closed }

    public List<DadododAchievementsData> achievementsDataList = [];
    public List<AchievementsCategoryRankData> achievementsCategoryDataList = [];
    /// <summary>The server's last list.</summary>
    public NetworkManager.ResAchievementList achievementData;
    public bool isDisableTelop, isDisableBeginnerAchievement;
    public AchievementPopupState beginnerPopupState;
    public uint beginnerPopupId;
    public Action SetAllGetRewardDialogCallback;

    public void SetAchievementsData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadAchievementsData, achievements => achievementsDataList = achievements, finished);

    public void SetAchievementsCategoryData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadAchievementsCategoryData, categories => achievementsCategoryDataList = categories, finished);

    /// <summary>None for an unknown achievement.</summary>
    public DadododAchievementsAsset.AchievementsCategory? GetAchievementCategory(uint id) =>
        (DadododAchievementsAsset.AchievementsCategory?)achievementsDataList.Find(achievement => achievement.id == id)?.category;
}
