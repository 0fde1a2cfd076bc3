/// <summary>What a title pays out at the end of a cycle. Only the first reward is shown.</summary>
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

/// <summary>What a band of final ranks pays out, in this region and worldwide. Only the first reward is shown.</summary>
public class RTPvPChampRankingData
{
    public uint rankingId;
    public uint rankingStart = 1, rankingEnd = 1, rankingStartGlobal = 1, rankingEndGlobal = 1;
    public List<RTPvPChampReward> rewards = [];
    /// <summary>The ranking frame that comes with the band; 0 is none.</summary>
    public uint frameId, frameIdGlobal;

    public RTPvPChampRankingData Clone()
    {
        var clone = (RTPvPChampRankingData)MemberwiseClone();
        clone.rewards = rewards.Select(reward => reward.Clone()).ToList();
        return clone;
    }
}

/// <summary>The ranking rewards of one cycle, which the ranking id names.</summary>
public class RTPvPChampCombinedRankingData
{
    public uint rankingId;
    public List<RTPvPChampRankingData> rankingDatas = [];
}

/// <summary>A reward in the league's older table of final ranks, which has the same bands but no frames for the world.</summary>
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
