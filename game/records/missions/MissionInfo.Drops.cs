using Net;
using Utility;

/// <summary>
/// Decides which enemies carry a mission's drops. The server names the entries of an enemy set, and the client chooses enemies from these entries.
/// </summary>
public partial class MissionInfo
{
    /// <summary>Returns the coins for each map.</summary>
    public int[] DistributeMapCoins()
    {
        int coins = Dice.Range(minCoin, maxCoin + 1);
        return [.. mapList.Select(_ => coins / mapCount)];
    }

    public DistributeMapEggs DistributeMapEggs(uint mapId, EnemySetData enemies, List<DropUnitData> drops, RandomMT chance)
    {
        var numbers = new List<uint>();
        foreach (var drop in drops.Where(drop => drop.map_id == mapId))
            numbers.AddRange(drop.enemy.Take(Math.Max(1, GetDropEggMax() - numbers.Count))); // at least one for each drop entry
        var eggs = numbers.Where(number => IsThere(enemies, number)).Select(number => new DistributeEggs
        {
            waveIndex = (int)number - 1, index = chance.Next(enemies.enemySet[(int)number - 1].GetCount()),
        });
        return new() { eggs = [.. eggs.OrderBy(static egg => (egg.waveIndex, egg.index))] };
    }

    /// <summary>The first enemies of an entry carry its tokens.</summary>
    public DistributeMapGems DistributeMapGems(uint mapId, EnemySetData enemies, List<DropGemData> drops)
    {
        var gems = drops.Where(drop => drop.map_id == mapId).SelectMany(drop => drop.enemy.Zip(drop.rarity))
            .Where(gem => IsThere(enemies, gem.First)).GroupBy(gem => (int)gem.First - 1)
            .SelectMany(entry => entry.Select((gem, index) => new DistributeGems { waveIndex = entry.Key, index = index, rarity = gem.Second }));
        return new() { gems = [.. gems.OrderBy(static gem => (gem.waveIndex, gem.index))] };
    }

    /// <summary>Entries are numbered from 1.</summary>
    private static bool IsThere(EnemySetData enemies, uint number) =>
        enemies?.enemySet.ElementAtOrDefault((int)number - 1) is { isCommand: false } entry && entry.GetCount() > 0;
}
