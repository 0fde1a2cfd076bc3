using Net;
using static GameConfig;

namespace Server;

/// <summary>The player's gift box, and what happened to the latest gifts.</summary>
internal sealed partial class Player
{
    private const int MostTraces = 100;

    public ulong lastPresent;
    public OrderedDictionary<string, BoxData> presents = new();
    public List<GiftTrace> gifts = [];

    /// <summary>Changes whenever the box changes.</summary>
    public string BoxHash => $"{lastPresent}-{presents.Count}";

    /// <summary>
    /// Puts gifts into the box. Every gift has to go through this method. Returns the lines that a result page shows: one for all equal items, but one for each
    /// unit.
    /// </summary>
    public OrderedDictionary<string, EventInfoData> Give(IEnumerable<BoxData> items, Note from)
    {
        var lines = new OrderedDictionary<string, EventInfoData>();
        foreach (var same in items.GroupBy(static item => item.ItemType == PresentItemType.Charactor ? item : (object)(item.type, item.SeqId)))
        {
            var present = same.First().Clone();
            (present.box_no, present.in_date, present.message_title) = (++lastPresent, Clock.Now, $"{from}");
            present.num = (uint)same.Sum(static part => part.num);
            presents[$"{present.box_no}"] = present;
            lines[$"{lines.Count + 1}"] = Gains.LineOf(present, (uint)lines.Count + 1);
            gifts.Add(new() { number = present.box_no, from = present.message_title, kind = $"{present.ItemType}", id = present.SeqId, num = present.num, came = present.in_date });
            if (gifts.Count > MostTraces) gifts.RemoveAt(0);
        }
        return lines;
    }

    public OrderedDictionary<string, EventInfoData> Give(RewardCommon reward, Note from) => Give(BoxData.GetConvertRewardDataToBoxData(reward), from);

    public OrderedDictionary<string, EventInfoData> Give(string packages, Note from) =>
        Give(ItemPackageData.ReadAll(packages).SelectMany(BoxData.GetConvertItemPackageDataToBoxData), from);

    /// <summary>
    /// Puts what the player has no room for into the box. Equal items are combined into one gift, if an empty purse could hold all of it.
    /// </summary>
    public void PutAside(BoxData item, uint num, int most)
    {
        var (rest, from) = (item.Clone(), new Note("no_room_gift"));
        rest.num = num;
        if (presents.Values.FirstOrDefault(present => present.message_title == $"{from}" && (present.type, present.SeqId) == (item.type, item.SeqId)
            && present.num + num <= most) is { } before)
        {
            rest.num += before.num;
            presents.Remove($"{before.box_no}");
            gifts.RemoveAll(gift => gift.number == before.box_no);
        }
        Give([rest], from);
    }

    /// <summary>Removes the gifts that the player has just received, and those that have expired in the box.</summary>
    public void TakeOut(HashSet<ulong> received, HashSet<ulong> expired)
    {
        // Builds a new map, since each single removal would move all entries that follow.
        presents = new(presents.Where(entry => !received.Contains(entry.Value.box_no) && !expired.Contains(entry.Value.box_no)));
        foreach (var gift in gifts)
            if (received.Contains(gift.number)) gift.received = Clock.Now;
            else if (expired.Contains(gift.number)) gift.expired = Clock.Now;
    }
}

/// <summary>What happened to a gift. If it was neither received nor has expired, it is still in the box.</summary>
internal sealed class GiftTrace
{
    public ulong number;
    /// <summary>A <see cref="Note"/>.</summary>
    public string from = "";
    /// <summary>The name of a <see cref="PresentItemType"/>. The id says which item of that type it is.</summary>
    public string kind = "";
    public uint id, num;
    public DateTime came;
    public DateTime? received, expired;
}
