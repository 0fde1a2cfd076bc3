/// <summary>The first of the rewards for reaching the top of the tower.</summary>
public sealed class TowerFirstRewardItem : LanguageUtil
{
    public RewardIcon icon;
    public UILabel rewardName;

    /// <summary>Hides the object if there is no reward.</summary>
    public void SetCompleteRewardItem(ExternalData.TowerRewardInfo rewards)
    {
        var first = rewards == null ? null : TowerRewardItem.ItemsOf(rewards).FirstOrDefault();
        sceneObject.SetActive(first != null);
        if (first == null) return;
        icon.Show(first, isCounted: false);
        rewardName.text = ed.GetFullName(first);
    }
}
