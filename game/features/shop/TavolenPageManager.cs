using System.Collections;
using Net;
using static GameConfig;
using static TransitMode;
using Product = InfiniteScrollTavolenListItem.Product;

/// <summary>The exchange: a shop for each kind of coin that players earn, and one for each current limited coin.</summary>
public partial class TavolenPageManager : ManagerPageBase
{
    /// <param name="gemLimitedId">The id of the limited coin that the shop takes, or 0.</param>
    private sealed record PageInfoData(TransitMode shopPage, TransitMode confirmPage, JewelShopType shopType, PresentItemType consumeItem, ushort gemLimitedId = 0)
    {
        public string name => ed.GetItemLanguage((uint)consumeItem, 0)
            + (shopType == JewelShopType.Tavolen && ed.isTavolenShop_TradeJewel ? $"\n/{ed.GetItemLanguage((uint)PresentItemType.Jewel, 0)}" : "");

        public List<JewelShopListData> products => gemLimitedId == 0 ? nm.GetTavolenProductList(shopType) : nm.GetTavolenProductLimitedList(gemLimitedId);
    }

    private static readonly PageInfoData[] pageInfoDataTable =
    [
        new(Shop_TavolenTop, Shop_TavolenBuyConfirm, JewelShopType.Tavolen, PresentItemType.Gem),
        new(Shop_TrialCoinTop, Shop_TrialCoinBuyConfirm, JewelShopType.Trial, PresentItemType.Gem_Rare),
        new(Shop_LeagueCoinTop, Shop_LeagueCoinBuyConfirm, JewelShopType.League, PresentItemType.Gem_Special),
    ];

    private static readonly TransitMode[] limitedShopPages =
    [
        Shop_LimitedCoinFirst, Shop_LimitedCoinSecond, Shop_LimitedCoinThird, Shop_LimitedCoinFourth, Shop_LimitedCoinFifth,
        Shop_LimitedCoinSix, Shop_LimitedCoinSeven, Shop_LimitedCoinEight, Shop_LimitedCoinNine, Shop_LimitedCoinTen,
    ];

    public Transform rootPageTavolenContents, rootPageTavolenBuyConfirm;
    public InfiniteScrollTavolenList scrollList;
    public TavolenLimitedTabRollListAdviser tabs;
    public PointShopInfo pointInfo;
    public BannerTavolenBase limitedBanner;

    private List<PageInfoData> shops = [];
    private PageInfoData shop;

    /// <summary>
    /// The page from which the player came, such as the league, or a training for which coins were missing. It doesn't change while the player views the units
    /// on offer.
    /// </summary>
    public TransitMode entrance { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneTavolen);
        entrance = sm.tempScene?.scene switch
        {
            nameof(SceneList.SceneLeague) => League_Top,
            nameof(SceneList.SceneMix) or nameof(SceneList.SceneUnit) => Unit_MixSelect,
            nameof(SceneList.SceneEvolve) => PageBook.Of((TransitMode)sm.tempScene.to).back,
            _ => Shop_MenuTop,
        };
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageTavolenShopContents(this, rootPageTavolenContents));
        pages.AddPage(new PageTavolenBuyConfirm(this, rootPageTavolenBuyConfirm));
        OpenScene(Shop_TavolenTop);
    }

    // ---- shops --------------------------------------------------------------------------------------------------

    /// <summary>Returns the shops of the same kind as the page, as far as they have something to sell.</summary>
    private static List<PageInfoData> FindShops(TransitMode page) => page <= Shop_LeagueCoinBuyConfirm
        ? [.. pageInfoDataTable.Where(static shop => nm.GetTavolenProductCount()[shop.shopType] > 0)]
        : [.. ed.GetLimitedCoinDataList.Take(limitedShopPages.Length).Select(static (coin, i) =>
            new PageInfoData(limitedShopPages[i], Shop_LimitedCoinConfirm, JewelShopType.Limited, PresentItemType.Gem_Limited, coin.jewel_limited_id))];

    private sealed class PageTavolenShopContents(TavolenPageManager manager, Transform root) : PageBase(manager, root)
    {
        private DateTime lastCheck;

        public override bool isOnTransitMode(TransitMode mode) => mode is >= Shop_TavolenTop and <= Shop_LimitedCoinTen;

        public override void Start()
        {
            base.Start();
            var page = (TransitMode)ed.transitParamTo;
            if (pageInfoDataTable.Any(shop => shop.confirmPage == page) || page == Shop_LimitedCoinConfirm) return; // the page stays below the question
            manager.shops = FindShops(page);
            manager.Show(manager.shops.Find(shop => shop.shopPage == page) ?? manager.shops.FirstOrDefault());
        }

        /// <summary>The last offer may end while the page is open.</summary>
        public override void Update()
        {
            base.Update();
            if (isOn && manager.shop != null && TimeUtility.IsNewSecond(ref lastCheck) && manager.shop.products.Count == 0) manager.TellClosed();
        }
    }

    private void TellClosed()
    {
        shop = null;
        cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.TavolenCloseItem, static close =>
        {
            close();
            sm.Go(Shop_MenuTop);
        });
    }

    private void Show(PageInfoData chosen)
    {
        if (shop != chosen) scrollList.Clear(true);
        shop = chosen;
        if (shop == null)
        {
            TellClosed();
            return;
        }
        ShowTabs();
        pointInfo.SetConsumePoint(shop.consumeItem, shop.gemLimitedId);
        ShowBanner();
        ApplyScrollListFilter();
        bool isNew = false;
        foreach (var product in shop.products)
            isNew |= shop.gemLimitedId == 0 ? ed.userInfo.AddSawJewelShopItems(product.jewel_shop_id) : ed.userInfo.AddSawJewelLimitedShopItems(product.jewel_shop_id);
        if (!isNew) return;
        ed.userInfo.Save();
        cm.pageManager.dataPageCommon.footer.SetShopCampaignBadge();
    }

    /// <summary>A single shop needs no tab, unless its coins belong to an event.</summary>
    private void ShowTabs()
    {
        tabs.Clear();
        foreach (var other in shops.Count > 1 || shop.gemLimitedId != 0 ? shops : [])
        {
            bool isUnseen = other != shop
                && (other.gemLimitedId == 0 ? nm.IsNotSeenProductsExistAtTavolenShop((ushort)other.shopType)
                    : nm.IsNotSeenProductsExistAtTavolenShopLimited(other.gemLimitedId));
            tabs.Add().SetState(other.consumeItem, other.gemLimitedId, other.name, other == shop, isUnseen, () => OnClickPageTab(other));
        }
        tabs.Initialize(shops.IndexOf(shop));
    }

    private void OnClickPageTab(PageInfoData chosen)
    {
        if (chosen == shop) return;
        Play(SE_Type.SE_SELECT);
        sm.Go(chosen.shopPage);
    }

    /// <summary>A limited shop has its own banner.</summary>
    private void ShowBanner()
    {
        const float BannerRoom = 170;
        bool isShown = ed.getReleaseGemLimitedOpenData(shop.gemLimitedId) is { } gem && ed.tavoLenLimitedBanners.IsCache(gem.banner_id);
        if (isShown) limitedBanner.SetTavoLenLimitedBannerData(ed.getReleaseGemLimitedOpenData(shop.gemLimitedId));
        if (isShown == limitedBanner.sceneObject.isActiveSelf) return;
        limitedBanner.sceneObject.SetActive(isShown);
        MakeRoom(isShown ? BannerRoom : -BannerRoom);
    }

    /// <summary>Units on offer can be filtered by their attributes.</summary>
    private void ShowAttributes(bool isShown)
    {
        const float AttributeRoom = 56;
        if (isShown == pointInfo.attributes.isActiveSelf) return;
        pointInfo.attributes.SetActive(isShown);
        float room = isShown ? AttributeRoom : -AttributeRoom;
        limitedBanner.transform.localPosition += new Vector3(0, -room);
        MakeRoom(room);
    }

    /// <summary>Moves the list down to make room above it.</summary>
    private void MakeRoom(float room)
    {
        var list = scrollList.Get<UIPanel>();
        list.transform.localPosition += new Vector3(0, -room);
        list.clipCenter += new Vector2(0, room / 2);
        list.clipSize -= new Vector2(0, room);
    }

    // ---- products -----------------------------------------------------------------------------------------------

    /// <summary>The attributes of the units to show. Saved for each shop.</summary>
    private List<bool> attributeFilter
    {
        get
        {
            var filters = ed.userInfo.pointShopFilter ??= new();
            if (!filters.TryGetValue($"{(int)shop.shopPage}", out var filter))
                filters[$"{(int)shop.shopPage}"] = filter = [.. pointInfo.attributeButtons.Select(static _ => true)];
            return filter;
        }
    }

    private void ApplyScrollListFilter()
    {
        var products = Arrange(shop.products);
        ShowAttributes(products.Exists(static product => AttributeOf(product) > 0));
        pointInfo.InitAttributeButtons(attributeFilter);
        scrollList.Initialize([.. products.Where(product => AttributeOf(product) is var attribute
            && (attribute == 0 || attributeFilter[attribute - 1]))], OnClickSelectProduct);
    }

    private static int AttributeOf(Product product) =>
        product.getItemData.ItemType == PresentItemType.Charactor ? ed.GetUnit(product.getItemData.chara_id.FirstOrDefault(), BattleMode.Normal)?.attr ?? 0 : 0;

    /// <summary>A sale replaces its product and shows the original price. When the player has used it up, the product returns.</summary>
    public static List<Product> Arrange(List<JewelShopListData> rows)
    {
        var products = rows.Select(static (row, i) => new Product(i, row)).Where(static product => product.saleParentId == 0 || product.isSale).ToList();
        foreach (var offer in products.FindAll(static product => product.saleParentId != 0))
        {
            if (products.Find(product => product.shopId == offer.saleParentId) is not { } parent) continue;
            offer.consumeItemData = parent.consumeItemData;
            products.Remove(parent);
        }
        return products;
    }

    /// <summary>Shows only one attribute, all of them, or only products that aren't units.</summary>
    private void SaveAttributeFilter(Predicate<int> isShown)
    {
        CommonManager.LockShortly();
        Play(SE_Type.SE_SELECT);
        for (int i = 0; i < attributeFilter.Count; i++) attributeFilter[i] = isShown(i);
        ed.userInfo.Save();
        ApplyScrollListFilter();
    }

    public void OnClickFilterAttribute(SceneObject pressed) => SaveAttributeFilter(i => pointInfo.attributeButtons[i].transform.parent == pressed.transform);
    public void OnClickAllFilter() => SaveAttributeFilter(static _ => true);
    public void OnClickAllRelease() => SaveAttributeFilter(static _ => false);
}
