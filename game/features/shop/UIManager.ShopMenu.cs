using Net;
using static CampaignUIManager;
using static CommonManager;
using static GameConfig;
using static TransitMode;

/// <summary>The entries of the shop's menu.</summary>
public partial class UIManager
{
    private static readonly JewelShopType[] Exchanges = [JewelShopType.Tavolen, JewelShopType.Trial, JewelShopType.League];

    public static readonly MenuEntry[] ShopMenu =
    [
        new((int)ShopMenuType.JewellPurchase, static () => sm.Go(Shop_CheckJewellPurchase))
        {
            isMain = true,
            campaigns = CampaignType.Jewel,
        },
        new((int)ShopMenuType.LimitedCoinShop, EnterLimitedExchange)
        {
            isThere = static () => ed.GetLimitedCoinDataList.Count > 0,
            isOpen = static () => ed.GetLimitedCoinDataList.Count > 0 && Scenes.Exists(nameof(SceneList.SceneTavolen)),
            news = static () => CountNews(JewelShopType.Limited),
            campaigns = CampaignType.LimitedTavolen,
            signs = static () => ed.GetLimitedCoinDataList.AsEnumerable().Reverse()
                .Select(static coin => GetPointItemIconName(PresentItemType.Gem_Limited, coin.jewel_limited_id)),
        },
        new((int)ShopMenuType.TavolenShop, static () => EnterExchange(Exchanges))
        {
            isOpen = static () => nm.GetTavolenProductCount()[JewelShopType.None] > 0 && Scenes.Exists(nameof(SceneList.SceneTavolen)),
            news = static () => CountNews(JewelShopType.None), // in any of the shops
            campaigns = CampaignType.Tavolen,
            signs = static () => Exchanges.Where(HasSale).Select(static shop => GetPointItemIconName(CoinOf(shop), 0)),
        },
        new((int)ShopMenuType.TrialCoinShop, static () => EnterExchange(JewelShopType.Trial)),
        new((int)ShopMenuType.LeagueCoinShop, static () => EnterExchange(JewelShopType.League)),
        new((int)ShopMenuType.RecoverStamina, static () => sm.Go(Shop_StaminaRecovery)),
        new((int)ShopMenuType.RecoverArenaPoint, static () => sm.Go(Shop_RecoverArenaPoint)) { isThere = static () => ed.isExsistOpenPvP },
        new((int)ShopMenuType.UnitListExtend,
            static () => Extend(ed.getCharaListAddLimit, Shop_UnitListExtend, ConfirmDialogType.ShopCharaListLimit)),
        new((int)ShopMenuType.FriendListExtend,
            static () => Extend(ed.getFriendListAddLimit, Shop_FriendListExtend, ConfirmDialogType.ShopFriendListLimit)),
    ];

    public void OnClickSelectShopMenu(ShopMenuType row)
    {
        Play(SE_Type.SE_SELECT);
        MenuEntry.Of(ShopMenu, (int)row)?.enter();
    }

    private static void Extend(uint room, TransitMode page, ConfirmDialogType full)
    {
        if (room != 0) sm.Go(page);
        else cm.OpenConfirmDialog(full, static close =>
        {
            close();
            sm.Go(Shop_MenuTop);
        });
    }

    /// <summary>Opens the first of these shops that has something to sell. A single one is always opened.</summary>
    private static void EnterExchange(params JewelShopType[] shops) => nm.JewelShopList(answer =>
    {
        if (!NetworkManager.IsJewelShopResponseOk((StatusCode)answer.status_code)) return;
        var counts = nm.GetTavolenProductCount();
        foreach (var shop in shops)
        {
            if (shops.Length > 1 && counts[shop] == 0) continue;
            sm.Go(shop switch { JewelShopType.Trial => Shop_TrialCoinTop, JewelShopType.League => Shop_LeagueCoinTop, _ => Shop_TavolenTop });
            return;
        }
    });

    private static void EnterLimitedExchange() => nm.JewelShopLimitedList(static answer =>
    {
        if (NetworkManager.IsJewelShopResponseOk((StatusCode)answer.status_code) && ed.GetLimitedCoinDataList.Count > 0) sm.Go(Shop_LimitedCoinFirst);
    });

    /// <summary>Returns 1 if a shop has new products.</summary>
    private static long CountNews(JewelShopType shop) => nm.IsNewProductsExistAtTavolenShop((ushort)shop) ? 1 : 0;

    private static bool HasSale(JewelShopType shop) => nm.IsTavolenShopInSale((ushort)shop);

    private static PresentItemType CoinOf(JewelShopType shop) => shop switch
    {
        JewelShopType.Trial => PresentItemType.Gem_Rare,
        JewelShopType.League => PresentItemType.Gem_Special,
        _ => PresentItemType.Gem,
    };
}
