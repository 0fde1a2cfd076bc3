using static InfiniteScrollItemBase;

/// <summary>
/// The purpose of the units on a page. Each is defined beside its feature, as in UnitUse.Arena.cs. It determines what portraits show, which units can be
/// selected, and what a tap does.
/// </summary>
public sealed partial class UnitUse
{
    public static readonly UnitUse Nobody = new();

    private static ExternalData ed => ExternalData.instance;

    /// <summary>How the list is sorted until the player selects another order.</summary>
    public SortType firstOrder { get; init; } = SortType.Attribute;
    /// <summary>The sort orders that the page doesn't offer. Null if that depends on the listed units.</summary>
    public List<SortType> withoutOrders { get; init; }
}

/// <summary>Whether the empty places of a team are visible, and whether units can be moved there.</summary>
public enum EmptyPlaces { Hidden, Seen, Open }

/// <summary>The missions for which icons mark bonus units.</summary>
public enum BonusUnits
{
    Nowhere, Anywhere,
    /// <summary>In the selected mission.</summary>
    Here,
    /// <summary>In the mission of the displayed room.</summary>
    OfRoom,
    /// <summary>Invited players know the mission. Players who search for a room may get any mission.</summary>
    OfGuest,
}
