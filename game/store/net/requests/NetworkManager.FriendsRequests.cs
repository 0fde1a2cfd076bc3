using Net;

/// <summary>Friends and mail.</summary>
public partial class NetworkManager
{
    public class AcceptRequestBodyData() : Request<ResAccept>("api/friend/accept.json")
    {
        public ulong partner_player_id;
    }

    public class AcceptListRequestBodyData() : Request<ResAcceptList>("api/friend/acceptlist.json");

    public class CancelRequestBodyData() : Request<ResCancel>("api/friend/cancel.json")
    {
        public ushort cancel_type;
        public ulong[] cancel_player_id_list = [];
    }

    public class DeleteRequestBodyData() : Request<ResDelete>("api/friend/delete.json")
    {
        public ulong partner_player_id;
    }

    public class DenyRequestBodyData() : Request<ResDeny>("api/friend/deny.json")
    {
        public ulong[] deny_player_id_list = [];
    }

    public class FavoriteRequestBodyData() : Request<ResFavorite>("api/friend/favorite.json")
    {
        public ushort favorite_type;
        public ulong partner_player_id;
    }

    public class FriendListRequestBodyData() : Request<ResFriendList>("api/friend/friendlist.json");

    public class RequestRequestBodyData() : Request<ResRequest>("api/friend/request.json")
    {
        public ulong partner_player_id;
    }

    public class RequestListRequestBodyData() : Request<ResRequestList>("api/friend/requestlist.json");

    public class SearchRequestBodyData() : Request<ResSearch>("api/friend/search.json")
    {
        public ulong public_id;
    }

    public class MailDeleteRequestBodyData() : Request<ResMailDelete>("api/mail/delete.json")
    {
        public ulong[] delete_mail_no_list = [];
    }

    public class MailListRequestBodyData() : Request<ResMailList>("api/mail/list.json");

    public class ProtectRequestBodyData() : Request<ResProtect>("api/mail/protect.json")
    {
        public uint protect_type;
        public ulong mail_no;
    }

    public class SendRequestBodyData() : Request<CommonData>("api/mail/send.json")
    {
        public ulong partner_player_id;
        public string message;
        public uint mission_id;
        public string room_id, room_pass, cluster_name;
    }
}
