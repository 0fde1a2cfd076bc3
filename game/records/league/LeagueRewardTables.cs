/// <summary>The rewards of a title at the end of a cycle. Only the first reward is shown.</summary>
public class RTPvPChampTitleRewardData
{
    public uint titleId;
    public List<RTPvPChampReward> rewards = [];

    public RTPvPChampTitleRewardData Clone() => new() { titleId = titleId, rewards = rewards.Select(reward => reward.Clone()).ToList() };
}

/// <summary>The title rewards of one cycle.</summary>
public class RTPvPChampTitleRewardAssetData
{
    public uint id;
    public List<RTPvPChampTitleRewardData> data = [];
}

/// <summary>The rewards for a range of final ranks, in this region and worldwide. Only the first reward is shown.</summary>
public class RTPvPChampRankingData
{
    public uint rankingId;
    public uint rankingStart = 1, rankingEnd = 1, rankingStartGlobal = 1, rankingEndGlobal = 1;
    public List<RTPvPChampReward> rewards = [];
    /// <summary>The ranking frame for this range; 0 means none.</summary>
    public uint frameId, frameIdGlobal;

    public RTPvPChampRankingData Clone()
    {
        var clone = (RTPvPChampRankingData)MemberwiseClone();
        clone.rewards = rewards.Select(reward => reward.Clone()).ToList();
        return clone;
    }
}

/// <summary>The ranking rewards of one cycle, which is identified by the ranking id.</summary>
public class RTPvPChampCombinedRankingData
{
    public uint rankingId;
    public List<RTPvPChampRankingData> rankingDatas = [];
}

/// <summary>A reward in the league's older table of final ranks, which has the same ranges but no frames for worldwide ranks.</summary>
public class LeagueReward : RewardCommon
{
    public LeagueReward Clone() => CloneAs<LeagueReward>();
}

public class LeagueRankingData
{
    public uint rankingId;
    public uint rankingStart = 1, rankingEnd = 1, rankingStartGlobal = 1, rankingEndGlobal = 1;
    public List<LeagueReward> rewards = [];
    public uint frameId;

    public LeagueRankingData Clone()
    {
        var clone = (LeagueRankingData)MemberwiseClone();
        clone.rewards = rewards.Select(reward => reward.Clone()).ToList();
        return clone;
    }
}

public class LeagueCombinedRankingData
{
    public uint rankingId;
    public List<LeagueRankingData> rankingDatas = [];
}
