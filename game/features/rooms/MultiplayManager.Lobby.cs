/// <summary>The lobby and its rooms.</summary>
public partial class MultiplayManager
{
    /// <summary>Null as long as nothing connects players: then the ways to rooms are grey.</summary>
    public IRoomClient client { get; set; }

    /// <summary>The lobby in which the player is, and what those who follow him there must know.</summary>
    public string LobbyId { get; private set; } = "";
    public string RoomPassword { get; set; } = "";
    public string regionCode { get; set; } = "";

    /// <summary>A notice has told the player that it didn't work. There is one at a time.</summary>
    public bool isFailed { get; set; }

    /// <summary>The player goes where somebody has invited him.</summary>
    public void FollowLetter(string region)
    {
        (connectCaller, isFailed) = (CallerType.Mail, false);
        if (!string.IsNullOrEmpty(region)) regionCode = region;
    }

    public bool ConnectStart(string lobbyId)
    {
        LobbyId = lobbyId;
        return client != null && client.ConnectStart(lobbyId);
    }
}
