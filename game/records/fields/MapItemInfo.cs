/// <summary>An item placed on a map.</summary>
public class MapItemInfo
{
    public MapItem.MainType mainType;
    public int x, y;
    /// <summary>A <see cref="MapItem.Type"/>.</summary>
    public int type;
    public MapItem.Item item;
    public int coin;
    public int selfHeal, allHeal;
    /// <summary>Whether the item is there from the start, and whether its position is random.</summary>
    public bool initPos, randPos;
    public int minTurn, maxTurn, minRepeat, maxRepeat, minGrowthTurn, maxGrowthTurn;

    /// <summary>The names of the types, for developers.</summary>
    public static string[] GetTypeNames() => ["小", "中", "大"];

    public MapItemInfo Clone() => (MapItemInfo)MemberwiseClone();
}

/// <summary>The rewards for clearing one map of a mission.</summary>
public class MapClearRewardInfo
{
    public int mapId;
    public SubMissionReward mapClearRewards = new();

    public MapClearRewardInfo Clone() => new() { mapId = mapId, mapClearRewards = mapClearRewards.Clone() };
}
