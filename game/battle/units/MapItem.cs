/// <summary>The kinds of things that lie on maps.</summary>
public static class MapItem
{
    public enum MainType { Coin, HealHp, HealChakra, RangeUp, Dispel }

    public enum Type { Normal, Rare, SRare, Count }

    public enum Item { Coin, SelfHealRate, AllHealRate, SelfHealAdd, AllHealAdd, Count }
}
