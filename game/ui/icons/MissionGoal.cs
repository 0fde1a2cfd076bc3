using static GameConfig;

/// <summary>One of a mission's goals with what it brings. Its lamp burns when it is reached. What a layout leaves out isn't shown.</summary>
public sealed class MissionGoal : Component
{
    [Optional] public UISprite lamp, number, icon, stamp;
    [Optional] public UILabel text, count;

    private int place;

    /// <param name="place">From 1.</param>
    public void Show(SubMissionInfo goal, int place, bool isReached)
    {
        this.place = place;
        if (text != null) text.text = ExternalData.instance.GetLanguageData(goal.langSubMissionNameId);
        if (icon != null) ShowReward(goal);
        SetReached(isReached);
    }

    private void ShowReward(SubMissionInfo goal)
    {
        var reward = goal.subMissionReward.GetConvertRewardItem();
        CustomPointItemIcon(icon, reward.ItemType, GetPointItemIconName(reward.ItemType, reward.SeqId));
        count.text = $"{reward.num}";
    }

    public void SetReached(bool isReached)
    {
        string state = isReached ? "on" : "off";
        if (lamp != null) lamp.spriteName = $"submission_lamp_bg_{state}";
        if (number != null) number.spriteName = $"submission_lamp_number{place:D2}_{state}";
        if (stamp != null) stamp.sceneObject.SetActive(isReached);
    }
}
