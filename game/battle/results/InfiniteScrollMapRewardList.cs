using Net;
using static ExternalData;

/// <summary>The rewards of each map of the tower.</summary>
public sealed class InfiniteScrollMapRewardList : InfiniteScrollCommonListBase<TowerRewardItem.TowerRewardBase, InfiniteScrollMapRewardListItem>
{
    /// <summary>Leaves out maps that gave nothing.</summary>
    public void Initialize(OrderedDictionary<string, MapEventInfoData> maps)
    {
        if (maps is { Count: > 0 })
            SetRecords(maps.Where(static map => map.Value.info is { Count: > 0 })
                .Select(static map => ToReward(map.Key, map.Value)).ToList(), true);
    }

    private static TowerRewardItem.TowerRewardBase ToReward(string number, MapEventInfoData map)
    {
        var reward = new SubMissionReward();
        foreach (var line in map.info.Values) reward.AddInfoData(line);
        string name = $"{number} {ed.GetLanguageData("common_name_128")}";
        return new(name, new TowerRewardInfo(TowerRewardInfo.RewardType.Map, name, reward), false);
    }

    protected override void ShowRecord(InfiniteScrollMapRewardListItem row, TowerRewardItem.TowerRewardBase record) => row.SetRewardItem(record);
}

/// <summary>A map with up to four rewards.</summary>
public sealed class InfiniteScrollMapRewardListItem : TowerRewardItem;
