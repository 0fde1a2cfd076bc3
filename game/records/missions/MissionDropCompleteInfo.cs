/// <summary>The drops that can be collected in a mission, and the rewards for having all of them.</summary>
public class MissionDropCompleteInfo
{
    public enum RewardType { LuckDrop, Complete }

    /// <summary>0 means that there is no unit in this place.</summary>
    public uint[] dropUnits = new uint[DropCount];
    public int luckDropRate = 100;
    public List<SubMissionReward> luckDropRewards = [], completeRewards = [];

    private const int DropCount = 3;

    /// <summary>The number of things to find, including the lucky box.</summary>
    public int count => dropUnits.Count(static unit => unit != 0) + (luckDropRewards.Count > 0 ? 1 : 0);

    /// <summary>Repairs missing values before copying them.</summary>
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
