using Net;
using static GameConfig.BannerType;
using static GameConfig;
using static SceneList;
using static TransitMode;
using static UIManager;
using static UnitUse;

/// <summary>The pages of the shop and of the exchange.</summary>
internal static class ShopPages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneShop)
        {
            scenery = Scenery.Common, takesUpdates = true,
            pages =
            [
                new(Shop_MenuTop) { title = "common_name_4", back = Home_Home, tip = "ticker_30", isMain = true },
                new(Shop_AgeConfirm) { title = "common_name_40", back = Shop_MenuTop, tip = "common_name_40", isPurchase = true },
                new(Shop_AgeReconfirm) { title = "common_name_40", back = Shop_AgeConfirm, tip = "common_name_40", isPurchase = true },
                new(Shop_AgeError) { title = "common_name_40", back = Shop_AgeConfirm, isPurchase = true },
                new(Shop_AgeRegistryComplete) { title = "common_name_40", back = Shop_MenuTop, tip = "common_name_40", isPurchase = true },
                new(Shop_CheckJewellPurchase) { title = "common_name_40", back = Shop_MenuTop },
                new(Shop_JewellPurchase) { title = "common_name_40", back = Shop_MenuTop, tip = "ticker_31", isPurchase = true, units = Gifts },
                new(Shop_JewellPaymentBonus) { isPurchase = true, units = Pictures },
                new(Shop_ParentAgreePaymentConfirm) { tip = "common_name_40", isPurchase = true },
                new(Shop_StaminaRecovery) { title = "common_name_4", back = Shop_MenuTop, tip = "ticker_32" },
                new(Shop_StaminaRecoveryJewelError) { title = "common_name_4", back = Shop_StaminaRecovery, tip = "ticker_32" },
                new(Shop_UnitListExtend) { title = "common_name_4", back = Shop_MenuTop, tip = "ticker_33" },
                new(Shop_UnitListExtendJewelError) { title = "common_name_4", back = Shop_UnitListExtend, tip = "ticker_33" },
                new(Shop_FriendListExtend) { title = "common_name_4", back = Shop_MenuTop, tip = "ticker_34" },
                new(Shop_FriendListExtendJewelError) { title = "common_name_4", back = Shop_FriendListExtend, tip = "ticker_34" },
                new(Shop_RecoverArenaPoint) { title = "common_name_4", back = Shop_MenuTop, tip = "ticker_35" },
                new(Shop_RecoverArenaPointJewelError) { title = "common_name_4", back = Shop_RecoverArenaPoint, tip = "ticker_35" },
                new(Shop_UnitListExtendConfirm) { title = "common_name_4", back = Shop_UnitListExtend, tip = "ticker_33" },
                new(Shop_FriendListExtendConfirm) { title = "common_name_4", back = Shop_MenuTop, tip = "ticker_34" },
                new(Shop_MenuTopReload),
            ],
        },
        new(SceneTavolen)
        {
            scenery = Scenery.Common, mode = BattleMode.Normal,
            pages =
            [
                new(Shop_TavolenTop) { title = "common_name_540", findBack = EntranceOfExchange, tip = "ticker_73", units = Goods, enter = static _ => UIManager.instance.OnClickSelectShopMenu(ShopMenuType.TavolenShop) },
                new(Shop_TavolenBuyConfirm) { title = "common_name_540", back = Shop_MenuTop, tip = "ticker_73" },
                new(Shop_TrialCoinTop) { title = "common_name_617", findBack = EntranceOfExchange, tip = "ticker_86", units = Goods, enter = static _ => UIManager.instance.OnClickSelectShopMenu(ShopMenuType.TrialCoinShop) },
                new(Shop_TrialCoinBuyConfirm) { title = "common_name_617", back = Shop_MenuTop, tip = "ticker_86" },
                new(Shop_LeagueCoinTop) { title = "common_name_751", findBack = EntranceOfExchange, tip = "ticker_86", units = Goods, enter = static _ => UIManager.instance.OnClickSelectShopMenu(ShopMenuType.LeagueCoinShop) },
                new(Shop_LeagueCoinBuyConfirm) { title = "common_name_751", back = Shop_MenuTop, tip = "ticker_86" },
                new(Shop_LimitedCoinFirst) { title = "common_name_624", back = Shop_MenuTop, tip = "ticker_97", banners = [TavoLenLimited], units = Goods, enter = ShowLimited },
                new(Shop_LimitedCoinSecond) { title = "common_name_624", back = Shop_MenuTop, tip = "ticker_97", banners = [TavoLenLimited], units = Goods, enter = ShowLimited },
                new(Shop_LimitedCoinThird) { title = "common_name_624", back = Shop_MenuTop, tip = "ticker_97", banners = [TavoLenLimited], units = Goods, enter = ShowLimited },
                new(Shop_LimitedCoinFourth) { title = "common_name_624", back = Shop_MenuTop, tip = "ticker_97", banners = [TavoLenLimited], units = Goods, enter = ShowLimited },
                new(Shop_LimitedCoinFifth) { title = "common_name_624", back = Shop_MenuTop, tip = "ticker_97", banners = [TavoLenLimited], units = Goods, enter = ShowLimited },
                new(Shop_LimitedCoinConfirm) { title = "common_name_624", back = Shop_MenuTop, tip = "ticker_97" },
                new(Shop_LimitedCoinSix) { title = "common_name_624", back = Shop_MenuTop, banners = [TavoLenLimited], units = Goods, enter = ShowLimited },
                new(Shop_LimitedCoinSeven) { title = "common_name_624", back = Shop_MenuTop, banners = [TavoLenLimited], units = Goods, enter = ShowLimited },
                new(Shop_LimitedCoinEight) { title = "common_name_624", back = Shop_MenuTop, banners = [TavoLenLimited], units = Goods, enter = ShowLimited },
                new(Shop_LimitedCoinNine) { title = "common_name_624", back = Shop_MenuTop, banners = [TavoLenLimited], units = Goods, enter = ShowLimited },
                new(Shop_LimitedCoinTen) { title = "common_name_624", back = Shop_MenuTop, banners = [TavoLenLimited], units = Goods, enter = ShowLimited },
            ],
        },
    ];

    private static TransitMode EntranceOfExchange()
    {
        var exchange = SceneManager.instance.GetPageManager<TavolenPageManager>();
        return exchange == null ? Shop_MenuTop : exchange.entrance;
    }

    private static void ShowLimited(TransitParam link) => NetworkManager.instance.JewelShopLimitedList(answer =>
    {
        if (NetworkManager.IsJewelShopResponseOk((StatusCode)answer.status_code)) SceneManager.instance.Go(link);
    });
}
