using static OnDemandManager.OnDemandType;
using static SceneList;
using static TransitMode;

/// <summary>The pages of a battle and of what it brings.</summary>
internal static class BattlePages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneBattle)
        {
            pages =
            [
                new(Battle_Main) { title = "", back = Battle_Menu, needs = ToBattle },
                new(Battle_Menu) { title = "", back = Battle_Main },
                new(Battle_Continue) { title = "", back = Battle_ContinueConfirm },
                new(Battle_ContinueConfirm) { title = "", back = Battle_GiveUp },
                new(Battle_GiveUp) { title = "", back = Battle_ContinueConfirm },
                new(Battle_CharaDetail) { title = "", back = Battle_Main },
                new(Battle_Shop_AgeConfirm) { isPurchase = true },
                new(Battle_Shop_AgeReconfirm) { isPurchase = true },
                new(Battle_Shop_AgeError) { isPurchase = true },
                new(Battle_Shop_AgeRegistryComplete) { isPurchase = true },
                new(Battle_Shop_JewellPurchase) { isPurchase = true },
                new(Battle_Shop_JewellPaymentBonus) { isPurchase = true },
                new(Battle_Shop_ParentAgreePaymentConfirm) { isPurchase = true },
                new(Battle_OtherMenu_Setting) { title = "", back = Battle_Menu },
            ],
        },
        new(SceneBattleResult)
        {
            pages =
            [
                new(BattleResult_MainRewardPrepare) { needs = ToBattleResult },
                new(BattleResult_MainReward) { title = "common_name_254", hasBackButton = false, isHigh = true },
                new(BattleResult_GuestReward) { title = "common_name_254", hasBackButton = false, isHigh = true, needs = ToBattleResult },
                new(BattleResult_TrialReward) { title = "common_name_254", back = BattleResult_MainReward, hasBackButton = false, isHigh = true },
                new(BattleResult_GetCharaExp) { title = "common_name_254", back = BattleResult_MainReward, hasBackButton = false, isHigh = true },
                new(BattleResult_FirstMeeting) { title = "common_name_256", hasBackButton = false, isHigh = true },
                new(BattleResult_PaymentItemReward) { title = "common_name_254", back = BattleResult_MainReward, hasBackButton = false, isHigh = true },
                new(BattleResult_PaymentItem) { title = "common_name_254", back = BattleResult_MainReward, hasBackButton = false, isHigh = true },
                new(BattleResult_Friend_RequestConfirm) { title = "common_name_256", back = BattleResult_FirstMeeting, hasBackButton = false, isHigh = true },
                new(BattleResult_PaymentDropCompleteReward) { title = "common_name_254", back = BattleResult_GuestReward, hasBackButton = false, isHigh = true },
                new(BattleResult_TowerFirstClearReward) { title = "common_name_254", back = BattleResult_MainReward, hasBackButton = false, isHigh = true },
                new(BattleResult_TowerMapReward) { title = "common_name_254", back = BattleResult_MainReward, hasBackButton = false, isHigh = true },
                new(BattleResult_TowerRareBossReward) { title = "common_name_254", back = BattleResult_MainReward, hasBackButton = false, isHigh = true },
                new(BattleResult_TowerGetCharaExp) { title = "common_name_254", back = BattleResult_MainReward, hasBackButton = false, isHigh = true },
                new(BattleResult_StaminaRecovery) { title = "common_name_254", back = BattleResult_MainReward, hasBackButton = false, isHigh = true },
            ],
        },
    ];
}
