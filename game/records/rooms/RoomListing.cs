/// <summary>A room as its lobby shows it. What players look for stands in its name.</summary>
public class RoomListing
{
    /// <summary>The keys of <see cref="properties"/>.</summary>
    public const string PlayerName = "pn", Password = "ps", Comment = "cm";

    public string name = "";
    public int playerCount, maxPlayers;
    public bool isVisible = true;
    public Dictionary<string, string> properties = [];

    public bool isFull => playerCount >= maxPlayers;
}
