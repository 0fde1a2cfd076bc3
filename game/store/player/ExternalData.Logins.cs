using Net;

/// <summary>The day's login and what it brings.</summary>
public partial class ExternalData
{
    public uint getPlayerContinuityLogin => userInfo.dateData?.login_continuity_count ?? 1;
    public uint getPlayerTotalLogin => userInfo.dateData?.login_total_count ?? 1;

    /// <summary>There is a bonus to show.</summary>
    public bool isPlayerContinuityItem => userInfo.dateData is { login_continuity_flag: not 0 };
    public bool isPlayerTotalItem => userInfo.dateData is { login_total_flag: not 0 };

    /// <summary>How often others took the player's unit with them, and the friend points for it.</summary>
    public uint getSupportCount => userInfo.dateData is { } day ? day.support_passive_friend_count + day.support_passive_guest_count : 0;
    public uint getSupportPassiveFriendPoint => userInfo.dateData?.support_passive_friend_point ?? 0;

    public LoginBonusComebackInfoData getLoginBonusComebackInfoData => userInfo.dateData?.loginbonus_comeback_info;

    /// <summary>Special bonuses that the sign-in has told, the latest first; null without any.</summary>
    [Offered]
    public PresentInfoData getLoginBonusPresentInfoData => userInfo.authData?.present_info?.FirstOrDefault();
    public List<PresentInfoData> getLoginBonusPresentInfoDataList =>
        userInfo.authData?.present_info is { Length: > 0 } presents ? presents.OrderByDescending(present => present.present_id).ToList() : null;

    public PresentLoginCountData FindSpecialLoginBonusCountData(ushort presentId) =>
        nm.startUpData?.m_present_login_count?.GetValueOrDefault($"{presentId}");

    public List<PresentLoginCountDetailData> FindSpecialLoginBonusCountDetailDataList(ushort presentId) =>
        nm.startUpData?.m_present_login_count_detail?.GetValueOrDefault($"{presentId}")?.Values.ToList();

    // ---- shown, and so forgotten --------------------------------------------------------------------------------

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

    /// <summary>Whether the last answer has told news; whoever asks takes them for read.</summary>
    public bool isNewsOpen => NetworkManager.isInstance && Take(ref nm.news_flag);
    public bool isEventNewsOpen => NetworkManager.isInstance && Take(ref nm.event_news_flag);

    /// <summary>The player was here last on another day.</summary>
    public bool isNextDay => userInfo.IsNextDay();

    private static bool Take(ref byte flag)
    {
        bool isSet = flag != 0;
        flag = 0;
        return isSet;
    }
}
