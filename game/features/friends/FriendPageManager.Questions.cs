using Net;
using static CommonManager;
using static ExternalData;

/// <summary>What a tap on a player asks: whether a friendship begins or ends.</summary>
public partial class FriendPageManager
{
    /// <summary>A player of the list was chosen.</summary>
    public void OnClickFriend(FriendData player)
    {
        PlaySelect();
        ulong[] only = [player.player_id];
        switch (ed.friendListType)
        {
            case FriendListType.List:
                Ask(player, "system_123", "system_59", null, null, () => nm.FriendDelete(player.player_id, Reload(null)), null);
                break;
            case FriendListType.Request:
                Ask(player, "ui_friend_0014", "system_56", null, null,
                    () => nm.Cancel((ushort)GameConfig.FriendListRequestCancelType.One, only, Reload(ConfirmDialogType.FriendRequestCancel)), null);
                break;
            case FriendListType.Accept:
                Ask(player, "system_216", "system_450", "system_954", "system_953", () => nm.Accept(player.player_id, answer => TellAccepted((StatusCode)answer.status_code)),
                    () => Ask(player, "system_455", "system_499", null, null, () => nm.Deny(only, Reload(ConfirmDialogType.FriendAcceptCancel)), null));
                break;
        }
    }

    private static void Ask(FriendData player, string title, string question, string yes, string no, Action agreed, Action refused) =>
        cm.OpenCommonFriendDialog(player, Text(title), Text(question), Text(yes), Text(no), Then(agreed), Then(refused));

    private static string Text(string key) => key == null ? "" : ed.GetLanguageData(key);

    private static Action<Action> Then(Action next) => close =>
    {
        close();
        next?.Invoke();
    };

    private void TellAccepted(StatusCode status)
    {
        ConfirmDialogType? notice = status switch
        {
            StatusCode.OK => ConfirmDialogType.FriendAcceptOk,
            StatusCode.FullMyFriendList => ConfirmDialogType.FullMyFriendList,
            StatusCode.FullPartnerFriendList => ConfirmDialogType.FullPartnerFriendList,
            StatusCode.NoDataPlayerId => ConfirmDialogType.Friend_Irreversible,
            _ => null,
        };
        if (notice != null) cm.OpenConfirmDialog(notice.Value, Then(ReloadFriendList));
        else NetworkManager.IsConflictResponseOk(status);
    }

    /// <param name="notice">Says first what has happened.</param>
    private Action<CommonData> Reload(ConfirmDialogType? notice) => answer =>
    {
        if (!NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) return;
        if (notice == null) ReloadFriendList();
        else cm.OpenConfirmDialog(notice.Value, Then(ReloadFriendList));
    };

    public void OnClickAllRequestCancelButton()
    {
        PlaySelect();
        cm.OpenCommonDialog(CommonDialogType.RequestAllRemoveConfirm,
            Then(() => nm.Cancel((ushort)GameConfig.FriendListRequestCancelType.All, [], Reload(ConfirmDialogType.FriendRequestCancel))), Then(null));
    }

    public void OnClickAllAcceptCancelButton()
    {
        PlaySelect();
        cm.OpenCommonDialog(CommonDialogType.AcceptAllRemoveConfirm, Then(() => nm.Deny([.. ed.getAcceptFriendIdList], Reload(ConfirmDialogType.FriendAcceptCancel))), Then(null));
    }
}
