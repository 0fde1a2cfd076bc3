using Net;

public partial class InfiniteScrollAchievementsRewardListItem
{
    /// <summary>A task as a row of a list. If it has expired, it has no period.</summary>
    public class AchievementsReward(ExternalData.AchievementMasterOpenData achievementsMasterOpenData, AchievementKeyData achievementKeyData)
    {
        public ExternalData.AchievementMasterOpenData achievementsMasterOpenData = achievementsMasterOpenData;
        public AchievementKeyData achievementKeyData = achievementKeyData;

        public DadododAchievementsData achievementsData => achievementsMasterOpenData?.getSettingData
            ?? ExternalData.instance.GetAchievementsData(achievementKeyData);

        [Offered]
        public bool isExpired => achievementsMasterOpenData == null;

        [Offered]
        public DateTime opDate => achievementsMasterOpenData?.opDate ?? default;
        public DateTime edDate => achievementsMasterOpenData?.edDate ?? default;

        [Offered]
        public bool ExistsProgress => ExternalData.FindIndexFromAchievementDataList(ExternalData.instance.u_achievementList, achievementKeyData) >= 0;
    }
}
