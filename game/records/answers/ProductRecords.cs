namespace Net;

/// <summary>A product that contains jewels.</summary>
public class ProductData : ServerRecord
{
    public ushort product_id;
    public string platform_product_id = "", name = "";
    public ushort num;
    public ushort icon_id;
    public uint sort_no;
    public byte sale_flag;
    /// <summary>The regular product that a sale replaces.</summary>
    public ushort sale_parent_product_id;
    /// <summary>Purchases allowed per player; 0 is unlimited.</summary>
    public ushort sale_get_count;
    public DateTime op_date, ed_date;
    public byte rookie_flag;
}

/// <summary>The items that come with a purchase.</summary>
public class ProductBonusMasterData : ServerRecord
{
    public ushort product_bonus_id;
    public ushort product_id;
    public string item_package = "";
    public string body = "";
    /// <summary>How often each player can get it; 0 is unlimited.</summary>
    public ushort get_count;
    /// <summary>1 hides the product once the player has used up its bonus.</summary>
    public byte limit_hidden_flag;
    public DateTime op_date, ed_date;
}

/// <summary>How much players of an age group can spend. An end age or a limit of 0 means that there is none.</summary>
public class ProductLimitData : ServerRecord
{
    public ushort product_limit_id;
    public ushort start_age, end_age;
    public uint limit_price;

    public ProductLimitData() { }

    public ProductLimitData(IDictionary<string, object> values) => Read(values);

    public ProductLimitData(ushort product_limit_id, ushort start_age, ushort end_age, uint limit_price)
    {
        this.product_limit_id = product_limit_id;
        this.start_age = start_age;
        this.end_age = end_age;
        this.limit_price = limit_price;
    }
}

/// <summary>How often the player has received a purchase bonus.</summary>
public class ProductBonusData : ServerRecord
{
    public uint u_product_bonus;
    public uint get_count;
}

public class ProductSaleData : ServerRecord
{
    public ushort product_id;
    public ushort get_count;
}

public class ProductRookieData : ServerRecord
{
    public ushort product_id;
}

/// <summary>One completed purchase as the store reports it.</summary>
public class PurchaseData(string order, string transaction, string receipt, string signature, string product) : ServerRecord
{
    public string order = order, receipt = receipt, signature = signature, product = product, transaction = transaction;
}
