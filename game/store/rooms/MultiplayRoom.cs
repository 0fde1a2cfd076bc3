/// <summary>The room in which the player is.</summary>
public sealed class MultiplayRoom(RoomListing listing)
{
    public RoomListing Listing => listing;
    public string Name => listing.name;
    /// <summary>Who has opened it.</summary>
    public string Opener => listing.opener;
    public int PlayerCount => Players.Count;
    public bool IsVisible { get => listing.isVisible; set => listing.isVisible = value; }
    public IReadOnlyDictionary<string, string> properties => listing.properties;

    /// <summary>By the order in which they came.</summary>
    public readonly SortedList<int, MultiplayPlayer> Players = [];

    /// <summary>The number of the player who decides for all.</summary>
    public int master { get; set; }

    public MultiplayPlayer MasterPlayer => Players.GetValueOrDefault(master);
}
