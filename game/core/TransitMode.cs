/// <summary>
/// All pages. Their numbers are used in links, tables and saved records. Numbers below 1000 are overlays, and scenes that the back stack ignores. From 1000 on,
/// each scene has a hundred numbers.
/// </summary>
public enum TransitMode
{
    Transit_NONE = 0,

    Common_None = 1, Common_In, Common_Out, Common_Connecting, Common_NetworkError, Common_CustumDialogWindow, Common_DialogWindow,
    Common_FriendDialogWindow, Common_ConfirmDialogWindow, Common_RoomSettingWindow, Common_RoomIDInputWindow,
    Common_RoomPasswordInputWindow, Common_MixRareConfirm, Common_MixFavoriteConfirm, Common_CharaListConfirm, Common_Agreement,
    Common_PaymentItem, Common_OtherMenu_Setting, Common_CharaListFullDialogWindow, Common_FrameWindow, Common_ConfirmFrameWindow,
    Common_AgreementConfirm, Common_CommonScrollWindow, Common_MultiStamp, Common_OtherMenu_HelpDescription,
    Common_RoomGimmickWindow, Common_RoomItemWindow, Common_RoomRandomItemWindow, Common_RoomFieldItemWindow, Common_Nested1Window,
    Common_Nested2Window, Common_LeagueMatching, Common_LeagueResetDialogWindow, Common_ChangeFrameInfoWindow,
    Common_SortFilterWindow, Common_TokkouCharaListWithDetail, Common_TokkouCharaListWithStage, Common_TokkouCharaDetail,
    Common_TokkouCharaStage, Common_NewsTokkouCharaDetail, Common_NewsTokkouCharaStage, Common_CharaNextStepWindow,
    Common_LimitedTavolenDropWIndow, Common_MultiselectWindow, Common_GenericDialog, Common_TokkouGashaCharaListWithStage = 59,
    Common_NewsPhantomInfoWindow, Common_ClosePhantonInfoWindow, Common_SpecialLoginBonusWindow,

    PreCommon_None = 46, PreCommon_NetworkError, PreCommon_DialogWindow,

    Webview_Webview = 49, Webview_Webview_Redraw, Webview_GashaWebview, Webview_GashaWebview_Redraw, Webview_AchievementWebview,
    Webview_AchievementWebview_Redraw, Webview_NewsWebview, Webview_NewsWebview_Redraw, Webview_LeagueWebview,
    Webview_LeagueWebview_Redraw,

    Boot_Top = 100, Boot_Connecting, Boot_Storage = 103, Boot_SelectCountry, Boot_SelectServer, Boot_SelectLanguage,
    Boot_SelectConfirm, Boot_Retry, Boot_SplashImage,

    Notes_Top = 200,

    DownLoader_DownLoader = 300, DownLoader_DataLoader, DownLoader_Confirm, DownLoader_LoginBonus, DownLoader_ComebackLoginBonus,
    DownLoader_SpecialLoginBonus, DownLoader_BonusFriend, DownLoader_CheckRejoin, OnDemand_Common, OnDemand_Top,
    DownLoader_NewSpecialLoginBonus,

    Connect_Connecting = 400, Connect_DateConnecting, Connect_PlayerRegist, Connect_PlayerConfirmation, Connect_Webview,

    Tutorial_None = 600, Tutorial_NaviMessageLeft, Tutorial_NaviMessageRight, Tutorial_DescriptionDisplay,
    Tutorial_BeginnerDescription, Tutorial_BeginnerAchievement, Tutorial_AchievementTelop, Tutorial_AchievementRewardConfirm,
    Tutorial_PanelMissionTelop,

    PageViewTest_Main = 700, PageViewTest_UpIn, PageViewTest_UpAlphaIn, PageViewTest_RightIn, PageViewTest_RightAlphaIn,
    PageViewTest_ScaleIn, PageViewTest_ScaleAlphaIn,

    SystemText_Top = 800, SystemText_Header, SystemText_Footer, SystemText_None,

    Purchase_AgeConfirm = 804, Purchase_AgeReconfirm, Purchase_AgeError, Purchase_AgeRegistryComplete, Purchase_JewellPurchase,
    Purchase_JewellPurchaseBattle, Purchase_JewellPaymentBonus, Purchase_ParentAgreePaymentConfirm, Purchase_None,

    Transit_Page = 999,

    Title_Title = 1000, Title_ClearCacheConfirm = 1002, Title_ClearCaching, Title_InheritTop, Title_InheritSelect,
    Title_InheritConfirm, Title_DownloadAllCacheConfirm, Title_DownloadedAllCache, Title_DownloadCompleted, Title_AgreementCheck,
    Title_InputSecretCode, Title_StartAgreementConfirm, Title_StartPrivacyPolicyConfirm, Title_StartAgreementJewelConfirm,
    Title_GDPRAgreementConfirm, Title_Webview, Title_UnitAlbum_Top, Title_UnitAlbum_Detail_Status, Title_SkillViewer_PageSkillView,
    Title_SkillViewer_PageSSkillView, Title_SkillViewer_PageLSkillView,

    Home_Home = 1100, Home_Image, Home_ToTitle, Home_ToGame, Home_MissionPrologue, Home_MissionClear, Home_OpenBeginner,
    Home_MissionStoryCommonTop, Home_AchievementCommonTop,

    UnitMenu_Top = 1200, Unit_Top, Unit_ModeSelect, Unit_Sort, Unit_TypeSort, Unit_TypeFilter, Unit_LocationNoSelectOne,
    Unit_LocationSelectOne, Unit_LocationSelectOne_Mission_Solo, Unit_LocationSelectOne_Mission_Host,
    Unit_LocationSelectOne_Mission_Guest, Unit_LocationSelectOne_Mission_Guest_mode, Unit_LocationAddMulti,
    Unit_LocationAddMulti_Mission_Solo, Unit_LocationAddMulti_Mission_Host, Unit_LocationAddMulti_Mission_Guest,
    Unit_LocationAddMulti_Mission_Guest_mode, Unit_MixSelect, Unit_MixAddMulti, Unit_Album_Top, Unit_SortLoad, Unit_EvolveSelect,
    Unit_ExceedLimitSelect, Unit_SellAddMulti, Unit_SellRareConfirm, Unit_SellConfirm, Unit_PvPNoSelectOne, Unit_PvPSelectOne,
    Unit_PvPAddMulti, Unit_TowerSelectOne, Unit_TowerAddMulti, Unit_TowerConfirmSelectOne, Unit_TowerConfirmAddMulti, Unit_Material,
    Unit_LeagueSelectOne, Unit_LeagueAddMulti, Unit_LeagueConfirmSelectOne, Unit_LeagueConfirmAddMulti, Unit_HelperSelect,
    Unit_HelperSelect_Location, Unit_LocationSelectOne_BattleSkip, Unit_LocationAddMulti_BattleSkip,

    UnitDetail_Status = 1300, UnitDetail_Mix_UXView, UnitDetail_Evolve_UXView, UnitDetail_ExceedLimit_UXView,
    UnitDetail_GlimmaxEvolve_UXView, UnitDetail_RevertEvolve_UXView, UnitDetail_Status_GetFirst, UnitDetail_Status_Mix,
    UnitDetail_Status_Evolve, UnitDetail_Status_ExceedLimit, UnitDetail_Status_Gasha, UnitDetail_Status_GlimmaxEvolve,
    UnitDetail_Status_RevertEvolve, UnitDetail_StatusPageJump, UnitDetail_Status_Gasha_Top,

    Mission_Story_Top = 1400, Mission_Story_Stage_Normal, Mission_Story_Mission_Normal, Mission_Story_Stage_Hard,
    Mission_Story_Mission_Hard, Mission_Event_Top, Mission_Event_Stage, Mission_Event_StageReload, Mission_Event_Mission,
    Mission_Event_Top_Trial, Mission_Event_Stage_Trial, Mission_Event_StageReload_Trial, Mission_Event_Mission_Trial,
    Mission_PlayMode, Mission_StaminaRecovery, Mission_StaminaRecoveryJewelError, Mission_Story_Stage_SideStoryNormal,
    Mission_Story_Mission_SideStoryNormal, Mission_Story_Stage_SideStoryHard, Mission_Story_Mission_SideStoryHard,

    Location_Top = 1500, Location_Top_mission_Solo_Setting, Location_Top_mission_Host_Setting, Location_Top_mission_Guest_Setting,
    Location_Top_mission_Guest_mode_Setting, Location_Top_mission_Host_standby, Location_Top_mission_Guest_standby,
    Location_Top_mission_Guest_mode_standby, Location_Top_ChangePosition, Location_Top_ChangePosition_mission_Solo_Setting,
    Location_Top_ChangePosition_mission_Host_Setting, Location_Top_ChangePosition_mission_Guest_Setting,
    Location_Top_ChangePosition_mission_Guest_mode_Setting, Location_TopReload, Location_CostOver, Location_SubMission,
    Location_SubMission_Mission_Solo, Location_SubMission_Mission_Host, Location_SubMission_Mission_Guest,
    Location_SubMission_Mission_Guest_mode, Location_HostRoomBreakUp, Location_GuestRoomBreakUp, Location_ConnectOut,
    Location_Kickout, Location_SubMission_BattleSkip, Location_SubMission_BattleSkip_LocationTop, Location_BattleSkip_Top,
    Location_BattleSkip_Result, Location_BattleSkip_LocationTop, Location_BattleSkip_ChangePosition,

    Arena_Top = 1600, Arena_TopNavi, Arena_RewardFloor, Arena_RewardRanking, Arena_RankingGeneral, Arena_RankingFriend,
    Arena_RankingAround, Arena_OpponentTeamConfirm, Arena_RecordOpponentTeamConfirm, Arena_RankingRecordList, Arena_RankingRecord,
    Arena_Confirm, Arena_ConfirmRecoverArenaPoint, Arena_ConfirmRecoverArenaPointJewelError, Arena_ResultPrepare, Arena_Result,
    Arena_Location, Arena_Location_Top_ChangePosition, Arena_OpponentFriendTeamConfirm, Arena_Top_Header,

    Mix_Top = 1700, Mix_RareConfirm, Mix_FavoriteConfirm,

    Gasha_Top = 1800, Gasha_FriendGashaConfirm, Gasha_RareGashaConfirm, Gasha_EventGashaConfirm, Gasha_TutorialGashaConfirm,
    Gasha_TicketGashaConfirm, Gasha_Production, TicketGasha_Top, GashaResult_Result,

    Friend_Menu_Top = 1900, Friend_Top = 2000, Friend_Top_Support, Friend_Top_Request, Friend_Top_Accept, Friend_Top_MailBox,
    Friend_Top_FriendInviteMailList, Friend_Top_FirstMeeting, Friend_Detail, Friend_RequestConfirm, Friend_AcceptConfirm,
    Friend_FriendConfirm, Friend_MailDeleteConfirm, Friend_AcceptDeleteConfirm, Friend_RequestDeleteConfirm, Friend_SortPanel,
    Friend_TypeSort, Friend_TypeFilter, Friend_Top_Support_SortPanel, Friend_Top_Support_TypeSort, Friend_Top_Support_TypeFilter,
    Friend_Top_Invite_SortPanel, Friend_Top_Invite_TypeSort, Friend_Top_Invite_TypeFilter, Friend_Reload, Friend_MultiTop,
    Friend_MultiTop_mode, Friend_SearchFriend, Friend_HelperSetting, Friend_HelperSetting_Location,

    Battle_Main = 2100, Battle_Menu, Battle_Continue, Battle_ContinueConfirm, Battle_GiveUpConfirm, Battle_GiveUp,
    Battle_CharaDetail, Battle_Shop_AgeConfirm, Battle_Shop_AgeReconfirm, Battle_Shop_AgeError, Battle_Shop_AgeRegistryComplete,
    Battle_Shop_JewellPurchase, Battle_Shop_JewellPaymentBonus, Battle_Shop_ParentAgreePaymentConfirm, Battle_OtherMenu_Setting,
    Battle_BossBoost, Battle_DefeatAllTeamsConfirm, Battle_Withdrawal, Battle_Continue_RookieConflict,

    BattleResult_MainRewardPrepare = 2200, BattleResult_MainReward, BattleResult_GuestReward, BattleResult_TrialReward,
    BattleResult_GetCharaExp, BattleResult_FirstMeeting, BattleResult_PaymentItemReward, BattleResult_PaymentItem,
    BattleResult_Friend_RequestConfirm, BattleResult_PaymentDropCompleteReward, BattleResult_TowerFirstClearReward,
    BattleResult_TowerMapReward, BattleResult_TowerRareBossReward, BattleResult_TowerGetCharaExp, BattleResult_StaminaRecovery,
    BattleResult_StaminaRecoveryJewelError,

    Shop_MenuTop = 2300, Shop_AgeConfirm, Shop_AgeReconfirm, Shop_AgeError, Shop_AgeRegistryComplete, Shop_CheckJewellPurchase,
    Shop_JewellPurchase, Shop_JewellPaymentBonus, Shop_ParentAgreePaymentConfirm, Shop_StaminaRecovery,
    Shop_StaminaRecoveryJewelError, Shop_UnitListExtend, Shop_UnitListExtendJewelError, Shop_FriendListExtend,
    Shop_FriendListExtendJewelError, Shop_RecoverArenaPoint, Shop_RecoverArenaPointJewelError, Shop_TavolenTop,
    Shop_TavolenBuyConfirm, Shop_TrialCoinTop, Shop_TrialCoinBuyConfirm, Shop_LeagueCoinTop, Shop_LeagueCoinBuyConfirm,
    Shop_LimitedCoinFirst, Shop_LimitedCoinSecond, Shop_LimitedCoinThird, Shop_LimitedCoinFourth, Shop_LimitedCoinFifth,
    Shop_LimitedCoinConfirm, Shop_LimitedCoinSix, Shop_LimitedCoinSeven, Shop_LimitedCoinEight, Shop_LimitedCoinNine,
    Shop_LimitedCoinTen, Shop_UnitListExtendConfirm, Shop_FriendListExtendConfirm, Shop_MenuTopReload,

    OtherMenu_Top = 2400, OtherMenu_JewelConfirm, OtherMenu_LoginConfirm, OtherMenu_Rename, OtherMenu_RenameConfirm,
    OtherMenu_Setting, OtherMenu_HelpMain, OtherMenu_Inherit_Top, OtherMenu_InheritData, OtherMenu_CopyRight,
    OtherMenu_Agreement_Top, OtherMenu_PrivacyPolicy, OtherMenu_RightsExpression, OtherMenu_GoToTitle, OtherMenu_HelpSub,
    OtherMenu_HelpDescription, OtherMenu_AgreementConfirm, OtherMenu_BithDayConfirm, OtherMenu_ClipBoardCopy,

    MailBox_Top = 2500, MailBox_MailEdit, MailBox_MailEdit_Mission_Host, MailBox_MailEditTop, MailBox_MailDetail,

    PresentBox_Common = 2600, PresentBox_Top, PresentBox_Confirm, PresentBox_AllConfirm, PresentBox_Error,

    LoginBonus_Top = 2700, LoginBonus_Friend,

    Evolve_Top = 2800, Evolve_RareConfirm, ExceedLimit_Top, ExceedLimit_RareConfirm, GlimmaxEvolve_Top, GlimmaxEvolve_RareConfirm,
    RevertEvolve_Top, RevertEvolve_RareConfirm,

    StoryPlayer_Top = 3000, EventDemo,

    GashaView_Top = 3100,

    Launcher_Top = 3200,

    BattleLoader_PageTop = 3300,

    SkillViewer_PageSkillView = 3400, SkillViewer_PageSSkillView, SkillViewer_PageLSkillView,

    Tower_Top = 3500, Tower_RewardComplete, Tower_RewardMap, Tower_RewardFirstClear, Tower_FirstTimeWarning, Tower_BrigadeTeamTop,
    Tower_BrigadeTeamExit, Tower_ChangeTeamPosition, Tower_ConfirmTeam, Tower_SelectTeam, Tower_AutoBrigadeConfirm,
    Tower_ChangeBrigadeWarning, Tower_EmptyBrigadeWarning, Tower_SubMission, Tower_StaminaRecovery, Tower_StaminaRecoveryJewelError,
    Tower_Help,

    Achievements_PageTopMenu = 3600, Achievements_PageListHeader, Achievements_PageListNotAchieved, Achievements_PageListAchieved,
    Achievements_PageApplyRewardConfirm, Achievements_PageRewardConfirm, Achievements_PageLockRewardConfirm,
    Achievements_BeginnerAchievement, Achievements_AchievementConfirm, Achievements_ReloadPage,
    Achievements_PageApplyAllRewardConfirm,

    League_Top = 3700, League_BrigadeTeam, League_ChangeTeamPosition, League_Matching, League_SelectReward, League_RewardLeague,
    League_RewardTitle, League_RewardRanking, League_RecordMatching, League_FriendBattleRecordMatching, League_RecordSeason,
    League_RankingTitleSelectLeague, League_RankingTitleSelectTitle, League_RankingTitleTotal, League_RankingTitleMy,
    League_RankingWorldTotal, League_RankingWorldFriend, League_RankingWorldMy, League_RankingWorldRecordTotal,
    League_RankingWorldRecordFriend, League_RankingWorldRecordMy, League_RankingWorldRecord, League_TeamDetailFriendList,
    League_TeamDetailFriendListFriendBattle, League_TeamDetailRankingTitleTotal, League_TeamDetailRankingTitleMy,
    League_TeamDetailRankingWorldTotal, League_TeamDetailRankingWorldFriend, League_TeamDetailRankingWorldMy,
    League_TeamDetailRankingWorldRecordTotal, League_TeamDetailRankingWorldRecordFriend, League_TeamDetailRankingWorldRecordMy,
    League_FriendDetail, League_FriendRequestConfirm, League_SelectRanking, League_SelectFriendBattle, League_MatchingFriendBattle,
    League_TeamDetailFriendBattle, League_TopNotAchieved, League_TopNotAchievedDescription, League_TopAchievementBeginner,
    League_TopLocked, League_TopUnlock, League_BrigadeTeamLocked, League_ChangeTeamPositionLocked, League_MyPastRecord,
    League_GeneralPastRecord, League_TeamDetailPastRankingWorldTotal, League_TeamDetailMyPastRankingTotal,

    LeagueResult_Reward = 3800, LeagueResult_RewardDetail, LeagueResult_FriendRequestConfirm, LeagueResult_FriendBattle,
    LeagueResult_FriendBattleFriendRequest, LeagueResult_TutorialBattle, LeagueResult_ResultAdvice, LeagueResult_PlayerRankExp,

    PanelMission_Top = 3900,

    Debug_APITop = 90000, Debug_FriendAPI, Debug_PlayerAPI, Debug_CharaAPI, Debug_MissionAPI, Debug_PvPAPI, Debug_SystemAPI,
    Debug_TarnwoldAPI, Debug_StaminaInput, Debug_ModItemSelect, Debug_ModItemInput, Debug_PvPEnergyInput, Debug_PlayerRankInput,
    Debug_AddExpInput, Debug_TutorialInput, Debug_ModLoginInput, Debug_AddChara, Debug_AddExLimitChara, Debug_StoryDemoStageSelect,
    Debug_StoryDemoMissionSelect, Debug_StoryDemoStorySelect, Debug_StoryDemoPlayer, Debug_ModMissionSelect, Debug_MissionSupport,
    Debug_ModMissionIndividual, Debug_ModPvPPointInput, Debug_ModPvPWinLoseInput, Debug_ConfirmDialogWindow, Debug_AddPresentBox,
    Debug_ModChara, Debug_ModBook, Debug_ListExtending, Debug_ListExtendSelect, Debug_WinLoseInputWindow,
    Debug_TarnwoldRankTitleWinInputWindow, Debug_TitlePointInputWindow, Debug_RankPointInputWindow, Debug_TavoLenCoinInputWindow,
    Debug_TarnwoldMatchingGroupWindow, Debug_GashaAPI, Debug_GashaCountResetWindow, Debug_ModStepGashaWindow,
    Debug_TarnwoldLockStateWindow, Debug_DialogWindow, Debug_FrameDialogSelect, Debug_RTPvP2API, Debug_RTPvP2RankTitleWinInputWindow,
    Debug_RTPvP2MatchingGroupWindow, Debug_RTPvP2LockStateWindow, Debug_BeginnerAchievementUpdate, Debug_UserDetailView,
    Debug_DialogWindowEmptySpace, Debug_ModFreeGashaWindow, Debug_RTPvP2SpecialRule, Debug_BannerAPI, Debug_CheckBannerURL,
    Debug_CheckConnectSkill, Debug_UserInfoDataViewer, Debug_DescriptionCount, Debug_DescriptionNewsCount, Debug_DescriptionDateLast,
    Debug_NewChara, Debug_NewFriend, Debug_DemoCategorySelect, Debug_BeginnerPanelMissionUpdate,

    Transit_Page_Max = 90065,
}
