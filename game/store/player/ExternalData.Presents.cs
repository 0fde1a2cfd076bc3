using System.Text;
using Net;
using static GameConfig;

/// <summary>The gift box, and the limits for receiving gifts.</summary>
public partial class ExternalData
{
    /// <summary>The gifts in the box, the one that is being received, and those that were received together.</summary>
    public List<BoxData> getPresentList = [];
    public BoxData getPresentBoxData;
    public GetAllPresentBoxData allPresentBoxListData;

    private OrderedDictionary<string, BoxData> box => userInfo.boxListData?.u_box;

    public uint getPresentBoxCount => NetworkManager.isInstance ? nm.box_count : 0;

    public BoxData[] GetPresent(ulong[] numbers) =>
        numbers is not { Length: > 0 } || box == null ? null : box.Values.Where(present => numbers.Contains(present.box_no)).ToArray();

    public void RemovePresent(ulong[] numbers)
    {
        foreach (ulong number in numbers ?? []) box?.Remove($"{number}");
    }

    // ---- whether a gift can be received, in addition to others --------------------------------------------------

    public bool isGetPresentFriendPoint(BoxData present, uint friendPoints) =>
        present.type != (uint)PresentItemType.FriendPoint || (ulong)friendPoints + present.num <= getFriendPointLimit;

    public bool isGetGem(BoxData present, uint sum) => (ulong)sum + getPlayerConsumePointUnlimit((PresentItemType)present.type, 0) + present.num <= MostPoints;

    public bool isGetGemLimited(BoxData present, uint sum) => (ulong)sum + getPlayerGemLimited(present.id) + present.num <= MostPoints;

    public bool isGetPresentGashaTicket(BoxData present, uint tickets) =>
        (ulong)tickets + GetGashaTicketPossess(present.g_ticket_id) + present.num <= getGashaTicketLimit;

    public bool isGetPresentBattleSkipBill(BoxData present, uint sum) => (long)sum + getBattleSkipBill + present.num <= playerParamInfo.battleSkipBillLimit;

    /// <summary>
    /// Whether the player has room for a gift. Tokens are checked together with all earlier gifts of their kind, other items only with those that are
    /// received.
    /// </summary>
    public bool Fits(BoxData present, uint offered = 0, uint taken = 0) => present.ItemType switch
    {
        PresentItemType.Gem_Limited => isGetGemLimited(present, offered),
        PresentItemType.FriendPoint => isGetPresentFriendPoint(present, getFriendPoint + taken),
        PresentItemType.GashaTicket => isGetPresentGashaTicket(present, taken),
        PresentItemType.BattleSkipBill => isGetPresentBattleSkipBill(present, taken),
        PresentItemType.Jewel or PresentItemType.Coin => true, // the server checks their limits
        var type => ItemKind.Of(type).purse == null || isGetGem(present, offered),
    };

    // ---- receiving all gifts ------------------------------------------------------------------------------------

    /// <summary>The gifts that are received together, with the sum of each kind, and the messages about the others.</summary>
    public class GetAllPresentBoxData
    {
        public OrderedDictionary<uint, uint> items = new(), charas = new(), gems = new(), tickets = new(), lotteries = new();
        public List<ulong> getList = [];
        public StringBuilder error = new();

        /// <summary>Each kind with its sum.</summary>
        public IEnumerable<BoxData> gifts => items.Select(static kind => new BoxData((PresentItemType)kind.Key, kind.Value))
            .Concat(gems.Select(static kind => new BoxData(PresentItemType.Gem_Limited, kind.Value, kind.Key)))
            .Concat(charas.Select(static kind => new BoxData { type = (uint)PresentItemType.Charactor, chara_id = kind.Key, num = kind.Value }))
            .Concat(tickets.Select(static kind => new BoxData(PresentItemType.GashaTicket, kind.Value, kind.Key)))
            .Concat(lotteries.Select(static kind => new BoxData(PresentItemType.LotteryTicket, kind.Value, kind.Key))).Where(static gift => gift.num != 0);

        /// <summary>The text of the window that is shown afterwards. Creating it removes gifts from the box that have expired meanwhile.</summary>
        public string message => instance.GetAllPresentBoxListMessage(this, nm.GetBoxExpired());
    }

    /// <summary>The gifts that can be received at once, in the order of the box.</summary>
    public GetAllPresentBoxData getAllPresentBoxList
    {
        get
        {
            var all = new GetAllPresentBoxData();
            var offered = new OrderedDictionary<(PresentItemType type, uint id), (uint all, uint taken)>();
            foreach (var present in Lines(box))
            {
                if (all.getList.Count == PRESENT_GET_MAX_COUNT) break;
                if (all.getList.Contains(present.box_no)) continue;
                var kind = (type: (PresentItemType)present.type, id: present.SeqId);
                var (sum, taken) = offered.GetValueOrDefault(kind);
                bool isTaken = Fits(present, sum, taken);
                offered[kind] = (sum + present.num, isTaken ? taken + present.num : taken);
                if (!isTaken) continue;
                var (total, key) = TotalOf(all, present);
                total[key] = total.GetValueOrDefault(key) + present.num;
                all.getList.Add(present.box_no);
            }
            foreach (var ((type, id), (sum, taken)) in offered.OrderBy(static kind =>
                Array.FindIndex(TellingOrder, together => together.Contains(kind.Key.type))))
            {
                if (sum == taken) continue;
                if (taken > 0) SetPresentStringLimit(all.error, type, id);
                else SetPresentStringNotReceive(all.error, type, id);
            }
            return all;
        }
    }

    /// <summary>Subtracts the gifts that the server has left in the box. It does so with jewels and coins, whose limits only the server checks.</summary>
    public void SetPresentsLeft(GetAllPresentBoxData all, BoxData[] left)
    {
        var text = new StringBuilder();
        foreach (var kind in left.GroupBy(static present => (type: present.ItemType, id: present.SeqId)))
        {
            foreach (var present in kind)
            {
                var (total, key) = TotalOf(all, present);
                if ((total[key] = Rest(total[key], present.num)) == 0) total.Remove(key);
            }
            var (rest, last) = TotalOf(all, kind.Last());
            if (rest.ContainsKey(last)) SetPresentStringLimit(text, kind.Key.type, kind.Key.id);
            else SetPresentStringNotReceive(text, kind.Key.type, kind.Key.id);
        }
        all.error.Insert(0, text);
    }

    public string GetAllPresentBoxListMessage(GetAllPresentBoxData all, ulong[] expired)
    {
        if (GetPresent(expired) is { } lost)
        {
            foreach (var present in lost)
            {
                var (total, key) = TotalOf(all, present);
                if (total.TryGetValue(key, out uint sum)) total[key] = Rest(sum, present.num);
            }
            all.error.Append(GetItemExpireLanguage(lost)).Append('\n');
        }
        if (expired is { Length: > 0 }) nm.ClearBoxExpired();
        var text = new StringBuilder();
        foreach (var gift in all.gifts) text.Append(GetNameAndNumber(GetItemLanguage(gift), gift.num)).Append('\n');
        return text.Append(all.error).Append('\n').ToString();
    }

    /// <summary>Adds the message that only some gifts of a kind could be received.</summary>
    public void SetPresentStringLimit(StringBuilder text, PresentItemType itemType, uint internalId) =>
        Tell(text, itemType, internalId, "system_274", "system_275");

    public void SetPresentStringNotReceive(StringBuilder text, PresentItemType itemType, uint internalId) =>
        Tell(text, itemType, internalId, "system_276", "system_277");

    /// <summary>The order of the messages, which come after those about jewels and coins. Kinds in the same group are listed in the order of the box.</summary>
    private static readonly PresentItemType[][] TellingOrder =
    [
        [PresentItemType.FriendPoint], [PresentItemType.Gem, PresentItemType.Gem_Rare, PresentItemType.Gem_Special], [PresentItemType.Gem_Limited],
        [PresentItemType.GashaTicket], [PresentItemType.BattleSkipBill],
    ];

    private void Tell(StringBuilder text, PresentItemType itemType, uint internalId, params string[] sentences)
    {
        string name = GetItemLanguage((uint)itemType, internalId);
        text.Append('\n');
        foreach (string sentence in sentences) text.AppendFormat(GetLanguageData(sentence), name).Append('\n');
    }

    private static (OrderedDictionary<uint, uint> total, uint key) TotalOf(GetAllPresentBoxData all, BoxData present) => (PresentItemType)present.type switch
    {
        PresentItemType.Charactor => (all.charas, present.chara_id),
        PresentItemType.GashaTicket => (all.tickets, present.g_ticket_id),
        PresentItemType.Gem_Limited => (all.gems, present.id),
        PresentItemType.LotteryTicket => (all.lotteries, present.id),
        _ => (all.items, present.type),
    };
}
