/// <summary>A league season: its stage, its kind, and its special rules as ids separated by commas.</summary>
public class RTPvPChampSeasonData
{
    public enum SeasonType { Academy, Exhibition, Prelim, Final, Max, None }

    public enum LimitedType { CPULimited, Max }

    public uint seasonId;
    public string nameJP = "_", nameLangId = "_";
    public uint stageId = 1000;
    public uint seasonType;
    /// <summary>For players of the first region, and for all others.</summary>
    public string specialRule = "_", specialRuleGlobal = "_";
    public bool isNewInputDecision, isNewInputState;

    public RTPvPChampSeasonData Clone() => (RTPvPChampSeasonData)MemberwiseClone();
}
