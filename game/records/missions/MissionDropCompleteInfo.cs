/// <summary>What collecting all drops of a mission takes and gives.</summary>
public class MissionDropCompleteInfo
{
    public enum RewardType { LuckDrop, Complete }

    /// <summary>0 is no unit in that place.</summary>
    public uint[] dropUnits = new uint[DropCount];
    public int luckDropRate = 100;
    public List<SubMissionReward> luckDropRewards = [], completeRewards = [];

    private const int DropCount = 3;

    /// <summary>So many things are to be found, the lucky box among them.</summary>
    public int count => dropUnits.Count(static unit => unit != 0) + (luckDropRewards.Count > 0 ? 1 : 0);

    /// <summary>Repairs what a table may lack before it copies.</summary>
    public MissionDropCompleteInfo Clone()
    {
        if (dropUnits?.Length != DropCount) dropUnits = new uint[DropCount];
        luckDropRewards ??= [];
        completeRewards ??= [];
        return new()
        {
            dropUnits = [.. dropUnits],
            luckDropRate = luckDropRate,
            luckDropRewards = luckDropRewards.Select(reward => reward.Clone()).ToList(),
            completeRewards = completeRewards.Select(reward => reward.Clone()).ToList(),
        };
    }
}
