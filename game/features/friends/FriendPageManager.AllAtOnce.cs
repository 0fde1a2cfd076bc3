using Net;
using static CommonManager;
using static ExternalData;

/// <summary>The buttons that clear a whole list.</summary>
public partial class FriendPageManager
{
    public void OnClickAllRequestCancelButton() => AskForAll(CommonDialogType.RequestAllRemoveConfirm,
        static () => nm.Cancel((ushort)GameConfig.FriendListRequestCancelType.All, [.. ed.getRequestFriendIdList], static answer =>
        {
            // Some requests may have been accepted in the meantime. The others are withdrawn.
            if (answer.status_code == (int)StatusCode.AlreadyFriend) ReloadFriendList(FriendListType.Request);
            else ShowIfDone(answer, FriendListType.Request);
        }));

    /// <summary>Requests that have arrived since the list was loaded are kept, because the player hasn't seen them.</summary>
    public void OnClickAllAcceptCancelButton()
    {
        ulong[] players = dataPageFriendTop.friendList.players;
        AskForAll(CommonDialogType.AcceptAllRemoveConfirm, () => nm.Deny(players, static answer => ShowIfDone(answer, FriendListType.Accept)));
    }

    /// <summary>Unread messages are kept.</summary>
    public void OnClickAllMailDeleteButton() => AskForAll(CommonDialogType.AllMailDeleteConfirm,
        static () => nm.MailDelete([.. ed.getAllDeleteMailList], static answer => ShowIfDone(answer, FriendListType.MailBox)));

    private static void AskForAll(CommonDialogType question, Action agreed)
    {
        Play(SE_Type.SE_SELECT);
        cm.OpenCommonDialog(question, Then(agreed), Then(null));
    }

    private static void ShowIfDone(CommonData answer, FriendListType list)
    {
        if (NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) ReloadFriendList(list);
    }
}
