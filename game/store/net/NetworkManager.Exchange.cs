using static GameConfig;

/// <summary>The exchange shops.</summary>
public partial class NetworkManager
{
    /// <summary>The products that a shop offers now.</summary>
    public List<JewelShopListData> GetTavolenProductList(JewelShopType shop) =>
        startUpData?.m_jewel_shop?.Values
            .Where(product => product.shop_type == (ushort)shop && TimeUtility.IsOpenDateTime(product.op_date, product.ed_date))
            .OrderBy(product => product.sort_no).Select(product => new JewelShopListData(product)).ToList() ?? [];
}
