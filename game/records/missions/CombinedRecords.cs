/// <summary>A row of the mission table.</summary>
public class CombinedMissionData
{
    public uint missionId;
    public MissionInfo missionInfo;
}

/// <summary>The same table as a scene component.</summary>
[Offered]
public sealed class MissionDataList : Component
{
    [NotKept] public List<CombinedMissionData> missionInfos = [];
}

/// <summary>A mission as a scene component.</summary>
[Offered]
public sealed class MissionData : Component
{
    [NotKept] public MissionInfo missionInfo = new();
}

/// <summary>The assets that a mission needs before it can start: enemies, map objects, backgrounds and field effects.</summary>
public class CombinedOnDemandMissionData
{
    public uint missionId;
    public List<int> enemyUnitIds = [], mapObjIds = [], bgSpriteIds = [], gimmickIds = [];
}
