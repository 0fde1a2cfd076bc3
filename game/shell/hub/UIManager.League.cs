public partial class UIManager
{
    /// <summary>The opponent of the last league battle has been asked to be friends; the next result allows it again.</summary>
    public bool isFinishLeagueResultFriendRequest { get; set; }
}
