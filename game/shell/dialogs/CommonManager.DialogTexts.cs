/// <summary>The questions with two buttons, and the notices in a frame: their numbers, and the keys of their texts.</summary>
public partial class CommonManager
{
    public enum CommonDialogType
    {
        BattleContinue, BattleContinueConfirm, ShopStaminaRecoveryConfirm, StaminaRecoveryConfirm, PvPRecoveryConfirm, JewelPurchase,
        BattleGiveUp, FullMyFriendListPurchase, FullMyCharaListPurchase, RequestAllRemoveConfirm, AcceptAllRemoveConfirm, MailCancel,
        MissionRejoin, MissionRejoinConfirm, MailDeleteConfirm, AllMailDeleteConfirm, TitleConfirmationMove,
        MultiMissionTeamConfirmation, LvMaxCharaMixConfirmation, PlusMaxCharaMixConfirmation, HpPowerMaxCharaMixConfirmation,
        HpSpeedMaxCharaMixConfirmation, PowerSpeedMaxCharaMixConfirmation, HpMaxCharaMixConfirmation, PowerMaxCharaMixConfirmation,
        SpeedMaxCharaMixConfirmation, LuckMaxCharaMixConfirmation, ApplicationQuit, SettingChangeLanguage,
        LeaveMultiPlayRoomConfirmation, ApplicationReviewConfirm, DeadlineCloseTicketPop, DebugPuctureBookAddAll, SettingChangeVoice,
        PvPRejoin, PvPRejoinConfirm, AbilityMaxCharaMixConfirmation, TowerChangeCharacterConfirm, TowerAutoBrigadeConfirm, TowerRejoin,
        TowerRejoinConfirm, NetworkConnectError, DeadlineCloseGemLimited, LeagueExpandSearch, LeagueWillEnterHostRoom,
        LeagueWillDeleteHostRoom, LeagueFriendBattleNotExistRoom, BeginnerAchievementComplete, ExpiredTokkouAndEnter,
        DownloadSizeConfirm1st, DownloadSizeConfirm2nd, InheritFailureDeniedAccountError, LuckOverCharaMixConfirmation,
        LeagueCPUBattleConfirm, CharaExtendConfirm, FriendExtendConfirm, Shop_PvPRecoveryConfirm, SkipLesson, PlayerMissing, LeagueTeamHasRoom,
        TeamNeedsLeader, FormBefore, CoinsMissing, CloseRoom,
    }

    public enum ConfirmFrameWindowType
    {
        NetworkConflict, InheritSuccess, InheritFailureInputError, InheritFailureSameDevice, InheritFailureDeniedAccountError,
        ClearCacheComplete, DownloadedAllCache, DownloadCompleted, TowerFirstTimeWarning, TowerChangeBrigadeWarning,
        TowerEmptyBrigadeWarning, NoUnitDropAdress, FrameBadgeConfirm, None,
    }

    /// <summary>Each line of a body is a key of its own. Some bodies have places for the caller's values.</summary>
    private sealed record DialogText(string title, string body, string yes = "ui_other_0053", string no = "ui_other_0052", bool isFormat = false);

    private static readonly Dictionary<CommonDialogType, DialogText> DialogTexts = new()
    {
        [CommonDialogType.BattleContinue] = new("system_410", "system_580", isFormat: true),
        [CommonDialogType.BattleContinueConfirm] = new("system_407", "system_408", isFormat: true),
        [CommonDialogType.ShopStaminaRecoveryConfirm] = new("common_name_41", "system_255", isFormat: true),
        [CommonDialogType.StaminaRecoveryConfirm] = new("common_name_497", "system_501"),
        [CommonDialogType.PvPRecoveryConfirm] = new("common_name_272", "system_504"),
        [CommonDialogType.JewelPurchase] = new("system_489", "system_256"),
        [CommonDialogType.BattleGiveUp] = new("system_404", "system_405\nsystem_406", yes: "common_name_133", no: "system_248"),
        [CommonDialogType.FullMyFriendListPurchase] = new("system_72", "system_133", yes: "system_433", no: "ui_title_0018"),
        [CommonDialogType.FullMyCharaListPurchase] = new("common_name_248", "system_502", yes: "system_433", no: "ui_title_0018"),
        [CommonDialogType.RequestAllRemoveConfirm] = new("system_214", "system_215"),
        [CommonDialogType.AcceptAllRemoveConfirm] = new("system_218", "system_219"),
        [CommonDialogType.MailCancel] = new("common_name_259", "system_148"),
        [CommonDialogType.MissionRejoin] = new("", "ui_title_0076"),
        [CommonDialogType.MissionRejoinConfirm] = new("", "system_97"),
        [CommonDialogType.MailDeleteConfirm] = new("system_208", "system_209"),
        [CommonDialogType.AllMailDeleteConfirm] = new("system_206", "system_207"),
        [CommonDialogType.TitleConfirmationMove] = new("", "system_568"),
        [CommonDialogType.MultiMissionTeamConfirmation] = new("common_name_248", "system_585"),
        [CommonDialogType.LvMaxCharaMixConfirmation] = new("common_name_248", "system_577\nui_title_0080"),
        [CommonDialogType.PlusMaxCharaMixConfirmation] = new("common_name_248",
            "system_579\n\ncommon_name_92\ncommon_name_93\ncommon_name_635\n\nui_title_0080"),
        [CommonDialogType.HpPowerMaxCharaMixConfirmation] = new("common_name_248", "system_579\n\ncommon_name_92\ncommon_name_93\n\nui_title_0080"),
        [CommonDialogType.HpSpeedMaxCharaMixConfirmation] = new("common_name_248", "system_579\n\ncommon_name_92\ncommon_name_635\n\nui_title_0080"),
        [CommonDialogType.PowerSpeedMaxCharaMixConfirmation] = new("common_name_248", "system_579\n\ncommon_name_93\ncommon_name_635\n\nui_title_0080"),
        [CommonDialogType.HpMaxCharaMixConfirmation] = new("common_name_248", "system_579\n\ncommon_name_92\n\nui_title_0080"),
        [CommonDialogType.PowerMaxCharaMixConfirmation] = new("common_name_248", "system_579\n\ncommon_name_93\n\nui_title_0080"),
        [CommonDialogType.SpeedMaxCharaMixConfirmation] = new("common_name_248", "system_579\n\ncommon_name_635\n\nui_title_0080"),
        [CommonDialogType.LuckMaxCharaMixConfirmation] = new("common_name_248", "system_578\n\nui_title_0080"),
        [CommonDialogType.ApplicationQuit] = new("", "system_569"),
        [CommonDialogType.SettingChangeLanguage] = new("", "system_603"),
        [CommonDialogType.LeaveMultiPlayRoomConfirmation] = new("", "system_586"),
        [CommonDialogType.CloseRoom] = new("", "rooms_close"),
        [CommonDialogType.ApplicationReviewConfirm] = new("", "system_617", yes: "system_618"),
        [CommonDialogType.DeadlineCloseTicketPop] = new("", "system_659", yes: "system_660", no: "common_name_257", isFormat: true),
        [CommonDialogType.DebugPuctureBookAddAll] = new("", "図鑑を一括更新されますか？"),
        [CommonDialogType.PvPRejoin] = new("", "system_698"),
        [CommonDialogType.PvPRejoinConfirm] = new("", "system_699"),
        [CommonDialogType.AbilityMaxCharaMixConfirmation] = new("common_name_248", "system_726"),
        [CommonDialogType.TowerChangeCharacterConfirm] = new("", "system_733", isFormat: true),
        [CommonDialogType.TowerAutoBrigadeConfirm] = new("", "system_736"),
        [CommonDialogType.TowerRejoin] = new("", "system_744"),
        [CommonDialogType.TowerRejoinConfirm] = new("", "system_1198\n\nui_title_0080"),
        [CommonDialogType.NetworkConnectError] = new("", "system_787"),
        [CommonDialogType.DeadlineCloseGemLimited] = new("", "system_822", isFormat: true),
        [CommonDialogType.LeagueExpandSearch] = new("", "system_894"),
        [CommonDialogType.LeagueWillEnterHostRoom] = new("", "system_917"),
        [CommonDialogType.LeagueWillDeleteHostRoom] = new("", "system_918", yes: "system_919"),
        [CommonDialogType.LeagueFriendBattleNotExistRoom] = new("", "system_902", yes: "system_936", no: "league_other_number"),
        [CommonDialogType.BeginnerAchievementComplete] = new("", "system_943", no: "common_name_449"),
        [CommonDialogType.ExpiredTokkouAndEnter] = new("", "system_975"),
        [CommonDialogType.DownloadSizeConfirm1st] = new("", "system_1045", isFormat: true),
        [CommonDialogType.DownloadSizeConfirm2nd] = new("", "system_1046", isFormat: true),
        [CommonDialogType.InheritFailureDeniedAccountError] = new("", "system_1077", yes: "system_1073", no: "common_name_449"),
        [CommonDialogType.LuckOverCharaMixConfirmation] = new("common_name_248", "system_1163\n\nui_title_0080"),
        [CommonDialogType.LeagueCPUBattleConfirm] = new("", "system_1184"),
        [CommonDialogType.CharaExtendConfirm] = new("system_503", "system_1194", yes: "common_name_372", no: "system_248", isFormat: true),
        [CommonDialogType.FriendExtendConfirm] = new("system_505", "system_1195", yes: "common_name_372", no: "system_248", isFormat: true),
        [CommonDialogType.Shop_PvPRecoveryConfirm] = new("common_name_272", "system_1223"),
        [CommonDialogType.SkipLesson] = new("", "lesson_skip"),
        [CommonDialogType.LeagueTeamHasRoom] = new("", "league_room", yes: "league_room_go", no: "arena_team"),
        [CommonDialogType.TeamNeedsLeader] = new("", "system_536", yes: "arena_team", no: "system_248"),
        [CommonDialogType.FormBefore] = new("common_name_248", "evolve_back", isFormat: true),
        [CommonDialogType.CoinsMissing] = new("comnon_name_494", "grow_coins", yes: "common_name_540", no: "common_name_449"),
        [CommonDialogType.PlayerMissing] = new("", "boot_missing", isFormat: true),
    };

    private static readonly Dictionary<ConfirmFrameWindowType, ConfirmText> FrameTexts = new()
    {
        [ConfirmFrameWindowType.InheritSuccess] = new("ui_title_0029", "ui_title_0030"),
        [ConfirmFrameWindowType.InheritFailureInputError] = new("", "system_104"),
        [ConfirmFrameWindowType.InheritFailureSameDevice] = new("", "system_105"),
        [ConfirmFrameWindowType.InheritFailureDeniedAccountError] = new("", "system_1077"),
        [ConfirmFrameWindowType.ClearCacheComplete] = new("", "ui_title_0084"),
        [ConfirmFrameWindowType.DownloadedAllCache] = new("", "system_687"),
        [ConfirmFrameWindowType.DownloadCompleted] = new("", "system_686"),
        [ConfirmFrameWindowType.TowerFirstTimeWarning] = new("", "system_734", "system_728"),
        [ConfirmFrameWindowType.TowerChangeBrigadeWarning] = new("", "system_735", "system_728"),
        [ConfirmFrameWindowType.TowerEmptyBrigadeWarning] = new("", "system_743", "system_728"),
        [ConfirmFrameWindowType.NoUnitDropAdress] = new("", "system_720"),
        [ConfirmFrameWindowType.FrameBadgeConfirm] = new("", "system_879"),
    };
}
