using System.Collections;
using static GameConfig;

/// <summary>Loads the maps of a mission with their enemies, and sets them up one after another.</summary>
public partial class MapManager
{
    private MapLoader mapLoader;
    /// <summary>Whether the next map uses the chips of its background.</summary>
    private bool isChangeBg;

    /// <summary>Whether the ground and its enemies are known. The graphics may still be loading.</summary>
    public bool isKnown { get; private set; }
    public bool isFinishedLoadMap { get; private set; }
    /// <summary>The characters whose figures the map needs: its enemies, and those that they can summon.</summary>
    public List<uint> cacheAttackerImage { get; private set; } = [];

    /// <summary>Fails if the mission is unknown or any part of it can't be loaded, because such a battle couldn't be won.</summary>
    public IEnumerator StartMap(uint missionId, Action success, Action<string> failure)
    {
        this.missionId = missionId;
        missionInfo = ed.GetMissionInfo(missionId);
        yield return ABRManager.instance.Together([.. LoadAllMap(), .. LoadAllEnemySet()]);
        if (mapInfos.Length <= mapIndex || mapInfos.Contains(null) || enemySets.Contains(null))
        {
            failure?.Invoke($"mission {missionId} can't be loaded");
            yield break;
        }
        mapCoins = missionInfo.DistributeMapCoins();
        if (changeBgId != 0) (mapInfo.mapBgId, isChangeBg, changeBgId) = (changeBgId, true, 0);
        success?.Invoke();
    }

    private IEnumerable<IEnumerator> LoadAllMap()
    {
        mapInfos = new MapInfo[missionInfo?.mapCount ?? 0];
        return mapInfos.Select((_, i) => ABRManager.instance.LoadMapInfo(missionInfo.mapList[i], found => mapInfos[i] = found, null));
    }

    /// <summary>The server has chosen the enemies of each map.</summary>
    private IEnumerable<IEnumerator> LoadAllEnemySet()
    {
        enemySets = gm.battleMode is BattleMode.PvP or BattleMode.League ? [] : new EnemySetData[mapInfos.Length];
        var ids = ed.enemySetIds;
        return enemySets.Zip(ids, (_, id) => id).Select((id, i) => ABRManager.instance.LoadEnemySetData(id, found => enemySets[i] = found, null));
    }

    public void StartLoadMap() => Load(isChangeBg, () =>
    {
        isChangeBg = false;
        cacheAttackerImage = gm.container.map.attackerSet.Where(wave => !wave.isCommand).Select(wave => (uint)wave.id)
            .SelectMany(id => GameManager.GetUnitIdListInAIData(id).Prepend(id)).Where(ed.units.ContainsKey).Distinct().ToList();
    });

    /// <summary>Changes the background during the battle.</summary>
    public void ChangeLoadMap(uint mapBgId)
    {
        mapInfo.mapBgId = mapBgId;
        Load(true, null);
    }

    private void Load(bool useBGChip, Action known)
    {
        DeleteMapObject();
        isKnown = isFinishedLoadMap = false;
        mapLoader = new(new GameManager.MapLoaderAdaptor(gm));
        gm.StartRoutine(mapLoader.Load(useBGChip, () =>
        {
            known?.Invoke();
            isKnown = true;
        }, _ => isFinishedLoadMap = true));
    }

    public void DeleteMapObject() => mapLoader?.Flash();

    public void DeleteMap() => mapLoader?.Unload();
}
