using System.Globalization;
using Net;
using AchievementsCategory = DadododAchievementsAsset.AchievementsCategory;

/// <summary>Queries for the task pages.</summary>
public partial class ExternalData
{
    /// <summary>The state of tasks that count the special drops found in a mission.</summary>
    private const int dropCompTrialState = 47;

    public enum AchievementCompleteInfo { all, complete, receive }

    // ---- the table ----------------------------------------------------------------------------------------------

    public DadododAchievementsData GetAchievementsData(AchievementKeyData key) => FindMaster(key.achievement_id);

    public List<DadododAchievementsData> GetAchievementsDataList(int category) => achievementsDataList.FindAll(master => master.category == category);

    public List<DadododAchievementsData> achievementsCategoryDataListOnlyTutorial => GetAchievementsDataList((int)AchievementsCategory.Tutorial);

    public List<DadododAchievementsData> achievementsCategoryDataListOnlyBeginnerPanel => GetAchievementsDataList((int)AchievementsCategory.BeginnerPanel);

    public string getAchievementCategoryTitleId => GetAchievementCategoryTitleId(achieveCategory);

    public string GetAchievementCategoryTitleId(int category) => FindCategory(category)?.categoryLangID ?? "";

    public string GetAchievementDescriptionId(int category) => FindCategory(category)?.startDescriptionTextId ?? "";

    /// <summary>Returns the number that fills the progress bar.</summary>
    public int GetTargetProgressNumber(uint id)
    {
        if (FindMaster(id) is not { } master) return 0;
        if (master.state != dropCompTrialState) return master.value1;
        return GetMissionInfo((uint)master.value2)?.missionDropComplete.count ?? 0;
    }

    private DadododAchievementsData FindMaster(uint id) => achievementsDataList.Find(master => master.id == id);

    private AchievementsCategoryRankData FindCategory(int category) => achievementsCategoryDataList.Find(record => record.category == category);

    /// <summary>Returns the number of completed tasks. The total is added unless it changes from day to day.</summary>
    public string GetAchievementProgressText(int category)
    {
        if (GetAchievementsComplete(category) is not [var all, var complete, _]) return "";
        return (AchievementsCategory)category is AchievementsCategory.Daily or AchievementsCategory.Limited ? $"{complete}" : $"{complete}/{all}";
    }

    public string GetAchievementTitle(DadododAchievementsData master) => GetLanguageData(master.languageTitleId, master.value1, master.value2);

    public bool IsSawAchievement(AchievementKeyData key) => GetAchievementCategory(key.achievement_id) == AchievementsCategory.Daily
        ? userInfo.IsSawDailyAchievements(key.daily_date, key.achievement_id) : userInfo.IsSawAchievements(key.achievement_id);

    public void SetSawAchievement(AchievementKeyData key)
    {
        if (GetAchievementCategory(key.achievement_id) == AchievementsCategory.Daily) userInfo.AddSawDailyAchievementList(key.daily_date, key.achievement_id);
        else userInfo.AddSawAchievements(key.achievement_id);
    }

    /// <summary>
    /// Returns the numbers of all, completed and received tasks, by <see cref="AchievementCompleteInfo"/>. Null until the server has sent the list.
    /// </summary>
    public int[] GetAchievementsComplete(int category)
    {
        if (achievementData?.u_achievement == null) return null;
        var keys = GetAchievementCategoryMasterOpenDataList(category)
            .ConvertAll(achievement => new AchievementKeyData((uint)achievement.id, category == (int)AchievementsCategory.Daily));
        var complete = keys.FindAll(IsCompleteAchievement);
        return [keys.Count, complete.Count, complete.Count(IsReceiveAchievement)];
    }

    /// <summary>Whether the player has reached the category's rank, and still has to be told that it is open.</summary>
    public bool IsSawAchievementOpenRank(int category) =>
        !isTutorialOpen && FindCategory(category) is { } record && getPlayerRank >= record.rank && userInfo.IsSawAchievementOpenRank(category);

    public void ResetSawAchievement()
    {
        userInfo.sawAchievements.Clear();
        userInfo.sawDailyAchievementKeyDataList.Clear();
        userInfo.Save();
    }

    // ---- rewards that can be received ---------------------------------------------------------------------------

    /// <summary>Returns the completed tasks whose rewards can still be received. Those of the tutorial need no notice.</summary>
    public List<AchievementKeyData> GetNoReceiveAchievementList() => u_achievementList
        .Where(known => known is { achieved_flag: not 0, send_flag: 0 } && IsStillPaid(known))
        .Select(KeyOf).ToList();

    public void CreateNoReceiveAchievementList() => userInfo.getAchievementList = GetNoReceiveAchievementList();

    private bool IsStillPaid(AchievementData known)
    {
        switch (GetAchievementCategory(known.achievement_id))
        {
            case null or AchievementsCategory.Tutorial: return false;
            case AchievementsCategory.Daily or AchievementsCategory.Limited: return EndOf(known) >= TimeUtility.GetNow();
            default:
                return GetOpenDataFromMaster(known.achievement_id) is { } open && TimeUtility.IsOpenDateTime(open.op_date, open.ed_date);
        }
    }

    /// <summary>Returns the period and the target of a task, or null if the server doesn't offer it.</summary>
    public static AchievementOpenData GetOpenDataFromMaster(long id) => nm.startUpData?.m_achievement_open?.Values.FirstOrDefault(open => open.achievement_id == id);

    private static AchievementKeyData KeyOf(AchievementData known) => new(known.achievement_id, known.daily_date);

    /// <summary>If the date can't be read, the end never comes.</summary>
    private static DateTime EndOf(AchievementData known) => DateTime.TryParse(known.expire_date, CultureInfo.InvariantCulture, out var end) ? end : Never;

    private static readonly DateTime Never = new(9999, 12, 31, 23, 59, 59);
}

[Offered]
public partial class ExternalData
{
    public List<AchievementsCategoryRankData> achievementsCategoryDataListNoTutorial =>
        achievementsCategoryDataList.FindAll(category => category.category != (int)AchievementsCategory.Tutorial);

    // ---- progress -----------------------------------------------------------------------------------------------

    public AchievementMasterOpenData GetAchievementStateMasterOpenData(uint id) => getAchievementOpenDataList.Find(achievement => achievement.id == id);

    public List<AchievementData> GetAchievementCategoryUAchievementList(int category) =>
        u_achievementList.FindAll(known => (int?)GetAchievementCategory(known.achievement_id) == category);

    /// <summary>The selected row of a list.</summary>
    public int achieveSelect
    {
        get => Math.Max(field, 1);
        set;
    }

    public void ClearAchievementExternalData() => achievementData = new();

    public static bool IsBeginnerAchivementsCategory(int category) =>
        (AchievementsCategory)category is AchievementsCategory.Tutorial or AchievementsCategory.BeginnerPanel;

    public bool IsNewBeginner() => userInfo.newBeginners.Count > 0;
    public void ClearNewBeginner() => userInfo.newBeginners.Clear();
}
