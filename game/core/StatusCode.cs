/// <summary>The status codes of the server's answers.</summary>
public enum StatusCode
{
    OK = 200, BadRequest = 400, Forbidden = 403, NotFound, Conflict = 409,
    ChangeAppleJudgeEnv = 430, SuspendedAccount, RequiredNewestVersion, RequiredPlayerInfo, ContainedNgwordPlayerName, Unauthorized,
    NoDataTransferCode, DeniedSelfTransferCode, InvalidReceipt, InvalidSignature, TransferLimited, TransferDenyInTutorial,
    ContainedNgword, DeniedAccountTransferCode, TutorialNotFinished, ServerDown,
    FullStamina = 450, FullPvpEnergy,
    NotOpenMission = 460, NotOpenGasha, NotOpenJewelShopItem, NotOpenPvp, NotOpenRtpvp, NotOpenRtpvp2Cycle, NotOpenRtpvp2Season,
    NotOpenCampaign = 469,
    ClosedMission = 470, ClosedGasha, ClosedJewelShopItem, ClosedPvp, ClosedRtpvp, ClosedRtpvp2Cycle, ClosedRtpvp2Season,
    ClosedCampaign = 479,
    NoDataPlayerId = 480, AlreadyFriendRequest, FullMyFriendList, FullMyFriendRequestList, FullPartnerFriendAcceptList,
    FullPartnerFriendList, AlreadyFriend, ContainedNgwordMail, ExceedPurchaseLimit, ExceedStoneLimit,
    ExceedCharaTeamMissionCostLimit, ExceedLimitedTimesMission, ConflictGuest,
    InternalServerError = 500, AppleServerError = 511,
    ServiceUnavailable = 530, ServiceUnavailablePlayerRegist = 540, ServiceUnavailableTransfer, ServiceUnavailableGashaRare,
    ServiceUnavailableGashaEvent, ServiceUnavailableGashaFriend, ServiceUnavailableMissionMulti, ServiceUnavailablePvp,
    ServiceUnavailableShopPurchase, ServiceUnavailableShopJewel, ServiceUnavailableGashaTutorial, ServiceUnavailableGashaTicket,
    ServiceUnavailableGashaStepup, ServiceUnavailableRtpvp, ServiceUnavailableRtpvp2, ServiceUnavailableRtpvp2Portion,
    ServiceUnavailableGashaFree,
    MasterSettingIsNotEnough = 570, UnexpectedError = 999,
}
