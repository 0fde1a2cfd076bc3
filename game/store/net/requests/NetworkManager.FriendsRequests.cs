using Net;

/// <summary>Friends and messages.</summary>
public partial class NetworkManager
{
    public class AcceptRequestBodyData() : RequestBody<ResAccept>("api/friend/accept.json")
    {
        public ulong partner_player_id;
    }

    public class AcceptListRequestBodyData() : RequestBody<ResAcceptList>("api/friend/acceptlist.json");

    public class CancelRequestBodyData() : RequestBody<ResCancel>("api/friend/cancel.json")
    {
        public ushort cancel_type;
        public ulong[] cancel_player_id_list = [];
    }

    public class DeleteRequestBodyData() : RequestBody<ResDelete>("api/friend/delete.json")
    {
        public ulong partner_player_id;
    }

    public class DenyRequestBodyData() : RequestBody<ResDeny>("api/friend/deny.json")
    {
        public ulong[] deny_player_id_list = [];
    }

    public class FavoriteRequestBodyData() : RequestBody<ResFavorite>("api/friend/favorite.json")
    {
        public ushort favorite_type;
        public ulong partner_player_id;
    }

    public class FriendListRequestBodyData() : RequestBody<ResFriendList>("api/friend/friendlist.json");

    public class RequestRequestBodyData() : RequestBody<ResRequest>("api/friend/request.json")
    {
        public ulong partner_player_id;
    }

    public class RequestListRequestBodyData() : RequestBody<ResRequestList>("api/friend/requestlist.json");

    public class SearchRequestBodyData() : RequestBody<ResSearch>("api/friend/search.json")
    {
        public ulong public_id;
    }

    public class MailDeleteRequestBodyData() : RequestBody<ResMailDelete>("api/mail/delete.json")
    {
        public ulong[] delete_mail_no_list = [];
    }

    public class MailListRequestBodyData() : RequestBody<ResMailList>("api/mail/list.json");

    public class ProtectRequestBodyData() : RequestBody<ResProtect>("api/mail/protect.json")
    {
        public uint protect_type;
        public ulong mail_no;
    }

    public class SendRequestBodyData() : RequestBody<CommonData>("api/mail/send.json")
    {
        public ulong partner_player_id;
        public string message;
        public uint mission_id;
        public string room_id, room_pass, cluster_name;
    }
}
