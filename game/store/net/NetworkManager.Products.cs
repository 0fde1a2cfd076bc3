using Net;

/// <summary>What can be bought for money: products with their bonuses and sales, and how much somebody may spend.</summary>
public partial class NetworkManager
{
    /// <summary>Where age doesn't matter, everybody counts as this old.</summary>
    private const int AnyAge = 99;

    /// <summary>What the device's store offers.</summary>
    public List<StoreProduct> storeProductList { get; private set; } = [];

    public void SetStoreProductListData(List<StoreProduct> products) => storeProductList = products;

    public StoreProduct GetStoreProductData(string platform_product_id) =>
        storeProductList.Find(product => product.id == platform_product_id);

    // ---- products -----------------------------------------------------------------------------------------------

    /// <summary>All products in their order, those too that are not for sale now.</summary>
    public List<ProductData> GetProductDataList() => startUpData?.m_product?.Values.OrderBy(product => product.sort_no).ToList() ?? [];

    public List<string> GetProductIdList() => GetProductDataList().Select(product => product.platform_product_id).Distinct().ToList();

    public ProductData GetMasterProductData(ushort product_id) =>
        FirstOpen(startUpData?.m_product?.Values, product => product.product_id == product_id);

    public ProductData GetMasterProductItemData(string platform_product_id) =>
        FirstOpen(startUpData?.m_product?.Values, product => product.platform_product_id == platform_product_id);

    public bool IsOpenDateProductData(ushort product_id) => GetMasterProductData(product_id) != null;

    [Offered]
    public static int CompareSortNo(ProductData x, ProductData y) => x.sort_no.CompareTo(y.sort_no);

    /// <summary>Whether the list shows a product: regular ones give way to their sales, and those to the first that is left to the
    /// player.</summary>
    public bool IsOpenProductItem(ushort product_id, bool _isSceneBattle) =>
        !_isSceneBattle && IsOpenDateProductData(product_id) && IsOpenBonusProductData(product_id) && IsOpenSaleProductData(product_id) &&
        !IsOpenSaleChildProductData(product_id) && IsSaleParentProductTree(product_id) && IsRookieProductRelease(product_id);

    /// <summary>Something is there for the taking.</summary>
    public bool hasFreeJewels => Services.store.isFree && GetProductDataList().Exists(product => IsOpenProductItem(product.product_id, false));

    /// <summary>The shop has some today, be it for money.</summary>
    public bool hasJewelsNow => hasFreeJewels || !Services.store.isFree;

    public bool IsRookieProductRelease(ushort product_id) =>
        GetMasterProductData(product_id) is { } product && ed.IsRookieProductRelease(product);

    public bool isRookieProductRelease => ed.isExsistsRookieProductRelease;

    // ---- sales --------------------------------------------------------------------------------------------------

    public ProductData GetSaleProductData(ushort product_id) =>
        FirstOpen(GetProductDataList(), product => product.product_id == product_id);

    /// <summary>The sales that stand in for a product.</summary>
    public List<ProductData> GetSaleChildProductDataList(ushort sale_parent_product_id) => sale_parent_product_id == 0 ? [] :
        GetProductDataList().FindAll(product => product.sale_parent_product_id == sale_parent_product_id && IsOpen(product));

    public List<ProductData> GetSaleChildProductData(ushort product_id) => GetSaleChildProductDataList(product_id);

    [Offered]
    public bool IsSaleParentProduct(ushort product_id) =>
        GetProductDataList().Exists(product => product.sale_parent_product_id == product_id);

    /// <summary>Whether the player may still buy a sale.</summary>
    public bool IsProductSale(ProductData product) => product.sale_get_count == 0 || SalesOf(product) < product.sale_get_count;

    public int GetProductSALECount(ushort product_id) =>
        GetMasterProductData(product_id) is { sale_get_count: not 0 } product ? product.sale_get_count - SalesOf(product) : 0;

    public bool IsOpenSaleProductData(ushort product_id) => GetSaleProductData(product_id) is { } product && IsProductSale(product);

    public bool IsOpenSaleChildProductData(ushort product_id) => GetSaleChildProductData(product_id).Exists(IsProductSale);

    /// <summary>Of the sales of one product only the first is shown that the player may still buy.</summary>
    public bool IsSaleParentProductTree(ushort product_id)
    {
        var shown = GetSaleChildProductDataList(GetSaleProductData(product_id)?.sale_parent_product_id ?? 0).Find(IsProductSale);
        return shown == null || shown.product_id == product_id;
    }

    public bool IsShopSaleCampaignOpen() => GetProductDataList().Exists(product => IsOpenSaleChildProductData(product.product_id));

    private static int SalesOf(ProductData product) =>
        PlayerData?.u_product_sale?.GetValueOrDefault($"{product.product_id}")?.get_count ?? 0;

    // ---- bonuses ------------------------------------------------------------------------------------------------

    /// <summary>The bonus of a product, or null.</summary>
    public ProductBonusMasterData GetProductBonusData(ushort product_id) => OpenBonuses(product_id).FirstOrDefault();

    /// <summary>False for a product that goes with its bonus.</summary>
    public bool IsOpenBonusProductData(ushort product_id) =>
        GetProductBonusData(product_id) is not { limit_hidden_flag: not 0 } bonus || HasBonusLeft(bonus);

    /// <summary>Whether a product is marked as one with a bonus.</summary>
    public bool IsOpenBonusParentProductData(ushort product_id) =>
        GetProductBonusData(product_id) is { } bonus && !IsOpenSaleChildProductData(product_id) && HasBonusLeft(bonus);

    public bool IsShopCampaignOpen() => GetProductDataList().Exists(product => IsOpenBonusParentProductData(product.product_id));

    public List<PurchaseBonusCount> GetPurchaseBonusCountList(ushort product_id) =>
        PlayerData == null ? [] : OpenBonuses(product_id).Select(bonus => new PurchaseBonusCount
        {
            bonusCount = ed.userInfo.GetPlayerPurchaseBonusData(bonus.product_bonus_id, bonus), bonusDetail = bonus.body,
        }).ToList();

    /// <summary>What comes with a product, as it will lie in the box.</summary>
    public List<BoxData> GetPurchaseBonusList(ushort product_id)
    {
        var presents = new List<BoxData>();
        foreach (var bonus in OpenBonuses(product_id))
            foreach (var package in StringUtil.Deserialize<ItemPackageData[]>(bonus.item_package))
                foreach (var present in BoxData.GetConvertItemPackageDataToBoxData(package))
                {
                    present.message_detail = bonus.body;
                    presents.Add(present);
                }
        return presents;
    }

    private IEnumerable<ProductBonusMasterData> OpenBonuses(ushort product_id) =>
        startUpData?.m_product_bonus?.Values.Where(bonus => bonus.product_id == product_id &&
            TimeUtility.IsOpenDateTime(bonus.op_date, bonus.ed_date)) ?? [];

    private static bool HasBonusLeft(ProductBonusMasterData bonus) =>
        bonus.get_count == 0 ||
        bonus.get_count > (PlayerData?.u_product_bonus?.GetValueOrDefault($"{bonus.product_bonus_id}")?.get_count ?? 0);

    /// <summary>How often the player still gets a bonus; -1 is without end.</summary>
    public class PurchaseBonusCount
    {
        public int bonusCount;
        public string bonusDetail = "";
    }

    // ---- how much somebody may spend ----------------------------------------------------------------------------

    /// <summary>In a month; 0 is without limit.</summary>
    public uint GetProductLimitPrice(ushort age) => LimitFor(age) switch
    {
        null => 0,
        { end_age: 0 } when ed.userInfo.product_limit_lift_flag != 0 => uint.MaxValue,
        var limit => limit.limit_price,
    };

    public ushort GetProductLimitId(ushort age) => LimitFor(age)?.product_limit_id ?? 0;

    public bool IsProductLimit(uint price, ushort age) =>
        !SystemConfig.isJapanRom || GetProductLimitPrice(age) is var limit && (limit == 0 || limit >= (ulong)price + purchase_price);

    /// <summary>The limits as three columns: ages, prices and periods.</summary>
    public List<string> GetProductLimitText()
    {
        string ages = "", prices = "", periods = "";
        foreach (var (_, limit) in startUpData?.m_product_limit ?? new())
        {
            string Text(int number) => ed.GetLanguageData($"system_{number}");
            bool isLast = limit.start_age != 0 && limit.end_age == 0;
            string end = isLast ? "" : "\n";
            ages += limit.start_age == 0 ? $"{limit.end_age}{Text(604)}:\n"
                : isLast ? $"{limit.start_age}{Text(608)}:"
                : $"{limit.start_age}{Text(605)}{Text(606)}{limit.end_age}{Text(605)}:\n";
            bool isFree = isLast && (limit.limit_price == 0 || ed.userInfo.product_limit_lift_flag != 0);
            prices += isFree ? Text(622) : $"{limit.limit_price:#,0}{Text(619)}{end}";
            periods += $"1{Text(607)}{end}";
        }
        return [ages, prices, periods];
    }

    private ProductLimitData LimitFor(ushort age)
    {
        int asked = SystemConfig.isJapanRom ? age : AnyAge;
        return startUpData?.m_product_limit?.Values.FirstOrDefault(limit => limit.start_age <= asked &&
            (limit.end_age == 0 || limit.end_age >= asked));
    }

    private static ProductData FirstOpen(IEnumerable<ProductData> products, Func<ProductData, bool> isMeant) =>
        products?.FirstOrDefault(product => isMeant(product) && IsOpen(product));

    private static bool IsOpen(ProductData product) => TimeUtility.IsOpenDateTime(product.op_date, product.ed_date);
}
