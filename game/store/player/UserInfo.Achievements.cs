using Net;
using static DadododAchievementsAsset;

/// <summary>Tasks whose rewards haven't been received yet.</summary>
public partial class UserInfo
{
    /// <summary>
    /// Adds tasks. Those of the tutorial are ignored, since they need no notice. Daily ones are added once a day, all others only once.
    /// </summary>
    public void AddGetAchievements(List<AchievementKeyData> keys)
    {
        int before = getAchievementList.Count;
        foreach (var key in keys)
        {
            var category = ExternalData.instance.GetAchievementCategory(key.achievement_id);
            if (category == AchievementsCategory.Daily) key.daily_date = TimeUtility.GetNow().ToString(AchievementData.daily_date_format);
            bool isKnown = getAchievementList.Exists(known =>
                known.achievement_id == key.achievement_id && (category != AchievementsCategory.Daily || known.daily_date == key.daily_date));
            if (category != AchievementsCategory.Tutorial && !isKnown) getAchievementList.Add(key);
        }
        if (getAchievementList.Count > before) Save();
    }

    public void RemoveGetAchievements(List<AchievementKeyData> keys)
    {
        int removed = getAchievementList.RemoveAll(known => ExternalData.FindIndexFromAchievementKeyList(keys, known) >= 0);
        if (removed > 0) Save();
    }

    /// <summary>Stores the current rank as the one at which a task began, unless there is one already.</summary>
    public void SetStartAchievementRank(uint achievementId)
    {
        if (playerData?.u_status != null) startAchievementRankList.TryAdd($"{achievementId}", playerData.u_status.player_rank);
    }

    // ---- seen ---------------------------------------------------------------------------------------------------

    public bool IsSawAchievements(uint id) => sawAchievements.Contains(id);

    public void AddSawAchievements(uint id)
    {
        if (Add(sawAchievements, id)) Save();
    }

    public bool IsSawDailyAchievements(string day, uint id) =>
        sawDailyAchievementKeyDataList.Exists(key => key.achievement_id == id && key.daily_date == day);

    public void AddSawDailyAchievementList(string day, uint id)
    {
        if (IsSawDailyAchievements(day, id)) return;
        sawDailyAchievementKeyDataList.Add(new() { achievement_id = id, daily_date = day });
        Save();
    }

    /// <summary>Whether the player still has to be told that the category is open.</summary>
    public bool IsSawAchievementOpenRank(int category) => !sawAchievementCategoryOpenRankList.Contains(category);

    public void AddSawAchievementOpenRank(int category)
    {
        if (Add(sawAchievementCategoryOpenRankList, category)) Save();
    }

    // ---- the rank at which each task began ----------------------------------------------------------------------

    /// <summary>Returns the rank at which a task began. If none is stored yet, it begins now.</summary>
    public uint GetStartAchievementRank(uint achievementId)
    {
        if (startAchievementRankList.TryGetValue($"{achievementId}", out uint rank)) return rank;
        if (status == null) return 0;
        SetStartAchievementRank(achievementId);
        Save();
        return status.player_rank;
    }

    public void DebugResetStartAchievementRank() => startAchievementRankList = new();
}

[Offered]
public partial class UserInfo
{
    public AchievementKeyData FindGetAchievement(uint id) => getAchievementList.Find(key => key.achievement_id == id);
    public void ClearGetAchievements() => getAchievementList.Clear();
    public int GetAchievementsCount() => getAchievementList.Count;
}
