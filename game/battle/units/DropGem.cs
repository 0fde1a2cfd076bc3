/// <summary>A gem that an enemy leaves behind.</summary>
public static class DropGem
{
    public enum Rarity { None, Normal, Rare, Event }

    /// <summary>What it is worth one of.</summary>
    public static GameConfig.PresentItemType ItemOf(Rarity rarity) => rarity switch
    {
        Rarity.Rare => GameConfig.PresentItemType.Gem_Rare,
        Rarity.Event => GameConfig.PresentItemType.Gem_Special,
        _ => GameConfig.PresentItemType.Gem,
    };
}
