using Net;

/// <summary>The rewards for titles and ranks in a cycle of the league.</summary>
public partial class ExternalData
{
    public class LeagueRewardInfo(LeagueRewardInfo.RewardType rewardType, string rewardName, RTPvPChampReward reward, uint titlePoint, uint frameId)
    {
        public enum RewardType { League, Title, Ranking }

        public RewardType rewardType = rewardType;
        public string rewardName = rewardName;
        public RTPvPChampReward reward = reward;
        public uint titlePoint = titlePoint, frameId = frameId;

        [Offered]
        public bool IsEmpty() => !reward.isSetParam();
    }

    public List<RTPvPChampTitleRewardData> GetLeagueTitleRewardDatas(uint cycleId) => leagueTitleRewardDatas.GetValueOrDefault(cycleId);

    public List<RTPvPChampRankingData> GetLeagueRankingDatas(uint cycleId) => leagueRankingDatas.GetValueOrDefault(cycleId);

    [Offered]
    public RTPvPChampRankingData GetLeagueRankingData(uint cycleId, uint rankingId) =>
        GetLeagueRankingDatas(cycleId)?.Find(ranks => ranks.rankingId == rankingId);

    /// <summary>Returns the rewards by titles.</summary>
    public OrderedDictionary<uint, LeagueRewardInfo> GetLeagueTitleRewards(uint cycleId, uint leagueId)
    {
        var rewards = new OrderedDictionary<uint, LeagueRewardInfo>();
        foreach (uint id in leagueLeagueTitles.GetValueOrDefault(leagueId) ?? [])
        {
            if (GetLeagueTitleData(id) is not { } title) continue;
            if (GetLeagueTitleRewardDatas(cycleId)?.Find(reward => reward.titleId == id) is not { rewards: [var first, ..] }) continue;
            rewards.TryAdd(id, new(LeagueRewardInfo.RewardType.Title, GetLanguageData(title.titleLangId), first, title.titlePoint, 0));
        }
        return rewards;
    }

    /// <summary>Returns the rewards by ranges of ranks.</summary>
    public OrderedDictionary<uint, LeagueRewardInfo> GetLeagueRankingRewards(uint cycleId)
    {
        var paid = (GetLeagueRankingDatas(cycleId) ?? []).Where(ranks => ranks.rewards.Count > 0);
        return ResourceManager.Index(paid, ranks => ranks.rankingId, ranks =>
            new LeagueRewardInfo(LeagueRewardInfo.RewardType.Ranking, NameOf(ranks), ranks.rewards[0], 0, ranks.frameId));

        string NameOf(RTPvPChampRankingData ranks) => ranks.rankingStartGlobal == ranks.rankingEndGlobal ? $"{ranks.rankingStartGlobal:#,0}"
            : GetLanguageData("system_842", ranks.rankingStartGlobal, ranks.rankingEndGlobal);
    }

    /// <summary>Returns the sum of the rewards of all titles, by leagues.</summary>
    public OrderedDictionary<uint, LeagueRewardInfo> GetLeagueLeagueRewards(uint cycleId)
    {
        var rewards = new OrderedDictionary<uint, LeagueRewardInfo>();
        foreach (uint league in leagueLeagueTitles.Keys)
        {
            var titles = GetLeagueTitleRewards(cycleId, league);
            if (titles.Count == 0) continue;
            var sum = new RTPvPChampReward();
            foreach (var item in titles.Values.SelectMany(static title => BoxData.GetConvertRewardDataToBoxData(title.reward)))
                sum.AddInfoData(new(item) { num = item.num, type = item.type, g_ticket_id = item.g_ticket_id, id = item.id });
            rewards[league] = new(LeagueRewardInfo.RewardType.League,
                GetLanguageData(GetLeagueLeagueDataFromLeagueId(league)?.leagueNameLangId ?? ""), sum,
                titles.Values.Min(static title => title.titlePoint), 0);
        }
        return rewards;
    }
}
