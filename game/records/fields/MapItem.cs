/// <summary>An item as it is drawn on the map.</summary>
public class MapItem : Component
{
    public enum MainType { Coin, HealHp, HealChakra, RangeUp, Dispel }

    public enum Type { Normal, Rare, SRare, Count }

    public enum Item { Coin, SelfHealRate, AllHealRate, SelfHealAdd, AllHealAdd, Count }

    public enum Stat { Idle, Appear, Open, Disappear }

    public UISprite itemSprite;
    /// <summary>The line by which it is sorted among the things around it, and how far it has risen.</summary>
    public float baseLine = -20, riseY;
    public MainType mainType;
    public Type type;
    public Vector2 mapPosition, mapStartPosition;
    public float radius = 20;
    public Stat stat;
    public int statFrame, effectFrame, vibrationFrame;
    public Item item;
    public int itemValue;

    public float sortDeltaY => baseLine + riseY;
}
