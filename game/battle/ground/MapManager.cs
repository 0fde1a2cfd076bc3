using static GameConfig;

/// <summary>The way over a mission's maps, and who comes on each.</summary>
public partial class MapManager
{
    /// <summary>With more targets on the field nobody else comes in.</summary>
    public const int maxTargetAttacker = 10;

    /// <summary>Decides who carries what. A saved battle keeps it.</summary>
    public int seed;
    public uint missionId;
    public int mapIndex;
    /// <summary>Of a saved battle whose map had changed; 0 for none.</summary>
    public uint changeBgId;
    public uint prevMapBgId;
    public MissionInfo missionInfo { get; private set; }
    /// <summary>By map. There are no enemies where players meet.</summary>
    public MapInfo[] mapInfos = [];
    public EnemySetData[] enemySets = [];
    public readonly List<MapObjSort> mapObjSorts = [], mapObjBacks = [], mapObjGimmicks = [];
    public readonly List<EnvEffect> mapEffects = [];

    private static GameManager gm => GameManager.instance;
    private static ExternalData ed => ExternalData.instance;

    public MapInfo mapInfo => mapInfos[mapIndex];
    public EnemySetData enemySet => enemySets.ElementAtOrDefault(mapIndex);

    public bool ExistNextMap() => mapIndex < (missionInfo?.mapCount ?? 0) - 1;

    /// <summary>True when yet another one follows.</summary>
    public bool GoToNextMap()
    {
        if (ExistNextMap()) mapIndex++;
        return ExistNextMap();
    }

    /// <summary>Whose world the stage belongs to; empty for the game's own.</summary>
    public string GetPrefixCollaboLabel() => ed.GetStageData(ed.userInfo.stageId)?.collabo ?? "";

    /// <summary>The map brings gems.</summary>
    public bool IsBonusMap() => enemySet is { towerGemNormal: > 0 } or { towerGemRare: > 0 };

    /// <summary>No boss waits on the maps that follow.</summary>
    public bool IsLastBoss() => !enemySets.Skip(mapIndex + 1).Any(set => set.enemySet.Exists(wave => wave.isBoss));

    /// <summary>One of the player's living units in front is such a character.</summary>
    [Offered]
    public bool ExistSameUnitInMyUnits(uint id) => gm.GetMyUnits().Any(unit => unit.chara_id == id);

    /// <summary>A boss that is part of the map, or null.</summary>
    public MapObjSort GetBossMapObjSort(BossBase.Camp camp)
    {
        var layer = camp == BossBase.Camp.Friend ? MapObj.Layer.FriendBoss : MapObj.Layer.FoeBoss;
        return mapObjSorts.Find(thing => thing.layer == layer);
    }

    // ---- which map of those that players meet on ----------------------------------------------------------------

    private static int MapsToChoose => ed.GetMissionInfo(ed.missionId)?.mapCount ?? 0;

    public void SetRandomMap() => mapIndex = gm.RandomRange(0, MapsToChoose);

    /// <summary>One of those that the league plays on.</summary>
    public void SetLeagueMap(RTPvPChampLeagueListData league)
    {
        mapIndex = 0;
        if (league == null) return;
        string[] numbers = league.mapList.Split(',');
        if (int.TryParse(numbers[gm.RandomRange(0, numbers.Length)], out int number)) mapIndex = Math.Clamp(number, 1, Math.Max(1, MapsToChoose)) - 1;
    }

    public void SetMapIndexInterruption(int index) => mapIndex = index;

    public void SetBgMapIdInterruption(uint mapBgId) => changeBgId = mapBgId;
}
