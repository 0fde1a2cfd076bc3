/// <summary>A room as its lobby shows it. What players look for stands in its name.</summary>
public class RoomListing
{
    /// <summary>The keys of <see cref="properties"/>.</summary>
    public const string PlayerName = "pn", Password = "ps", Comment = "cm";

    /// <summary>The lobby sees this in the place of a password.</summary>
    public const string Secret = "*";

    public string name = "";
    /// <summary>The player who has opened it, as the service knows him.</summary>
    public string opener = "";
    public int playerCount, maxPlayers;
    public bool isVisible = true;
    public Dictionary<string, string> properties = [];

    public bool isFull => playerCount >= maxPlayers;
}
