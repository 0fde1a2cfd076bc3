using Net;
using static GameConfig;
using Product = InfiniteScrollTavolenListItem.Product;

/// <summary>The remaining stock of the exchange shops, and whether one of them accepts jewels.</summary>
public partial class ExternalData
{
    /// <summary>Returns how many of a product the player can still buy. A sale has its own stock.</summary>
    public int GetRemainTavolenItem(Product product) =>
        Math.Max(0, (product.isSale && product.stockNumberBySale > 0 ? product.stockNumberBySale : product.stockNumber) - CountBought(product));

    /// <summary>Returns how often the player has bought a product. Shops for event tokens are counted separately.</summary>
    public int CountBought(Product product) => product.consumeItemData.ItemType == PresentItemType.Gem_Limited
        ? userInfo.playerData?.u_jewel_shop_limited?.GetValueOrDefault(IdText.Of(product.shopId))?.get_count ?? 0
        : userInfo.playerData?.u_jewel_shop?.GetValueOrDefault(IdText.Of(product.shopId))?.get_count ?? 0;

    /// <summary>Whether there is a product that can be paid with jewels.</summary>
    public bool isTavolenShop_TradeJewel => nm.GetTavolenProductList(JewelShopType.Tavolen).Exists(static product =>
        ItemPackageData.ReadAll(product.consume_item_package).Exists(static item => item.ItemType == PresentItemType.Jewel && item.num != 0));
}
