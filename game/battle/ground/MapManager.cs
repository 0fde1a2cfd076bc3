/// <summary>The way over a mission's maps, and who comes on each.</summary>
public partial class MapManager
{
    /// <summary>With more targets on the field nobody else comes in.</summary>
    public const int maxTargetAttacker = 10;

    public int seed;
    public uint missionId;
    public int mapIndex;
    /// <summary>Of a saved battle whose map had changed; 0 for none.</summary>
    public uint changeBgId;
    public uint prevMapBgId;
    public MissionInfo missionInfo { get; set; }
    /// <summary>By map.</summary>
    public MapInfo[] mapInfos = [];
    public EnemySetData[] enemySets = [];
    public readonly List<MapObjSort> mapObjSorts = [], mapObjBacks = [], mapObjGimmicks = [];

    public MapInfo mapInfo => mapInfos[mapIndex];

    public bool ExistNextMap() => mapIndex < (missionInfo?.mapList.Count ?? 0) - 1;

    /// <summary>True when yet another one follows.</summary>
    public bool GoToNextMap()
    {
        if (ExistNextMap()) mapIndex++;
        return ExistNextMap();
    }
}
