using System.Collections;
using System.Reflection;
using Net;
using Server;
using static GameConfig;

namespace Tests.Servers;

/// <summary>Checks that players get and pay what the tables say, and that the game shows the right amounts.</summary>
public sealed class RewardTests : RequestTest
{
    private const string English = "en";

    private readonly Tables tables = Tables.Of(Folders.content);

    /// <summary>Returns how much of each item the player has, as the game shows it.</summary>
    private static Dictionary<string, long> Purse()
    {
        var own = ed.userInfo.playerData;
        return new(
        [
            .. ItemKind.All.Where(static kind => kind.purse != null).Select(static kind => Thing(kind.type, 0, kind.purse(Status))),
            .. own.u_g_ticket.Values.Select(static ticket => Thing(PresentItemType.GashaTicket, ticket.g_ticket_id, ticket.g_ticket_num)),
            .. own.u_jewel_limited.Values.Select(static gem => Thing(PresentItemType.Gem_Limited, gem.jewel_limited_id, gem.num)),
            .. own.u_lottery.Values.Select(static ticket => Thing(PresentItemType.LotteryTicket, ticket.lottery_id, ticket.count)),
            .. own.u_chara_material.Values.Select(static spirits => Thing(PresentItemType.Charactor, spirits.chara_id, spirits.num)),
            .. own.u_chara.Values.CountBy(static scout => scout.chara_id).Select(static scouts => Thing(PresentItemType.Charactor, scouts.Key, scouts.Value)),
        ]);

        static KeyValuePair<string, long> Thing(PresentItemType type, uint id, long num) => new($"{type} {id}", num);
    }

    private static List<BoxData> ReadPackage(string text) => [.. ItemPackageData.ReadAll(text).SelectMany(BoxData.GetConvertItemPackageDataToBoxData)];

    private static string[] Sum(IEnumerable<BoxData> things) => [.. things.GroupBy(static thing => $"{thing.ItemType} {thing.SeqId}", static thing => thing.num)
        .Select(static same => $"{same.Key}: {same.Sum(static num => num)}").Order()];

    /// <summary>Returns the differences since then.</summary>
    private static string[] Compare(Dictionary<string, long> before) => [.. Purse()
        .Select(thing => (thing.Key, num: thing.Value - before.GetValueOrDefault(thing.Key)))
        .Where(static thing => thing.num != 0).Select(static thing => $"{thing.Key}: {thing.num}").Order()];

    /// <summary>Opens all gifts, checks that the player has received them, and returns them.</summary>
    private static List<BoxData> OpenGifts()
    {
        MustAnswer(nm.BoxList);
        var (gifts, before) = (ed.userInfo.boxListData.u_box.Values.ToList(), Purse());
        MustAnswer(heard => nm.BoxGet([.. gifts.Select(static gift => gift.box_no)], heard));
        Assert.Equal(Sum(gifts), Compare(before));
        Assert.Equal(0u, nm.box_count);
        Assert.All(gifts, static gift => Assert.Matches("^[^_]+$", gift.message_title)); // a text, not a key without a text
        return gifts;
    }

    private static void Give(List<BoxData> gifts)
    {
        MustAnswer(heard => nm.AddBox(new(gifts.Select(static (gift, i) => KeyValuePair.Create($"{i}", new EventInfoData(gift.chara_id)
        {
            type = gift.type, num = gift.num, g_ticket_id = gift.g_ticket_id, id = gift.id,
        }))), heard));
        Assert.Equal(Sum(gifts), Sum(OpenGifts()));
    }

    /// <summary>Checks that the amounts calculated by the game equal those of the server.</summary>
    private static void CompareWithServer()
    {
        var shown = Purse();
        MustAnswer(nm.Player);
        Assert.Empty(Compare(shown));
    }

    /// <summary>Moves the clock forward to a date, never back. Callers sort their rows by end, so that each row is still open when its turn comes.</summary>
    private static void GoTo(DateTime begin)
    {
        if (begin > Clock.Now) Come(begin - Clock.Now);
    }

    private static List<BoxData> Come(TimeSpan later)
    {
        Clock.Ahead += later;
        MustAnswer(nm.Player); // as at a start, which draws the lottery
        MustAnswer(nm.Date);
        return OpenGifts();
    }

    [Fact]
    public void EveryKindOfRewardInTheTablesReachesThePlayer()
    {
        SignUp("Hana");
        Come(TimeSpan.Zero);
        var gifts = typeof(Tables).GetProperties().SelectMany(table => FindGifts(table.GetValue(tables)))
            .DistinctBy(static gift => (gift.ItemType, gift.SeqId)).ToList();
        Assert.Equal(ItemKind.All.Length, gifts.DistinctBy(static gift => gift.ItemType).Count());
        Give(gifts);
        CompareWithServer();

        static IEnumerable<BoxData> FindGifts(object record) => record switch
        {
            RewardCommon reward => BoxData.GetConvertRewardDataToBoxData(reward),
            string or null => [],
            IDictionary map => map.Values.Cast<object>().SelectMany(FindGifts),
            IEnumerable rows => rows.Cast<object>().SelectMany(FindGifts),
            _ when record.GetType().IsPrimitive || record is Enum or DateTime => [],
            _ => record.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance).SelectMany(field =>
                field.Name.EndsWith("item_package") && !field.Name.StartsWith("consume") ? ReadPackage((string)field.GetValue(record))
                    : FindGifts(field.GetValue(record))),
        };
    }

    [Fact]
    public void EachExchangeOfferTakesItsPriceAndGivesItsItems()
    {
        const ushort Limited = (ushort)JewelShopType.Limited;
        SignUp("Hana");
        Come(TimeSpan.Zero);
        var offers = tables.Exchanges.Select(static row => new JewelShopListData(row))
            .Concat(tables.LimitedExchanges.Select(static row => new JewelShopListData(row) { shop_type = Limited }));
        foreach (var offer in offers.OrderBy(static offer => offer.ed_date).ToList())
        {
            GoTo(offer.op_date);
            var price = ReadPackage(offer.consume_item_package);
            var before = Purse();
            Give(price);
            MustAnswer(heard =>
            {
                if (offer.shop_type == Limited) nm.JewelShopLimited(offer.jewel_shop_id, 1, heard);
                else nm.JewelShop(offer.jewel_shop_id, 1, heard);
            });
            Assert.Empty(Compare(before)); // the game has already subtracted the price
            Assert.Equal(Sum(ReadPackage(offer.get_item_package)), Sum(OpenGifts()));
        }
        CompareWithServer();
    }

    [Fact]
    public void EachLoginBonusGivesTheItemsInItsTable()
    {
        SignUp("Hana");
        MustAnswer(nm.Date);
        foreach (var _ in tables.LoginLetters) ComeAfter(1);
        var gifts = OpenGifts();
        foreach (var day in tables.LoginRows) See("login_row", day.login_count, day.item_package);
        foreach (var day in tables.LoginLetters) See("login_letter", day.login_count, day.item_package);
        foreach (var day in tables.LoginDays)
        {
            MustAnswer(heard => nm.ModLoginCount((uint)day.login_count - 1, 1, heard));
            ComeAfter(1);
        }
        foreach (var away in tables.LoginComebacks) ComeAfter(away.login_count + 1);
        gifts = OpenGifts();
        foreach (var day in tables.LoginDays) See("login_total", day.login_count, day.item_package);
        See("common_name_551", 0, [.. tables.LoginComebacks.Select(static away => away.item_package)]);
        CompareWithServer();

        foreach (var feast in tables.LoginFeasts.OrderBy(static feast => feast.op_date).ToList())
        {
            Clock.Ahead += feast.op_date.AddDays(40) - Clock.Now;
            MustAnswer(nm.Date); // a temporarily wrong clock must not remove a festival
            Clock.Ahead += feast.op_date - Clock.Now;
            for (int visit = 0; visit < 2; visit++) // the gift is announced until the new day has begun for the player
            {
                MustAnswer(nm.Auth);
                Assert.Equal(Sum(ReadPackage(feast.item_package)), Sum(ed.userInfo.authData.present_info.Single().event_info.Values.Select(static line => new BoxData(line))));
            }
            MustAnswer(nm.Date);
            ComeAfter(1);
            gifts = OpenGifts();
            See($"login_feast_{feast.loginbonus_total_id}", 0, feast.item_package);
            MustAnswer(nm.Auth);
            Assert.Empty(ed.userInfo.authData.present_info);
        }

        static void ComeAfter(int days)
        {
            Clock.Ahead += TimeSpan.FromDays(days);
            MustAnswer(nm.Date);
            MustAnswer(nm.Player); // the lottery was drawn meanwhile
        }

        void See(string text, long day, params string[] packages) =>
            Assert.Equal(Sum(packages.SelectMany(ReadPackage)), Sum(gifts.Where(gift => gift.message_title == tables.Text(English, text, day))));
    }

    [Fact]
    public void EachMissionTaskPaysItsRewardOnce()
    {
        SignUp("Hana");
        Come(TimeSpan.Zero);
        ClearMissions();
        OpenGifts();
        MustAnswer(nm.AchievementList);
        var tasks = ed.GetUnreceivedAchievements(static _ => true);
        Assert.True(tasks.Count > 12, $"{tasks.Count}");
        for (int i = 0; i < 2; i++) MustAnswer(heard => nm.AchievementGet(ExternalData.ConvertAchievementKeyListToDictionary(tasks), heard));
        Assert.Equal(Sum(tasks.SelectMany(static task => BoxData.GetConvertRewardDataToBoxData(ed.GetAchievementsData(task).rewardData))), Sum(OpenGifts()));
    }

    [Fact]
    public void LastMissionOfAGroupPaysItsJewelsOnce()
    {
        SignUp("Hana");
        var group = tables.JewelGroups[0];
        uint last = ed.missionId = uint.Parse(group.missionIdList[^1]);
        MustAnswer(heard => nm.ModMission(new(group.missionIdList.SkipLast(1).Select(static id =>
            KeyValuePair.Create(id, new Net.MissionData { mission_id = uint.Parse(id), clear_flag = 1 }))), heard));
        MustAnswer(static heard => nm.ModStamina(99, heard));
        uint jewels = Status.stone_free;
        Assert.Equal([(uint)group.reward], Win());
        Assert.True(Status.stone_free >= jewels + group.reward); // the lucky box may hold more
        Assert.Empty(Win());

        IEnumerable<uint> Win()
        {
            MustAnswer(heard => nm.StartSolo(last, [], 0, 0, 0, 0, 0, 0, 0, heard));
            MustAnswer(static heard => nm.ResultSolo(ed.userInfo.hash, [], 0, [], [], heard));
            return nm.resultSoloData.stage_event_info.Values.Select(static line => line.num);
        }
    }

    /// <summary>Rewards of a panel that opens only after another one can't be collected yet.</summary>
    [Fact]
    public void BadgeCountsOnlyRewardsOfOpenPanels()
    {
        SignUp("Hana");
        Come(TimeSpan.Zero);
        Assert.Equal((0u, 0u), Clear(100203));
        var (told, counted) = Clear(100103);
        Assert.True(told == counted && told > 2, $"{told} {counted}");

        static (uint, uint) Clear(uint mission)
        {
            MustAnswer(heard => nm.ModMission(new() { [$"{mission}"] = new() { mission_id = mission, clear_flag = 1 } }, heard));
            MustAnswer(nm.AchievementList);
            return (nm.panel_badge_count, UIManager.CountRewards(isPanel: true));
        }
    }

    private static void ClearMissions() => MustAnswer(static heard => nm.ModMission(new(ed.missionInfoList.Keys.Select(static id =>
        KeyValuePair.Create($"{id}", new Net.MissionData { mission_id = id, clear_flag = 1 }))), heard));

    [Fact]
    public void EachMissionCampaignAppliesItsFactor()
    {
        SignUp("Hana");
        ClearMissions();
        var campaigns = tables.MissionCampaigns.Select(static row => (kind: (MissionCampaignType)row.camp_mission_type, row.correction,
                stage: int.Parse(row.mission_stage_id_list.Split(',')[0]), row.op_date, row.ed_date))
            .Concat(tables.KindCampaigns.Select(static row => (kind: (MissionCampaignType)row.camp_mission_type, row.correction,
                stage: ed.stageInfo.stages.SelectMany(static list => list.stageList)
                    .First(stage => row.subcategory_list.Split(',').Contains($"{stage.subCategory}")).id, row.op_date, row.ed_date)));
        foreach (var campaign in campaigns.OrderBy(static campaign => campaign.ed_date).ToList())
        {
            GoTo(campaign.op_date);
            MustAnswer(static heard => nm.ModStamina(99, heard));
            MustAnswer(static heard => nm.ModPlayerRank(1, heard));
            MustAnswer(nm.SupportList);
            uint id = ed.missionId = ed.GetStageData(campaign.stage).missionList[^1];
            var (mission, leader, helper) = (ed.GetMissionInfo(id), ed.getCurrentTeamCharaDatas[0], nm.supportListData.support_list.Values.First());
            var (stamina, coins, points, learnt) = (Status.stamina, Status.coin, Status.friend_point, Learnt(leader));
            MustAnswer(heard => nm.StartSolo(id, [], helper.player_id, helper.chara_id, 1, 1, 0, 1, 0, heard));
            stamina -= Status.stamina;
            int cards = ed.missionDrops[^1].ids.Length;
            var began = Clock.Ahead;
            Clock.Ahead += TimeSpan.FromDays(3); // the campaign still counts if it ends during the mission
            MustAnswer(heard => nm.ResultSolo(ed.userInfo.hash, [], uint.MaxValue, [], [], heard));
            Clock.Ahead = began;
            if (campaign.kind == MissionCampaignType.DropCampaign)
            {
                Assert.NotEqual(0, cards); // at double chance, a boss always drops a card
                continue;
            }
            var (found, plain) = campaign.kind switch
            {
                MissionCampaignType.StaminaHalfCampaign => (stamina, mission.stamina),
                MissionCampaignType.ExpCampaign => (Status.player_exp, mission.exp),
                MissionCampaignType.CoinCampaign => (Status.coin - coins, mission.maxCoin),
                MissionCampaignType.FriendPointCampaign => (Status.friend_point - points, (int)helper.add_friend_point),
                MissionCampaignType.CharaExpCampaign => (Learnt(ed.getCurrentTeamCharaDatas[0]) - learnt, mission.charaExp),
                _ => (nm.resultSoloData.mission_bonus_event_info.Values.Single().num - 2, mission.gemRare), // and two were picked up in the battle
            };
            Assert.Equal((campaign.kind, (uint)(plain * campaign.correction / 1000f)), (campaign.kind, found));
        }

        static uint Learnt(CharaData scout) => scout.chara_exp + (uint)Enumerable.Range(1, (int)scout.chara_level - 1)
            .Sum(level => ed.GetUnit(scout.chara_id, BattleMode.Normal).GetExp((uint)level));
    }

    [Fact]
    public void EachLeagueTitlePaysItsRewardsAtMonthEnd()
    {
        SignUp("Hana");
        Come(TimeSpan.Zero);
        uint cycle = (uint)Clock.Now.Month;
        MustAnswer(heard => nm.ModRtPvP2(cycle, 1, 0, 0, 1, 0, uint.MaxValue, 0, 0, 0, heard));
        Clock.Ahead += new DateTime(Clock.Now.Year, Clock.Now.Month, 1).AddMonths(1) - Clock.Now;
        MustAnswer(nm.RtPvP2CheckTitleReward);
        var gifts = OpenGifts();
        foreach (var title in tables.LeagueTitleRewards(cycle))
            Assert.Equal(Sum(title.rewards.SelectMany(BoxData.GetConvertRewardDataToBoxData)),
                Sum(gifts.Where(gift => gift.message_title == tables.Text(English, "league_title_gift", tables.Text(English, $"title_{title.titleId}")))));
        CompareWithServer();
    }

    /// <summary>Reaches each floor with the few points for a defeat.</summary>
    [Fact]
    public void EachArenaFloorPaysItsRewardOnce()
    {
        SignUp("Hana");
        Load("arenadatabin/arenalist.bytes", ed.SetPvPListData);
        Load("arenadatabin/arenaphantomdata.bytes", ed.SetPvPPhantomData);
        Come(TimeSpan.Zero);
        MustAnswer(nm.PvPTop);
        MustAnswer(nm.OpponentList);
        ed.PvPOopponentData = ed.getOpponentDatas[0];
        var arena = tables.Arenas.Find(static arena => arena.arenaData.PvPId == ed.getOpenPvPId);
        foreach (var (battle, reward) in arena.arenaFloorRewards.Index())
        {
            if (battle % PVP_STAMINA_MAX == 0) MustAnswer(static heard => nm.ModPvPEnergy(PVP_STAMINA_MAX, heard));
            long needed = arena.arenaPoints.Find(point => point.floor == reward.floor - 1).apt;
            MustAnswer(heard => nm.ModPvPPoint(ed.getOpenPvPId, (uint)Math.Max(0, needed - 1), heard));
            MustAnswer(heard => nm.PvPStart(ed.getOpenPvPId, ed.PvPOopponentData.player_id, [], heard));
            MustAnswer(heard => nm.Result(ed.userInfo.hash, (uint)PvPResultType.Lose, 0, 0, 1, heard));
        }
        var gifts = OpenGifts();
        foreach (var reward in arena.arenaFloorRewards)
            Assert.Equal(Sum(BoxData.GetConvertRewardDataToBoxData(reward)),
                Sum(gifts.Where(gift => gift.message_title == tables.Text(English, "arena_floor_gift", reward.floor))));
        CompareWithServer();
    }

    [Fact]
    public void MissionTasksLinkToThePageThatListsTheMission()
    {
        foreach (var task in tables.Achievements.Where(static task => task.value2 != 0))
        {
            var way = TransitParam.GetSceneJumpParam(tables.AchievementOpenings.Find(open => open.achievement_id == task.id).scene);
            var kind = StageKind.ListedOn((TransitMode)way.to);
            var stage = tables.Stages.stages[(int)kind.category].stageList.Find(stage => stage.id == task.value2 || stage.missionList.Contains((uint)task.value2));
            Assert.True(stage != null && way.data == stage.id && (way.mode == task.value2 || stage.id == task.value2), $"{task.id}");
        }
    }

    [Fact]
    public void PlayerRecordStoresWhetherGiftsWereReceivedOrExpired()
    {
        SignUp("Hana");
        MustAnswer(static heard => nm.AddBox(new() { ["1"] = new() { type = (uint)PresentItemType.Coin, num = 7 },
            ["2"] = new() { type = (uint)PresentItemType.Gem_Limited, id = 1, num = 9 }, ["3"] = new() { type = (uint)PresentItemType.Jewel, num = 1 } }, heard));
        Clock.Ahead += TimeSpan.FromDays(30);
        MustAnswer(static heard => nm.BoxGet([1, 2], heard));
        server.Dispose();
        using (var store = new PlayerStore(folder))
            Assert.Equal([("Coin", 7, true, false), ("Gem_Limited", 9, false, true), ("Jewel", 1, false, false)], store.FindByDevice(ed.userInfo.ckey).gifts
                .Select(static gift => (gift.kind, (int)gift.num, gift.received > gift.came, gift.expired > gift.came)));
        Start();
    }

    [Fact]
    public void BoxWithManyGiftsIsEmptiedQuickly()
    {
        const int Many = 100_000;
        ulong[] box;
        Join("Hana", "hers");
        server.Dispose();
        using (var store = new PlayerStore(folder))
        {
            using var change = store.Begin();
            var hana = store.FindByDevice("hers");
            hana.presents.Clear();
            for (int i = 0; i < Many; i++) hana.Give([new(PresentItemType.Coin, 1)], new("lottery_gift"));
            store.Save([hana], "", "", 0, "");
            change.Commit();
            box = [.. hana.presents.Values.Select(static present => present.box_no)];
        }
        Start();
        string session = Send(new NetworkManager.AuthRequestBodyData(), "hers").ssid;
        var before = Environment.CpuUsage.TotalTime; // processor time, as other programs may be busy
        Assert.Equal(box, Send(new NetworkManager.GetRequestBodyData { box_no_list = [.. box, box[0]] }, "hers", session).get_box_no_list);
        Assert.InRange(Environment.CpuUsage.TotalTime - before, TimeSpan.Zero, TimeSpan.FromSeconds(10));
    }
}
