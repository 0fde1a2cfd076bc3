using Net;
using Utility;

namespace Tests.Battle;

public sealed class WaveTests
{
    [Fact]
    public void CardsAndGemsGoToThoseWhoCome()
    {
        var mission = new MissionInfo { mapList = [11, 12, 13], minCoin = 100, maxCoin = 100 };
        Assert.Equal([33, 33, 33], mission.DistributeMapCoins());

        // A boss is one, however many hit points his entry names.
        var enemies = new EnemySetData([
            new() { id = 1, count = 4 }, new() { id = -2 }, new() { id = 2, type = (int)WaveInfo.Type.Boss, count = 90000 }, new() { id = 3, count = 0 },
        ]);
        var cards = mission.DistributeMapEggs(12, enemies, [new() { map_id = 11, enemy = [1] }, new() { map_id = 12, enemy = [0, 1, 2, 3, 4, 5] }], new RandomMT(5));
        Assert.Equal([0, 2], cards.eggs.Select(card => card.waveIndex));
        Assert.InRange(cards.eggs[0].index, 0, 3);
        Assert.NotNull(cards.Search(2, 0));

        var gems = mission.DistributeMapGems(12, enemies, [new() { map_id = 12, enemy = [1, 3, 1], rarity = [2, 3, 1] }]);
        Assert.Equal((2, 1, 3), (gems.Search(0, 0).rarity, gems.Search(0, 1).rarity, gems.Search(2, 0).rarity));
        Assert.Empty(mission.DistributeMapEggs(12, null, [new() { map_id = 12, enemy = [1] }], new RandomMT(5)).eggs);
    }
}
