using Utility;

/// <summary>Which enemies carry something.</summary>
public partial class MapManager
{
    private const int MostCoinCarriers = 10;

    /// <summary>By map.</summary>
    private int[] mapCoins = [];
    /// <summary>Coins of this map by the place of their carrier among all who come.</summary>
    private readonly Dictionary<int, int> dropCoins = [];
    private DistributeMapEggs mapEggs = new();
    private DistributeMapGems mapGems = new();

    private void DistributeDrops()
    {
        DistributeCoins(mapCoins.ElementAtOrDefault(mapIndex));
        uint mapId = missionInfo.mapList[mapIndex];
        // Cards have chance of their own, so that those who share a battle's draws can get different ones.
        mapEggs = missionInfo.DistributeMapEggs(mapId, enemySet, ed.missionDrops, new RandomMT((uint)seed));
        mapGems = missionInfo.DistributeMapGems(mapId, enemySet, ed.missionGemDrops);
    }

    /// <summary>Some carry a little more, others as much less.</summary>
    private void DistributeCoins(int coins)
    {
        dropCoins.Clear();
        int carriers = Math.Min(totalAttackerCount, MostCoinCarriers);
        if (carriers == 0) return;
        int share = coins / carriers;
        while (dropCoins.Count < carriers) dropCoins[Dice.Range(0, totalAttackerCount)] = share;
        int[] places = [.. dropCoins.Keys];
        foreach (int place in places)
        {
            int more = Dice.Range(0, share / 10) - share / 20;
            dropCoins[place] += more;
            dropCoins[places[Dice.Range(0, carriers)]] -= more;
        }
    }

    private void GiveDrops(CharacterEnemy enemy)
    {
        enemy.dropCoin = dropCoins.GetValueOrDefault(attackerCreateCount);
        int number = waveCreateCount[enemy.wIndex];
        enemy.isDropCard = mapEggs.Search(enemy.wIndex, number) != null;
        enemy.dropGemRarity = (DropGem.Rarity)(mapGems.Search(enemy.wIndex, number)?.rarity ?? 0);
    }
}
