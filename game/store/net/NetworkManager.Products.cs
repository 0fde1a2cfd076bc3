using Net;

/// <summary>Products that are sold for money, with their bonuses, sales and spending limits.</summary>
public partial class NetworkManager
{
    /// <summary>The age of all players where the age doesn't matter.</summary>
    private const int AnyAge = 99;

    /// <summary>The products that the device's store offers.</summary>
    public List<StoreProduct> storeProductList { get; private set; } = [];

    public void SetStoreProductListData(List<StoreProduct> products) => storeProductList = products;

    public StoreProduct GetStoreProductData(string platform_product_id) =>
        storeProductList.Find(product => product.id == platform_product_id);

    // ---- products -----------------------------------------------------------------------------------------------

    /// <summary>Returns all products in their order, including those that aren't for sale now.</summary>
    public List<ProductData> GetProductDataList() => startUpData?.m_product?.Values.OrderBy(product => product.sort_no).ToList() ?? [];

    public List<string> GetProductIdList() => GetProductDataList().Select(product => product.platform_product_id).Distinct().ToList();

    public ProductData GetMasterProductData(ushort product_id) =>
        FirstOpen(startUpData?.m_product?.Values, product => product.product_id == product_id);

    public ProductData GetMasterProductItemData(string platform_product_id) =>
        FirstOpen(startUpData?.m_product?.Values, product => product.platform_product_id == platform_product_id);

    public bool IsOpenDateProductData(ushort product_id) => GetMasterProductData(product_id) != null;

    [Offered]
    public static int CompareSortNo(ProductData x, ProductData y) => x.sort_no.CompareTo(y.sort_no);

    /// <summary>
    /// Whether the list shows a product. A regular product is replaced by its sales, and of these only the first that the player can still buy is shown.
    /// </summary>
    public bool IsOpenProductItem(ushort product_id, bool _isSceneBattle) =>
        !_isSceneBattle && IsOpenDateProductData(product_id) && IsOpenBonusProductData(product_id) && IsOpenSaleProductData(product_id) &&
        !IsOpenSaleChildProductData(product_id) && IsSaleParentProductTree(product_id) && IsRookieProductRelease(product_id);

    /// <summary>Whether the player can get free jewels now.</summary>
    public bool hasFreeJewels => Services.store.isFree && GetProductDataList().Exists(product => IsOpenProductItem(product.product_id, false));

    /// <summary>Whether the shop offers any jewels now, for free or for money.</summary>
    public bool hasJewelsNow => hasFreeJewels || !Services.store.isFree;

    public bool IsRookieProductRelease(ushort product_id) =>
        GetMasterProductData(product_id) is { } product && ed.IsRookieProductRelease(product);

    public bool isRookieProductRelease => ed.isExsistsRookieProductRelease;

    // ---- sales --------------------------------------------------------------------------------------------------

    public ProductData GetSaleProductData(ushort product_id) =>
        FirstOpen(GetProductDataList(), product => product.product_id == product_id);

    /// <summary>Returns the sales that replace a product.</summary>
    public List<ProductData> GetSaleChildProductDataList(ushort sale_parent_product_id) => sale_parent_product_id == 0 ? [] :
        GetProductDataList().FindAll(product => product.sale_parent_product_id == sale_parent_product_id && IsOpen(product));

    public List<ProductData> GetSaleChildProductData(ushort product_id) => GetSaleChildProductDataList(product_id);

    [Offered]
    public bool IsSaleParentProduct(ushort product_id) =>
        GetProductDataList().Exists(product => product.sale_parent_product_id == product_id);

    /// <summary>Whether the player can still buy a sale.</summary>
    public bool IsProductSale(ProductData product) => product.sale_get_count == 0 || SalesOf(product) < product.sale_get_count;

    public int GetProductSALECount(ushort product_id) =>
        GetMasterProductData(product_id) is { sale_get_count: not 0 } product ? product.sale_get_count - SalesOf(product) : 0;

    public bool IsOpenSaleProductData(ushort product_id) => GetSaleProductData(product_id) is { } product && IsProductSale(product);

    public bool IsOpenSaleChildProductData(ushort product_id) => GetSaleChildProductData(product_id).Exists(IsProductSale);

    /// <summary>Whether this is the sale that is shown for its product: the first one that the player can still buy.</summary>
    public bool IsSaleParentProductTree(ushort product_id)
    {
        var shown = GetSaleChildProductDataList(GetSaleProductData(product_id)?.sale_parent_product_id ?? 0).Find(IsProductSale);
        return shown == null || shown.product_id == product_id;
    }

    public bool IsShopSaleCampaignOpen() => GetProductDataList().Exists(product => IsOpenSaleChildProductData(product.product_id));

    private static int SalesOf(ProductData product) =>
        PlayerData?.u_product_sale?.GetValueOrDefault($"{product.product_id}")?.get_count ?? 0;

    // ---- bonuses ------------------------------------------------------------------------------------------------

    /// <summary>Returns the bonus of a product, or null.</summary>
    public ProductBonusMasterData GetProductBonusData(ushort product_id) => OpenBonuses(product_id).FirstOrDefault();

    /// <summary>Returns false for a product that is hidden because the player has used up its bonus.</summary>
    public bool IsOpenBonusProductData(ushort product_id) =>
        GetProductBonusData(product_id) is not { limit_hidden_flag: not 0 } bonus || HasBonusLeft(bonus);

    /// <summary>Whether a product is marked as having a bonus.</summary>
    public bool IsOpenBonusParentProductData(ushort product_id) =>
        GetProductBonusData(product_id) is { } bonus && !IsOpenSaleChildProductData(product_id) && HasBonusLeft(bonus);

    public bool IsShopCampaignOpen() => GetProductDataList().Exists(product => IsOpenBonusParentProductData(product.product_id));

    public List<PurchaseBonusCount> GetPurchaseBonusCountList(ushort product_id) =>
        PlayerData == null ? [] : OpenBonuses(product_id).Select(bonus => new PurchaseBonusCount
        {
            bonusCount = ed.userInfo.GetPlayerPurchaseBonusData(bonus.product_bonus_id, bonus), bonusDetail = bonus.body,
        }).ToList();

    /// <summary>Returns the bonus items of a product in the form in which they arrive in the gift box.</summary>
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

    /// <summary>How often the player can still get a bonus. -1 means without limit.</summary>
    public class PurchaseBonusCount
    {
        public int bonusCount;
        public string bonusDetail = "";
    }

    // ---- spending limits ----------------------------------------------------------------------------------------

    /// <summary>Returns the spending limit for a month. 0 means no limit.</summary>
    public uint GetProductLimitPrice(ushort age) => LimitFor(age) switch
    {
        null => 0,
        { end_age: 0 } when ed.userInfo.product_limit_lift_flag != 0 => uint.MaxValue,
        var limit => limit.limit_price,
    };

    public ushort GetProductLimitId(ushort age) => LimitFor(age)?.product_limit_id ?? 0;

    public bool IsProductLimit(uint price, ushort age) =>
        !SystemConfig.isJapanRom || GetProductLimitPrice(age) is var limit && (limit == 0 || limit >= (ulong)price + purchase_price);

    /// <summary>Returns the limits as three columns of text: ages, prices and periods.</summary>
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
