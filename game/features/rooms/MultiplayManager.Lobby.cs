/// <summary>The lobby and its rooms, as pages ask for them. The client that connects players isn't there: the lobby is empty.</summary>
public partial class MultiplayManager
{
    /// <summary>The lobby in which the player is, and what those who follow him there must know.</summary>
    public string LobbyId { get; set; } = "";
    public string RoomPassword { get; set; } = "";
    public string regionCode { get; set; } = "";

    /// <summary>A notice has told the player that it didn't work.</summary>
    public bool isFailed { get; set; }

    /// <summary>The player goes where somebody has invited him.</summary>
    public void FollowLetter(string region)
    {
        (connectCaller, isFailed) = (CallerType.Mail, false);
        if (!string.IsNullOrEmpty(region)) regionCode = region;
    }
}
