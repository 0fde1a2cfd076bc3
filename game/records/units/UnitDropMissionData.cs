/// <summary>The missions in which each unit drops.</summary>
public partial class UnitDropMissionData
{
    public List<UnitDropMissionID> unitDropList = [];

    [Offered]
    public UnitDropMissionData Clone() => new() { unitDropList = unitDropList.ConvertAll(static unit => unit.Clone()) };
}

public class UnitDropMissionID
{
    public uint unitId;
    public List<UnitDropMissionIdData> missionIdList = [];

    public void Add(uint missionId, bool enabled) => missionIdList.Add(new() { missionId = missionId, enabled = enabled });

    public UnitDropMissionID Clone() => new() { unitId = unitId, missionIdList = missionIdList.ConvertAll(static mission => mission.Clone()) };
}

public class UnitDropMissionIdData
{
    public uint missionId;
    public bool enabled;

    public UnitDropMissionIdData Clone() => (UnitDropMissionIdData)MemberwiseClone();
}
