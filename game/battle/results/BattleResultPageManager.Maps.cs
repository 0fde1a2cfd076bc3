using System.Collections;
using Net;
using static GameConfig;

/// <summary>The possible rewards of the maps of a trial or of the tower, and the experience from the enemies that were met there.</summary>
public partial class BattleResultPageManager
{
    /// <summary>The reward of a map if its rare enemies are there.</summary>
    public sealed record RareMapRewardInfo(uint missionId, uint mapId, EventInfoData eventInfoData);

    /// <summary>By the map's number in the mission, from 1 on.</summary>
    public readonly OrderedDictionary<int, RareMapRewardInfo> rareMapRewardInfo = new();

    private void LoadMapData(int clearMap, Action continuation) => StartRoutine(LoadMissionMapInfos(clearMap, continuation));

    /// <summary>Maps and enemies that can't be loaded give nothing.</summary>
    private IEnumerator LoadMissionMapInfos(int clearMap, Action continuation)
    {
        if (CommonManager.isInstance) cm.ConnectOpen();
        rareMapRewardInfo.Clear();
        var maps = ed.GetMissionInfo(ed.missionId)?.mapList ?? [];
        for (int i = 0; i < maps.Count; i++)
        {
            MapInfo map = null;
            yield return ABRManager.instance.LoadMapInfo(maps[i], found => map = found, null);
            foreach (var set in map?.enemySetList ?? [])
            {
                EnemySetData enemies = null;
                yield return ABRManager.instance.LoadEnemySetData(set.enemySetId, found => enemies = found, null);
                if (enemies == null) continue;
                AddRareMap(i + 1, maps[i], PresentItemType.Gem, enemies.towerGemNormal);
                AddRareMap(i + 1, maps[i], PresentItemType.Gem_Rare, enemies.towerGemRare);
                bool wasMet = ed.battleMode == BattleMode.Tower && i < clearMap && ed.interruptedEnemySets?.Contains((uint)set.enemySetId) == true;
                if (wasMet) totalCharaExp += enemies.towerExp;
            }
        }
        if (CommonManager.isInstance) cm.ConnectClose();
        continuation();
    }

    private void AddRareMap(int mapNo, uint mapId, PresentItemType type, int num)
    {
        if (num > 0) rareMapRewardInfo.TryAdd(mapNo, new(ed.missionId, mapId, new EventInfoData((uint)rareMapRewardInfo.Count, (uint)num, (uint)type, 0, 0)));
    }
}
