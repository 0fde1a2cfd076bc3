/// <summary>One arena event with its floors and rewards.</summary>
public class ArenaList
{
    public ArenaData arenaData;
    public List<ArenaPoint> arenaPoints = [];
    public List<ArenaFloorReward> arenaFloorRewards = [];
    public List<ArenaRankingReward> arenaRankingRewards = [];
}

/// <summary>The format of the packed table.</summary>
public class ArenaListBin
{
    public List<ArenaList> arenaLists = [];
}

public class ArenaFloorReward : RewardCommon
{
    public int floor;
    /// <summary>Whether the list highlights the reward.</summary>
    public bool feature;

    public ArenaFloorReward Clone() => CloneAs<ArenaFloorReward>();
}
