using Utility;

/// <summary>Decides which enemies carry something.</summary>
public partial class MapManager
{
    private const int MostCoinCarriers = 10;

    /// <summary>Indexed by map.</summary>
    private int[] mapCoins = [];
    /// <summary>The coins of this map, by the index of their carrier among all enemies.</summary>
    private readonly Dictionary<int, int> dropCoins = [];
    private DistributeMapEggs mapEggs = new();
    private DistributeMapGems mapGems = new();

    private void DistributeDrops()
    {
        DistributeCoins(mapCoins.ElementAtOrDefault(mapIndex));
        uint mapId = missionInfo.mapList[mapIndex];
        // Cards have their own random numbers, so that players who share those of the battle can get different cards.
        mapEggs = missionInfo.DistributeMapEggs(mapId, enemySet, ed.missionDrops, new RandomMT((uint)seed));
        mapGems = missionInfo.DistributeMapGems(mapId, enemySet, ed.missionGemDrops);
    }

    /// <summary>Some enemies carry a little more, and others the same amount less.</summary>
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
