using static GameConfig;

/// <summary>A goal with its reward. Its lamp is lit when it is reached. Parts that the layout lacks aren't shown.</summary>
public sealed class MissionGoal : Component
{
    private static readonly Color NotYet = new(0.55f, 0.55f, 0.55f);

    [Optional] public UISprite SubMissionSpriteBg, SubMissionSprite, icon, stamp, SubMissionLabelBg;
    [Optional] public UILabel SubMissionLabel, count;

    /// <summary>Replaces the icon if the reward is a unit.</summary>
    [Optional] public SceneObject unitIconPrefab;

    private UnitIconBase unitIcon;
    private int place;

    /// <param name="place">Counted from 1.</param>
    public void Show(SubMissionInfo goal, int place, bool isReached)
    {
        this.place = place;
        if (SubMissionLabel != null) SubMissionLabel.text = ExternalData.instance.GetLanguageData(goal.langSubMissionNameId);
        if (icon != null) ShowReward(goal);
        SetReached(isReached);
    }

    private void ShowReward(SubMissionInfo goal)
    {
        var reward = goal.subMissionReward.GetConvertRewardItem();
        CustomPointItemIcon(icon, reward.ItemType, GetPointItemIconName(reward.ItemType, reward.SeqId));
        count.text = $"{reward.num:#,0}";
        bool isUnit = reward.ItemType == PresentItemType.Charactor && unitIconPrefab != null;
        icon.enabled = !isUnit;
        if (unitIcon != null) unitIcon.sceneObject.SetActive(isUnit);
        if (!isUnit) return;
        if (unitIcon == null) unitIcon = MakeUnitIcon();
        unitIcon.EditUnitData(new Net.CharaData(reward), InfiniteScrollItemBase.SortType.None, isCollider: true, isLongPress: true);
        unitIcon.isSelectable = false;
    }

    private UnitIconBase MakeUnitIcon()
    {
        var made = unitIconPrefab.Copy(icon.transform);
        made.transform.localScale = Vector3.one * (icon.height / (float)made.Get<UIWidget>().height);
        return made.Get<UnitIconBase>();
    }

    /// <param name="isNew">Whether its reward, which is given only once, is being received now.</param>
    public void SetReached(bool isReached, bool isNew = false)
    {
        SetSubMissionSpriteName(isReached);
        SetSubMissionIconEnable(isReached);
        if (stamp != null) stamp.sceneObject.SetActive(isReached && !isNew);
        if (SubMissionLabelBg != null) SubMissionLabelBg.spriteName = isReached ? SubMissionLabelBgEnable : SubMissionLabelBgDisable;
    }

    private void SetSubMissionSpriteName(bool isReached)
    {
        string state = isReached ? "on" : "off";
        if (SubMissionSpriteBg != null) SubMissionSpriteBg.spriteName = $"submission_lamp_bg_{state}";
        if (SubMissionSprite != null) SubMissionSprite.spriteName = $"submission_lamp_number{place:D2}_{state}";
    }

    private void SetSubMissionIconEnable(bool isReached)
    {
        if (icon != null) icon.color = isReached ? Color.white : NotYet;
        if (unitIcon != null) unitIcon.blackBg.sceneObject.SetActive(!isReached);
    }
}
