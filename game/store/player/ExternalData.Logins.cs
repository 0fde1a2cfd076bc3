using Net;

/// <summary>The login of the day and its bonuses.</summary>
public partial class ExternalData
{
    public uint getPlayerContinuityLogin => userInfo.dateData?.login_continuity_count ?? 1;
    public uint getPlayerTotalLogin => userInfo.dateData?.login_total_count ?? 1;

    /// <summary>Whether there is a bonus to show.</summary>
    public bool isPlayerContinuityItem => userInfo.dateData is { login_continuity_flag: not 0 };
    public bool isPlayerTotalItem => userInfo.dateData is { login_total_flag: not 0 };

    /// <summary>How often other players have used the player's unit, and the friend points that this has earned.</summary>
    public uint getSupportCount => userInfo.dateData is { } day ? day.support_passive_friend_count + day.support_passive_guest_count : 0;
    public uint getSupportPassiveFriendPoint => userInfo.dateData?.support_passive_friend_point ?? 0;

    public LoginBonusComebackInfoData getLoginBonusComebackInfoData => userInfo.dateData?.loginbonus_comeback_info;

    /// <summary>Special bonuses from the sign-in, the latest first. Null if there are none.</summary>
    [Offered]
    public PresentInfoData getLoginBonusPresentInfoData => userInfo.authData?.present_info?.FirstOrDefault();
    public List<PresentInfoData> getLoginBonusPresentInfoDataList =>
        userInfo.authData?.present_info is { Length: > 0 } presents ? presents.OrderByDescending(present => present.present_id).ToList() : null;

    public PresentLoginCountData FindSpecialLoginBonusCountData(ushort presentId) =>
        nm.startUpData?.m_present_login_count?.GetValueOrDefault($"{presentId}");

    public List<PresentLoginCountDetailData> FindSpecialLoginBonusCountDetailDataList(ushort presentId) =>
        nm.startUpData?.m_present_login_count_detail?.GetValueOrDefault($"{presentId}")?.Values.ToList();

    // ---- deleted after they were shown --------------------------------------------------------------------------

    public void ResetLoginBonusComebackInfoData()
    {
        if (userInfo.dateData != null) userInfo.dateData.loginbonus_comeback_info = null;
    }

    public void ResetPresentLoginBonusInfoData()
    {
        if (userInfo.authData != null) userInfo.authData.present_info = null;
    }

    public void ResetPlayerLotteryWinData()
    {
        if (userInfo.playerData != null) userInfo.playerData.u_lottery_win = null;
    }

    /// <summary>Whether the last answer has announced news. Reading this property marks them as read.</summary>
    public bool isNewsOpen => NetworkManager.isInstance && Take(ref nm.news_flag);
    public bool isEventNewsOpen => NetworkManager.isInstance && Take(ref nm.event_news_flag);

    /// <summary>Whether the player's last visit was on another day.</summary>
    public bool isNextDay => userInfo.IsNextDay();

    private static bool Take(ref byte flag)
    {
        bool isSet = flag != 0;
        flag = 0;
        return isSet;
    }
}
