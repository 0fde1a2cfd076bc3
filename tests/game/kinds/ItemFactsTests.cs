using Net;
using Server;
using static GameConfig;

namespace Tests.Kinds;

/// <summary>What client and server know about each kind of item, as items.txt has it. When that is meant to change, LP_WRITE_KINDS=1 writes it anew.</summary>
public sealed class ItemFactsTests : WorldTest
{
    private static readonly PresentItemType[] Kinds = [.. Enum.GetValues<PresentItemType>(), (PresentItemType)99];

    private static ExternalData ed => ExternalData.instance;

    [Fact]
    public void ItemsAreAsTheyWere()
    {
        ResourceManager.instance.getLanguageString = new();
        ResourceManager.instance.gashaTicketList.tables.Add(new GashaTicketData(5) { iconId = 12, nameLangId = "ticket" });
        ResourceManager.instance.gemLimitedList.tables.Add(new GemLimitedData(5) { iconId = 7 });
        ed.lotteryTicketDataList.Add(new LotteryTicketData(5) { iconName = 34, nameLangId = "lottery" });
        NetworkManager.instance.startUpData = new() { friend_point_max_cap = 500, g_ticket_max_cap = 600 };
        ed.userInfo.playerData = NewRecord();
        ed.userInfo.boxListData = new() { u_box = new() };

        var facts = new FactFile("items.txt");
        foreach (var kind in Kinds)
        {
            var line = new EventInfoData { type = (uint)kind, num = 3, chara_id = 5, g_ticket_id = 5, id = 5, chara_level = 2 };
            var item = new BoxData(line);
            facts.Note(kind, "sprites", $"{GetPresentItemIconName(kind, 5)} {GetPointItemIconName(kind, 5)}");
            facts.Note(kind, "names", $"{ed.GetItemLanguage((uint)kind, 0)} {ed.GetItemLanguage((uint)kind, 5)} {ed.GetItemLanguage(item)}");
            facts.Note(kind, "valid", ExternalData.IsValidPresentItemType((uint)kind));
            facts.Note(kind, "id", $"{item.SeqId} {new ItemPackageData { type = (uint)kind, g_ticket_id = 6, id = 7, chara_id = [8] }.SeqId}");
            facts.Note(kind, "purse", $"{ed.getPlayerConsumePointUnlimit(kind, 5)} {ed.getPlayerConsumePointMaxCap(kind, 5)}");
            NoteReward(facts, kind, line);
            NoteServer(facts, kind, item);
        }
        NoteOrders(facts);
        facts.Compare();
    }

    private static NetworkManager.ResPlayer NewRecord() => new()
    {
        u_status = new()
        {
            stone_free = 99_999_000, stone_purchase = 2_000, coin = 100_000_001, friend_point = 503, jewel_normal = 100_000_004, jewel_rare = 105, jewel_special = 106,
            battle_skip_bill = 107, chara_list_max = 1,
        },
        u_g_ticket = new() { ["5"] = new() { g_ticket_id = 5, g_ticket_num = 608 } },
        u_jewel_limited = new() { ["5"] = new() { jewel_limited_id = 5, num = 109, total_num = 200 } },
        u_lottery = new(), u_chara = new(), u_chara_material = new(), u_chara_book = new(),
    };

    private static void NoteReward(FactFile facts, PresentItemType kind, EventInfoData line)
    {
        var reward = new RTPvPChampReward { itemType = (uint)kind };
        reward.AddInfoData(line);
        facts.Note(kind, "reward", Differences(reward));
        facts.Note(kind, "stands", $"{reward.isSetParam()} {reward.GetItemTypeItemCount()} {string.Join('+', Kinds.Where(new DadododAchievementsData { rewardData = new(line) }.isPickUpType))}");
        facts.Note(kind, "lists", $"{Lines(reward)} {Boxes(reward)} {Told(new SubMissionReward(line).GetConvertRewardItem())}");
        reward.AddInfoData(line);
        facts.Note(kind, "twice", Differences(reward));
        line.id = line.g_ticket_id = 6;
        reward.AddInfoData(line);
        facts.Note(kind, "other", Differences(reward));
        line.id = line.g_ticket_id = line.chara_id = 0;
        var nameless = new SubMissionReward(line);
        facts.Note(kind, "nameless", $"{nameless.isSetParam()} {Lines(nameless)} {Boxes(nameless)}");
        (line.id, line.g_ticket_id, line.chara_id, line.num) = (5, 5, 5, 0);
        var none = new SubMissionReward(line);
        facts.Note(kind, "none", $"{none.isSetParam()} {Lines(none)} {Boxes(none)}");
    }

    private static string Differences(RewardCommon reward)
    {
        var (given, empty) = (Json.Write(reward).Split(','), Json.Write(new RTPvPChampReward { itemType = ((RTPvPChampReward)reward).itemType }).Split(','));
        return string.Join(',', given.Where((part, place) => part != empty[place]));
    }

    private static string Lines(RewardCommon reward) => $"[{string.Join(' ', reward.GetRewardItemTypes().Select(static line => $"{line.itemType}:{line.value}x{line.num}"))}]";
    private static string Boxes(RewardCommon reward) => $"[{string.Join(' ', BoxData.GetConvertRewardDataToBoxData(reward).Select(Told))}]";
    private static string Told(BoxData item) => $"{item.type}:{item.chara_id},{item.g_ticket_id},{item.id}x{item.num}";

    private static void NoteServer(FactFile facts, PresentItemType kind, BoxData item)
    {
        var tables = new Tables(Folders.content);
        tables.Parameters.maxGem = tables.Parameters.maxFriendPoint = tables.Parameters.maxGashaTicket = tables.Parameters.maxMoney = tables.Parameters.maxJewel = tables.Parameters.battleSkipBillLimit = 10;
        (tables.Parameters.maxMoney, tables.Parameters.maxJewel, tables.Parameters.maxGem) = (11, 13, 12);
        item.chara_id = Tutorial_Kestro3;
        var player = new Player { record = NewRecord() };
        (player.record.u_status, player.record.u_g_ticket, player.record.u_jewel_limited) = (new() { chara_list_max = 4 }, new(), new());
        var gains = new Gains(player, tables);
        bool isFit = gains.Fits(item);
        gains.Add([item]);
        facts.Note(kind, "server", $"{isFit} {Stripped(player.record)} moves={player.jewelMoves.Count}");
        item.num = 10;
        isFit = gains.Fits(item);
        gains.Add([item]);
        facts.Note(kind, "full", $"{isFit} {Stripped(player.record)}");
        facts.Note(kind, "pays", $"{player.Pay(kind, 5, 9)} {player.Pay(kind, 6, 1)} {player.Pay(kind, 5, 9)} {Stripped(player.record)} moves={player.jewelMoves.Count}");
    }

    private static string Stripped(NetworkManager.ResPlayer record) =>
        string.Join(',', string.Join(' ', new object[] { record.u_status, record.u_g_ticket, record.u_jewel_limited, record.u_lottery, record.u_chara.Count, record.u_chara_material }.Select(Json.Write)).Replace("\"", "").Split(',', '{', '}').Where(static part => part != "" && !part.EndsWith(":0")));

    /// <summary>What is found is taken out, until nothing is left.</summary>
    private static string OneByOne(List<EventInfoData> lines, Func<DadododAchievementsReward, string> find)
    {
        List<string> found = [];
        var left = lines.ToList();
        while (found.Count < lines.Count)
        {
            var reward = new DadododAchievementsReward();
            left.ForEach(reward.AddInfoData);
            found.Add(find(reward));
            left.RemoveAll(line => $"{line.type}" == found[^1]);
        }
        return string.Join(' ', found);
    }

    private static void NoteOrders(FactFile facts)
    {
        var lines = Kinds.Select(static kind => new EventInfoData { type = (uint)kind, num = 3, chara_id = 5, g_ticket_id = 5, id = 5 }).ToList();
        var all = new SubMissionReward();
        lines.ForEach(all.AddInfoData);
        facts.Note("all", "lines", Lines(all));
        facts.Note("all", "boxes", Boxes(all));
        facts.Note("all", "tower", string.Join(' ', TowerRewardItem.ItemsOf(new(default, "", all)).Select(static item => item.type)));
        var sum = new ExternalData.ReceiveRewardData();
        var achieved = new DadododAchievementsReward();
        lines.ForEach(achieved.AddInfoData);
        sum.AddReward(achieved);
        sum.AddReward(achieved);
        facts.Note("all", "message", sum.GetMessage().Replace("\n", "/"));
        facts.Note("all", "first", OneByOne(lines, static left => $"{new SubMissionReward(left).GetConvertRewardItem().type}"));
        facts.Note("all", "picked", OneByOne(lines, static left =>
        {
            var achievement = new DadododAchievementsData { rewardData = left };
            string picked = $"{achievement.ChackPickUpType()}";
            Assert.Equal(picked, $"{BoxData.FindPickUp(achievement)?.type ?? 0}");
            return picked;
        }));

        uint number = 0;
        foreach (uint num in new uint[] { 1, 600_000_000, 1 })
            foreach (var kind in Kinds) ed.userInfo.boxListData.u_box[$"{++number}"] = new() { box_no = number, type = (uint)kind, num = num, chara_id = 5, g_ticket_id = 4, id = 4 };
        ed.userInfo.playerData.u_status = new();
        var taken = ed.getAllPresentBoxList;
        facts.Note("presents", "taken", string.Join(' ', taken.getList));
        facts.Note("presents", "told", ed.GetAllPresentBoxListMessage(taken, null).Replace("\n", "/"));
    }
}
