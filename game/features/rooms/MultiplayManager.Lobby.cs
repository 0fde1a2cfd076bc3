/// <summary>The lobby as the friends' page sees it.</summary>
public partial class MultiplayManager
{
    public IRoomClient client { get; set; }

    private string friendsLobby = "";

    /// <summary>The player goes where somebody has invited him.</summary>
    public void FollowLetter(string region)
    {
        (connectCaller, isFailed) = (CallerType.Mail, false);
        if (!string.IsNullOrEmpty(region)) regionCode = region;
    }

    public bool ConnectStart(string lobbyId)
    {
        friendsLobby = lobbyId;
        return client != null && client.ConnectStart(lobbyId);
    }
}
