using Net;
using static GameConfig;
using Product = InfiniteScrollTavolenListItem.Product;

/// <summary>What the exchange shops have left, and what they take.</summary>
public partial class ExternalData
{
    /// <summary>How many of a product the player can still have. An offer has a stock of its own.</summary>
    public int GetRemainTavolenItem(Product product) =>
        Math.Max(0, (product.isSale && product.stockNumberBySale > 0 ? product.stockNumberBySale : product.stockNumber) - CountBought(product));

    /// <summary>Shops that take limited gems count for themselves.</summary>
    public int CountBought(Product product) => product.consumeItemData.ItemType == PresentItemType.Gem_Limited
        ? userInfo.playerData?.u_jewel_shop_limited?.GetValueOrDefault(IdText.Of(product.shopId))?.get_count ?? 0
        : userInfo.playerData?.u_jewel_shop?.GetValueOrDefault(IdText.Of(product.shopId))?.get_count ?? 0;

    /// <summary>Some product can be paid with jewels.</summary>
    public bool isTavolenShop_TradeJewel => nm.GetTavolenProductList(JewelShopType.Tavolen).Exists(static product =>
        ItemPackageData.ReadAll(product.consume_item_package).Exists(static item => item.ItemType == PresentItemType.Jewel && item.num != 0));
}
