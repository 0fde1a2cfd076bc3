using Net;

/// <summary>Another player: name, league results and unit, with the buttons for friend requests.</summary>
public class LeagueFriendDetail : LanguageUtil
{
    private const string Nothing = "-";

    /// <summary>Where the player was found. It decides which buttons are shown.</summary>
    public enum Caller { FriendList, SerchId, AcceptList, RequestList, MatchingList, DebugAPI }

    public UILabel userNameLabel, userRankLabel, userIdLabel, userLastPlayTimeLabel, leagueRank, leagueRankPoint;
    public LeagueLeaguePlate leaguePlate;
    public UnitDetailInfo unitDetailObject;
    public UILabel unitName;
    public UIButton favoriteButton, requestButton, removeButton, requestCancelButton, receiveCancelButton, receiveOkButton;
    public UISprite userFavoriteSprite;
    /// <summary>Says that this is a computer team, which lacks most of a player's data.</summary>
    public SceneObject ofComputer;

    private FriendData friendData;

    public void SetFriendDetail(FriendData friend, Caller caller)
    {
        friendData = friend;
        bool isPlayer = !ExternalData.IsCPUData(friend.player_id);
        ofComputer.SetActive(!isPlayer);
        userNameLabel.text = ed.GetCPUPlayerName(friend);
        userRankLabel.text = isPlayer ? $"{friend.player_rank:#,0}" : Nothing;
        userIdLabel.text = isPlayer ? $"{friend.public_id:D}" : Nothing;
        userLastPlayTimeLabel.text = isPlayer ? ed.GetLastTimeText(friend.last_access_date) : Nothing;
        leaguePlate.SetLeaguePlate(friend.rtpvp2_title_id);
        bool hasRanking = ed.GetOpenLeaguePeriodType == RTPvPChampSeasonData.SeasonType.Final && (friend.rtpvp2_ranking > 0 || !isPlayer);
        leagueRank.text = hasRanking ? ed.GetPlaceText(isPlayer ? friend.rtpvp2_ranking : 0)
            : ed.GetLanguageData("common_name_653");
        leagueRankPoint.text = ed.GetLanguageData("system_664", isPlayer ? $"{friend.rtpvp2_ranking_pt:#,0}" : Nothing);
        unitName.text = ed.GetUnitCodeNameLanguageData(friend.chara_id);
        unitDetailObject.Initialize(friend.GetCharaData(), UnitDetailInfo.UnitDetailType.Normal);
        ResetFromCaller(caller, isPlayer);
    }

    private void ResetFromCaller(Caller caller, bool isPlayer)
    {
        bool isFriend = ed.GetFriendData(friendData.player_id).player_id != 0;
        requestButton.SetOpen(isPlayer, ed.GetLanguageData("friend_of_computer"));
        ResetFavoriteButton();
        switch (caller)
        {
            case Caller.FriendList: Show(true, removeButton); break;
            case Caller.SerchId when ed.IsExsistAcceptFriendData(friendData.player_id): // the other player has already sent a request
                Show(false, receiveCancelButton, receiveOkButton);
                break;
            case Caller.SerchId when (FriendStatus)friendData.friend_status == FriendStatus.Friend: Show(true, removeButton); break;
            case Caller.SerchId: Show(false, (FriendStatus)friendData.friend_status == FriendStatus.Accept_Friend ? requestCancelButton : requestButton); break;
            case Caller.RequestList: Show(false, requestCancelButton); break;
            case Caller.AcceptList: Show(false, receiveCancelButton, receiveOkButton); break;
            case Caller.MatchingList:
                Show(isFriend, isFriend ? removeButton : requestButton);
                if (UIManager.instance.isFinishLeagueResultFriendRequest) requestButton.isEnabled = false;
                break;
            default: Show(true); break;
        }
    }

    private void Show(bool hasFavorite, params UIButton[] shown)
    {
        favoriteButton.sceneObject.SetActive(hasFavorite);
        foreach (var button in (UIButton[])[requestButton, removeButton, requestCancelButton, receiveCancelButton, receiveOkButton])
            button.sceneObject.SetActive(shown.Contains(button));
    }

    /// <summary>Favourites can't be removed by mistake.</summary>
    public void ResetFavoriteButton()
    {
        var friend = ed.IsExsistFriendData(friendData.player_id) ? ed.GetFriendData(friendData.player_id) : friendData; // the list may not be loaded yet
        bool isFavorite = friend.favorite_flag != 0;
        userFavoriteSprite.spriteName = isFavorite ? "favo_friend_icon_on" : "favo_friend_icon_off";
        removeButton.SetOpen(!isFavorite, ed.GetLanguageData("friend_is_favourite"));
    }

    /// <summary>Called after a friendship was ended. The player can be asked again.</summary>
    public void ShowParted() => Show(false, requestButton);

    public void CloseRequest() => requestButton.isEnabled = false;

    // ---- taps ---------------------------------------------------------------------------------------------------

    private static FriendPageManager fpm => SceneManager.instance.GetPageManager<FriendPageManager>();

    public void OnClickFriendRequest() => fpm.OnClickFriendRequest(friendData);
    public void OnClickFriendRequestCancel() => fpm.OnClickFriendRequestCancel(friendData);
    public void OnClickFriendDelete() => fpm.OnClickFriendDelete(friendData);
    public void OnClickFriendFavorite() => fpm.OnClickFriendFavorite(friendData);
    public void OnClickFriendAcceptOk() => fpm.OnClickFriendAcceptOk(friendData);
    public void OnClickFriendAcceptCancel() => fpm.OnClickFriendAcceptCancel(friendData);
}
