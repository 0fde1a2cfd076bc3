using Net;
using static DadododAchievementsAsset;

/// <summary>What the player has achieved and not yet received.</summary>
public partial class UserInfo
{
    /// <summary>Those of the tutorial need no notice. A daily one counts once for each day, every other once.</summary>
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
        int removed = getAchievementList.RemoveAll(known => keys.Exists(key => key.achievement_id == known.achievement_id && key.daily_date == known.daily_date));
        if (removed > 0) Save();
    }

    /// <summary>The first rank that is noted stays.</summary>
    public void SetStartAchievementRank(uint achievementId)
    {
        if (playerData?.u_status != null) startAchievementRankList.TryAdd($"{achievementId}", playerData.u_status.player_rank);
    }
}
