using Net;
using Server;
using static GameConfig;

namespace Tests.Servers;

/// <summary>Tests draws, exchanges, payments, messages and the move to another device.</summary>
public sealed class ShopRequestTests : RequestTest
{
    private static int Units => ed.userInfo.playerData.u_chara.Count;

    private static void Give(PresentItemType type, uint num) => MustAnswer(heard => nm.ModItem((uint)type, num, heard));

    [Fact]
    public void DrawsGiveUnitsForTheirPriceAndOneADayIsFree()
    {
        SignUp("Hana");
        MustAnswer(heard => nm.FriendGasha(1, 1, 0, heard)); // a new player has enough points for one
        Assert.Equal(409, Ask(heard => nm.FriendGasha(1, 1, 0, heard)));
        MustAnswer(heard => nm.ModGashaTicket(1, 2, heard));
        int before = Units;
        MustAnswer(heard => nm.TicketGasha(1, 1, 2, heard));
        Assert.Equal((before + 2, 0u), (Units, ed.userInfo.playerData.u_g_ticket["1"].g_ticket_num));
        MustAnswer(heard => nm.ModGashaTicket(2, 1, heard));
        MustAnswer(heard => nm.TicketGasha(2, 2, 1, heard)); // draws for friend points have a ticket of their own

        before = Units;
        Give(PresentItemType.Jewel, 57);
        MustAnswer(heard => nm.RareGasha(1, 10, 0, heard));
        Assert.Equal((before + 10, 7u, 10u), (Units, Status.stone_free, ed.GetRareGashaCounterEach(1, 1)));
        MustAnswer(nm.AchievementList);
        Assert.Equal(1u + 2 + 1 + 10, ed.achievementData.u_achievement["6004"].Values.Single().counter); // each unit counts, whatever was paid for it
        Assert.Contains(ed.userInfo.playerData.u_chara.Values.Skip(before), static unit => ed.GetUnit(unit.chara_id, BattleMode.Normal).rare == 5);
        Assert.Equal(409, Ask(heard => nm.RareGasha(1, 10, 0, heard)));
        Assert.Equal(409, Ask(heard => nm.RareGasha(1, 7, 0, heard)));
        Assert.Equal(461, Ask(heard => nm.RareGasha(77, 1, 0, heard)));

        var free = Assert.Single(nm.GetOpenGashaFree());
        MustAnswer(heard => nm.FreeGasha(free.gasha_free_id, free.gashaRareData.gasha_rare_id, heard));
        Assert.Empty(nm.GetOpenGashaFree());
        Assert.Equal(409, Ask(heard => nm.FreeGasha(free.gasha_free_id, free.gashaRareData.gasha_rare_id, heard)));
        Assert.Empty(errors);
    }

    [Fact]
    public void DrawOfTenUnitsNeedsOnlyOneFreePlace()
    {
        SignUp("Hana");
        Give(PresentItemType.Jewel, 1000);
        while (Units < Status.chara_list_max) MustAnswer(heard => nm.RareGasha(1, 10, 0, heard));
        Assert.True(Units > Status.chara_list_max);
        Assert.Equal(409, Ask(heard => nm.RareGasha(1, 1, 0, heard)));
    }

    [Fact]
    public void LimitedTicketsExpire()
    {
        SignUp("Hana");
        foreach (uint ticket in new uint[] { 1, 3 }) MustAnswer(heard => nm.ModGashaTicket(ticket, 3, heard));
        var end = Assert.Single(nm.startUpData.GetGashaTicketExpireDatas());
        Clock.Ahead += end.expire_date - Clock.Now - TimeSpan.FromMinutes(1);
        MustAnswer(nm.Player);
        Assert.Equal(["1", "3"], ed.userInfo.playerData.u_g_ticket.Keys);
        Clock.Ahead += TimeSpan.FromMinutes(1.1);
        StartAgain();
        Assert.Equal(["1"], ed.userInfo.playerData.u_g_ticket.Keys);
        Assert.True(Assert.Single(nm.startUpData.GetGashaTicketExpireDatas()).expire_date > end.expire_date.AddDays(13)); // the next tickets have a later end
    }

    [Fact]
    public void StepUpDrawsAdvanceStepByStepAndEnd()
    {
        SignUp("Hana");
        Give(PresentItemType.Jewel, 100);
        int steps = 0;
        for (; nm.GetOpenGashaStepUp() is [var step]; steps++)
        {
            var draw = step.gashaRareData;
            uint jewels = Status.stone_free, presents = nm.box_count;
            MustAnswer(heard => nm.StepUpGasha(step.gasha_stepup_id, draw.gasha_rare_id, draw.continuity_count, 0, heard));
            Assert.Equal((jewels - draw.continuity_consume_num, presents + (draw.continuity_addtion_item_package == "" ? 0u : 1)),
                (Status.stone_free, nm.box_count));
        }
        Assert.Equal((9, 3 + 18), (steps, Units));
    }

    /// <summary>Otherwise a player who loses the connection in that moment could never finish the tutorial.</summary>
    [Fact]
    public void RepeatedTutorialDrawGivesTheSameUnit()
    {
        SignUp("Hana");
        uint letter = nm.startUpData.m_gasha_rare.Values.First(static draw => draw.gasha_rare_type == (int)SelectGashaData.GashaType.Tutorial).gasha_rare_id;
        ulong[] guests = [.. Enumerable.Range(0, 2).Select(_ =>
        {
            MustAnswer(heard => nm.ModTutorial((uint)TutorialProgress.Gasha - 1, heard));
            MustAnswer(heard => nm.TutorialGasha(letter, 1, 0, heard));
            return (ulong)Assert.Single(ed.dropResultDataList).charaData.chara_id;
        })];
        Assert.Equal((guests[0], 4), (guests[1], Units));
        Assert.Equal(471, Ask(heard => nm.TutorialGasha(letter, 1, 0, heard))); // this part of the tutorial is finished
    }

    [Fact]
    public void TokensBuyItemsAndJewelsBuyPlaces()
    {
        SignUp("Hana");
        Give(PresentItemType.Gem, 450);
        MustAnswer(nm.JewelShopList);
        Assert.Equal([1, 2], nm.GetTavolenProductList(JewelShopType.Tavolen).Select(static offer => (int)offer.jewel_shop_id)
            .Intersect([1, 2, 3])); // the third is in another shop
        MustAnswer(heard => nm.JewelShop(1, 5, heard));
        Assert.Equal((300u, 1u), (Status.jewel_normal, nm.box_count));
        Assert.Equal(409, Ask(heard => nm.JewelShop(2, 2, heard)));
        Assert.Equal(472, Ask(heard => nm.JewelShop(2, 6, heard)));
        MustAnswer(heard => nm.JewelShop(2, 1, heard));
        Give(PresentItemType.Gem, 5000);
        Assert.Equal(409, Ask(heard => nm.JewelShop(1, MaxTradeGemShop + 1, heard))); // the largest number that the game lets players choose
        MustAnswer(heard => nm.JewelShop(1, MaxTradeGemShop, heard));

        var (jewels, units, friends) = (Status.stone_free, Status.chara_list_max, Status.friend_list_max);
        MustAnswer(heard => nm.ShopCharaList(heard, 3));
        MustAnswer(heard => nm.ShopFriendList(heard, 2));
        Assert.Equal((jewels - 5, units + 15, friends + 10), (Status.stone_free, Status.chara_list_max, Status.friend_list_max));
        Assert.Equal(409, Ask(heard => nm.ShopCharaList(heard, 400)));
        Assert.Equal(451, Ask(nm.PvPEnergy));
    }

    [Fact]
    public void NewPlayersCanAffordSomethingInTheExchange()
    {
        SignUp("Hana");
        MustAnswer(nm.Date);
        MustAnswer(nm.AchievementList);
        var task = ed.achievementData.u_achievement.SelectMany(static task => task.Value.Values).Where(static task => task.achieved_flag != 0)
            .Select(static task => new AchievementKeyData(task.achievement_id, task.daily_date))
            .First(static task => ed.GetAchievementsData(task).rewardData.gemNormal > 0);
        MustAnswer(heard => nm.AchievementGet(new() { [$"{task.achievement_id}"] = new() { [task.daily_date] = task } }, heard));
        MustAnswer(nm.BoxList);
        MustAnswer(heard => nm.BoxGet([.. ed.userInfo.boxListData.u_box.Values.Select(static present => present.box_no)], heard));
        MustAnswer(nm.JewelShopList);
        MustAnswer(heard => nm.JewelShop(nm.GetTavolenProductList(JewelShopType.Tavolen)[0].jewel_shop_id, 1, heard));
    }

    [Fact]
    public void DrawsOffersAndTokensAreRenewedEveryTwoWeeks()
    {
        const int Round = 14, LanternLetters = 10, Stones = 1, LanternTicket = 3, RedSeal = 16;
        SignUp("Hana");
        Come(365); // a temporarily wrong clock
        var first = Come(0);
        var began = first.m_gasha_rare[$"{LanternLetters}"].op_date;
        int begins = Round - (int)(Clock.Now - began).TotalDays;
        Come(begins);
        foreach (uint jewels in new uint[] { 0, 5 }) // the first is free
        {
            uint before = Status.stone_free;
            MustAnswer(heard => nm.EventGasha(LanternLetters, 1, jewels, heard));
            Assert.Equal(before - jewels, Status.stone_free);
            ed.deletefirstFreeGashaCount(LanternLetters);
        }
        Give(PresentItemType.Jewel, 500);
        MustAnswer(heard => nm.ModGashaTicket(LanternTicket, 1, heard));
        MustAnswer(heard => nm.AddBox(new() { ["1"] = new() { type = (uint)PresentItemType.Gem_Limited, id = Stones, num = 9 },
            ["2"] = new() { type = (uint)PresentItemType.Gem_Limited, id = Stones, num = 7 } }, heard));
        MustAnswer(nm.BoxList);
        ulong[] stones = [.. ed.userInfo.boxListData.u_box.Values.Where(static present => present.ItemType == PresentItemType.Gem_Limited).Select(static present => present.box_no)];
        MustAnswer(heard => nm.BoxGet([stones[0]], heard));

        HashSet<SelectGashaData.GashaType> met = [];
        HashSet<ushort> offers = [];
        bool hasSale = false, hasJewelSale = false;
        for (int day = 0; day < Round; day++)
        {
            var start = Come(begins + day);
            Assert.Equal(0, start.m_gasha_rare[$"{LanternLetters}"].first_free_count);
            Assert.True(ed.GetGashaTicketPossess(LanternTicket) == 1 && ed.getPlayerGemLimited(Stones) > 0);
            foreach (var offer in GashaOffer.FindOpen().Where(static offer => !TimeUtility.IsStandingEvent(offer.to) && offer.rare != null))
            {
                if (!met.Add(offer.gashaRareType) || offer.gashaRareType == SelectGashaData.GashaType.Event) continue;
                uint count = offer.rare.continuity_flag != 0 ? offer.rare.continuity_count : 1u;
                for (int left = offer.rare.continuity_count_limit; left > 0; left--) MustAnswer(heard => nm.EventGasha(offer.id, count, 0, heard));
                Assert.Equal(471, Ask(heard => nm.EventGasha(offer.id, count, 0, heard)));
                Assert.DoesNotContain(GashaOffer.FindOpen(), other => other.id == offer.id && other.gashaRareType == offer.gashaRareType);
            }
            offers.UnionWith(nm.GetTavolenProductList(JewelShopType.Tavolen).Where(static offer => offer.limited_time_flag != 0).Select(static offer => offer.jewel_shop_id));
            Assert.True(nm.IsNewTavolenShopProduct(nm.GetTavolenProductList(JewelShopType.Tavolen).Single(static offer => offer.jewel_shop_id == RedSeal)));
            hasSale |= nm.IsTavolenShopInSale(0);
            hasJewelSale |= nm.IsShopSaleCampaignOpen();
        }
        Assert.Equal((5, 4, true, true), (met.Count, offers.Count, hasSale, hasJewelSale));
        Assert.All(nm.startUpData.m_gasha_rare.Values.Where(static draw => draw.op_date > Clock.Now), // the game may still show a page from before
            static draw => Assert.Equal(471, Ask(heard => nm.EventGasha(draw.gasha_rare_id, 1, 0, heard))));

        Assert.Equal((0, 0), (ed.userInfo.authData.news_flag, ed.userInfo.authData.event_news_flag));
        var next = Come(begins + Round);
        Assert.Equal((0, 1), (ed.userInfo.authData.news_flag, ed.userInfo.authData.event_news_flag));
        Assert.Equal(1, next.m_gasha_rare[$"{LanternLetters}"].first_free_count);
        Assert.Equal((0u, 0u, 9u), (ed.GetGashaTicketPossess(LanternTicket), ed.getPlayerGemLimited(Stones), ed.getPlayerGemLimitedTotalCount(Stones)));
        MustAnswer(heard => nm.BoxGet([stones[1]], heard));
        Assert.Equal((0u, stones[1]), (ed.getPlayerGemLimited(Stones), Assert.Single(nm.GetBoxExpired())));
        Assert.Contains(ed.GetGemLimitedName(Stones), ed.GetItemExpireLanguage(ed.GetPresent(nm.GetBoxExpired())));
        Assert.Empty(errors);

        NetworkManager.ResStartUp Come(int days)
        {
            Clock.Ahead = TimeSpan.FromDays(days);
            SignIn();
            MustAnswer(nm.Date);
            MustAnswer(nm.Player);
            return nm.startUpData;
        }
    }

    [Fact]
    public void PaymentGivesItsJewelsOnceEvenIfVerifiedTwice()
    {
        SignUp("Hana");
        Services.store.Begin(DeploymentKeys.current.KEY32);
        MustAnswer(heard => nm.AndroidCheck("jewels_5", 0, heard));
        StorePurchase bought = null;
        Services.store.Buy("jewels_5", nm.androidCheckData.token, (_, purchase) => bought = purchase, null);
        for (int i = 0; i < 2; i++) MustAnswer(heard => nm.AndroidVerify(bought.data, bought.signature, heard));
        Assert.Equal(5u, Status.stone_purchase);
        MustAnswer(heard => nm.ShopCharaList(heard, Status.stone_free + 2));
        Assert.Equal((0u, 3u), (Status.stone_free, Status.stone_purchase)); // free jewels are spent first
        Assert.Equal(472, Ask(heard => nm.AndroidCheck("jewels_5", 0, heard))); // not again until tomorrow
        Assert.Equal(439, Ask(heard => nm.AndroidVerify(bought.data.Replace("jewels_5", "jewels_30"), bought.signature, heard)));
        Services.store.Buy("jewels_30", "somebody else's", (_, purchase) => bought = purchase, null);
        Assert.Equal(438, Ask(heard => nm.AndroidVerify(bought.data, bought.signature, heard)));
        Assert.Equal(472, Ask(heard => nm.AndroidCheck("jewels_1000", 0, heard)));
        Services.store.Buy("jewels_5", nm.androidCheckData.token, (_, purchase) => bought = purchase, null);
        Assert.Equal(472, Ask(heard => nm.AndroidVerify(bought.data, bought.signature, heard))); // a second purchase has to wait, too
        foreach (var purchase in Services.store.owned) Services.store.Consume(purchase.productId);

        // On the next day, the player's record is unchanged until the day has begun for the player.
        Clock.Ahead = TimeSpan.FromDays(1);
        MustAnswer(nm.Player);
        Assert.False(IsOffered());
        MustAnswer(nm.Date);
        Assert.True(IsOffered());
        MustAnswer(heard => nm.AndroidCheck("jewels_5", 0, heard));

        static bool IsOffered() => nm.IsProductSale(nm.GetProductDataList().Find(static product => product.platform_product_id == "jewels_5"));
    }

    [Fact]
    public void JewelOfferWithABonusCanBeBoughtOnce()
    {
        SignUp("Hana");
        Services.store.Begin(DeploymentKeys.current.KEY32);
        ushort offer = nm.GetProductDataList().Find(static product => product.platform_product_id == "jewels_10").product_id;
        MustAnswer(heard => nm.AndroidCheck("jewels_10", 0, heard));
        Assert.True(nm.IsOpenProductItem(offer, false));
        StorePurchase bought = null;
        Services.store.Buy("jewels_10", nm.androidCheckData.token, (_, purchase) => bought = purchase, null);
        uint presents = nm.box_count;
        MustAnswer(heard => nm.AndroidVerify(bought.data, bought.signature, heard));
        Assert.True(nm.box_count > presents);
        Services.store.Consume("jewels_10");
        Assert.False(nm.IsOpenProductItem(offer, false));
        Assert.Equal(472, Ask(heard => nm.AndroidCheck("jewels_10", 0, heard)));
    }

    [Fact]
    public void FriendsCanSendMessagesAndPlayersCanChangeDevices()
    {
        SignUp("Hana");
        ulong hana = ed.userInfo.authData.player_id, publicId = ed.userInfo.playerData.public_id;
        Send(new NetworkManager.RegistRequestBodyData { player_name = "Taro" }, "another device");
        var taro = Send(new NetworkManager.AuthRequestBodyData(), "another device");
        int Write(string text, int number) =>
            Send(new NetworkManager.SendRequestBodyData { partner_player_id = hana, message = text }, "another device", taro.ssid,
                number).status_code;
        Assert.Equal(480, Write("Who are you?", 1));
        Send(new NetworkManager.RequestRequestBodyData { partner_player_id = hana }, "another device", taro.ssid, 2);
        MustAnswer(heard => nm.Accept(taro.player_id, heard));
        Assert.Equal((200, 200), (Write("Hello!", 3), Write("Let's go.", 4)));
        MustAnswer(nm.Mail);
        Assert.Equal(3, nm.mail_new_count); // including the message that every new player gets
        MustAnswer(nm.MailList);
        Assert.Equal((0, "Hello!", (byte)1, "Taro"), (nm.mail_new_count, nm.mailListData.u_mail["2"].message,
            nm.mailListData.u_mail["2"].new_flag, nm.mailListData.player_list[$"{taro.player_id}"].player_name));
        MustAnswer(heard => nm.Protect(1, 2, heard));
        MustAnswer(heard => nm.MailDelete([1, 2, 3], heard));
        MustAnswer(nm.MailList);
        Assert.Equal(["2"], nm.mailListData.u_mail.Keys);
        int most = ed.playerParamInfo.maxMailSolt;
        for (int more = 1; more <= most; more++) Write("And on.", 100 + more);
        MustAnswer(nm.MailList);
        var kept = nm.mailListData.u_mail;
        Assert.Equal((most, true, false), (kept.Count, kept.ContainsKey("2"), kept.ContainsKey("4"))); // the oldest one is protected, the next one is deleted

        MustAnswer(nm.Publish);
        string code = ed.userInfo.publishData.transfer_code;
        NetworkManager.ResInput Move(string code, int number) =>
            Send(new NetworkManager.InputRequestBodyData { public_id = publicId, transfer_code = code }, "another device", "", number);
        Assert.Equal(436, Move("WRONG", 5).status_code);
        var moved = Move(code.ToLowerInvariant(), 6);
        Assert.Equal((200, "Hana"), (moved.status_code, moved.player_name));
        Assert.Equal(437, Move(code, 7).status_code);
        Assert.Equal(hana, Send(new NetworkManager.AuthRequestBodyData(), "another device").player_id);
        Assert.Equal(433, Ask(nm.Auth)); // the player has left this device
    }
}
