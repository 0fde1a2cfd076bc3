/// <summary>The missions in which each unit drops.</summary>
public partial class UnitDropMissionData
{
    public List<UnitDropMissionID> unitDropList = [];
}

public class UnitDropMissionID
{
    public uint unitId;
    public List<UnitDropMissionIdData> missionIdList = [];
}

public class UnitDropMissionIdData
{
    public uint missionId;
    public bool enabled;
}
