/// <summary>A room as its lobby shows it. The name contains the values by which players search for it.</summary>
public class RoomListing
{
    /// <summary>Shown in the lobby instead of a password.</summary>
    public const string Secret = "*";

    public string name = "";
    /// <summary>The id of the player who has opened the room.</summary>
    public string opener = "";
    public int playerCount, maxPlayers;
    public bool isVisible = true;
    /// <summary>By the keys of <see cref="RoomsCustomPropaties"/>.</summary>
    public Dictionary<string, string> properties = [];

    public bool isFull => playerCount >= maxPlayers;
}

public static class RoomsCustomPropaties
{
    public const string PlayerName = "pn", Password = "ps", Comment = "cm";
}
