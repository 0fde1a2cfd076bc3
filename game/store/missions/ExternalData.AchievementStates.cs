using Net;

/// <summary>The player's tasks, according to the server's last list.</summary>
public partial class ExternalData
{
    /// <summary>The task that all players complete when they are no longer beginners.</summary>
    private const uint LastOfBeginners = 1009;

    public bool IsAchievementProg(uint id) => achievementData?.u_achievement?.ContainsKey(IdText.Of(id)) == true;

    [Offered]
    public bool IsClearAchievement(AchievementKeyData key) => IsCompleteAchievement(key);

    public bool IsCompleteAchievement(AchievementKeyData key) => FindAchievement(key.achievement_id, key.daily_date) is { achieved_flag: not 0 };

    public bool IsReceiveAchievement(AchievementKeyData key) => FindAchievement(key.achievement_id, key.daily_date) is { send_flag: not 0 };

    /// <summary>
    /// Marks a task as completed when an answer reports it, so that home doesn't have to wait for the next list. Daily ones are ignored, since answers
    /// don't contain their day.
    /// </summary>
    public void SetAchieved(uint id)
    {
        if (GetAchievementCategory(id) is null or DadododAchievementsAsset.AchievementsCategory.Daily || achievementData?.u_achievement is not { } all) return;
        if (!all.TryGetValue(IdText.Of(id), out var days)) all[IdText.Of(id)] = days = new();
        if (!days.TryGetValue(AchievementData.daily_date_default, out var known))
            days[AchievementData.daily_date_default] = known = new() { achievement_id = id };
        known.achieved_flag = 1;
    }

    /// <summary>A category without tasks counts as completed.</summary>
    public AchievementProgress getAchievementProgress(int category)
    {
        var (now, max, last) = CountAchievements(category);
        var state = now == max ? AchievementProgress.progressState.complete : AchievementProgress.progressState.ongoing;
        return new(category) { now = now, max = max, id = last, state = (int)state, isGetReward = now == max && IsReceived(last) };
    }

    /// <summary>Home reads this in every frame.</summary>
    public bool isCompleteBeginnerAchievement
    {
        get
        {
            if (IsAchievementProg(LastOfBeginners)) return true;
            var (now, max, last) = CountAchievements((int)DadododAchievementsAsset.AchievementsCategory.BeginnerPanel);
            return now == max && IsReceived(last);
        }
    }

    /// <summary>Returns the numbers of completed and of all tasks in a category, and the id of the one that rewards all of them.</summary>
    private (int now, int max, uint last) CountAchievements(int category)
    {
        var (now, max, last) = (0, 0, 0u);
        foreach (var achievement in achievementsDataList)
        {
            if (achievement.category != category) continue;
            max++;
            if (FindAchievement((uint)achievement.id, AchievementData.daily_date_default) is { achieved_flag: not 0 }) now++;
            if (playerParamInfo.panelMission.allClearBonusAchievementIdList.Contains(achievement.id)) last = (uint)achievement.id;
        }
        return (now, max, last);
    }

    private bool IsReceived(uint id) => FindAchievement(id, AchievementData.daily_date_default) is { achieved_flag: not 0, send_flag: not 0 };

    private AchievementData FindAchievement(uint id, string day) =>
        achievementData?.u_achievement?.GetValueOrDefault(IdText.Of(id))?.GetValueOrDefault(day);

    /// <summary>Returns the progress from 0 to 1, in steps of 0.01. If the player has started, it is at least 0.01.</summary>
    public float GetAchievementRatio(AchievementKeyData key)
    {
        if (IsCompleteAchievement(key)) return 1;
        var (counter, target) = CountAchievement(key);
        return target < 1 || counter == 0 ? 0 : Math.Clamp(MathF.Floor(counter * 100f / target) / 100, 0.01f, 1);
    }

    /// <summary>Returns the progress in numbers, such as 1/3. Empty if the task is completed.</summary>
    public string GetAchievementSteps(AchievementKeyData key)
    {
        var (counter, target) = CountAchievement(key);
        return target < 1 || IsCompleteAchievement(key) ? "" : $"{Math.Min(counter, target):#,0}/{target:#,0}";
    }

    private (uint counter, int target) CountAchievement(AchievementKeyData key) =>
        (FindAchievement(key.achievement_id, key.daily_date)?.counter ?? 0, GetTargetProgressNumber(key.achievement_id));
}
