/// <summary>The rewards for certain numbers of matches.</summary>
public class MatchBonusReward
{
    public List<MatchBonusRewardData> rewardData = [];

    public ArenaFloorReward this[int matchNum] => rewardData.Find(row => row.matchNum == matchNum)?.reward;

    public void Add(MatchBonusRewardData row) => rewardData.Add(row);

    public void Add(int matchNum, ArenaFloorReward reward) =>
        Add(new MatchBonusRewardData { matchNum = matchNum, reward = reward.Clone() });

    public MatchBonusReward Clone()
    {
        var clone = new MatchBonusReward();
        foreach (var row in rewardData) clone.Add(row.matchNum, row.reward);
        return clone;
    }
}

public class MatchBonusRewardData
{
    public int matchNum;
    public ArenaFloorReward reward;
}
