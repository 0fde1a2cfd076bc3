/// <summary>A gem that an enemy leaves behind.</summary>
public static class DropGem
{
    public enum Rarity { None, Normal, Rare, Event }
}
