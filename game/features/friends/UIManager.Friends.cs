using static CommonManager;

public partial class UIManager
{
    /// <summary>Sends a friend request, and shows the result.</summary>
    /// <param name="told">Called when the player has read the result.</param>
    public static void RequestFriend(Net.FriendData partner, Action<StatusCode> told)
    {
        // The game's own helpers never accept, as if their lists were full.
        if (partner.isManagementSupport) TellRequest(partner, StatusCode.FullPartnerFriendList, told);
        else nm.Request(partner.player_id, answer =>
        {
            var status = (StatusCode)answer.status_code;
            if (status != StatusCode.OK) TellRequest(partner, status, told);
            else nm.RequestList(sent =>
            {
                // If the other player had already sent a request, both are friends now.
                bool isFriend = sent is NetworkManager.ResRequestList { request_list: { } waiting } && !waiting.ContainsKey($"{partner.player_id}");
                TellRequest(partner, isFriend ? StatusCode.AlreadyFriend : status, told, isFriend);
            });
        });
    }

    /// <param name="isNew">Whether they have become friends just now.</param>
    private static void TellRequest(Net.FriendData partner, StatusCode status, Action<StatusCode> told, bool isNew = false)
    {
        ConfirmDialogType? notice = status switch
        {
            StatusCode.OK => ConfirmDialogType.FriendRequestApply,
            StatusCode.AlreadyFriendRequest => ConfirmDialogType.FriendAlreadyRequest,
            StatusCode.FullMyFriendList => ConfirmDialogType.FullMyFriendList,
            StatusCode.FullMyFriendRequestList => ConfirmDialogType.FullMyFriendRequestList,
            StatusCode.FullPartnerFriendAcceptList => ConfirmDialogType.FullPartnerFriendRequestList,
            StatusCode.FullPartnerFriendList => ConfirmDialogType.FullPartnerFriendList,
            StatusCode.AlreadyFriend => isNew ? ConfirmDialogType.FriendAcceptOk : ConfirmDialogType.FriendAlready,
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
