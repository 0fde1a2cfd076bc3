using Net;

/// <summary>The shops.</summary>
public partial class NetworkManager
{
    public class AndroidCheckRequestBodyData() : Request<ResAndroidCheck>("api/shop/androidcheck.json")
    {
        public string platform_product_id;
        public ushort product_limit_id;
    }

    public class AndroidVerifyRequestBodyData() : Request<ResAndroidVerify>("api/shop/androidverify.json")
    {
        public string purchase_data, signature;
        public IAPProductNetFormat[] iap_product = [];
    }

    public class ShopCharaListRequestBodyData() : Request<ResShopCharaList>("api/shop/charaList.json")
    {
        public uint count;
    }

    public class ShopFriendListRequestBodyData() : Request<ResShopFriendList>("api/shop/friendList.json")
    {
        public uint count;
    }

    public class IosCheckRequestBodyData() : Request<CommonData>("api/shop/ioscheck.json")
    {
        public string platform_product_id;
        public ushort product_limit_id;
    }

    public class IosVerifyRequestBodyData() : Request<ResIosVerify>("api/shop/iosverify.json")
    {
        public string receipt;
        public IAPProductNetFormat[] iap_product = [];
    }

    public class JewelShopRequestBodyData() : Request<ResJewelShop>("api/shop/jewelshop.json")
    {
        public uint jewel_shop_id, count;
    }

    public class JewelShopLimitedRequestBodyData() : Request<ResJewelShopLimited>("api/shop/jewelshoplimited.json")
    {
        public uint jewel_shop_limited_id, count;
    }

    public class JewelShopLimitedListRequestBodyData() : Request<ResJewelShopLimitedList>("api/shop/jewelshoplimitedlist.json");
    public class JewelShopListRequestBodyData() : Request<ResJewelShopList>("api/shop/jewelshoplist.json");
    public class ProductcheckRequestBodyData() : Request<ResProductcheck>("api/shop/productcheck.json");
    public class PvPEnergyRequestBodyData() : Request<ResPvPEnergy>("api/shop/pvpenergy.json");
    public class StaminaRequestBodyData() : Request<ResStamina>("api/shop/stamina.json");

    /// <summary>A product as the device's store offers it.</summary>
    public class IAPProductNetFormat
    {
        public string productId, currencyCode;
        public long priceAmountMicros;
    }
}
