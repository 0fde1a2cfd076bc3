public partial class MenuListItemData
{
    /// <summary>The icon of the entry in the current state.</summary>
    public string getIconName => iconStateList?.Find(state => IsNow(state.state))?.stateIconName ?? iconName;

    private static bool IsNow(IconState.State state) => state == IconState.State.Menu_ShopTradeJewel && ExternalData.instance.isTavolenShop_TradeJewel;
}
