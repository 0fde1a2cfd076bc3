/// <summary>Rewards for numbers of matches.</summary>
public class MatchBonusReward
{
    public List<MatchBonusRewardData> rewardData = [];

    public ArenaFloorReward this[int matchNum] => rewardData.Find(row => row.matchNum == matchNum)?.reward;

    public void Add(MatchBonusRewardData row) => rewardData.Add(row);

    public void Add(int matchNum, ArenaFloorReward reward) => Add(new MatchBonusRewardData { matchNum = matchNum, reward = reward.Clone() });

    public MatchBonusReward Clone() =>
        new() { rewardData = rewardData.Select(row => new MatchBonusRewardData { matchNum = row.matchNum, reward = row.reward.Clone() }).ToList() };
}

public class MatchBonusRewardData
{
    public int matchNum;
    public ArenaFloorReward reward;
}
