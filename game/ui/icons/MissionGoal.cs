using static GameConfig;

/// <summary>One of a mission's goals with what it brings. Its lamp burns when it is reached.</summary>
public sealed class MissionGoal : Component
{
    public UISprite lamp, number, icon;
    public UILabel text, count;

    private int place;

    /// <param name="place">From 1.</param>
    public void Show(SubMissionInfo goal, int place, bool isReached)
    {
        this.place = place;
        text.text = ExternalData.instance.GetLanguageData(goal.langSubMissionNameId);
        var reward = goal.subMissionReward.GetConvertRewardItem();
        CustomPointItemIcon(icon, reward.ItemType, GetPointItemIconName(reward.ItemType, reward.SeqId));
        count.text = $"{reward.num}";
        SetReached(isReached);
    }

    public void SetReached(bool isReached)
    {
        string state = isReached ? "on" : "off";
        lamp.spriteName = $"submission_lamp_bg_{state}";
        number.spriteName = $"submission_lamp_number{place:D2}_{state}";
    }
}
