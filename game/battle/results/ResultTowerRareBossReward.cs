using Net;

/// <summary>A line of a sum: what the reward is for, and how much it is.</summary>
public sealed class ResultTowerRareBossReward : Component
{
    public UILabel title, value, disabledLabel;

    /// <summary>A run that was given up gives no reward for its completion.</summary>
    public void SetEnabled(bool isEnabled)
    {
        foreach (var widget in sceneObject.GetAllBelow<UIWidget>(true)) widget.color = isEnabled ? Color.white : Color.grey;
        disabledLabel.sceneObject.SetActive(!isEnabled);
    }
}

/// <summary>A map that can give something, its reward, and a stamp if the player already has it.</summary>
public sealed class ResultTowerRareBossRewardItem : LanguageUtil
{
    public UISprite stamp, mapNameBg;
    public UILabel mapNameLabel;
    public PresentIconBase itemIconBase;

    public bool isActive { get; private set; }

    /// <param name="isTrial">Whether the map belongs to a trial. These maps aren't floors.</param>
    public void SetState(int mapNo, EventInfoData reward, bool isTrial)
    {
        mapNameLabel.text = isTrial ? ed.GetLanguageData("result_wave", mapNo) : $"{mapNo:#,0}{ed.GetLanguageData("common_name_128")}";
        itemIconBase.EditItemData(new BoxData(reward));
        SetActive(true);
    }

    public void SetActive(bool isActive)
    {
        this.isActive = isActive;
        itemIconBase.SetActive(isActive);
        var color = isActive ? Color.white : Color.grey;
        (mapNameBg.color, mapNameLabel.color, stamp.color) = (color, color, color);
    }

    public void SetStamp(bool isOn) => stamp.enabled = isOn;
}

/// <summary>The factor by which bonus units have raised a result.</summary>
public sealed class ResultTokkouIcon : Component
{
    private static readonly string[] TokkouIcon = ["common_tokko_reward_icon", "common_tokko_points_icon"];

    public UILabel value;
    public UISprite icon;
    public string rateFormat = "system_1040";

    /// <param name="type">0 for higher rewards, 1 for more points.</param>
    public void SetTokkouIcon(int type, float rate)
    {
        icon.spriteName = TokkouIcon[type];
        SetTokkouValue(rate);
    }

    public void SetTokkouValue(float rate) => value.text = ExternalData.instance.GetLanguageData(rateFormat, rate);
}
