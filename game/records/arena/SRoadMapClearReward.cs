/// <summary>The rewards for clearing each map of a tower mission for the first time.</summary>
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

    /// <summary>Creates a map with one empty reward.</summary>
    public SRoadMapClearRewardData(uint mapId)
    {
        this.mapId = mapId;
        reward.Add(new());
    }

    public SRoadMapClearRewardData Clone() => new() { mapId = mapId, reward = reward.Select(source => new RewardCommon(source)).ToList() };
}
