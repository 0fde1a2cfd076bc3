using Net;

/// <summary>Answers of the shops and purchases.</summary>
public partial class NetworkManager
{
    public class ResAndroidCheck : CommonData
    {
        public string token;
    }

    public class ResIosVerify : CommonData, ITellsRecord
    {
        public uint purchase_price;
        public PlayerStatusData u_status;
        public OrderedDictionary<string, ProductBonusData> u_product_bonus;
        public OrderedDictionary<string, ProductSaleData> u_product_sale;
        public OrderedDictionary<string, ProductRookieData> u_product_rookie;
    }

    public class ResAndroidVerify : ResIosVerify
    {
        public string purchase_token;
    }

    public class ResProductcheck : CommonData
    {
        public byte product_limit_lift_flag, birthday_reset_flag;
        public OrderedDictionary<string, ProductLimitData> m_product_limit;
        public OrderedDictionary<string, ProductData> m_product;
        public OrderedDictionary<string, ProductBonusMasterData> m_product_bonus;
        public OrderedDictionary<string, ProductSaleData> u_product_sale;
        public OrderedDictionary<string, ProductRookieData> u_product_rookie;
        public OrderedDictionary<string, ProductBonusData> u_product_bonus;
    }

    public class ResJewelShopList : CommonData
    {
        public OrderedDictionary<string, JewelShopMasterData> m_jewel_shop;
    }

    public class ResJewelShopLimitedList : CommonData
    {
        public OrderedDictionary<string, JewelLimitedMasterData> m_jewel_limited_open;
        public OrderedDictionary<string, JewelShopLimitedMasterData> m_jewel_shop_limited;
        public OrderedDictionary<string, JewelLimitedData> u_jewel_limited;
        public OrderedDictionary<string, JewelShopLimitedData> u_jewel_shop_limited;
    }

    public class ResJewelShop : CommonData, ITellsRecord
    {
        public OrderedDictionary<string, EventInfoData> get_event_info;
        public PlayerStatusData u_status;
        public OrderedDictionary<string, JewelShopData> u_jewel_shop;
    }

    public class ResJewelShopLimited : CommonData, ITellsRecord
    {
        public OrderedDictionary<string, EventInfoData> get_event_info;
        public OrderedDictionary<string, JewelLimitedData> u_jewel_limited;
        public OrderedDictionary<string, JewelShopLimitedData> u_jewel_shop_limited;
    }

    public class ResStamina : CommonData, ITellsRecord
    {
        public PlayerStatusData u_status;
    }

    public class ResPvPEnergy : CommonData, ITellsRecord
    {
        public PlayerStatusData u_status;
    }

    public class ResShopCharaList : CommonData, ITellsRecord
    {
        public PlayerStatusData u_status;
    }

    public class ResShopFriendList : CommonData, ITellsRecord
    {
        public PlayerStatusData u_status;
    }
}
