using Net;
using static CommonManager;
using static ExternalData;

/// <summary>Begins and ends friendships. Each question shows the other player, and is followed by the list that has changed.</summary>
public partial class FriendPageManager
{
    // ---- called by the rows of the lists ------------------------------------------------------------------------

    /// <param name="isOK">Whether to send a request. If false, the sent request is withdrawn.</param>
    public static void OpenFriendRequestConfirmWindow(FriendListItem row, bool isOK)
    {
        if (!isOK) TakeBack(row.friendData, answer => TellTakenBack(answer, row.friendData, ShowRequests));
        else AskToBeFriends(row.friendData, status =>
        {
            CloseRequest(row, status);
            if (SceneManager.IsExsistNowScene(SceneList.SceneFriend)) ShowAfterRequest(status);
        });
    }

    /// <summary>Sends a friend request to an opponent from the league.</summary>
    /// <param name="told">Called with the result, or with null if the player declines.</param>
    public static void AskOpponent(FriendListItem row, Action<StatusCode?> told) => AskToBeFriends(row.friendData, status =>
    {
        CloseRequest(row, status);
        told(status);
    }, () => told(null));

    private static void CloseRequest(FriendListItem row, StatusCode status)
    {
        if (status is StatusCode.OK or StatusCode.AlreadyFriendRequest or StatusCode.AlreadyFriend) row.CloseRequest();
    }

    /// <param name="isOK">Whether to accept the player's request. If false, it is refused.</param>
    public static void OpenFriendAcceptConfirmWindow(FriendListItem row, bool isOK)
    {
        if (isOK) Accept(row.friendData, ShowAsking);
        else TurnDown(row.friendData);
    }

    // ---- called by the player's own page ------------------------------------------------------------------------

    public void OnClickFriendRequest(FriendData player)
    {
        Play(SE_Type.SE_SELECT);
        AskToBeFriends(player, status =>
        {
            if (status is not (StatusCode.OK or StatusCode.AlreadyFriend)) return;
            if (sm.tempScene?.scene == nameof(SceneList.SceneLeagueResult)) UIManager.instance.isFinishLeagueResultFriendRequest = true;
            switch (ed.friendListType)
            {
                case FriendListType.LeagueRecordMatching: dataPageFriendDetail.leagueFriendDetail.CloseRequest(); break;
                case FriendListType.FriendInviteMailList: ReloadFriendList(FriendListType.FriendInviteMailList); break;
                default: ShowAfterRequest(status); break;
            }
        });
    }

    /// <summary>If the other player had already sent a request, both are friends at once.</summary>
    private static void ShowAfterRequest(StatusCode status) =>
        ReloadFriendList(status == StatusCode.AlreadyFriend ? FriendListType.List : FriendListType.Request);

    public void OnClickFriendRequestCancel(FriendData player)
    {
        Play(SE_Type.SE_SELECT);
        TakeBack(player, answer =>
        {
            if (answer.status_code == (int)StatusCode.OK) ShowRequests(); // the player is no longer in that list
            else TellTakenBack(answer, player, ShowRequests);
        });
    }

    public void OnClickFriendAcceptOk(FriendData player)
    {
        Play(SE_Type.SE_SELECT);
        Accept(player, null);
    }

    public void OnClickFriendAcceptCancel(FriendData player)
    {
        Play(SE_Type.SE_CANCEL_AUDIO);
        TurnDown(player);
    }

    public void OnClickFriendDelete(FriendData player)
    {
        Play(SE_Type.SE_SELECT);
        Ask(player, "system_123", Say("system_59"), () => nm.FriendDelete(player.player_id, answer =>
        {
            if (!NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) return;
            if (ed.friendListType == FriendListType.List) ReloadFriendList(FriendListType.List);
            else dataPageFriendDetail.leagueFriendDetail.ShowParted();
        }));
    }

    // ---- questions and results ----------------------------------------------------------------------------------

    /// <param name="told">Called when the player has read the result.</param>
    private static void AskToBeFriends(FriendData player, Action<StatusCode> told, Action declined = null) =>
        Ask(player, "system_134", Say("system_458").Fill(player.player_name), () => UIManager.RequestFriend(player, told), declined);

    private static void TakeBack(FriendData player, Action<CommonData> answered) => Ask(player, "ui_friend_0014", Say("system_56"),
        () => nm.Cancel((ushort)GameConfig.FriendListRequestCancelType.One, [player.player_id], answered));

    private static void TellTakenBack(CommonData answer, FriendData player, Action next) => Tell((StatusCode)answer.status_code switch
    {
        StatusCode.OK => ConfirmDialogType.FriendRequestCancel,
        StatusCode.AlreadyFriend => ConfirmDialogType.Friend_Irreversible,
        StatusCode.NoDataPlayerId => ConfirmDialogType.FriendRequestGone,
        _ => null,
    }, answer, next, player);

    private static void TurnDown(FriendData player) => Ask(player, "system_455", Say("system_499"),
        () => nm.Deny([player.player_id], answer => Tell(answer.status_code == (int)StatusCode.OK ? ConfirmDialogType.FriendAcceptCancel
            : null, answer, ShowAsking, player)));

    /// <param name="refused">Called if the other player's list of friends is full.</param>
    private static void Accept(FriendData player, Action refused) => Ask(player, "system_449", Say("system_450"), () => nm.Accept(player.player_id, answer =>
    {
        var status = (StatusCode)answer.status_code;
        if (status == StatusCode.FullMyFriendList && Scenes.Exists(nameof(SceneList.SceneShop)))
            cm.OpenCommonDialog(CommonDialogType.FullMyFriendListPurchase, static close =>
            {
                close();
                sm.Go(TransitMode.Shop_FriendListExtend);
            }, Then(ShowAsking));
        else Tell(status switch
        {
            StatusCode.OK => ConfirmDialogType.FriendAcceptOk,
            StatusCode.FullMyFriendList => ConfirmDialogType.FullMyFriendList,
            StatusCode.FullPartnerFriendList => ConfirmDialogType.FullPartnerFriendList,
            StatusCode.NoDataPlayerId => ConfirmDialogType.FriendRequestGone,
            _ => null,
        }, answer, status == StatusCode.FullPartnerFriendList ? refused : ShowAsking, player);
    }));

    private static void Ask(FriendData player, string title, string question, Action agreed, Action declined = null) =>
        cm.OpenCommonFriendDialog(player, Say(title), question, Say("ui_other_0053"), Say("ui_other_0052"), Then(agreed), Then(declined));

    private static string Say(string key) => ed.GetLanguageData(key);

    /// <param name="notice">Null for an answer that requires a restart.</param>
    /// <param name="next">Null to stay on the page.</param>
    private static void Tell(ConfirmDialogType? notice, CommonData answer, Action next, FriendData player)
    {
        if (notice == null) NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code);
        else cm.OpenConfirmDialog(notice.Value, Then(next), player.player_name);
    }

    private static void ShowRequests() => ReloadFriendList(FriendListType.Request);
    private static void ShowAsking() => ReloadFriendList(FriendListType.Accept);

    private static Action<Action> Then(Action next) => close =>
    {
        close();
        next?.Invoke();
    };
}

/// <summary>Marks favourites on a separate page instead of by a tap in the friend's row, and withdraws a request to an opponent.</summary>
[Offered]
public partial class FriendPageManager
{
    /// <summary>Stays on the league's page.</summary>
    public static void TakeBackFromOpponent(FriendListItem row) => TakeBack(row.friendData,
        answer => TellTakenBack(answer, row.friendData, static () => ed.friendListType = FriendListType.Request));

    public static bool isFriendMarked { get; private set; }

    public static void OpenFriendConfirmWindow(FriendListItem row, bool isOK)
    {
        (ed.selectFriendData, isFriendMarked) = (row.friendData, isOK);
        sm.Go(TransitMode.Friend_FriendConfirm);
    }

    public void OnClickFriendFavoriteOnOK() => CloseQuestion(FriendListType.List);
    public void OnClickFriendFavoriteOnOff() => CloseQuestion(FriendListType.List);
    public void OnClickAcceptOK() => CloseQuestion(FriendListType.Accept);
    public void OnClickAcceptCancel() => CloseQuestion(FriendListType.Accept);

    private static void CloseQuestion(FriendListType list)
    {
        Play(SE_Type.SE_SELECT);
        ReloadFriendList(list);
    }
}
