using Net;
using static ResourceManager;

/// <summary>Friends and messages, from the last lists of the server.</summary>
public partial class ExternalData
{
    public const uint FriendPointMaxCap = 20000;

    /// <summary>The id that the friend search looks for, and the player that it has found.</summary>
    public ulong searchId;
    public FriendData searchFriend;
    public FriendData selectFriendData { get; set; } = new();
    public ulong selectPlayerId { get; set; }
    public string mailText = "";
    [SurvivesReset] public List<MultiStampData> multiStampDataList = [];
    public void SetMultiStampData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadMultiStampData, SetMultiStampDataList, finished);

    public void SetMultiStampDataList(List<MultiStampData> stamps) => multiStampDataList = stamps;

    public bool IsExsistFriendData(ulong player_id) => Find(nm.friendListData?.friend_list, player_id) != null;

    public bool IsExsistAcceptFriendData(ulong player_id) => Find(nm.acceptListData?.accept_list, player_id) != null;

    /// <summary>Returns an empty record if the player isn't in the list.</summary>
    public FriendData GetFriendData(ulong player_id) => Find(nm.friendListData?.friend_list, player_id) ?? new();

    public void SetFriendData(FriendData friend)
    {
        if (nm.friendListData?.friend_list is { } friends) friends[$"{friend.player_id}"] = friend;
    }

    public List<ulong> getRequestFriendIdList => Lines(nm.requestListData?.request_list).Select(player => player.player_id).Distinct().ToList();
    public List<ulong> getAcceptFriendIdList => Lines(nm.acceptListData?.accept_list).Select(player => player.player_id).Distinct().ToList();

    public int getFriendListCount => nm.friendListData?.friend_list?.Count ?? 0;
    public int getAcceptListCount => (int)nm.friend_accept_count;
    public ulong getFriendNewCount => userInfo.authData == null ? 0 : nm.friend_new_count;

    // ---- messages -----------------------------------------------------------------------------------------------

    private MailData _selectMailData;

    public MailData selectMailData => _selectMailData ??= new();

    public void SetSelectMailData(MailData mail) => _selectMailData = mail;

    /// <summary>Returns a player from the message list, or an empty record.</summary>
    public PlayerData GetMailData(ulong player_id) => Find(nm.mailListData?.player_list, player_id) ?? new();

    /// <summary>All messages that have been read and aren't protected.</summary>
    public List<ulong> getAllDeleteMailList => Lines(nm.mailListData?.u_mail)
        .Where(mail => mail.protect_flag == 0 && userInfo.readedMails.Contains(mail.mail_no)).Select(mail => mail.mail_no).ToList();

    /// <summary>The server only counts the messages that have arrived since the list was last opened.</summary>
    public int getUnreadMailCount => nm.mail_new_count + userInfo.unreadMails;

    public int getProtectMailNum => Lines(nm.mailListData?.u_mail).Count(mail => mail.protect_flag == 1);

    public void SetMailReaded(ulong mail_no)
    {
        if (!userInfo.readedMails.Add(mail_no)) return;
        userInfo.unreadMails = Math.Max(userInfo.unreadMails - 1, 0);
        userInfo.Save();
    }

    /// <summary>Returns the text of a message. Messages consist of prepared sentences, which are stored as numbers.</summary>
    public string ConvertMailMessage(string text)
    {
        var sentences = playerParamInfo.mailMessageList;
        return string.Concat(text.Split(',')
            .Select(part => int.TryParse(part, out int number) && sentences.IsValidIndex(number) ? GetLanguageData(sentences[number]) : ""));
    }

    private static T Find<T>(OrderedDictionary<string, T> players, ulong id) where T : class => players?.GetValueOrDefault($"{id}");
}

[Offered]
public partial class ExternalData
{
    public int getRequestListCount => (int)nm.friend_request_count;
    public bool IsExsistRequestFriendData(ulong player_id) => Find(nm.requestListData?.request_list, player_id) != null;
    public FriendData GetRequestFriendData(ulong player_id) => Find(nm.requestListData?.request_list, player_id) ?? new();
    public FriendData GetAcceptFriendData(ulong player_id) => Find(nm.acceptListData?.accept_list, player_id) ?? new();
    public ulong getFriendRequestCount => userInfo.authData == null ? 0 : nm.friend_request_count;
}
