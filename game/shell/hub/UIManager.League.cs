public partial class UIManager
{
    /// <summary>Whether the player has sent a friend request to the last opponent in the league. The next result resets it.</summary>
    public bool isFinishLeagueResultFriendRequest { get; set; }
}
