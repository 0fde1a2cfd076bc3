using Net;

/// <summary>A product of the exchange shops, the regular and the limited one.</summary>
public class JewelShopListData
{
    public ushort jewel_shop_id;
    /// <summary>A <see cref="GameConfig.JewelShopType"/>; 0 for products that are paid with event tokens.</summary>
    public ushort shop_type;
    public ushort jewel_limited_id;
    public string consume_item_package = "", get_item_package = "";
    public byte limited_time_flag;
    public string new_withdraw_date = "";
    public ushort get_count;
    public byte sale_flag;
    public ushort sale_parent_jewel_shop_id;
    public ushort discount_rate;
    public uint sort_no;
    public DateTime op_date, ed_date;

    public JewelShopListData() { }

    public JewelShopListData(JewelShopMasterData row)
    {
        jewel_shop_id = row.jewel_shop_id;
        shop_type = row.shop_type;
        consume_item_package = row.consume_item_package;
        get_item_package = row.get_item_package;
        limited_time_flag = row.limited_time_flag;
        new_withdraw_date = row.new_withdraw_date;
        get_count = row.get_count;
        sale_flag = row.sale_flag;
        sale_parent_jewel_shop_id = row.sale_parent_jewel_shop_id;
        discount_rate = row.discount_rate;
        sort_no = row.sort_no;
        op_date = row.op_date;
        ed_date = row.ed_date;
    }

    public JewelShopListData(JewelShopLimitedMasterData row)
    {
        jewel_shop_id = row.jewel_shop_limited_id;
        jewel_limited_id = row.jewel_limited_id;
        consume_item_package = row.consume_item_package;
        get_item_package = row.get_item_package;
        limited_time_flag = row.limited_time_flag;
        new_withdraw_date = row.new_withdraw_date;
        get_count = row.get_count;
        sale_flag = row.sale_flag;
        sale_parent_jewel_shop_id = row.sale_parent_jewel_shop_limited_id;
        discount_rate = row.discount_rate;
        sort_no = row.sort_no;
        op_date = row.op_date;
        ed_date = row.ed_date;
    }
}
