using static WaveInfo;

/// <summary>When enemies appear, and through which entrance.</summary>
public partial class MapManager
{
    private const int Entrances = 10, LastChip = MapArray.Size - 1;

    /// <summary>The entries that are still to come, in the map's order.</summary>
    private List<Wave> waveList = [];
    /// <summary>By entry: how many enemies have appeared, and how many must still be defeated.</summary>
    private int[] waveCreateCount = [], waveAttackerCount = [];
    /// <summary>By entrance: how many enemies of the current entry have appeared there.</summary>
    private int[] attackerCreateCounts = new int[Entrances];
    /// <summary>How many enemies have appeared, and how many the map has.</summary>
    private int attackerCreateCount, totalAttackerCount;
    /// <summary>Whether the next enemy starts a new wave.</summary>
    private bool isAfterWaitDestroyAll;

    /// <summary>The current wave, from 1 on, and the number of waves on the map.</summary>
    public int waveIndex { get; private set; }
    public int waveCount { get; private set; }

    /// <summary>An entry that still has enemies, or still waits. This is saved with the battle.</summary>
    public class Wave
    {
        public int wIndex;
        public WaveInfo waveInfo = new();
        public int restCount, turn;
    }

    /// <summary>Starts a map that has been loaded.</summary>
    public void CreateWaveList()
    {
        var entries = gm.container.map.attackerSet;
        (waveCreateCount, waveAttackerCount, attackerCreateCounts) = (new int[entries.Count], new int[entries.Count], new int[Entrances]);
        (waveIndex, waveCount, isAfterWaitDestroyAll) = (0, 1, true);
        (attackerCreateCount, attackerDeadCount, attackerDeadCountOnePhase, totalAttackerCount, bossCount, bossDeadCount) = (0, 0, 0, 0, 0, 0);
        waveList = [];
        for (int i = 0; i < entries.Count; i++)
        {
            var entry = entries[i];
            if (!entry.enabled) continue;
            if (!entry.isCommand && (entry.GetCount() < 1 || !HasEntrance(entry)))
            {
                Log.Warning($"map {gm.container.map.mapId}: no enemy can appear at entry {i}");
                continue;
            }
            var wave = new Wave { wIndex = i, waveInfo = entry };
            waveList.Add(wave);
            if (IsWaiting(wave, Command.WaitDestroyAll)) waveCount++;
            if (entry.isCommand) continue;
            wave.restCount = waveAttackerCount[i] = entry.GetCount();
            totalAttackerCount += wave.restCount;
            if (entry.isBoss) bossCount++;
        }
        DistributeDrops();
    }

    /// <summary>An entry without an entrance would keep the map from ending.</summary>
    private static bool HasEntrance(WaveInfo entry) =>
        entry.enterId is >= 1 and <= Entrances && gm.container.map.GetEnterPositions(entry.enterId).Count > 0;

    private static bool IsWaiting(Wave wave, Command command) => wave.waveInfo.GetCommand() == (int)command;

    // ---- appearance ---------------------------------------------------------------------------------------------

    public void CreateEnemyAtTurnStart()
    {
        CreateEnemy(true);
        // If the field is empty, waiting ends at once.
        if (waveList.Count > 0 && GetTargetAttackerCount() == 0) OpenEntrances(false, true);
    }

    public void CreateEnemyAtTurnEnd() => CreateEnemy(false);

    private void CreateEnemy(bool isUpdateTurn)
    {
        if (waveList.Count == 0) return;
        if (IsWaiting(waveList[0], Command.WaitDestroyAll) && GetTargetAttackerCount() == 0)
        {
            waveList.RemoveAt(0);
            isAfterWaitDestroyAll = true;
        }
        waveList.RemoveAll(wave => IsWaiting(wave, Command.WaitDestroyWave) && waveAttackerCount.ElementAtOrDefault(wave.waveInfo.GetWaitDestroyWaveId()) == 0);
        OpenEntrances(isUpdateTurn, false);
    }

    /// <param name="isHurried">Whether entries that wait for a turn appear if the field is empty.</param>
    private void OpenEntrances(bool isUpdateTurn, bool isHurried)
    {
        for (int enterId = 1; enterId <= Entrances; enterId++)
        {
            while (FindNext(enterId) is { } wave && (wave.waveInfo.isCommand ? EndsWaiting(wave, isUpdateTurn, isHurried) : LetIn(wave, enterId))) { }
        }
    }

    /// <summary>An entry that waits for a defeat blocks all entrances for the entries behind it.</summary>
    private Wave FindNext(int enterId) => waveList.Find(wave =>
        IsWaiting(wave, Command.WaitDestroyAll) || IsWaiting(wave, Command.WaitDestroyWave) || wave.waveInfo.enterId == enterId);

    private bool EndsWaiting(Wave wave, bool isUpdateTurn, bool isHurried)
    {
        if (!IsWaiting(wave, Command.WaitFrame)) return false;
        if (isUpdateTurn) wave.turn++;
        if (wave.turn <= wave.waveInfo.GetWaitTurn() && !(isHurried && GetTargetAttackerCount() == 0)) return false;
        return waveList.Remove(wave);
    }

    /// <summary>Adds one enemy at each chip of the entrance. Returns true if the entry has no more.</summary>
    private bool LetIn(Wave wave, int enterId)
    {
        foreach (var place in gm.container.map.GetEnterPositions(enterId))
        {
            if (IsTargetAttackerCountMax()) return false;
            CreateEnemy(wave, OffTheField(place));
            if (++attackerCreateCounts[enterId - 1] < wave.waveInfo.GetCount()) continue;
            attackerCreateCounts[enterId - 1] = 0;
            return waveList.Remove(wave);
        }
        return false;
    }

    /// <summary>Enemies come from outside through entrances on the border.</summary>
    private static IVector2 OffTheField(IVector2 place) => place switch
    {
        { y: <= 0 } => new(place.x, place.y - 1),
        { y: >= LastChip } => new(place.x, place.y + 1),
        { x: <= 0 } => new(place.x - 1, place.y),
        { x: >= LastChip } => new(place.x + 1, place.y),
        _ => place,
    };

    private void CreateEnemy(Wave wave, IVector2 place)
    {
        var entry = wave.waveInfo;
        wave.restCount--;
        if (isAfterWaitDestroyAll)
        {
            isAfterWaitDestroyAll = false;
            waveIndex++;
        }
        gm.CreateWaveUnit((uint)entry.id, entry.level, (WaveInfo.Type)entry.type, null, enemy =>
        {
            enemy.WaveSetUp(entry);
            enemy.mapPosition = Map.ToPosition(place);
            (enemy.wIndex, enemy.enterPosition) = (wave.wIndex, place);
            enemy.dir = entry.way == AnyWay ? new(place.x < 1 ? 1 : -1, 0) : WayToDir(entry.way);
            GiveDrops(enemy);
        });
        waveCreateCount[wave.wIndex]++;
        attackerCreateCount++;
    }

    private const int AnyWay = 5;

    /// <summary>Directions are numbered like the keys of a number pad. A figure only looks left or right.</summary>
    public static Vector2 WayToDir(int way) => way is < 1 or > 9 ? Vector2.zero : new((way - 1) % 3 - 1, 0);
}
