using Net;
using static GameConfig;

namespace Server;

/// <summary>His box of gifts, and what became of those that came last.</summary>
internal sealed partial class Player
{
    private const int MostTraces = 100;

    public ulong lastPresent;
    public OrderedDictionary<string, BoxData> presents = new();
    public List<GiftTrace> gifts = [];

    /// <summary>Changes with every change of the box.</summary>
    public string BoxHash => $"{lastPresent}-{presents.Count}";

    /// <summary>The only way into the box. Answers the lines that a result shows: one for all that is the same, except scouts.</summary>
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

    /// <summary>What he has no room for. All of a kind lies in one gift, as long as an empty purse could take it.</summary>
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

    /// <summary>Out of the box go those that he has received now, and those that ran out there.</summary>
    public void TakeOut(HashSet<ulong> received, HashSet<ulong> expired)
    {
        // Taken out one by one, each would move all that follow.
        presents = new(presents.Where(entry => !received.Contains(entry.Value.box_no) && !expired.Contains(entry.Value.box_no)));
        foreach (var gift in gifts)
            if (received.Contains(gift.number)) gift.received = Clock.Now;
            else if (expired.Contains(gift.number)) gift.expired = Clock.Now;
    }
}

/// <summary>A gift's way: neither received nor expired, it still lies in the box.</summary>
internal sealed class GiftTrace
{
    public ulong number;
    /// <summary>A <see cref="Note"/>.</summary>
    public string from = "";
    /// <summary>A <see cref="PresentItemType"/>, and which one of that kind.</summary>
    public string kind = "";
    public uint id, num;
    public DateTime came;
    public DateTime? received, expired;
}
