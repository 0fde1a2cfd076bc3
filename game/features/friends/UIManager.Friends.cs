using static CommonManager;

public partial class UIManager
{
    /// <summary>Asks a player to be a friend, and says how that went.</summary>
    /// <param name="told">The player has read it.</param>
    public static void RequestFriend(Net.FriendData partner, Action<StatusCode> told)
    {
        // The game's own helpers have more friends than they can count.
        if (partner.isManagementSupport) TellRequest(partner, StatusCode.FullPartnerFriendList, told);
        else nm.Request(partner.player_id, answer => TellRequest(partner, (StatusCode)answer.status_code, told));
    }

    private static void TellRequest(Net.FriendData partner, StatusCode status, Action<StatusCode> told)
    {
        ConfirmDialogType? notice = status switch
        {
            StatusCode.OK => ConfirmDialogType.FriendRequestApply,
            StatusCode.AlreadyFriendRequest => ConfirmDialogType.FriendAlreadyRequest,
            StatusCode.FullMyFriendList => ConfirmDialogType.FullMyFriendList,
            StatusCode.FullMyFriendRequestList => ConfirmDialogType.FullMyFriendRequestList,
            StatusCode.FullPartnerFriendAcceptList => ConfirmDialogType.FullPartnerFriendRequestList,
            StatusCode.FullPartnerFriendList => ConfirmDialogType.FullPartnerFriendList,
            StatusCode.AlreadyFriend => ConfirmDialogType.FriendAlready,
            StatusCode.NoDataPlayerId => ConfirmDialogType.NothingSearchFriend,
            _ => null,
        };
        if (notice == null) NetworkManager.IsConflictResponseOk(status);
        else if (!CommonManager.isInstance) told(status);
        else cm.OpenConfirmDialog(notice.Value, close =>
        {
            close();
            told(status);
        }, partner.player_name);
    }
}
