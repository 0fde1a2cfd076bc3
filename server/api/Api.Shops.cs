using System.Security.Cryptography;
using System.Text;
using Net;
using static GameConfig;
using static NetworkManager;

namespace Server;

/// <summary>Exchanges for jewels and tokens, and the purchase of jewels.</summary>
internal sealed partial class Api
{
    private const uint MostUnits = 500, MostFriends = 100;
    private const int LongestOrder = 64, MostOrders = 100;

    private void AddShops()
    {
        Change<PvPEnergyRequestBodyData, ResPvPEnergy>((_, visit) =>
        {
            var status = visit.player.status;
            if (status.pvp_energy >= PVP_STAMINA_MAX) return new ResPvPEnergy { status_code = (int)StatusCode.FullPvpEnergy, u_status = status };
            if (!visit.player.PayJewel()) return Refuse<ResPvPEnergy>(StatusCode.Conflict);
            status.pvp_energy = PVP_STAMINA_MAX;
            visit.player.Recover(tables);
            return new ResPvPEnergy { u_status = status };
        });
        Change<ShopCharaListRequestBodyData, ResShopCharaList>(static (request, visit) =>
            Widen(visit.player, ref visit.player.status.chara_list_max, request.count, MostUnits)
                ? new ResShopCharaList { u_status = visit.player.status } : Refuse<ResShopCharaList>(StatusCode.Conflict));
        Change<ShopFriendListRequestBodyData, ResShopFriendList>(static (request, visit) =>
            Widen(visit.player, ref visit.player.status.friend_list_max, request.count, MostFriends)
                ? new ResShopFriendList { u_status = visit.player.status } : Refuse<ResShopFriendList>(StatusCode.Conflict));

        Tell<JewelShopListRequestBodyData, ResJewelShopList>((_, _) => new ResJewelShopList { m_jewel_shop = ExchangesNow });
        Tell<JewelShopLimitedListRequestBodyData, ResJewelShopLimitedList>((_, visit) => new ResJewelShopLimitedList
        {
            m_jewel_limited_open = Index(tables.LimitedGems, static gem => gem.jewel_limited_id),
            m_jewel_shop_limited = Index(tables.LimitedExchanges, static offer => offer.jewel_shop_limited_id),
            u_jewel_limited = visit.player.record.u_jewel_limited, u_jewel_shop_limited = visit.player.record.u_jewel_shop_limited,
        });
        Change<JewelShopRequestBodyData, ResJewelShop>((request, visit) =>
        {
            var (player, offer) = (visit.player, tables.Exchanges.Find(offer => offer.jewel_shop_id == request.jewel_shop_id));
            var had = Of(player.record.u_jewel_shop, request.jewel_shop_id);
            had.jewel_shop_id = (ushort)request.jewel_shop_id;
            var refusal = Exchange(player, offer?.op_date, offer?.ed_date, offer?.consume_item_package, offer?.get_item_package,
                offer?.get_count ?? 0, ref had.get_count, request.count, out var lines);
            return refusal != StatusCode.OK ? Refuse<ResJewelShop>(refusal) : new ResJewelShop
            {
                get_event_info = lines, u_status = player.status, u_jewel_shop = new() { [$"{had.jewel_shop_id}"] = had },
            };
        });
        Change<JewelShopLimitedRequestBodyData, ResJewelShopLimited>((request, visit) =>
        {
            var (player, offer) = (visit.player, tables.LimitedExchanges.Find(offer => offer.jewel_shop_limited_id == request.jewel_shop_limited_id));
            var had = Of(player.record.u_jewel_shop_limited, request.jewel_shop_limited_id);
            had.jewel_shop_limited_id = (ushort)request.jewel_shop_limited_id;
            var refusal = Exchange(player, offer?.op_date, offer?.ed_date, offer?.consume_item_package, offer?.get_item_package,
                offer?.get_count ?? 0, ref had.get_count, request.count, out var lines);
            return refusal != StatusCode.OK ? Refuse<ResJewelShopLimited>(refusal) : new ResJewelShopLimited
            {
                get_event_info = lines, u_jewel_limited = player.record.u_jewel_limited,
                u_jewel_shop_limited = new() { [$"{had.jewel_shop_limited_id}"] = had },
            };
        });

        Tell<ProductcheckRequestBodyData, ResProductcheck>((request, visit) => new ResProductcheck
        {
            m_product = ProductsIn(request.language), m_product_bonus = BonusesIn(request.language),
            m_product_limit = new(), u_product_sale = visit.player.record.u_product_sale,
            u_product_bonus = visit.player.record.u_product_bonus, u_product_rookie = visit.player.record.u_product_rookie,
        });
        Change<AndroidCheckRequestBodyData, ResAndroidCheck>((request, visit) =>
        {
            if (FindProduct(request.platform_product_id, visit.player) is not { } product) return Refuse<ResAndroidCheck>(StatusCode.ClosedJewelShopItem);
            return visit.player.Jewels + product.num > tables.Parameters.maxJewel ? Refuse<ResAndroidCheck>(StatusCode.ExceedStoneLimit)
                : new ResAndroidCheck { token = TokenOf(visit.player, request.platform_product_id) };
        });
        Change<AndroidVerifyRequestBodyData, ResAndroidVerify>(Deliver);
    }

    /// <summary>Leaves out sales that aren't open, because the client marks a shop that has one without checking its dates.</summary>
    private OrderedDictionary<string, JewelShopMasterData> ExchangesNow => Index(tables.Exchanges.Where(static offer =>
        offer.sale_flag == 0 || offer.op_date <= Clock.Now && Clock.Now <= offer.ed_date), static offer => offer.jewel_shop_id);

    /// <summary>Adds the shops' tables to the first answer of a run. Names are in the player's language.</summary>
    private void Offer(ResStartUp start, string language, Player? player)
    {
        string confirm = tables.Text(language, "draw_confirm");
        foreach (var draw in tables.Draws)
        {
            (draw.name, draw.ticker, draw.confirm_message) = (Say($"draw_{draw.gasha_rare_id}"), Say($"draw_{draw.gasha_rare_id}_note"), confirm);
            draw.special_attack_chara_ids = BonusUnitsOf(draw.gasha_type);
        }
        foreach (var draw in tables.FriendDraws)
            (draw.name, draw.ticker, draw.confirm_message) = (Say($"friend_draw_{draw.gasha_friend_id}"),
                Say($"friend_draw_{draw.gasha_friend_id}_note"), confirm);
        foreach (var draw in tables.TicketDraws)
            (draw.name, draw.ticker, draw.confirm_message, draw.special_attack_chara_ids) = (Say($"ticket_draw_{draw.gasha_g_ticket_id}"),
                Say($"ticket_draw_{draw.gasha_g_ticket_id}_note"), confirm, BonusUnitsOf(draw.gasha_type));
        start.m_gasha_rare = Index(tables.Draws.Select(draw => LeaveFree(draw, player)), static draw => draw.gasha_rare_id);
        start.m_gasha_free = Index(tables.FreeDraws, static draw => draw.gasha_free_id);
        start.m_gasha_stepup = Index(tables.StepDraws, static draw => draw.gasha_stepup_id);
        start.m_gasha_friend = Index(tables.FriendDraws, static draw => draw.gasha_friend_id);
        start.m_gasha_g_ticket = Index(tables.TicketDraws, static draw => draw.gasha_g_ticket_id);
        start.m_g_ticket_expire = Index(tables.TicketEnds, static ticket => ticket.g_ticket_id);
        start.m_jewel_limited_open = Index(tables.LimitedGems, static gem => gem.jewel_limited_id);
        start.m_jewel_shop = ExchangesNow;
        start.m_jewel_shop_limited = Index(tables.LimitedExchanges, static offer => offer.jewel_shop_limited_id);
        (start.m_product, start.m_product_bonus) = (ProductsIn(language), BonusesIn(language));

        string Say(string key) => tables.Text(language, key);
    }

    /// <summary>Returns the units of a draw that earn a bonus somewhere.</summary>
    private string BonusUnitsOf(uint draw) => string.Join(',', tables.PoolOf(draw).chara_id
        .Intersect(tables.Bonuses.SelectMany(static campaign => campaign.specialAttackInputParamList).Select(static unit => (uint)unit.charaId)));

    /// <summary>Subtracts the free draws that the player has already used. The client does so, too, but forgets it when it ends.</summary>
    private static GashaRareData LeaveFree(GashaRareData draw, Player? player)
    {
        if (draw.first_free_flag == 0 || player?.record.u_gasha_rare_counter_each.GetValueOrDefault($"{draw.gasha_rare_id}") is not { } counter) return draw;
        var own = draw.Clone();
        own.first_free_count -= (ushort)Math.Min(counter.counter_all, own.first_free_count);
        return own;
    }

    private OrderedDictionary<string, ProductData> ProductsIn(string language)
    {
        foreach (var product in tables.Products) product.name = tables.Text(language, $"product_{product.product_id}");
        return Index(tables.Products, static product => product.product_id);
    }

    private OrderedDictionary<string, ProductBonusMasterData> BonusesIn(string language)
    {
        foreach (var bonus in tables.ProductBonuses) bonus.body = tables.Text(language, "product_bonus");
        return Index(tables.ProductBonuses, static bonus => bonus.product_bonus_id);
    }

    private static OrderedDictionary<string, T> Index<T>(IEnumerable<T> rows, Func<T, uint> id) => ResourceManager.Index(rows, row => $"{id(row)}");

    private static T Of<T>(OrderedDictionary<string, T> map, uint id) where T : new()
    {
        if (!map.TryGetValue($"{id}", out var entry)) map[$"{id}"] = entry = new T();
        return entry;
    }

    private static bool Widen(Player player, ref uint places, uint steps, uint most)
    {
        if (steps is 0 or > MostUnits || places + steps * PlacesForJewel > most || !player.PayJewels(steps)) return false;
        places += steps * PlacesForJewel;
        return true;
    }

    /// <summary>Takes the price, and puts the goods into the gift box.</summary>
    private StatusCode Exchange(Player player, DateTime? from, DateTime? to, string? price, string? goods, ushort most, ref ushort had,
        uint count, out OrderedDictionary<string, EventInfoData>? lines)
    {
        lines = null;
        if (from == null || from > Clock.Now) return StatusCode.NotOpenJewelShopItem;
        if (to < Clock.Now || most != 0 && had + count > most) return StatusCode.ClosedJewelShopItem;
        if (count is 0 or > MaxTradeGemShop
            || !ItemPackageData.ReadAll(price)
                .TrueForAll(part => player.Pay((PresentItemType)part.type, part.id != 0 ? part.id : part.g_ticket_id,
                    (long)part.num * count))) return StatusCode.Conflict;
        had += (ushort)count;
        var presents = ItemPackageData.ReadAll(goods).SelectMany(BoxData.GetConvertItemPackageDataToBoxData).ToList();
        foreach (var present in presents) present.num *= count;
        lines = player.Give(presents, new("exchange_gift"));
        return StatusCode.OK;
    }

    // ---- purchases ----------------------------------------------------------------------------------------------

    private ProductData? FindProduct(string platformId, Player player) =>
        tables.Products.Find(product => product.platform_product_id == platformId && product.op_date <= Clock.Now && Clock.Now <= product.ed_date
            && CanHave(player, product));

    /// <summary>Some products can be bought once a day, only once, or only while they come with a bonus.</summary>
    private bool CanHave(Player player, ProductData product) =>
        !tables.ProductBonuses.Exists(bonus => bonus.product_id == product.product_id && bonus.limit_hidden_flag != 0 && IsUsedUp(player, bonus)) &&
        (product.rookie_flag == 0 || !player.record.u_product_rookie.ContainsKey($"{product.product_id}")) &&
        (product.sale_get_count == 0 || (player.record.u_product_sale.GetValueOrDefault($"{product.product_id}")?.get_count ?? 0) < product.sale_get_count);

    private static bool IsUsedUp(Player player, ProductBonusMasterData bonus) =>
        bonus.get_count != 0 && (player.record.u_product_bonus.GetValueOrDefault($"{bonus.product_bonus_id}")?.get_count ?? 0) >= bonus.get_count;

    /// <summary>A token that travels with the payment and says which player it belongs to.</summary>
    private static string TokenOf(Player player, string platformId) =>
        Convert.ToHexString(HMACSHA256.HashData(Encoding.UTF8.GetBytes(DeploymentKeys.current.KEY32),
            Encoding.UTF8.GetBytes($"purchase/{player.id}/{platformId}")));

    private sealed record Payment(string orderId, string productId, string developerPayload);

    /// <summary>Pays the jewels of a purchase once, however often it is reported. A game that ended too early reports it again.</summary>
    private ResAndroidVerify Deliver(AndroidVerifyRequestBodyData request, Visit visit)
    {
        var (player, record) = (visit.player, visit.player.record);
        byte[] signature = HMACSHA256.HashData(Encoding.UTF8.GetBytes(DeploymentKeys.current.KEY32), Encoding.UTF8.GetBytes(request.purchase_data ?? ""));
        if (!CryptographicOperations.FixedTimeEquals(Encoding.ASCII.GetBytes(Convert.ToBase64String(signature)),
            Encoding.ASCII.GetBytes(request.signature ?? ""))) return Refuse<ResAndroidVerify>(StatusCode.InvalidSignature);
        var payment = Json.ReadOrDefault<Payment>(request.purchase_data);
        var product = tables.Products.Find(product => product.platform_product_id == payment?.productId);
        if (product == null || payment.developerPayload != TokenOf(player, payment.productId) || payment.orderId is not { Length: <= LongestOrder })
            return Refuse<ResAndroidVerify>(StatusCode.InvalidReceipt);
        if (!player.orders.Contains(payment.orderId))
        {
            if (!CanHave(player, product)) return Refuse<ResAndroidVerify>(StatusCode.ClosedJewelShopItem);
            player.orders.Add(payment.orderId);
            if (player.orders.Count > MostOrders) player.orders.RemoveAt(0);
            player.status.stone_purchase += product.num;
            player.NoteJewels(product.num);
            if (product.sale_flag != 0) Raise(record.u_product_sale, product.product_id).get_count++;
            if (product.rookie_flag != 0) record.u_product_rookie[$"{product.product_id}"] = new ProductRookieData { product_id = product.product_id };
            foreach (var bonus in tables.ProductBonuses.Where(bonus => bonus.product_id == product.product_id && bonus.op_date <= Clock.Now
                && Clock.Now <= bonus.ed_date))
            {
                if (IsUsedUp(player, bonus)) continue;
                var had = Of(record.u_product_bonus, bonus.product_bonus_id);
                (had.u_product_bonus, had.get_count) = (bonus.product_bonus_id, had.get_count + 1);
                var presents = ItemPackageData.ReadAll(bonus.item_package).SelectMany(BoxData.GetConvertItemPackageDataToBoxData).ToList();
                foreach (var present in presents) present.message_detail = bonus.body;
                player.Give(presents, new("jewels_gift"));
            }
        }
        return new ResAndroidVerify
        {
            purchase_token = payment.developerPayload, purchase_price = record.purchase_price, u_status = player.status,
            u_product_bonus = record.u_product_bonus,
            u_product_sale = record.u_product_sale, u_product_rookie = record.u_product_rookie,
        };

        static ProductSaleData Raise(OrderedDictionary<string, ProductSaleData> sales, ushort id)
        {
            var sale = Of(sales, id);
            sale.product_id = id;
            return sale;
        }
    }
}
