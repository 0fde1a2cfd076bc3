using TipsChange = CommonTips.TipsChange;
using static BonusUnits;
using static EmptyPlaces;
using static SceneLabelContentsData;
using static SceneList;
using static TransitMode;
using static UnitUse;

/// <summary>The pages of friends, and of players who lend a unit or open a room.</summary>
internal static class FriendPages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneFriendMenu)
        {
            mode = GameConfig.BattleMode.Normal, takesUpdates = true,
            pages =
            [
                new(Friend_Menu_Top) { title = "common_name_5", back = Home_Home, tip = "ticker_36", isMain = true },
            ],
        },
        new(SceneFriend)
        {
            takesUpdates = true,
            pages =
            [
                new(Friend_Top) { findTitle = static () => getFriendListLanguage, back = Friend_Menu_Top, findTip = TipOfList, units = Friends, enter = ShowFriends },
                new(Friend_Top_Support) { title = "common_name_377", back = Mission_PlayMode, tip = "ticker_43", units = Friends },
                new(Friend_Top_Request) { title = "common_name_148", back = Friend_Menu_Top, tip = "ticker_59", units = Others },
                new(Friend_Top_Accept) { title = "common_name_149", back = Friend_Menu_Top, tip = "ticker_61", units = Others },
                new(Friend_Top_MailBox) { title = "common_name_146", back = Friend_Menu_Top, tip = "ticker_57", units = Letters },
                new(Friend_Top_FriendInviteMailList) { title = "common_name_508", back = MailBox_MailEdit, tip = "ticker_47", isReachedFromRoom = true, units = Friends },
                new(Friend_Top_FirstMeeting) { title = "common_name_444", back = Home_Home, tip = "ticker_47" },
                new(Friend_Detail) { findTitle = static () => getPlayerInfoLabelLanguage, findTip = TipOfPlayer, isReachedFromRoom = true, units = Levels },
                new(Friend_RequestConfirm) { title = "common_name_148", back = Friend_Top_Request, tip = "ticker_38", units = Levels },
                new(Friend_AcceptConfirm) { title = "common_name_149", back = Friend_Top_Accept, tip = "ticker_39", units = Levels },
                new(Friend_FriendConfirm) { title = "common_name_444", back = Friend_Top, units = Levels },
                new(Friend_MailDeleteConfirm) { title = "common_name_146", back = Friend_Menu_Top, tip = "ticker_57" },
                new(Friend_AcceptDeleteConfirm) { title = "common_name_149", back = Friend_Top_Accept, tip = "ticker_39" },
                new(Friend_RequestDeleteConfirm) { title = "common_name_148", back = Friend_Top_Request, tip = "ticker_38" },
                new(Friend_SortPanel) { title = "common_name_444", back = Friend_Top, tip = "ticker_37", units = Friends },
                new(Friend_TypeSort) { title = "common_name_444", back = Friend_Top, units = Friends },
                new(Friend_TypeFilter) { title = "common_name_444", back = Friend_Top, units = Friends },
                new(Friend_Top_Support_SortPanel) { title = "common_name_377", back = Friend_Top_Support, units = Friends },
                new(Friend_Top_Support_TypeSort) { title = "common_name_377", back = Friend_Top_Support, units = Friends },
                new(Friend_Top_Support_TypeFilter) { title = "common_name_377", back = Friend_Top_Support, units = Friends },
                new(Friend_Top_Invite_SortPanel) { title = "common_name_508", back = Friend_Top_FriendInviteMailList, units = Friends },
                new(Friend_Top_Invite_TypeSort) { title = "common_name_508", back = Friend_Top_FriendInviteMailList, units = Friends },
                new(Friend_Top_Invite_TypeFilter) { title = "common_name_508", back = Friend_Top_FriendInviteMailList, units = Friends },
                new(Friend_MultiTop) { title = "system_401", back = Location_Top_mission_Guest_Setting, tip = "ticker_48", units = Team, emptyPlaces = Seen, bonus = OfRoom },
                new(Friend_MultiTop_mode) { title = "system_401", back = Location_Top_mission_Guest_mode_Setting, tip = "ticker_48", units = Team, emptyPlaces = Seen, bonus = OfRoom },
                new(Friend_SearchFriend) { title = "common_name_277", back = Friend_Menu_Top, tip = "ticker_41" },
                new(Friend_HelperSetting) { title = "system_866", back = Friend_Menu_Top, tip = "ticker_107" },
                new(Friend_HelperSetting_Location) { title = "system_866", back = Location_Top, tip = "ticker_107" },
                new(Friend_Reload),
            ],
        },
    ];

    /// <summary>Without a selection, the page would show the list that was open last, such as the helpers of a mission.</summary>
    private static void ShowFriends(TransitParam link)
    {
        ExternalData.instance.friendListType = ExternalData.FriendListType.List;
        SceneManager.instance.Go(link);
    }

    /// <summary>The tip depends on the kind of list.</summary>
    private static string TipOfList() => ExternalData.instance.friendListType == ExternalData.FriendListType.MailBox ? "ticker_57" : "ticker_37";

    private static string TipOfPlayer() => CommonTips.TipsStringType switch
    {
        TipsChange.Friend_List_Detail => "ticker_37",
        TipsChange.Frind_Approval_Detail => "ticker_39",
        TipsChange.Friend_Application_Detail => "ticker_38",
        TipsChange.Friend_Other_Detail => "ticker_40",
        _ => "system_805",
    };
}
