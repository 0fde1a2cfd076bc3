public partial class UnitDropMissionData
{
    /// <summary>The missions in which a unit drops, or null.</summary>
    public List<UnitDropMissionIdData> this[int unitId] => unitDropList.Find(unit => unit.unitId == unitId)?.missionIdList;

    /// <summary>Adds a mission to a unit, unless the unit already has it.</summary>
    public void Add(uint unitId, uint missionId, bool enabled)
    {
        var unit = unitDropList.Find(unit => unit.unitId == unitId);
        if (unit == null) unitDropList.Add(unit = new() { unitId = unitId });
        if (unit.missionIdList.Exists(mission => mission.missionId == missionId)) return;
        unit.Add(missionId, enabled);
    }

    public void Add(UnitDropMissionData other)
    {
        foreach (var unit in other.unitDropList)
        {
            foreach (var mission in unit.missionIdList) Add(unit.unitId, mission.missionId, mission.enabled);
        }
    }
}
