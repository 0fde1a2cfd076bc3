using Net;

/// <summary>The cards that enemies have left behind.</summary>
public partial class GameManager
{
    private const int Rarities = 99, CardDepth = -40;

    /// <summary>For each card the map on which it fell, and the entry of the enemy who had it.</summary>
    public readonly List<int> dropsFloor = [], drops = [];
    /// <summary>How many of each rarity, from 1 on.</summary>
    public readonly int[] dropRares = new int[Rarities];
    /// <summary>How many have arrived.</summary>
    public int dropCount;

    public BattleFieldItem CreateItemCard(CharacterUnit unit)
    {
        int rarity = Math.Clamp(unit.dropCardRarity, 1, Rarities);
        dropsFloor.Add(mapManager.mapIndex);
        drops.Add(unit.wIndex);
        dropRares[rarity - 1]++;

        var picture = CreateCommonUISprite(container.panelHudUnderRoot);
        if (picture != null)
        {
            picture.depth = CardDepth;
            picture.spriteName = GameConfig.dropIconList.GetValueOrDefault(rarity, GameConfig.dropIconList[1]);
            picture.MakePixelPerfect();
            picture.SetSize(picture.width / 2, picture.height / 2);
        }
        var card = new BattleItemCard(picture, CreateCardParticle(container.panelHudUnder, renderQueue_hudUnderPanel - 50), unit.mapPosition, CountCard);
        cards.Add(card);
        return card;
    }

    private void CountCard()
    {
        dropCount++;
        if (container.dropLabel != null) container.dropLabel.text = $"{dropCount:D2}";
    }

    /// <summary>For the server: who should have left a card but didn't.</summary>
    public ExcludeDropUnitData[] excludeDrops
    {
        get
        {
            var left = dropsFloor.Zip(drops, (floor, entry) => (mapManager.missionInfo.mapList[floor], (uint)entry + 1)).ToList();
            return ExternalData.instance.missionDrops
                .Select(drop => new ExcludeDropUnitData { map_id = drop.map_id, enemy = [.. drop.enemy.Where(number => !left.Remove((drop.map_id, number)))] })
                .Where(drop => drop.enemy.Length > 0).ToArray();
        }
    }
}
