/// <summary>A row of the mission table.</summary>
public class CombinedMissionData
{
    public uint missionId;
    public MissionInfo missionInfo;
}

/// <summary>What a mission needs before it can start: enemies, map objects, backgrounds and gimmicks.</summary>
public class CombinedOnDemandMissionData
{
    public uint missionId;
    public List<int> enemyUnitIds = [], mapObjIds = [], bgSpriteIds = [], gimmickIds = [];
}
