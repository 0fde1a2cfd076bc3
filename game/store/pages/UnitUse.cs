using static InfiniteScrollItemBase;

/// <summary>
/// What the units on a page are there for. Each use stands beside its feature (UnitUse.Arena.cs), and decides what portraits show there,
/// who can be chosen, and what a tap does.
/// </summary>
public sealed partial class UnitUse
{
    public static readonly UnitUse Nobody = new();

    private static ExternalData ed => ExternalData.instance;

    /// <summary>How its list is ordered until the player chooses.</summary>
    public SortType firstOrder { get; init; } = SortType.Attribute;
    /// <summary>The orders that the page knows nothing about; null if that depends on what is listed.</summary>
    public List<SortType> withoutOrders { get; init; }
}

/// <summary>Whether one sees the empty places of a team, and can move units there.</summary>
public enum EmptyPlaces { Hidden, Seen, Open }

/// <summary>Where units must be worth more for their icons to say so.</summary>
public enum BonusUnits
{
    Nowhere, Anywhere,
    /// <summary>In the chosen mission.</summary>
    Here,
    /// <summary>In the mission of the room that is shown.</summary>
    OfRoom,
    /// <summary>Whoever was invited knows the mission; whoever looks for a room may get into any.</summary>
    OfGuest,
}
