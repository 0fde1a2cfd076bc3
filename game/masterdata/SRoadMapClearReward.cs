/// <summary>What clearing each map of a tower mission gives.</summary>
public class SRoadMapClearReward
{
    public uint missionId;
    public List<SRoadMapClearRewardData> rewardList = [];
}

public class SRoadMapClearRewardData
{
    public uint mapId;
    public List<RewardCommon> reward = [];
}
