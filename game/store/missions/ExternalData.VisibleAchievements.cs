using Net;
using AchievementsCategory = DadododAchievementsAsset.AchievementsCategory;

/// <summary>The tasks that a player can see, and which of them are new.</summary>
public partial class ExternalData
{
    /// <summary>The state of tasks that require a certain rank.</summary>
    private const int RankState = 55;

    /// <summary>A new list of all tasks in the server's answer.</summary>
    public List<AchievementData> u_achievementList => achievementData?.u_achievement?.Values.SelectMany(days => days.Values).ToList() ?? [];

    /// <summary>The tasks that are open now, and that the player has completed or can complete.</summary>
    public List<AchievementMasterOpenData> getAchievementOpenDataList
    {
        get
        {
            if (nm.startUpData?.m_achievement_open is not { } openings) return [];
            var byId = achievementsDataList.GroupBy(master => master.id).ToDictionary(same => same.Key, same => same.First());
            return openings.Values.Select(open => new AchievementMasterOpenData(open, byId.GetValueOrDefault(open.achievement_id)))
                .Where(achievement => achievement.isSettingData && achievement.isRelease && IsVisible(achievement)).ToList();
        }
    }

    private bool IsVisible(AchievementMasterOpenData achievement)
    {
        bool isDaily = achievement.category == (int)AchievementsCategory.Daily;
        if (IsCompleteAchievement(new AchievementKeyData((uint)achievement.id, isDaily))) return true;
        return CheckSpecialRuleHitIsOverRankAchievement(achievement) switch
        {
            HadRank => false,
            ReachesNext => true,
            _ => achievement.openId == 0 || IsCompleteAchievement(new AchievementKeyData((uint)achievement.openId, isDaily)),
        };
    }

    private const int NoAchievement = -1, NotAboutRanks = 0, WaitsForOther = 1, ReachesNext = 2, HadRank = 3;

    /// <summary>
    /// Returns the effect of the player's rank on a task about ranks. 3 hides it, since the player already had the rank when it opened. 2 shows it,
    /// even if the previous one isn't completed. 1, 0 and -1 have no effect.
    /// </summary>
    public int CheckSpecialRuleHitIsOverRankAchievement(AchievementMasterOpenData achievement)
    {
        if (!achievement.isSettingData) return NoAchievement;
        if (!achievement.isOverRank || achievement.getSettingData.state != RankState) return NotAboutRanks;
        if (userInfo.GetStartAchievementRank(achievement.achievementOpenId) >= achievement.getSettingData.value1) return HadRank;
        var before = achievementsDataList.Find(master => master.id == achievement.openId);
        return before != null && (before.value1 < 0 || getPlayerRank >= before.value1) ? ReachesNext : WaitsForOther;
    }

    [Offered]
    public static int FindIndexFromAchievementDataList(List<AchievementData> list, AchievementKeyData key) =>
        list?.FindIndex(known => known.achievement_id == key.achievement_id && known.daily_date == key.daily_date) ?? -1;

    public static int FindIndexFromAchievementKeyList(List<AchievementKeyData> list, AchievementKeyData key) =>
        list?.FindIndex(known => known.achievement_id == key.achievement_id && known.daily_date == key.daily_date) ?? -1;

    public List<AchievementMasterOpenData> getAchievementsDataList => getAchievementOpenDataCategoryList;

    public List<AchievementMasterOpenData> GetAchievementCategoryMasterOpenDataList(int category) =>
        getAchievementOpenDataList.FindAll(achievement => achievement.category == category);

    /// <summary>The tasks of the selected category, sorted by id.</summary>
    public List<AchievementMasterOpenData> getAchievementOpenDataCategoryList =>
        [.. GetAchievementCategoryMasterOpenDataList(achieveCategory).OrderBy(achievement => achievement.id)];

    public static bool IsPanelMissionCategory(int category) => (AchievementsCategory)category is AchievementsCategory.Panel
        or AchievementsCategory.Panel2 or AchievementsCategory.Panel3 or AchievementsCategory.Panel4 or AchievementsCategory.BeginnerPanel;

    /// <summary>
    /// Whether the category contains a task that the player has neither seen nor received. For panels, only the reward for completing all of it counts.
    /// </summary>
    public bool ExistNewAchievementInCategory(int category)
    {
        bool isDaily = category == (int)AchievementsCategory.Daily, isPanel = IsPanelMissionCategory(category);
        if (isPanel && FindPrize(category) == null) return false; // the panel isn't visible yet, even if some of its tasks are completed
        var keys = GetAchievementCategoryMasterOpenDataList(category).Where(achievement => Counts((uint)achievement.id))
            .Select(achievement => new AchievementKeyData((uint)achievement.id, isDaily)).ToList();
        // Tasks that aren't offered yet or were never completed are left out, since no list shows them to the player.
        keys.AddRange(GetNoReceiveAchievementList().Where(known => (int?)GetAchievementCategory(known.achievement_id) == category && Counts(known.achievement_id)));
        return keys.Exists(key => !IsSeen(key) && !IsReceiveAchievement(key));

        bool Counts(uint id) => !isPanel || playerParamInfo.panelMission.allClearBonusAchievementIdList.Contains((int)id);

        bool IsSeen(AchievementKeyData key) => isDaily
            ? userInfo.sawDailyAchievementKeyDataList.Exists(seen => seen.achievement_id == key.achievement_id && seen.daily_date == key.daily_date)
            : userInfo.sawAchievements.Contains(key.achievement_id);
    }

    /// <summary>A panel with an end is active until then. A panel without an end is active until all its rewards have been received.</summary>
    public bool isPanelMissionActive => Enum.GetValues<AchievementsCategory>().Where(category => IsPanelMissionCategory((int)category)).Any(category =>
    {
        return FindPrize((int)category) is { } all && (!TimeUtility.IsStandingEvent(all.edDate)
            || GetAchievementCategoryMasterOpenDataList((int)category).Exists(achievement => !IsReceived((uint)achievement.id)));
    });

    /// <summary>Returns the reward for completing a whole panel. Null if the player can't see it yet.</summary>
    public AchievementMasterOpenData FindPrize(int category) => getAllClearRewardData(GetAchievementCategoryMasterOpenDataList(category));
}
