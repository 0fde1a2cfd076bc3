/// <summary>One arena event with its floors and rewards.</summary>
public class ArenaList
{
    public ArenaData arenaData;
    public List<ArenaPoint> arenaPoints = [];
    public List<ArenaFloorReward> arenaFloorRewards = [];
    public List<ArenaRankingReward> arenaRankingRewards = [];
}

/// <summary>The form in which the table is packed.</summary>
public class ArenaListBin
{
    public List<ArenaList> arenaLists = [];
}

public class ArenaFloorReward : RewardCommon
{
    public int floor;
    /// <summary>The reward is marked in the list.</summary>
    public bool feature;

    public ArenaFloorReward Clone() => CloneAs<ArenaFloorReward>();
}
