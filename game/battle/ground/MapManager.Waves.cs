using static WaveInfo;

/// <summary>Who comes when, and through which entrance.</summary>
public partial class MapManager
{
    private const int Entrances = 10, LastChip = MapArray.Size - 1;

    /// <summary>Those who still come, in the map's order.</summary>
    private List<Wave> waveList = [];
    /// <summary>By entry: who has come, and who is still to be beaten.</summary>
    private int[] waveCreateCount = [], waveAttackerCount = [];
    /// <summary>By entrance: who has come of the entry that comes in there now.</summary>
    private int[] attackerCreateCounts = new int[Entrances];
    /// <summary>Who has come, of all that the map brings.</summary>
    private int attackerCreateCount, totalAttackerCount;
    /// <summary>The next one to come opens a new wave.</summary>
    private bool isAfterWaitDestroyAll;

    /// <summary>The wave that is fought, from 1 on, and how many the map has.</summary>
    public int waveIndex { get; private set; }
    public int waveCount { get; private set; }

    /// <summary>An entry that still brings enemies, or still waits. A saved battle keeps it.</summary>
    public class Wave
    {
        public int wIndex;
        public WaveInfo waveInfo = new();
        public int restCount, turn;
    }

    /// <summary>Begins a map that has been loaded.</summary>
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
                Log.Warning($"map {gm.container.map.mapId}: nobody can come of entry {i}");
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

    /// <summary>Without one the map would never end.</summary>
    private static bool HasEntrance(WaveInfo entry) =>
        entry.enterId is >= 1 and <= Entrances && gm.container.map.GetEnterPositions(entry.enterId).Count > 0;

    private static bool IsWaiting(Wave wave, Command command) => wave.waveInfo.GetCommand() == (int)command;

    // ---- they come ----------------------------------------------------------------------------------------------

    public void CreateEnemyAtTurnStart()
    {
        CreateEnemy(true);
        // On an empty field nobody waits.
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

    /// <param name="isHurried">Those who wait for a turn come when the field is empty.</param>
    private void OpenEntrances(bool isUpdateTurn, bool isHurried)
    {
        for (int enterId = 1; enterId <= Entrances; enterId++)
        {
            while (FindNext(enterId) is { } wave && (wave.waveInfo.isCommand ? EndsWaiting(wave, isUpdateTurn, isHurried) : LetIn(wave, enterId))) { }
        }
    }

    /// <summary>What waits for a defeat shuts all entrances for those behind it.</summary>
    private Wave FindNext(int enterId) => waveList.Find(wave =>
        IsWaiting(wave, Command.WaitDestroyAll) || IsWaiting(wave, Command.WaitDestroyWave) || wave.waveInfo.enterId == enterId);

    private bool EndsWaiting(Wave wave, bool isUpdateTurn, bool isHurried)
    {
        if (!IsWaiting(wave, Command.WaitFrame)) return false;
        if (isUpdateTurn) wave.turn++;
        if (wave.turn <= wave.waveInfo.GetWaitTurn() && !(isHurried && GetTargetAttackerCount() == 0)) return false;
        return waveList.Remove(wave);
    }

    /// <summary>One enemy at each place of the entrance; true when the entry has no more.</summary>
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

    /// <summary>Entrances on the border are passed from outside.</summary>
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

    /// <summary>Ways lie like the keys of a number pad; a figure looks to one side.</summary>
    public static Vector2 WayToDir(int way) => way is < 1 or > 9 ? Vector2.zero : new((way - 1) % 3 - 1, 0);
}
