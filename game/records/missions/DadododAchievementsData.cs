using Net;

/// <summary>The master record of a task.</summary>
public partial class DadododAchievementsData
{
    public int id;
    public int enabled = 1;
    /// <summary>A <see cref="DadododAchievementsAsset.AchievementsCategory"/>.</summary>
    public int category = 1;
    public int openId;
    public string languageTitleId = "0", languageId = "0";
    /// <summary>The item of the reward that is shown first: a <see cref="GameConfig.PresentItemType"/>.</summary>
    public int pickUpType;
    public uint pickUpUnitId;
    public DadododAchievementsReward rewardData = new();
    public int priority, state;
    public int value1, value2, value3;
    public byte value2_sign, value3_sign;
    public bool isOverRank;
    public string memoParam = "0";
    /// <summary>The pictures of the panel mission; "0" means none.</summary>
    public string bannerId = "", allClearRewardImageName = "";

    public DadododAchievementsData Clone()
    {
        var clone = (DadododAchievementsData)MemberwiseClone();
        clone.rewardData = rewardData?.Clone();
        return clone;
    }
}

public class DadododAchievementsReward : RewardCommon
{
    public DadododAchievementsReward() { }

    public DadododAchievementsReward(EventInfoData line) : base(line) { }

    public DadododAchievementsReward Clone() => CloneAs<DadododAchievementsReward>();
}
