using static GameConfig;

/// <summary>The maps of a mission, and the enemies on each of them.</summary>
public partial class MapManager
{
    /// <summary>If there are more targets on the field, no new enemies appear.</summary>
    public const int maxTargetAttacker = 10;

    /// <summary>Decides which enemies carry something. This is saved with the battle.</summary>
    public int seed;
    public uint missionId;
    public int mapIndex;
    /// <summary>The changed background of a saved battle; 0 for none.</summary>
    public uint changeBgId;
    public uint prevMapBgId;
    public MissionInfo missionInfo { get; private set; }
    /// <summary>Indexed by map. There are no enemies in battles between players.</summary>
    public MapInfo[] mapInfos = [];
    public EnemySetData[] enemySets = [];
    public readonly List<MapObjSort> mapObjSorts = [], mapObjBacks = [], mapObjGimmicks = [];
    public readonly List<EnvEffect> mapEffects = [];

    private static GameManager gm => GameManager.instance;
    private static ExternalData ed => ExternalData.instance;

    public MapInfo mapInfo => mapInfos[mapIndex];
    public EnemySetData enemySet => enemySets.ElementAtOrDefault(mapIndex);

    public bool ExistNextMap() => mapIndex < (missionInfo?.mapCount ?? 0) - 1;

    /// <summary>Returns true if yet another map follows.</summary>
    public bool GoToNextMap()
    {
        if (ExistNextMap()) mapIndex++;
        return ExistNextMap();
    }

    /// <summary>The prefix of the collaboration that the stage belongs to; empty for the game's own stages.</summary>
    public string GetPrefixCollaboLabel() => ed.GetStageData(ed.userInfo.stageId)?.collabo ?? "";

    /// <summary>Whether the map has tokens.</summary>
    public bool IsBonusMap() => enemySet is { towerGemNormal: > 0 } or { towerGemRare: > 0 };

    /// <summary>Whether there is no boss on the following maps.</summary>
    public bool IsLastBoss() => !enemySets.Skip(mapIndex + 1).Any(set => set.enemySet.Exists(wave => wave.isBoss));

    /// <summary>Whether one of the player's living front units has this character.</summary>
    [Offered]
    public bool ExistSameUnitInMyUnits(uint id) => gm.GetMyUnits().Any(unit => unit.chara_id == id);

    /// <summary>A boss that is part of the map, or null.</summary>
    public MapObjSort GetBossMapObjSort(BossBase.Camp camp)
    {
        var layer = camp == BossBase.Camp.Friend ? MapObj.Layer.FriendBoss : MapObj.Layer.FoeBoss;
        return mapObjSorts.Find(thing => thing.layer == layer);
    }

    // ---- the map for a battle between players -------------------------------------------------------------------

    private static int MapsToChoose => ed.GetMissionInfo(ed.missionId)?.mapCount ?? 0;

    public void SetRandomMap() => mapIndex = gm.RandomRange(0, MapsToChoose);

    /// <summary>Chooses one of the league's maps.</summary>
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
