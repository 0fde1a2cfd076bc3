using static EmptyPlaces;
using static GameConfig;
using static OnDemandManager.OnDemandType;
using static RTPvPChampSeasonData;
using static SceneList;
using static TransitMode;
using static UnitUse;

/// <summary>The pages of a battle and of its result.</summary>
internal static class BattlePages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneBattleLoader)
        {
            music = null, scenery = Scenery.Nothing, hasBackground = false, hasBars = false, refusesBackKey = true,
            pages = [new(BattleLoader_PageTop)],
        },
        new(SceneBattle)
        {
            findMusic = MusicOfBattle, scenery = Scenery.Nothing, hasBackground = false, layers = Layers.Stories, hasBars = false,
            pages =
            [
                new(Battle_Main) { title = "", back = Battle_Menu, needs = ToBattle, units = Levels },
                new(Battle_Menu) { title = "", back = Battle_Main },
                new(Battle_Continue) { title = "", back = Battle_ContinueConfirm },
                new(Battle_ContinueConfirm) { title = "", back = Battle_GiveUp },
                new(Battle_GiveUp) { title = "", back = Battle_ContinueConfirm },
                new(Battle_CharaDetail) { title = "", back = Battle_Main, units = Levels },
                new(Battle_Shop_AgeConfirm) { isPurchase = true },
                new(Battle_Shop_AgeReconfirm) { isPurchase = true },
                new(Battle_Shop_AgeError) { isPurchase = true },
                new(Battle_Shop_AgeRegistryComplete) { isPurchase = true },
                new(Battle_Shop_JewellPurchase) { isPurchase = true, units = Gifts },
                new(Battle_Shop_JewellPaymentBonus) { isPurchase = true, units = Pictures },
                new(Battle_Shop_ParentAgreePaymentConfirm) { isPurchase = true },
                new(Battle_OtherMenu_Setting) { title = "", back = Battle_Menu },
                new(Battle_GiveUpConfirm), new(Battle_BossBoost), new(Battle_DefeatAllTeamsConfirm), new(Battle_Withdrawal),
                new(Battle_Continue_RookieConflict),
            ],
        },
        new(SceneBattleResult)
        {
            scenery = Scenery.Result, layers = Layers.Scenery, mode = BattleMode.Normal,
            pages =
            [
                new(BattleResult_MainRewardPrepare) { needs = ToBattleResult, refusesBackKey = true },
                new(BattleResult_MainReward) { title = "common_name_254", hasBackButton = false, isHigh = true, refusesBackKey = true, units = Pictures },
                new(BattleResult_GuestReward) { title = "common_name_254", hasBackButton = false, isHigh = true, needs = ToBattleResult, refusesBackKey = true, units = Pictures },
                new(BattleResult_TrialReward) { title = "common_name_254", back = BattleResult_MainReward, hasBackButton = false, isHigh = true, refusesBackKey = true },
                new(BattleResult_GetCharaExp) { title = "common_name_254", back = BattleResult_MainReward, hasBackButton = false, isHigh = true, refusesBackKey = true, units = Levels, emptyPlaces = Seen },
                new(BattleResult_FirstMeeting) { title = "common_name_256", hasBackButton = false, isHigh = true, refusesBackKey = true, units = Met },
                new(BattleResult_PaymentItemReward) { title = "common_name_254", back = BattleResult_MainReward, hasBackButton = false, isHigh = true },
                new(BattleResult_PaymentItem) { title = "common_name_254", back = BattleResult_MainReward, hasBackButton = false, isHigh = true },
                new(BattleResult_Friend_RequestConfirm) { title = "common_name_256", back = BattleResult_FirstMeeting, hasBackButton = false, isHigh = true, refusesBackKey = true, units = Levels },
                new(BattleResult_PaymentDropCompleteReward) { title = "common_name_254", back = BattleResult_GuestReward, hasBackButton = false, isHigh = true },
                new(BattleResult_TowerFirstClearReward) { title = "common_name_254", back = BattleResult_MainReward, hasBackButton = false, isHigh = true, refusesBackKey = true },
                new(BattleResult_TowerMapReward) { title = "common_name_254", back = BattleResult_MainReward, hasBackButton = false, isHigh = true, refusesBackKey = true },
                new(BattleResult_TowerRareBossReward) { title = "common_name_254", back = BattleResult_MainReward, hasBackButton = false, isHigh = true, refusesBackKey = true },
                new(BattleResult_TowerGetCharaExp) { title = "common_name_254", back = BattleResult_MainReward, hasBackButton = false, isHigh = true, refusesBackKey = true, units = Levels, emptyPlaces = Seen },
                new(BattleResult_StaminaRecovery) { title = "common_name_254", back = BattleResult_MainReward, hasBackButton = false, isHigh = true },
                new(BattleResult_StaminaRecoveryJewelError),
            ],
        },
    ];

    private static ExternalData ed => ExternalData.instance;

    private static string MusicOfBattle()
    {
        if (ed.GetBGMOpen(BattleType.Battle) is { Length: > 0 } own) return own;
        return ed.battleMode switch
        {
            BattleMode.League when UIManager.isInstance && UIManager.instance.friendBattleMatchingMode != UIManager.FrienfBattleMatchingMode.None =>
                "BGM_014_battle_butou",
            BattleMode.League => ed.selectedSeasonType switch
            {
                SeasonType.Academy => "BGM_014_battle_butou",
                SeasonType.Exhibition => "BGM_014_battle_butou_rank",
                SeasonType.Prelim => "BGM_016_rtpvp_preliminary",
                SeasonType.Final => "BGM_016_rtpvp_vossrel",
                _ => null,
            },
            BattleMode.Tower => "BGM_013_battle_dadodod",
            BattleMode.PvP => "bgm_4_battle_pvp",
            _ => StageKind.Of(ed.userInfo.selectMissionData.category).isEvent
                ? "bgm_012_battle_event" : "bgm_5_battle_normal",
        };
    }
}
