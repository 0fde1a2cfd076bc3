/// <summary>A token that an enemy drops.</summary>
public static class DropGem
{
    public enum Rarity { None, Normal, Rare, Event }

    /// <summary>Returns the item that the player gets for a token.</summary>
    public static GameConfig.PresentItemType ItemOf(Rarity rarity) => rarity switch
    {
        Rarity.Rare => GameConfig.PresentItemType.Gem_Rare,
        Rarity.Event => GameConfig.PresentItemType.Gem_Special,
        _ => GameConfig.PresentItemType.Gem,
    };
}
