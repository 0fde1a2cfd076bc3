using Net;
using static GameConfig;

/// <summary>The exchange shops, where players pay with tokens.</summary>
public partial class NetworkManager
{
    private const double defaultNewProductSpan = 7;
    private const string NewUntilFormat = "yyyy-MM-dd HH:mm:ss";

    /// <summary>Returns the products that a shop offers now.</summary>
    public List<JewelShopListData> GetTavolenProductList(JewelShopType shop) => OpenProducts((ushort)shop).ToList();

    /// <summary>Returns the number of products in each shop, without sales. The entry of <see cref="JewelShopType.None"/> is the total.</summary>
    public Dictionary<JewelShopType, int> GetTavolenProductCount()
    {
        var shops = OpenProducts(null).Where(static product => product.sale_flag == 0).ToLookup(static product => (JewelShopType)product.shop_type);
        return Enum.GetValues<JewelShopType>().ToDictionary(static shop => shop,
            shop => shop == JewelShopType.None ? shops.Sum(static products => products.Count()) : shops[shop].Count());
    }

    /// <summary>Returns the products that cost the given event token, or those of all event tokens for 0.</summary>
    public List<JewelShopListData> GetTavolenProductLimitedList(ushort limitedGemId) =>
        limitedGemId != 0 && !IsGemOpen(limitedGemId) ? [] : OpenLimitedProducts(limitedGemId).ToList();

    /// <summary>Returns the number of products for each event token, without sales. The entry 0 is the total.</summary>
    public OrderedDictionary<ushort, int> GetTavolenProductLimitedCount()
    {
        var counts = new OrderedDictionary<ushort, int> { [0] = 0 };
        foreach (var product in OpenLimitedProducts(0).Where(product => product.sale_flag == 0 && IsGemOpen(product.jewel_limited_id)))
        {
            counts[0]++;
            if (product.jewel_limited_id != 0) counts[product.jewel_limited_id] = counts.GetValueOrDefault(product.jewel_limited_id) + 1;
        }
        return counts;
    }

    /// <summary>Whether there is a sale that the player can still buy. 0 means all shops here, and all tokens in the next method.</summary>
    public bool IsTavolenShopInSale(ushort shopType) =>
        PlayerData?.u_jewel_shop is { } bought && startUpData?.m_jewel_shop?.Values.Any(product =>
        product.sale_flag != 0 && (shopType == 0 || product.shop_type == shopType) &&
        IsLeft(product.get_count, bought.GetValueOrDefault($"{product.jewel_shop_id}")?.get_count)) == true;

    public bool IsTavolenShopLimitedInSale(ushort limitedGemId) =>
        PlayerData?.u_jewel_shop_limited is { } bought && startUpData?.m_jewel_shop_limited?.Values.Any(product =>
        product.sale_flag != 0 && (limitedGemId == 0 || product.jewel_limited_id == limitedGemId) &&
        IsLeft(product.get_count, bought.GetValueOrDefault($"{product.jewel_shop_limited_id}")?.get_count)) == true;

    /// <summary>Whether a shop has new products. Products that the player can't buy any more don't count.</summary>
    public bool IsNewProductsExistAtTavolenShop(ushort shopType) => shopType == (ushort)JewelShopType.Limited
        ? IsNewProductsExistAtTavolenShopLimited(0)
        : OpenProducts(shopType == 0 ? null : shopType).Any(product => IsNewTavolenShopProduct(product)
            && IsLeft(product.get_count, PlayerData?.u_jewel_shop?.GetValueOrDefault($"{product.jewel_shop_id}")?.get_count));

    public bool IsNewProductsExistAtTavolenShopLimited(ushort limitedGemId) =>
        OpenLimitedProducts(limitedGemId).Any(product => IsNewTavolenShopProduct(product)
            && IsLeft(product.get_count, PlayerData?.u_jewel_shop_limited?.GetValueOrDefault($"{product.jewel_shop_id}")?.get_count));

    /// <summary>Whether a shop has products that the player hasn't seen there, new or not. 0 means all shops here, and all tokens in the next method.</summary>
    public bool IsNotSeenProductsExistAtTavolenShop(ushort shopType) => shopType == (ushort)JewelShopType.Limited
        ? IsNotSeenProductsExistAtTavolenShopLimited(0)
        : OpenProducts(shopType == 0 ? null : shopType).Any(static product => !ExternalData.instance.userInfo.IsSawJewelShopItems(product.jewel_shop_id));

    public bool IsNotSeenProductsExistAtTavolenShopLimited(ushort limitedGemId) =>
        OpenLimitedProducts(limitedGemId).Any(static product => !ExternalData.instance.userInfo.IsSawJewelLimitedShopItems(product.jewel_shop_id));

    /// <summary>Whether a product is still marked as new: until its own date, or for a week if it has none.</summary>
    public bool IsNewTavolenShopProduct(JewelShopListData product) =>
        DateTime.TryParseExact(product.new_withdraw_date, NewUntilFormat, null, 0, out var until)
        ? until > TimeUtility.GetNow()
        : (TimeUtility.GetNow() - product.op_date).TotalDays < defaultNewProductSpan;

    /// <summary>Returns the event token that a stage gives, or 0.</summary>
    public uint GetStageLimitedGemId(uint stageId) =>
        startUpData?.m_jewel_limited_mission_stage?.Values.FirstOrDefault(stage =>
            stage.mission_stage_id == stageId)?.jewel_limited_id ?? 0;

    private IEnumerable<JewelShopListData> OpenProducts(ushort? shopType) => startUpData?.m_jewel_shop?.Values
        .Where(product => (shopType == null || product.shop_type == shopType) &&
            TimeUtility.IsOpenDateTime(product.op_date, product.ed_date))
        .OrderBy(product => product.sort_no).Select(product => new JewelShopListData(product)) ?? [];

    private IEnumerable<JewelShopListData> OpenLimitedProducts(ushort limitedGemId) => startUpData?.m_jewel_shop_limited?.Values
        .Where(product => (limitedGemId == 0 || product.jewel_limited_id == limitedGemId) &&
            TimeUtility.IsOpenDateTime(product.op_date, product.ed_date))
        .OrderBy(product => product.sort_no).Select(product =>
            new JewelShopListData(product) { shop_type = (ushort)JewelShopType.Limited }) ?? [];

    private bool IsGemOpen(ushort limitedGemId) => startUpData?.m_jewel_limited_open?.Values.Any(gem =>
        gem.jewel_limited_id == limitedGemId && TimeUtility.IsOpenDateTime(gem.op_date, gem.expire_date)) == true;

    private static bool IsLeft(int allowed, int? bought) => allowed == 0 || (bought ?? 0) < allowed;
}
