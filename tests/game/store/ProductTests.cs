using Net;

namespace Tests;

public sealed class ProductTests : WorldTest
{
    private static readonly DateTime Now = new(2026, 5, 4, 12, 0, 0), Never = new(2026, 5, 4, 11, 0, 0), Always = DateTime.MaxValue;

    private static NetworkManager shop => NetworkManager.instance;
    private static NetworkManager.ResPlayer player => ExternalData.instance.userInfo.playerData;

    public ProductTests()
    {
        TimeUtility.SetServerTime(Now);
        shop.startUpData = new();
    }

    private static void Offer(ushort id, uint sortNo, ushort parent = 0, ushort saleCount = 0, DateTime? until = null) =>
        shop.startUpData.m_product[$"{id}"] = new() { product_id = id, sort_no = sortNo, platform_product_id = $"p{id}",
            sale_parent_product_id = parent, sale_get_count = saleCount, ed_date = until ?? Always };

    private static ushort[] Shown() => shop.GetProductDataList().Where(product => shop.IsOpenProductItem(product.product_id, false))
        .Select(product => product.product_id).ToArray();

    [Fact]
    public void SaleReplacesItsProductUntilItIsUsedUp()
    {
        Offer(1, 30);
        Offer(2, 20, parent: 1, saleCount: 1);
        Offer(3, 10, parent: 1, saleCount: 2);
        Offer(4, 5, parent: 1, until: Never);
        Assert.Equal([3], Shown());
        player.u_product_sale = new() { ["3"] = new() { product_id = 3, get_count = 2 } };
        Assert.Equal([2], Shown());
        player.u_product_sale["2"] = new() { product_id = 2, get_count = 1 };
        Assert.Equal([1], Shown());
        Assert.Equal(["p4", "p3", "p2", "p1"], shop.GetProductIdList());
    }

    [Theory]
    [InlineData(0, 5, true, -1)] // unlimited
    [InlineData(3, 1, true, 2)]
    [InlineData(3, 3, false, 0)] // used up, which also hides the product
    public void BonusIsShownWhileThePlayerCanGetIt(ushort allowed, uint taken, bool isShown, int left)
    {
        Offer(1, 1);
        shop.startUpData.m_product_bonus["7"] = new() { product_bonus_id = 7, product_id = 1, get_count = allowed, limit_hidden_flag = 1,
            ed_date = Always, body = "gift" };
        player.u_product_bonus = new() { ["7"] = new() { get_count = taken } };
        Assert.Equal(isShown, shop.IsOpenBonusParentProductData(1));
        Assert.Equal(isShown ? [1] : [], Shown());
        Assert.Equal(left, Assert.Single(shop.GetPurchaseBonusCountList(1)).bonusCount);
    }

    [Fact]
    public void SeriesOfDrawsContinueAtThePlayersStep()
    {
        var (data, series) = (shop.startUpData, "11,12,x");
        data.m_gasha_rare = new() { ["11"] = new() { gasha_rare_id = 11 }, ["12"] = new() { gasha_rare_id = 12 } };
        data.m_gasha_stepup = new() { ["1"] = new() { gasha_stepup_id = 1, gasha_rare_ids = series, loop_count_limit = 2, ed_date = Always } };
        data.m_gasha_free = new() { ["5"] = new() { gasha_free_id = 5, base_gasha_rare_id = 11, change_gasha_rare_id = 12, rotation_num = 3,
            loop_count_limit = 2, ed_date = Always } };
        uint[] Steps(ushort drawn)
        {
            player.u_gasha_stepup = new() { ["1"] = new() { gasha_stepup_id = 1, stepup_count = drawn } };
            player.u_gasha_free = new() { ["5"] = new() { gasha_free_id = 5, counter = drawn } };
            return [.. shop.GetOpenGashaStepUp().Select(step => step.gashaRareData.gasha_rare_id), .. shop.GetOpenGashaFree()
                .Select(free => free.gashaRareData.gasha_rare_id)];
        }
        Assert.Equal([11, 11], Steps(0));
        Assert.Equal([12, 11], Steps(1));
        Assert.Equal([12], Steps(2)); // "x" isn't a valid draw, and the last free draw of a round is a better one
        Assert.Equal([12, 11], Steps(4));
        Assert.Empty(Steps(6));
        Assert.Equal([11, 12], shop.GetStepUpGashaRareGashaList(1));
        Assert.Null(shop.GetStepUpGashaRareGashaList(9));
    }

    [Fact]
    public void ExchangeShopsMarkNewAndReducedProducts()
    {
        shop.startUpData.m_jewel_shop = new()
        {
            ["1"] = new() { jewel_shop_id = 1, shop_type = 2, sort_no = 2, op_date = Now.AddDays(-6), ed_date = Always, sale_flag = 1, get_count = 1 },
            ["2"] = new() { jewel_shop_id = 2, shop_type = 2, sort_no = 1, op_date = Now.AddDays(-8), ed_date = Always },
            ["3"] = new() { jewel_shop_id = 3, shop_type = 3, op_date = Now.AddDays(-8), ed_date = Always, new_withdraw_date = "2026-05-04 12:00:01" },
        };
        shop.startUpData.m_jewel_limited_open = new() { ["9"] = new() { jewel_limited_id = 9, expire_date = Always } };
        shop.startUpData.m_jewel_shop_limited = new()
        {
            ["1"] = new() { jewel_shop_limited_id = 1, jewel_limited_id = 9, ed_date = Always },
            ["2"] = new() { jewel_shop_limited_id = 2, jewel_limited_id = 8, ed_date = Always },
        };
        Assert.Equal([2, 1], shop.GetTavolenProductList(GameConfig.JewelShopType.Trial).Select(product => (int)product.jewel_shop_id));
        Assert.Equal([2, 0, 1, 1, 0], shop.GetTavolenProductCount().OrderBy(static count => count.Key).Select(static count => count.Value)); // sales don't count
        Assert.Equal([true, true, false], new ushort[] { 2, 3, 1 }.Select(shop.IsNewProductsExistAtTavolenShop));
        ExternalData.instance.userInfo.AddSawJewelShopItems(3); // a product can be both new and seen
        Assert.True(shop.IsNewProductsExistAtTavolenShop(3));
        Assert.False(shop.IsNotSeenProductsExistAtTavolenShop(3));
        Assert.Equal([1], shop.GetTavolenProductLimitedList(9).Select(product => (int)product.jewel_shop_id));
        Assert.Empty(shop.GetTavolenProductLimitedList(8));
        Assert.Equal([(0, 1), (9, 1)], shop.GetTavolenProductLimitedCount().Select(gem => ((int)gem.Key, gem.Value)));

        player.u_jewel_shop = new();
        Assert.True(shop.IsTavolenShopInSale(2));
        player.u_jewel_shop["1"] = new() { get_count = 1 };
        Assert.False(shop.IsTavolenShopInSale(0));
        Assert.False(shop.IsNewProductsExistAtTavolenShop(2));
    }
}
