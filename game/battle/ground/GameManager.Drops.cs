using Net;

/// <summary>The cards that enemies have left behind.</summary>
public partial class GameManager
{
    private const int Rarities = 99;

    /// <summary>For each card the map on which it fell, and the enemy's place among those who came.</summary>
    public readonly List<int> dropsFloor = [], drops = [];
    /// <summary>How many of each rarity, from 1 on.</summary>
    public readonly int[] dropRares = new int[Rarities];
    public int dropCount;

    /// <summary>For the server: who should have left a card but didn't.</summary>
    public ExcludeDropUnitData[] excludeDrops => [];
}
