using Net;

/// <summary>The cards and tokens that enemies have dropped.</summary>
public partial class GameManager
{
    private const int Rarities = 99, CardDepth = -40;

    /// <summary>For each card and for each token: the index of the map, and the index of the enemy's entry there.</summary>
    public readonly List<int> dropsFloor = [], drops = [], gemsFloor = [], gems = [];
    /// <summary>The number of cards of each rarity, from 1 on.</summary>
    public readonly int[] dropRares = new int[Rarities];
    /// <summary>The number of cards that have arrived.</summary>
    public int dropCount;

    public BattleFieldItem CreateItemCard(CharacterUnit unit)
    {
        int rarity = Math.Clamp(unit.dropCardRarity, 1, Rarities);
        dropsFloor.Add(mapManager.mapIndex);
        drops.Add(unit.wIndex);
        dropRares[rarity - 1]++;

        return Leave(unit, GameConfig.dropIconList.GetValueOrDefault(rarity, GameConfig.dropIconList[1]), 0.5f, CountCard);
    }

    public BattleFieldItem CreateItemGem(CharacterUnit unit)
    {
        gemsFloor.Add(mapManager.mapIndex);
        gems.Add(unit.wIndex);
        return Leave(unit, ItemKind.Of(DropGem.ItemOf(unit.dropGemRarity)).picture, 1, null);
    }

    private BattleItemCard Leave(CharacterUnit unit, string sprite, float scale, Action collected)
    {
        var picture = CreateCommonUISprite(container.panelHudUnderRoot);
        if (picture != null)
        {
            picture.depth = CardDepth;
            picture.spriteName = sprite;
            picture.MakePixelPerfect();
            picture.SetSize((int)(picture.width * scale), (int)(picture.height * scale));
        }
        var card = new BattleItemCard(picture, CreateCardParticle(container.panelHudUnder, renderQueue_hudUnderPanel - 50), unit.mapPosition, collected);
        cards.Add(card);
        return card;
    }

    private void CountCard()
    {
        dropCount++;
        if (container.dropLabel != null) container.dropLabel.text = $"{dropCount:D2}";
    }

    /// <summary>For the server: the enemies that should have dropped a card but didn't.</summary>
    public ExcludeDropUnitData[] excludeDrops =>
        [.. Kept(ExternalData.instance.missionDrops.Select(static drop => (drop.map_id, drop.enemy)), dropsFloor, drops)
            .Select(static drop => new ExcludeDropUnitData { map_id = drop.map, enemy = drop.enemies })];

    /// <summary>The same for tokens.</summary>
    public ExcludeDropGemData[] excludeGems =>
        [.. Kept(ExternalData.instance.missionGemDrops.Select(static drop => (drop.map_id, drop.enemy)), gemsFloor, gems)
            .Select(static drop => new ExcludeDropGemData { map_id = drop.map, enemy = drop.enemies })];

    private IEnumerable<(uint map, uint[] enemies)> Kept(IEnumerable<(uint map, uint[] enemies)> planned, List<int> floors, List<int> entries)
    {
        var left = floors.Zip(entries, (floor, entry) => (mapManager.missionInfo.mapList[floor], (uint)entry + 1)).ToList();
        return planned.Select(drop => (drop.map, enemies: drop.enemies.Where(number => !left.Remove((drop.map, number))).ToArray()))
            .Where(static drop => drop.enemies.Length > 0);
    }
}
