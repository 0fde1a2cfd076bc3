using Net;

/// <summary>
/// The jewels for sale. Shows the products that both the store and the server offer, in the server's order. Beginners' offers have a heading.
/// </summary>
public sealed class InfiniteScrollJewellPurchaseList : InfiniteScrollCommonListBase<StoreProduct, JewellPurchaseListItem>
{
    private const float HeadingHeight = 80;

    /// <summary>The index of the first of the beginners' offers, or -1. Only its row shows when they end.</summary>
    private int isRookieIdx = -1;

    public void Initialize(List<StoreProduct> products)
    {
        List<StoreProduct> offered = [.. NetworkManager.instance.GetProductDataList()
            .Where(static offer => NetworkManager.instance.IsOpenProductItem(offer.product_id, false))
            .DistinctBy(static offer => offer.platform_product_id)
            .Select(offer => products.Find(product => product.id == offer.platform_product_id)).Where(static product => product != null)];
        isRookieIdx = offered.FindIndex(static product => NetworkManager.instance.GetMasterProductItemData(product.id) is { rookie_flag: not 0 });
        SetRecords(offered, true);
    }

    /// <summary>Used without a store. The server describes the products.</summary>
    public void Initialize(List<ProductData> products) => Initialize(products.ConvertAll(static product =>
        new StoreProduct(product.platform_product_id, $"仮想通貨\u3000{product.num}", "", "", "", 0)));

    /// <summary>The height of the empty area below the products.</summary>
    public float emptyHeight => max == 0 ? 0 : Math.Max(0, table.windowHeight - headPadiding - max * (cellHeight + cellPadiding));

    protected override void Measure()
    {
        headPadiding = isRookieIdx < 0 ? 0 : HeadingHeight;
        SetItemSizeParameterProductShop(max);
    }

    protected override void ShowRecord(JewellPurchaseListItem row, StoreProduct product) => row.SetData(product, row.listNo == isRookieIdx);
}

/// <summary>A number of jewels with its price and its extras.</summary>
public sealed class JewellPurchaseListItem : InfiniteScrollItemBase
{
    private const int BonusCountSize = 34;

    /// <summary>The text colours for a single extra, and for several.</summary>
    private static readonly (Color top, Color bottom)[] BonusInks = [(Color.Rgb(42, 32, 28), Color.Rgb(97, 77, 60)), (Color.white, Color.Rgb(255, 239, 190))];

    public new UILabel name;
    public Transform line;
    public UILabel price, amountLabel, bonusCountLabel, bonusDetailLabel;
    public UISprite bonusIconBg, bonusDetailLabelBg;
    public TweenAlpha bonusIcons;
    public PresentIconBase presentIconBase, bonusItemIconBase;
    public UnitIconBase bonusUnitIconBase;
    public SceneObject campaign, saleCmpaign, bonusCountObject, detailObject, purcahseLimit;
    public RookieProductTimer rookie;
    public UIButton buy;

    private StoreProduct product;
    private ProductData productMasterData;
    /// <summary>All extras, and those that are shown in the row itself.</summary>
    private List<BoxData> all = [], bonuses = [];
    private (bool, bool, bool) campaigns;
    private int bonusItemIdx;

    private static NetworkManager nm => NetworkManager.instance;

    /// <summary>The product's current campaigns: a bonus, a sale of this product, and a sale that replaces it.</summary>
    private (bool, bool, bool) campaignsNow => (nm.IsOpenBonusParentProductData(productMasterData.product_id),
        nm.IsOpenSaleProductData(productMasterData.product_id), nm.IsOpenSaleChildProductData(productMasterData.product_id));

    /// <param name="isFirstRookie">Whether this is the first of the beginners' offers.</param>
    public void SetData(StoreProduct product, bool isFirstRookie)
    {
        this.product = product;
        productMasterData = nm.GetMasterProductItemData(product.id) ?? new ProductData();
        name.text = productMasterData.name;
        amountLabel.text = ed.getPurchaseItemAmountText(productMasterData.num);
        presentIconBase.EditJewelPurchaseItem(productMasterData.icon_id);
        campaigns = campaignsNow;

        var regular = nm.GetMasterProductData(productMasterData.sale_parent_product_id) is { } parent
            ? nm.GetStoreProductData(parent.platform_product_id) : null;
        bool isSale = regular != null && campaigns.Item2;
        price.text = isSale && PriceOf(regular) != PriceOf(product)
            ? $"[808080]{PriceOf(regular)}[FFFFFF] → [FCFF00]{PriceOf(product)}[FFFFFF]" : PriceOf(product);
        saleCmpaign.SetActive(isSale);

        int bonusRest = nm.GetPurchaseBonusCountList(productMasterData.product_id).FirstOrDefault()?.bonusCount ?? 0; // unlimited if negative
        int rest = isSale ? nm.GetProductSALECount(productMasterData.product_id) : bonusRest;
        bonusCountObject.SetActive(rest > 0);
        buy.transform.localPosition = new(buy.transform.localPosition.x, rest > 0 ? 18 : 0);
        bonusCountLabel.text = ed.GetLanguageData("common_name_538", rest);

        all = nm.GetPurchaseBonusList(productMasterData.product_id);
        bonuses = [.. all.Where(static bonus => bonus.pflag != 0).OrderBy(static bonus => bonus.sort_no)];
        bool hasBonus = bonusRest != 0 && all.Count > 0;
        detailObject.SetActive(hasBonus);
        campaign.SetActive(hasBonus);
        line.localPosition = new(line.localPosition.x, hasBonus ? 66 : 18);
        bonusItemIdx = 0;
        ShowBonus();

        bool isAllowed = ed.userInfo.product_limit_lift_flag != 0 || nm.IsProductLimit((uint)(product.priceMicros / 1_000_000), (ushort)ed.getPlayerAge);
        SetPurchaseLimitMask(!isAllowed);
        rookie.Initialize(isFirstRookie ? 1 : 0, PurchaseManager.instance.ppm.TellOfferEnded);
    }

    private void SetPurchaseLimitMask(bool isMasked)
    {
        purcahseLimit.SetActive(isMasked);
        buy.isEnabled = !isMasked;
    }

    /// <summary>Shows a price of 0 as free. Everything is free in the built-in store.</summary>
    private static string PriceOf(StoreProduct product) =>
        product.priceMicros == 0 ? ed.GetLanguageData("letters_free") : ExternalData.getPurchaseItemPriceCurrencyCode(product);

    private void ShowBonus()
    {
        string several = all.Count > 1 ? "02" : "";
        (bonusIconBg.spriteName, bonusDetailLabelBg.spriteName) = ($"shop_campain_info_bg{several}", $"shop_campain_info_line_bg{several}");
        bonusDetailLabel.usesGradient = true;
        (bonusDetailLabel.gradientTop, bonusDetailLabel.gradientBottom) = BonusInks[all.Count > 1 ? 1 : 0];
        bonusIconBg.enabled = bonuses.Count > 0;
        foreach (var tween in bonusIcons.sceneObject.GetAll<UITween>())
        {
            tween.factor = bonuses.Count > 1 ? 0 : 0.5f;
            tween.enabled = bonuses.Count > 1;
        }
        if (bonuses.Count == 0)
        {
            bonusUnitIconBase.sceneObject.SetActive(false);
            bonusItemIconBase.sceneObject.SetActive(false);
            bonusDetailLabel.text = ed.GetLanguageData("system_630"); // its window shows the extras
            return;
        }
        var bonus = bonuses[bonusItemIdx];
        bool isUnit = bonus.ItemType == GameConfig.PresentItemType.Charactor;
        bonusUnitIconBase.sceneObject.SetActive(isUnit);
        bonusItemIconBase.sceneObject.SetActive(!isUnit);
        if (isUnit) bonusUnitIconBase.EditUnitData(bonus.chara_id);
        else bonusItemIconBase.EditItemData(bonus, BonusCountSize);
        string[] lines = bonus.message_detail.Split('\n');
        bonusDetailLabel.text = (bonusItemIdx < lines.Length ? lines[bonusItemIdx] : bonus.message_detail).Replace("%d", $"{all.Count}");
        bonusItemIdx = (bonusItemIdx + 1) % bonuses.Count;
    }

    public void OnFinishedBonusItemIconFadeAnimation() => ShowBonus();

    /// <summary>Returns whether a campaign has started or ended since the list was created. If so, the price may be wrong, and a notice is shown.</summary>
    private bool IsUpdateCampaignData()
    {
        if (productMasterData == null || campaignsNow == campaigns) return false;
        CommonManager.instance.OpenConfirmDialog(CommonManager.ConfirmDialogType.ShopCampaignUpdate, static close =>
        {
            close();
            SceneManager.instance.GoBack();
        });
        return true;
    }

    public void OnClickSelectPurchase()
    {
        buy.isEnabled = false;
        if (!IsUpdateCampaignData()) UIManager.instance.OnClickSelectPurchase(product.id);
    }

    public void OnClickSelectPurchaseDetail()
    {
        if (!IsUpdateCampaignData())
            CommonManager.instance.OpenPaymentDialog(ExternalData.PaymentItemType.Purchase_Bonus, ed.GetLanguageData("system_630"), all,
                static () => CommonManager.instance.CloseDialog(), button: "common_name_257", below: "jewels_extras");
    }
}
