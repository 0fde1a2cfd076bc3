using Net;
using static NetworkManager.ResponseType;

/// <summary>Friends and messages.</summary>
public partial class NetworkManager
{
    public ResFriendList friendListData { get; set; }
    public ResAcceptList acceptListData { get; set; }
    public ResRequestList requestListData { get; set; }
    public ResMailList mailListData { get; set; }

    /// <summary>Loads the friends. Opening the list marks new friends as seen.</summary>
    public void FriendList(Action<CommonData> _success) => Ask(new FriendListRequestBodyData(), _success, answer =>
    {
        friendListData = answer;
        SetResFriendList(answer);
    });

    public void AcceptList(Action<CommonData> _success) => Ask(new AcceptListRequestBodyData(), _success, answer =>
    {
        acceptListData = answer;
        SetResAcceptList(answer);
    });

    public void RequestList(Action<CommonData> _success) => Ask(new RequestListRequestBodyData(), _success, answer =>
    {
        requestListData = answer;
        SetResRequestList(answer);
    });

    public void Search(ulong _public_id, Action<CommonData> _success) =>
        Ask(new SearchRequestBodyData { public_id = _public_id }, _success, answer => ed.searchFriend = answer.search_result);

    public void Request(ulong _partner_player_id, Action<CommonData> _success) =>
        Ask(new RequestRequestBodyData { partner_player_id = _partner_player_id }, _success, answer =>
        {
            requestData = answer;
            ForgetRequests(_partner_player_id); // if that player had sent a request before, the two are friends now
            ResetUpdateSupportListTime();
        });

    public void Cancel(ushort _cancel_type, ulong[] _cancel_player_id_list, Action<CommonData> _success) =>
        Ask(new CancelRequestBodyData { cancel_type = _cancel_type, cancel_player_id_list = _cancel_player_id_list }, _success, answer =>
            cancelData = answer);

    public void Accept(ulong _partner_player_id, Action<CommonData> _success) =>
        Ask(new AcceptRequestBodyData { partner_player_id = _partner_player_id }, _success, answer =>
        {
            SetResAccept(answer);
            ForgetRequests(_partner_player_id);
            ResetUpdateSupportListTime(); // as a friend, that player gives more points for helping
        });

    public void Deny(ulong[] _deny_player_id_list, Action<CommonData> _success) =>
        Ask(new DenyRequestBodyData { deny_player_id_list = _deny_player_id_list }, _success, answer =>
        {
            SetResDeny(answer);
            ForgetRequests(_deny_player_id_list);
        });

    /// <summary>Removes answered friend requests from the list, since other pages use it to find open requests.</summary>
    private void ForgetRequests(params ulong[] answered)
    {
        foreach (ulong id in answered) acceptListData?.accept_list?.Remove($"{id}");
    }

    public void FriendDelete(ulong _partner_player_id, Action<CommonData> _success) =>
        Ask(new DeleteRequestBodyData { partner_player_id = _partner_player_id }, _success, answer =>
        {
            deleteData = answer;
            friendListData?.friend_list?.Remove($"{_partner_player_id}"); // other pages use this list to check who is a friend
            ed.userInfo.DeleteNewFriend(_partner_player_id);
            ed.userInfo.Save();
            ResetUpdateSupportListTime();
        });

    public void FriendFavorite(ushort _favorite_type, ulong _partner_player_id, Action<CommonData> _success) =>
        Ask(new FavoriteRequestBodyData { favorite_type = _favorite_type, partner_player_id = _partner_player_id }, _success, answer =>
            favoriteData = answer);

    public void SetResAccept(ResAccept resData) => (friend_new_count, friend_accept_count) = (resData.friend_new_count, resData.friend_accept_count);
    public void SetResDeny(ResDeny resData) => (friend_new_count, friend_accept_count) = (resData.friend_new_count, resData.friend_accept_count);
    public void SetResAcceptList(ResAcceptList resData) => friend_accept_count = 0;
    public void SetResFriendList(ResFriendList resData) => friend_new_count = 0;
    public void SetResRequestList(ResRequestList resData) => friend_request_count = (uint)(resData.request_list?.Count ?? 0);

    private const double LookInterval = 15;

    private double? lastLook;

    /// <summary>
    /// Checks for new messages and friend requests. Pages can call this on each frame, since it asks the server only every 15 seconds. Connection errors are
    /// ignored here: the player sees them with the next action.
    /// </summary>
    public void LookForVisitors(Action seen)
    {
        if (Time.unscaledNow - lastLook < LookInterval) return;
        lastLook = Time.unscaledNow;
        Look(new MailRequestBodyData(), SetResMail, seen);
        Look(new AcceptListRequestBodyData(), answer =>
        {
            int asking = answer.accept_list?.Count ?? 0;
            int known = answer.accept_list?.Keys.Count(player => acceptListData?.accept_list?.ContainsKey(player) == true) ?? 0;
            friend_accept_count = (uint)Math.Min(asking, friend_accept_count + asking - known); // requests that the player has seen don't count as new again
            acceptListData = answer;
        }, seen);
    }

    /// <summary>Checks whether the server can still be reached, for callers that don't need it for a while.</summary>
    public void LookForServer(Action lost) => Look(new MailRequestBodyData(), SetResMail, null, lost);

    private void Look<T>(RequestBody<T> request, Action<T> store, Action seen, Action lost = null) where T : CommonData, new() =>
        new Call<T>(this, request, (answer, result) =>
        {
            if (result != Success) return;
            store(answer);
            seen?.Invoke();
        }) { isSilent = true, lost = _ => lost?.Invoke() }.Begin();

    // ---- messages -----------------------------------------------------------------------------------------------

    public void MailList(Action<CommonData> _success) => Ask(new MailListRequestBodyData(), _success, answer =>
    {
        mailListData = answer;
        SetResMailList(answer);
    });

    public void MailDelete(ulong[] _delete_mail_no_list, Action<CommonData> _success) =>
        Ask(new MailDeleteRequestBodyData { delete_mail_no_list = _delete_mail_no_list }, _success, answer =>
        {
            mailDeleteData = answer;
            SetResMailDelete(answer);
        });

    public void Protect(uint _protect_type, ulong _mail_no, Action<CommonData> _success) =>
        Ask(new ProtectRequestBodyData { protect_type = _protect_type, mail_no = _mail_no }, _success, answer =>
        {
            protectData = answer;
            SetResProtectMail(answer);
        });

    public void SetResMailList(ResMailList resData) => KeepMail(resData.mail_new_count, resData.mail_hash);
    public void SetResMailDelete(ResMailDelete resData) => KeepMail(resData.mail_new_count, resData.mail_hash);
    public void SetResProtectMail(ResProtect resData) => KeepMail(resData.mail_new_count, resData.mail_hash);

    /// <summary>Sends another player an invitation to a room.</summary>
    public void Send(ulong _partner_player_id, string _message, uint _mission_id, string _room_id, string _room_pass, string _cluster_name,
        Action<CommonData> _success) =>
        Ask(new SendRequestBodyData
        {
            partner_player_id = _partner_player_id, message = _message, mission_id = _mission_id,
            room_id = _room_id, room_pass = _room_pass, cluster_name = _cluster_name,
        }, _success);
}

[Offered]
public partial class NetworkManager
{
    /// <summary>Returns the width of a text: one for each ASCII character, two for any other.</summary>
    public static int LenByte(string stTarget) => StringUtil.GetStringMultiByte2(stTarget ?? "");

    public ResRequest requestData { get; set; }
    public ResCancel cancelData { get; set; }
    public ResDelete deleteData { get; set; }
    public ResFavorite favoriteData { get; set; }
    public ResMailDelete mailDeleteData { get; set; }
    public ResProtect protectData { get; set; }
}
