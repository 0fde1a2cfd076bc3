using Net;
using static NetworkManager.ResponseType;

/// <summary>Purchases with jewels, in the exchange shops and in the device's store.</summary>
public partial class NetworkManager
{
    public ResAndroidCheck androidCheckData { get; set; }

    /// <summary>Refills the player's stamina for a jewel.</summary>
    public void Stamina(Action<CommonData> _success) => Refill(new StaminaRequestBodyData(), _success, answer => staminaData = answer);
    public void PvPEnergy(Action<CommonData> _success) => Refill(new PvPEnergyRequestBodyData(), _success, answer =>
    {
        pvpEnergyData = answer;
        ed.userInfo.Save();
    });

    /// <summary>If the bar is full because the player has refilled it in another window, the refusal contains what this window has to show.</summary>
    private void Refill<T>(RequestBody<T> request, Action<CommonData> _success, Action<T> store) where T : CommonData, new() =>
        Send(request, (answer, result) =>
        {
            bool isFull = (StatusCode)answer.status_code is StatusCode.FullStamina or StatusCode.FullPvpEnergy;
            if ((result == Success || isFull) && !Keep(answer, store)) return;
            if (result is Success or ResourceError) _success?.Invoke(answer);
        });

    public void ShopCharaList(Action<CommonData> _success, uint count) =>
        Ask(new ShopCharaListRequestBodyData { count = count }, _success, answer => shopCharaListData = answer);

    /// <summary>The callback is called for every result.</summary>
    public void ShopFriendList(Action<CommonData> _success, uint count) =>
        Send(new ShopFriendListRequestBodyData { count = count }, (answer, result) =>
        {
            if (result != Success || Keep(answer, _ => shopFriendListData = answer)) _success(answer);
        });

    // ---- exchange -----------------------------------------------------------------------------------------------

    public void JewelShop(uint _jewel_shop_id, uint _count, Action<CommonData> _success) =>
        Ask(new JewelShopRequestBodyData { jewel_shop_id = _jewel_shop_id, count = _count }, _success, answer => jewelShopData = answer);

    public void JewelShopLimited(uint _jewel_shop_limited_id, uint _count, Action<CommonData> _success) =>
        Ask(new JewelShopLimitedRequestBodyData { jewel_shop_limited_id = _jewel_shop_limited_id, count = _count }, _success,
            answer => jewelShopLimitedData = answer);

    public void JewelShopList(Action<CommonData> _success) => Ask(new JewelShopListRequestBodyData(), _success, answer =>
    {
        jewelShopListData = answer;
        startUpData.m_jewel_shop = answer.m_jewel_shop;
    });

    public void JewelShopLimitedList(Action<CommonData> _success) => Ask(new JewelShopLimitedListRequestBodyData(), _success, answer =>
    {
        jewelShopLimitedListData = answer;
        (startUpData.m_jewel_limited_open, startUpData.m_jewel_shop_limited) = (answer.m_jewel_limited_open, answer.m_jewel_shop_limited);
        (PlayerData.u_jewel_limited, PlayerData.u_jewel_shop_limited) = (answer.u_jewel_limited, answer.u_jewel_shop_limited);
    });

    // ---- the device's store -------------------------------------------------------------------------------------

    /// <summary>Loads the products that are for sale now. Empty tables are ignored, so that the shop is never empty.</summary>
    public void Productcheck(Action<CommonData> _success) => Ask(new ProductcheckRequestBodyData(), _success, answer =>
    {
        if (answer.m_product_limit is { Count: > 0 }) startUpData.m_product_limit = answer.m_product_limit;
        if (answer.m_product is { Count: > 0 }) startUpData.m_product = answer.m_product;
        if (answer.m_product_bonus is { Count: > 0 }) startUpData.m_product_bonus = answer.m_product_bonus;
        if (answer.u_product_sale is { Count: > 0 }) PlayerData.u_product_sale = answer.u_product_sale;
        if (answer.u_product_bonus is { Count: > 0 }) PlayerData.u_product_bonus = answer.u_product_bonus;
        if (answer.u_product_rookie != null) PlayerData.u_product_rookie = answer.u_product_rookie;

        var player = ed.userInfo;
        bool isChanged = player.product_limit_lift_flag != answer.product_limit_lift_flag || answer.birthday_reset_flag != 0;
        player.product_limit_lift_flag = answer.product_limit_lift_flag;
        if (answer.birthday_reset_flag != 0) player.birthDay = "";
        if (isChanged) player.Save();
    });

    /// <summary>Asks whether the player may buy a product, before paying for it.</summary>
    public void AndroidCheck(string _platform_product_id, ushort _product_limit_id, Action<CommonData> _success) =>
        Ask(new AndroidCheckRequestBodyData { platform_product_id = _platform_product_id, product_limit_id = LimitOf(_product_limit_id) },
            _success, answer => androidCheckData = answer);

    /// <summary>Sends the store's receipt to the server, and receives the purchased items.</summary>
    public void AndroidVerify(string _purchase_data, string _signature, Action<CommonData> _success, Action<Exception> _failed = null) =>
        Verify(new AndroidVerifyRequestBodyData
        {
            purchase_data = _purchase_data, signature = _signature, iap_product = OfferedProducts(),
        }, _success, _failed, "network error : failed ", answer =>
        {
            androidVerifyData = answer;
            KeepPrice(answer.purchase_price);
        });

    /// <summary>Verifies a purchase. With a callback for failures there is no retry, since the caller would be notified twice.</summary>
    private void Verify<T>(RequestBody<T> request, Action<CommonData> _success, Action<Exception> _failed, string lostText, Action<T> store)
        where T : CommonData, new() =>
        new Call<T>(this, request, (answer, result) =>
        {
            if (result == Success && !Keep(answer, store)) return;
            if (result is Success or ResourceError) _success(answer);
            else _failed?.Invoke(new(result == NetworkError ? "status code error" : "network error : error response"));
        })
        {
            reduce = (answer, askAgain) => IsRequestOK(answer, _failed == null ? askAgain : static () => { }, false),
            lost = ed.IsLocalPlayMode ? _ => _failed?.Invoke(new(lostText)) : null,
        }.Begin();

    private void KeepPrice(uint price)
    {
        purchase_price = price;
        ed.userInfo.Save();
    }

    private IAPProductNetFormat[] OfferedProducts() => storeProductList
        .Select(product => new IAPProductNetFormat { productId = product.id, currencyCode = product.currency,
            priceAmountMicros = product.priceMicros }).ToArray();

    /// <summary>Returns the id of the spending limit, or 0 for a player without one.</summary>
    private static ushort LimitOf(ushort id) => ed.userInfo.product_limit_lift_flag != 0 ? (ushort)0 : id;
}

[Offered]
public partial class NetworkManager
{
    public void IosCheck(string _platform_product_id, ushort _product_limit_id, Action<CommonData> _success) =>
        Ask(new IosCheckRequestBodyData { platform_product_id = _platform_product_id, product_limit_id = LimitOf(_product_limit_id) },
            _success);

    public void IosVerify(string _receipt, Action<CommonData> _success, Action<Exception> _failed = null) =>
        Verify(new IosVerifyRequestBodyData { receipt = _receipt, iap_product = OfferedProducts() }, _success, _failed, "network error : failed", answer =>
        {
            iosVerifyData = answer;
            KeepPrice(answer.purchase_price);
        });

    public ResStamina staminaData { get; set; }
    public ResPvPEnergy pvpEnergyData { get; set; }
    public ResShopCharaList shopCharaListData { get; set; }
    public ResShopFriendList shopFriendListData { get; set; }
    public ResJewelShop jewelShopData { get; set; }
    public ResJewelShopLimited jewelShopLimitedData { get; set; }
    public ResJewelShopList jewelShopListData { get; set; }
    public ResJewelShopLimitedList jewelShopLimitedListData { get; set; }
    public ResAndroidVerify androidVerifyData { get; set; }
    public ResIosVerify iosVerifyData { get; set; }
}
