/// <summary>A mission's extra goals in words, their lamps, and what each of them pays. What a layout doesn't name isn't shown.</summary>
public class CommonMissionSpacialRewardItems : LanguageUtil
{
    private const int StampDepth = 150;
    private static readonly Vector3 IconSize = new(0.75f, 0.75f, 1), StampPlace = new(30, 30);

    public List<UILabel> SubMissionLabel = [];
    public List<UISprite> SubMissionLabelBg = [];
    /// <summary>The numbers of the lamps, and the lamps themselves. The second ones are for goals without words.</summary>
    public List<UISprite> SubMissionSprite = [], SubMissionSpriteBg = [], SubMissionSpriteID = [], SubMissionSpriteIDBg = [];
    public List<SceneObject> rewardIconParent = [];
    [Optional] public SceneObject unitIconBaseParent, presentItemIconPrefab, rewardItemStampPrefab;

    public void Initialize(uint missionId, MissionInfo mission)
    {
        var goals = mission.subMission;
        int places = new[] { SubMissionLabel.Count, SubMissionLabelBg.Count, SubMissionSprite.Count, SubMissionSpriteID.Count, rewardIconParent.Count }.Max();
        for (int i = 0; i < places; i++)
        {
            bool isThere = i < goals.Count, isCleared = isThere && ed.IsSubMissionClear(missionId, goals[i].id);
            ShowPlace(i, isThere);
            if (!isThere) continue;
            if (i < SubMissionLabel.Count) SubMissionLabel[i].text = ed.GetLanguageData(goals[i].langSubMissionNameId);
            SetSubMissionEnable(i, isCleared);
            SetSubMissionSpriteName(i, isCleared);
            SetSubMissionIDEnable(i, isCleared);
            if (i < rewardIconParent.Count) ShowReward(rewardIconParent[i].transform, goals[i].subMissionReward.GetConvertRewardItem(), isCleared);
        }
    }

    private void ShowPlace(int index, bool isThere)
    {
        foreach (var widgets in (IReadOnlyList<UIWidget>[])[SubMissionLabel, SubMissionLabelBg, SubMissionSpriteBg, SubMissionSpriteIDBg])
        {
            if (index < widgets.Count) widgets[index].sceneObject.SetActive(isThere);
        }
        if (index < rewardIconParent.Count) rewardIconParent[index].SetActive(isThere);
    }

    // ---- lamps --------------------------------------------------------------------------------------------------

    public void SetSubMissionEnable(int index, bool isEnabled)
    {
        if (index >= SubMissionLabelBg.Count) return;
        SubMissionLabelBg[index].spriteName = isEnabled ? GameConfig.SubMissionLabelBgEnable : GameConfig.SubMissionLabelBgDisable;
        SubMissionLabelBg[index].color = Color.white;
    }

    public void SetSubMissionSpriteName(int index, bool isEnabled) => Light(SubMissionSprite, SubMissionSpriteBg, index, isEnabled);

    public void SetSubMissionIDEnable(int index, bool isEnabled) => Light(SubMissionSpriteID, SubMissionSpriteIDBg, index, isEnabled);

    public UISprite GetSubMissionSprite(int index) => SubMissionSprite[index];

    private static void Light(List<UISprite> numbers, List<UISprite> lamps, int index, bool isOn)
    {
        if (index >= numbers.Count) return;
        string state = isOn ? "on" : "off";
        numbers[index].spriteName = $"submission_lamp_number{index + 1:D2}_{state}";
        lamps[index].spriteName = $"submission_lamp_bg_{state}";
    }

    // ---- rewards ------------------------------------------------------------------------------------------------

    /// <summary>Grey as long as it waits; what was won is stamped.</summary>
    private void ShowReward(Transform place, Net.BoxData reward, bool isCleared)
    {
        while (place.childCount > 0) DestroyImmediate(place.GetChild(0).sceneObject);
        bool isUnit = reward.ItemType == GameConfig.PresentItemType.Charactor;
        var icon = (isUnit ? unitIconBaseParent : presentItemIconPrefab).Copy(place);
        icon.transform.localScale = IconSize;
        if (isUnit)
        {
            icon.Get<UnitIconBase>().EditUnitData(new Net.CharaData(reward));
            icon.Get<UnitIconBase>().SetDisableColor(!isCleared);
        }
        else
        {
            icon.Get<PresentIconBase>().EditItemData(reward);
            icon.Get<PresentIconBase>().SetActive(isCleared);
        }
        if (!isCleared || rewardItemStampPrefab == null) return;
        var stamp = rewardItemStampPrefab.Copy(place);
        stamp.transform.localPosition = StampPlace;
        stamp.Get<UIWidget>().depth = StampDepth;
    }

    /// <summary>A unit that is won can be looked at.</summary>
    public void SetSubMissionIconEnable(int index, bool isEnabled)
    {
        var unit = rewardIconParent[index].GetBelow<UnitIconBase>();
        if (unit != null) unit.SetActive(isEnabled);
    }
}
