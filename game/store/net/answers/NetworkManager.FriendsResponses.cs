using Net;

/// <summary>Answers about friends and their messages.</summary>
public partial class NetworkManager
{
    public class ResAccept : CommonData
    {
        public uint friend_new_count, friend_accept_count;
    }

    public class ResAcceptList : CommonData
    {
        public OrderedDictionary<string, FriendData> accept_list;
    }

    public class ResAddFriendRequest : CommonData
    {
        public uint friend_accept_count;
    }

    public class ResCancel : CommonData;

    public class ResDelete : CommonData;

    public class ResDeny : CommonData
    {
        public uint friend_new_count, friend_accept_count;
    }

    public class ResFavorite : CommonData;

    public class ResFriendList : CommonData
    {
        public OrderedDictionary<string, FriendData> friend_list;
    }

    public class ResRequest : CommonData;

    public class ResRequestList : CommonData
    {
        public OrderedDictionary<string, FriendData> request_list;
    }

    public class ResSearch : CommonData
    {
        public FriendData search_result;
    }

    public class ResSupportList : CommonData
    {
        public OrderedDictionary<string, FriendData> support_list;
    }

    public class ResDetail : CommonData
    {
        public OrderedDictionary<string, PlayerData> player_detail_list;
    }

    public class ResMailList : CommonData
    {
        public uint mail_count;
        public OrderedDictionary<string, MailData> u_mail;
        public OrderedDictionary<string, PlayerData> player_list;
        public string mail_hash;
        public ushort mail_new_count;
    }

    public class ResMailDelete : CommonData
    {
        public string mail_hash;
        public ushort mail_new_count;
    }

    public class ResProtect : CommonData
    {
        public string mail_hash;
        public ushort mail_new_count;
    }
}
