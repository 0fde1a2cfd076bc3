/// <summary>The room that the player is in.</summary>
public sealed class MultiplayRoom(RoomListing listing)
{
    public RoomListing Listing => listing;
    public string Name => listing.name;
    /// <summary>The id of the player who opened the room.</summary>
    public string Opener => listing.opener;
    public int PlayerCount => Players.Count;
    public bool IsVisible { get => listing.isVisible; set => listing.isVisible = value; }
    public IReadOnlyDictionary<string, string> properties => listing.properties;

    /// <summary>Sorted by the order in which the players entered.</summary>
    public readonly SortedList<int, MultiplayPlayer> Players = [];

    /// <summary>The number of the player who decides for all.</summary>
    public int master { get; set; }

    public MultiplayPlayer MasterPlayer => Players.GetValueOrDefault(master);
}
