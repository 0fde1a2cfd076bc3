using Net;
using static ExternalData;

/// <summary>What each map of the tower has given.</summary>
public sealed class InfiniteScrollMapRewardList : InfiniteScrollCommonListBase<TowerRewardInfo, InfiniteScrollMapRewardListItem>
{
    /// <summary>Maps that gave nothing are left out.</summary>
    public void Initialize(OrderedDictionary<string, MapEventInfoData> maps)
    {
        if (maps is { Count: > 0 })
            SetRecords(maps.Where(static map => map.Value.info is { Count: > 0 })
                .Select(static map => ToReward(map.Key, map.Value)).ToList(), true);
    }

    private static TowerRewardInfo ToReward(string number, MapEventInfoData map)
    {
        var reward = new SubMissionReward();
        foreach (var line in map.info.Values) reward.AddInfoData(line);
        return new TowerRewardInfo(TowerRewardInfo.RewardType.Map, $"{number} {ed.GetLanguageData("common_name_128")}", reward);
    }

    protected override void ShowRecord(InfiniteScrollMapRewardListItem row, TowerRewardInfo record) => row.SetRewardItem(record);
}

/// <summary>A map, and up to four things that it gave.</summary>
public sealed class InfiniteScrollMapRewardListItem : InfiniteScrollItemBase
{
    private const int MostItems = 4;

    public UILabel mapName;
    public UIGrid items;
    public SceneObject unitIconPrefab, presentIconPrefab;

    public void SetRewardItem(TowerRewardInfo map)
    {
        mapName.text = map.rewardName;
        while (items.transform.childCount > 0) DestroyImmediate(items.transform.GetChild(0).sceneObject);
        foreach (var line in map.reward.GetRewardItemTypes().Take(MostItems))
        {
            bool isUnit = line.itemType == (uint)GameConfig.PresentItemType.Charactor;
            var icon = (isUnit ? unitIconPrefab : presentIconPrefab).Copy(items.transform);
            if (isUnit) icon.Get<UnitIconBase>().EditUnitData(line.value);
            else icon.Get<PresentIconBase>().EditItemData((GameConfig.PresentItemType)line.itemType, line.value, line.num, 0);
        }
        items.Reposition();
    }
}
