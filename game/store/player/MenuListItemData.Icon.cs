using Net;
using static GameConfig;

public partial class MenuListItemData
{
    /// <summary>The icon of the entry as things stand.</summary>
    public string getIconName => iconStateList?.Find(state => IsNow(state.state))?.stateIconName ?? iconName;

    private static bool IsNow(IconState.State state) => state == IconState.State.Menu_ShopTradeJewel &&
        NetworkManager.instance.GetTavolenProductList(JewelShopType.Tavolen).Exists(TakesJewels);

    private static bool TakesJewels(JewelShopListData product) => ItemPackageData.ReadAll(product.consume_item_package)
        .Exists(item => item.ItemType == PresentItemType.Jewel && item.num != 0);
}
