namespace Net;

/// <summary>An entry of the exchange shop. Price and goods are packages of items, stored as text.</summary>
public class JewelShopMasterData : ServerRecord
{
    public ushort jewel_shop_id;
    public ushort shop_type = 1;
    public string consume_item_package = "", get_item_package = "";
    public byte limited_time_flag;
    /// <summary>Until when the entry counts as new: "yyyy-MM-dd HH:mm:ss".</summary>
    public string new_withdraw_date = "";
    /// <summary>Exchanges allowed per player; 0 is unlimited.</summary>
    public ushort get_count;
    public byte sale_flag;
    public ushort sale_parent_jewel_shop_id;
    public ushort discount_rate;
    public uint sort_no;
    public DateTime op_date, ed_date;

    public JewelShopMasterData() { }

    public JewelShopMasterData(IDictionary<string, object> values) => Read(values);
}

/// <summary>An entry of the exchange shop that is paid with event tokens.</summary>
public class JewelShopLimitedMasterData : ServerRecord
{
    public ushort jewel_shop_limited_id;
    public ushort jewel_limited_id;
    public string consume_item_package = "", get_item_package = "";
    public byte limited_time_flag;
    public string new_withdraw_date = "";
    public ushort get_count;
    public byte sale_flag;
    public ushort sale_parent_jewel_shop_limited_id;
    public ushort discount_rate;
    public uint sort_no;
    public DateTime op_date, ed_date;

    public JewelShopLimitedMasterData() { }

    public JewelShopLimitedMasterData(IDictionary<string, object> values) => Read(values);
}

/// <summary>A kind of event token and the period in which it exists.</summary>
public class JewelLimitedMasterData : ServerRecord
{
    public ushort jewel_limited_id;
    public uint sort_no;
    public DateTime op_date, expire_date;
    public ushort banner_id, news_id;
}

/// <summary>A stage that awards an event token.</summary>
public class JewelLimitedMissionStageMasterData : ServerRecord
{
    public uint jewel_limited_mission_stage_id;
    public uint jewel_limited_id;
    public uint mission_stage_id;
}

/// <summary>The player's event tokens of one kind: held now and received in total.</summary>
public class JewelLimitedData : ServerRecord
{
    public uint jewel_limited_id;
    public uint num, total_num;
}

public class JewelShopData : ServerRecord
{
    public ushort jewel_shop_id;
    public ushort get_count;
}

public class JewelShopLimitedData : ServerRecord
{
    public ushort jewel_shop_limited_id;
    public ushort get_count;
}
