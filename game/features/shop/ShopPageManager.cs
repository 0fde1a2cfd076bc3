using System.Collections;
using static TransitMode;

/// <summary>The shop: what jewels do for the player himself, and the ways to jewels and to the exchange.</summary>
public partial class ShopPageManager : ManagerPageBase
{
    private const int ArenaPoints = 2, LimitedShop = 8;

    public Transform rootPageShopMenuTop;
    public InfiniteScrollList list;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneShop);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageShopMenuTop(this, rootPageShopMenuTop));
        // Where jewels are bought stands over this scene and over battles alike.
        Add(static () => pm.ppm.OpenAgeConfirm(), Shop_AgeConfirm);
        Add(static () => pm.ppm.OpenAgeReconfirm(), Shop_AgeReconfirm);
        Add(static () => pm.ppm.OpenAgeError(), Shop_AgeError);
        Add(static () => pm.ppm.OpenAgeRegistryComplete(), Shop_AgeRegistryComplete);
        Add(static () => um.ToJewelPurchase(), Shop_CheckJewellPurchase);
        Add(static () => pm.ppm.OpenJewelPurchase(), Shop_JewellPurchase);
        Add(static () => pm.ppm.OpenParentAgreePaymentConfirm(), Shop_ParentAgreePaymentConfirm);
        Add(RecoverStamina, Shop_StaminaRecovery);
        Add(RecoverArenaPoints, Shop_RecoverArenaPoint);
        Add(static () => um.CheckJewellPurchaseDialog(null), Shop_StaminaRecoveryJewelError, Shop_RecoverArenaPointJewelError);
        AddPlacePages();
        OpenScene(Shop_MenuTop);
    }

    private void Add(Action started, params TransitMode[] own) => pages.AddPage(new PlainPage(this, null, started, own));

    private static void BackToMenu() => sm.Go(Shop_MenuTop);

    /// <summary>Tells something; the button leads back to the menu.</summary>
    private static void Tell(CommonManager.ConfirmDialogType text, params object[] values) => cm.OpenConfirmDialog(text, static close =>
    {
        close();
        BackToMenu();
    }, values);

    /// <summary>It stays below the questions that its rows ask.</summary>
    private sealed class PageShopMenuTop(ShopPageManager manager, Transform root) : PageBase(manager, root)
    {
        private bool isLimitedOpen;

        public override bool isOnTransitMode(TransitMode mode) =>
            mode is Shop_MenuTop or >= Shop_StaminaRecovery and <= Shop_RecoverArenaPointJewelError or Shop_UnitListExtendConfirm or Shop_FriendListExtendConfirm;

        public override void Start()
        {
            base.Start();
            ShowMenu();
        }

        /// <summary>The shop for limited coins closes while the player looks on, or sells nothing any more.</summary>
        public override void Update()
        {
            base.Update();
            if (isOn && isLimitedOpen && ed.openLimitedShops.Count == 0) ShowMenu();
        }

        private void ShowMenu()
        {
            isLimitedOpen = ed.openLimitedShops.Count > 0;
            manager.list.Initialize(ed.playerParamInfo.getShopMenuDataList.Where(row => row.menuId switch { ArenaPoints =>
                ed.isExsistOpenPvP, LimitedShop => isLimitedOpen, _ => true }));
        }
    }
}

/// <summary>A row of the shop. One behind which nothing is sold is grey.</summary>
public sealed class ShopMenuListItem : InfiniteScrollListItem
{
    private const int Jewels = 0, Exchange = 5, LimitedExchange = 8;

    private static readonly Color Paper = Color.Rgb(252, 244, 225), Ink = Color.Rgb(42, 32, 28);

    private static readonly GameConfig.JewelShopType[] Shops = [GameConfig.JewelShopType.Tavolen, GameConfig.JewelShopType.Trial,
        GameConfig.JewelShopType.League];

    public UIButton button;

    /// <summary>Coins that are worth a visit: those whose shops have a sale, or the limited ones that are out.</summary>
    public UISprite[] coins;

    public SceneObject heap;

    /// <summary>A shop has something that wasn't there the last time.</summary>
    protected override long newCount => menuId switch
    {
        Exchange => IsNew(GameConfig.JewelShopType.None), // in any of them
        LimitedExchange => IsNew(GameConfig.JewelShopType.Limited),
        _ => 0,
    };

    protected override string Show(long count) => ed.GetLanguageData("shop_new");

    private static long IsNew(GameConfig.JewelShopType shop) => NetworkManager.instance.IsNewProductsExistAtTavolenShop((ushort)shop) ? 1 : 0;

    protected override void ShowCampaigns()
    {
        Stress(menuId == Jewels);
        var nm = NetworkManager.instance;
        switch (menuId)
        {
            case Jewels:
                campaignController.Show(Running(
                    (GameConfig.jewelCampaignType.Rookie, nm.isRookieProductRelease),
                    (GameConfig.jewelCampaignType.Campaign, nm.IsShopCampaignOpen()),
                    (GameConfig.jewelCampaignType.Sale, nm.IsShopSaleCampaignOpen())), GameConfig.jewelCampaignUIList,
                    ed.GetTutorialEndDate + ExternalData.RookieTime);
                break;
            case Exchange:
                campaignController.Show(Running((GameConfig.tavolenCampaignType.Sale, Shops.Any(HasSale))), GameConfig.tavolenCampaignUIList);
                break;
            case LimitedExchange:
                campaignController.Show(Running((GameConfig.limitedTavolenCampaignType.Sale, nm.IsTavolenShopLimitedInSale(0))),
                    GameConfig.limitedTavolenCampaignUIList);
                break;
            default:
                base.ShowCampaigns();
                break;
        }
        ShowCoins(menuId switch
        {
            Exchange => Shops.Where(HasSale).Select(static shop => GameConfig.GetPointItemIconName(CoinOf(shop), 0)),
            LimitedExchange => ed.openLimitedShops.AsEnumerable().Reverse()
                .Select(static coin => GameConfig.GetPointItemIconName(GameConfig.PresentItemType.Gem_Limited, coin.jewel_limited_id)),
            _ => [],
        });
        button.isEnabled = menuId switch
        {
            Exchange => Shops.Any(shop => nm.GetTavolenProductList(shop).Count > 0) && Scenes.Exists(nameof(SceneList.SceneTavolen)),
            LimitedExchange => ed.openLimitedShops.Count > 0 && Scenes.Exists(nameof(SceneList.SceneTavolen)),
            _ => true,
        };
    }

    /// <summary>The row that the page is for has the colour of main buttons.</summary>
    private void Stress(bool isMain)
    {
        button.isEnabled = true; // a greyed one keeps its colours
        string look = isMain ? "button_primary" : "button_secondary";
        (button.normalSprite, button.pressedSprite, button.disabledSprite) = (look, look + "_pressed", look + "_disabled");
        Get<UISprite>().spriteName = look;
        title.color = isMain ? Paper : Ink;
        heap.SetActive(isMain);
    }

    private void ShowCoins(IEnumerable<string> names)
    {
        string[] shown = [.. names.Take(coins.Length)];
        for (int i = 0; i < coins.Length; i++)
        {
            coins[i].sceneObject.SetActive(i < shown.Length);
            if (i < shown.Length) coins[i].spriteName = shown[i];
        }
    }

    private static GameConfig.PresentItemType CoinOf(GameConfig.JewelShopType shop) => shop switch
    {
        GameConfig.JewelShopType.Trial => GameConfig.PresentItemType.Gem_Rare,
        GameConfig.JewelShopType.League => GameConfig.PresentItemType.Gem_Special,
        _ => GameConfig.PresentItemType.Gem,
    };

    private static bool HasSale(GameConfig.JewelShopType shop) => NetworkManager.instance.IsTavolenShopInSale((ushort)shop);

    private static Dictionary<TKind, float> Running<TKind>(params (TKind kind, bool isOn)[] campaigns) =>
        campaigns.Where(static campaign => campaign.isOn).ToDictionary(static campaign => campaign.kind, static _ => 0f);

    public void OnClickSelectShopMenu() => UIManager.instance.OnClickSelectShopMenu((UIManager.ShopMenuType)menuId);
}
