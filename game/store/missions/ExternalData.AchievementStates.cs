using Net;

/// <summary>What the player has achieved, as the server's last list has it.</summary>
public partial class ExternalData
{
    /// <summary>An achievement that every player reaches when he is no beginner any more.</summary>
    private const uint LastOfBeginners = 1009;

    public bool IsAchievementProg(uint id) => achievementData?.u_achievement?.ContainsKey($"{id}") == true;

    public bool IsCompleteAchievement(AchievementKeyData key) => FindAchievement(key) is { achieved_flag: not 0 };

    public bool IsReceiveAchievement(AchievementKeyData key) => FindAchievement(key) is { send_flag: not 0 };

    /// <summary>A category without achievements is complete.</summary>
    public AchievementProgress getAchievementProgress(int category)
    {
        var progress = new AchievementProgress(category);
        foreach (var achievement in achievementsDataList.Where(achievement => achievement.category == category))
        {
            progress.max++;
            if (IsCompleteAchievement(new((uint)achievement.id, false))) progress.now++;
            if (playerParamInfo.panelMission.allClearBonusAchievementIdList.Contains(achievement.id)) progress.id = (uint)achievement.id;
        }
        bool isComplete = progress.now == progress.max;
        progress.state = (int)(isComplete ? AchievementProgress.progressState.complete : AchievementProgress.progressState.ongoing);
        progress.isGetReward = isComplete && new AchievementKeyData(progress.id, false) is var last && IsCompleteAchievement(last) && IsReceiveAchievement(last);
        return progress;
    }

    public bool isCompleteBeginnerAchievement => IsAchievementProg(LastOfBeginners) ||
        getAchievementProgress((int)DadododAchievementsAsset.AchievementsCategory.BeginnerPanel).isAllcompleteAndGetRewards;

    private AchievementData FindAchievement(AchievementKeyData key) =>
        achievementData?.u_achievement?.GetValueOrDefault($"{key.achievement_id}")?.GetValueOrDefault(key.daily_date);
}
