/// <summary>A cycle of the league, with its exhibition, preliminaries and final. Global values are for all regions except the first.</summary>
public class RTPvPChampCycleData
{
    public uint cycleId;
    /// <summary>The number that players see.</summary>
    public uint cycleNo;
    public uint seasonId_e, seasonId_p, seasonId_f;
    /// <summary>The title that qualifies for the final.</summary>
    public uint prelimTitleId, prelimTitleId_Global;
    /// <summary>The number of places in the final.</summary>
    public uint prelimCount, prelimCount_Global;
    /// <summary>How many places must be taken before the number of remaining places is shown.</summary>
    public uint prelimViewCount, prelimViewCount_Global;
    public string titleRewardAssetName = "_", rankingRewardAssetName = "_";
    public uint rewardAssetId;
    public bool isDecideIdChange, isIdChanged;

    public RTPvPChampCycleData Clone() => (RTPvPChampCycleData)MemberwiseClone();
}
