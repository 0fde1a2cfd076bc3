using static ResourceManager;

/// <summary>The tasks and their categories.</summary>
public partial class ExternalData
{
    public enum AchievementPopupState { before, opening, opened, closing, closed }

    [SurvivesReset] public List<DadododAchievementsData> achievementsDataList = [];
    [SurvivesReset] public List<AchievementsCategoryRankData> achievementsCategoryDataList = [];
    /// <summary>The server's last list.</summary>
    public NetworkManager.ResAchievementList achievementData;
    public bool isDisableTelop, isDisableBeginnerAchievement;
    public AchievementPopupState beginnerPopupState;
    /// <summary>The task that the window has last shown, and whether it was completed.</summary>
    public uint beginnerPopupId;
    public bool isBeginnerPopupDone;
    public Action SetAllGetRewardDialogCallback;

    public void SetAchievementsData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadAchievementsData, achievements =>
        {
            achievementsDataList = achievements;
            CreateNoReceiveAchievementList();
        }, finished);

    public void SetAchievementsCategoryData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadAchievementsCategoryData, categories => achievementsCategoryDataList = categories, finished);

    /// <summary>Returns null if the task is unknown.</summary>
    public DadododAchievementsAsset.AchievementsCategory? GetAchievementCategory(uint id) =>
        (DadododAchievementsAsset.AchievementsCategory?)achievementsDataList.Find(achievement => achievement.id == id)?.category;

    /// <summary>Some tasks count the player's ranks from the time when they opened, so the current rank is stored.</summary>
    public void SetStartAchievementRank()
    {
        if (nm.startUpData?.m_achievement_open == null) return;
        foreach (var open in nm.startUpData.m_achievement_open.Values)
        {
            var achievement = achievementsDataList.Find(achievement => achievement.id == open.achievement_id);
            if (achievement is { isOverRank: true } && TimeUtility.IsOpenDateTime(open.op_date, open.ed_date))
                userInfo.SetStartAchievementRank(open.achievement_open_id);
        }
    }
}
