using Net;

/// <summary>The shops.</summary>
public partial class NetworkManager
{
    public class AndroidCheckRequestBodyData() : RequestBody<ResAndroidCheck>("api/shop/androidcheck.json")
    {
        public string platform_product_id;
        public ushort product_limit_id;
    }

    public class AndroidVerifyRequestBodyData() : RequestBody<ResAndroidVerify>("api/shop/androidverify.json")
    {
        public string purchase_data, signature;
        public IAPProductNetFormat[] iap_product = [];
    }

    public class ShopCharaListRequestBodyData() : RequestBody<ResShopCharaList>("api/shop/charaList.json")
    {
        public uint count;
    }

    public class ShopFriendListRequestBodyData() : RequestBody<ResShopFriendList>("api/shop/friendList.json")
    {
        public uint count;
    }

    public class IosCheckRequestBodyData() : RequestBody<CommonData>("api/shop/ioscheck.json")
    {
        public string platform_product_id;
        public ushort product_limit_id;
    }

    public class IosVerifyRequestBodyData() : RequestBody<ResIosVerify>("api/shop/iosverify.json")
    {
        public string receipt;
        public IAPProductNetFormat[] iap_product = [];
    }

    public class JewelShopRequestBodyData() : RequestBody<ResJewelShop>("api/shop/jewelshop.json")
    {
        public uint jewel_shop_id, count;
    }

    public class JewelShopLimitedRequestBodyData() : RequestBody<ResJewelShopLimited>("api/shop/jewelshoplimited.json")
    {
        public uint jewel_shop_limited_id, count;
    }

    public class JewelShopLimitedListRequestBodyData() : RequestBody<ResJewelShopLimitedList>("api/shop/jewelshoplimitedlist.json");
    public class JewelShopListRequestBodyData() : RequestBody<ResJewelShopList>("api/shop/jewelshoplist.json");
    public class ProductcheckRequestBodyData() : RequestBody<ResProductcheck>("api/shop/productcheck.json");
    public class PvPEnergyRequestBodyData() : RequestBody<ResPvPEnergy>("api/shop/pvpenergy.json");
    public class StaminaRequestBodyData() : RequestBody<ResStamina>("api/shop/stamina.json");

    /// <summary>A product of the device's store.</summary>
    public class IAPProductNetFormat
    {
        public string productId, currencyCode;
        public long priceAmountMicros;
    }
}
