public partial class CommonManager
{
    /// <summary>The notices that have a single button.</summary>
    public enum ConfirmDialogType
    {
        NetworkConflict, BadRequest, Unauthorized, VersionUp, Forbidden, SuspendedAccount, TransferDenyInTutorial, Maintenance,
        NameInputError, NotCreateNewUser, GameDataUpdate, StaminaRecoveryFull, PvPRecoveryFull, StaminaRecoveryComplete,
        PvPStaminaRecoveryComplete, NoOpenPvP, ClosePvP, NoLogListPvP, TeamCostOver, IdCopySuccess, IdCopyError, NextDay,
        TutorialNotFinished, FriendRequestApply, FriendAlreadyRequest, FriendAlready, FullMyFriendList, FullMyFriendRequestList,
        FullPartnerFriendList, FullPartnerFriendRequestList, FriendInvaitMailApply, FriendInvaitMailFailure, FriendInvaitMailNGWord,
        FriendInvaitMailOverText, FriendInvaitMailNoText, FriendNoRequestList, FriendNoAcceptList, FriendNoList, RequestNoList,
        AcceptNoList, FriendMailNoList, NothingSearchFriend, SearchMySelf, FriendAcceptOk, FriendAcceptCancel, FriendRequestCancel,
        FriendWasAlreadyRequested, Friend_Irreversible, MailProtectMax, GashaNoOpen, GashaClose, GashaStartError, StaminaLow,
        StageNoList, MissionNoOpen, MissionClose, ExceedLimit, ExpiredTokkou, NotExistTokkouChara, NotReleaseThisMission,
        NotOpenMission, InvalidTokkouCompleteBeginnerAchievement, LocationMultiNoLeader, LocationMultiKickout, MultiConnectError,
        MultiRoomCreateError, NoSearchMultiRoomList, MultiNoMember, MultiDisconnectError, MultiWrongRoomId, MultiNothingRoomId,
        MultiShortRoomId, MultiWrongPassword, MultiNothingPassword, MultiShortPassword, MultiNotMatchPassword, MultiWrongComment,
        MultiLongComment, MultiRoomNotExist, MultiRoomFull, MultiConnectOut, MultiHostRoomBreakUp, MultiGuestRoomBreakUp,
        MultiMemberLost, PresentNoList, ShopCharaListApply, ShopCharaListLimit, ShopFriendListApply, ShopFriendListLimit,
        ShopPurchaseError, ShopPurchaseCancel, ShopPurchaseSuccess, ExceedPurchaseLimit, ExceedStoneLimit, ClosedJewelShopItem,
        TavolenBuySuccess, TavolenCloseItem, TavolenPointShortage, NoGoogleAccount, BattleResultRankUpStamina,
        BattleResultRankUpStaminaPvP, HardMissionOpenConfirm, ShopCampaignUpdate, TowerNonperiodic, LeagueNonperiodic,
        LeagueClosedSeason, LeagueWaitFinishPrelim, ReturnHomeForChangeSeason, NotOpenCycle, FinishCycle, NotOpenPeriod,
        FinishOpenPeriod, LeagueMaintenance, UpdateSeason, UpdateSeason_AppStart, LeagueConnectOut, LeagueConnectOutBack,
        LeaguNotOpenFinal, LeaguNotCompleteJoinFinal, LeagueFriendBattleNotExistTargetRoom, LeagueFriendBattleDisconnectedFromOpponent,
        LeagueFriendBattleOpponentLeftFromRoom, LeagueFriendBattleSearchTargetRoom, LeagueFriendBattleDeletedHostRoom,
        LeagueFriendBattleRoomIsFull, LeagueFriendBattleShortPassword, LeagueFriendBattleResultOverReceptionTime,
        LeagueFriendBattleResultOpponentLeftFromRoom, LeagueFriendBattleCannotRematch, AppleServerError, AchievementExpired,
        HomeMissionStoryCommonCaution, HomeMissionSideStoryCommonCaution, ViolateSpecialRules, EndTokkouTerm, NotExistEmissionTokkou,
        CloseRookieProduct, BattleResultRankUpStaminaPvPMax, None, PlayerRestored, FriendRequestGone, LeagueBrokenOff, NewPvPRound,
        FolderLocked, FolderUnread, LeagueUnfoughtOpponentLeft, LeagueUnfoughtConnectOut,
    }
}
