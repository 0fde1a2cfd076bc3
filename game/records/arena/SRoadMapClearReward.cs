/// <summary>What clearing each map of a tower mission gives.</summary>
public class SRoadMapClearReward
{
    public uint missionId;
    public List<SRoadMapClearRewardData> rewardList = [];

    public SRoadMapClearReward() { }

    public SRoadMapClearReward(uint missionId) => this.missionId = missionId;

    public SRoadMapClearReward Clone() => new() { missionId = missionId, rewardList = rewardList.Select(map => map.Clone()).ToList() };
}

public class SRoadMapClearRewardData
{
    public uint mapId;
    public List<RewardCommon> reward = [];

    public SRoadMapClearRewardData() { }

    /// <summary>A map with one reward to fill in.</summary>
    public SRoadMapClearRewardData(uint mapId)
    {
        this.mapId = mapId;
        reward.Add(new());
    }

    public SRoadMapClearRewardData Clone() => new() { mapId = mapId, reward = reward.Select(source => new RewardCommon(source)).ToList() };
}
