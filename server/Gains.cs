using Net;
using static GameConfig;

namespace Server;

/// <summary>Adds what the player gains to the player's record and to the answer. What the player has no room for goes into the gift box.</summary>
internal sealed class Gains(Player player, Tables tables)
{
    private readonly PlayerStatusData status = player.status;

    /// <summary>Everything that has changed, with the new totals.</summary>
    public ItemSaveInfoData Changes { get; } = new()
    {
        u_status = player.status, u_chara = new(), u_chara_material = new(), u_chara_book = new(), u_g_ticket = new(), u_jewel_limited = new(),
        u_lottery = new(),
    };

    /// <summary>Whether the player has room for the whole item. Units always fit, even into a full list, as after a battle.</summary>
    public bool Fits(BoxData item)
    {
        var kind = ItemKind.Of(item.ItemType);
        return kind.most == null || CountOf(kind, item.SeqId) + (long)item.num <= kind.most(tables.Parameters);
    }

    private uint CountOf(ItemKind kind, uint id) => kind.type switch
    {
        PresentItemType.GashaTicket => player.record.u_g_ticket.GetValueOrDefault($"{id}")?.g_ticket_num ?? 0,
        PresentItemType.Gem_Limited => player.record.u_jewel_limited.GetValueOrDefault($"{id}")?.num ?? 0,
        _ => kind.purse(status),
    };

    /// <summary>Adds a reward. Returns the lines that the result page shows.</summary>
    public OrderedDictionary<string, EventInfoData> Add(RewardCommon reward) => Add(BoxData.GetConvertRewardDataToBoxData(reward));

    public OrderedDictionary<string, EventInfoData> Add(IEnumerable<BoxData> items)
    {
        var lines = new OrderedDictionary<string, EventInfoData>();
        foreach (var item in items) lines[$"{lines.Count + 1}"] = Add(item, (uint)lines.Count + 1);
        return lines;
    }

    /// <summary>Returns the item in the form that answers use.</summary>
    public static EventInfoData LineOf(BoxData item, uint place) =>
        new(item) { seq = place, num = item.num, type = item.type, g_ticket_id = item.g_ticket_id, id = item.id };

    private EventInfoData Add(BoxData item, uint place)
    {
        byte isNew = 0;
        var kind = ItemKind.Of(item.ItemType);
        uint jewels = status.stone_free;
        switch (kind.type)
        {
            case PresentItemType.Charactor: isNew = AddUnits(item); break;
            case PresentItemType.GashaTicket:
                var ticket = Changes.u_g_ticket[$"{item.g_ticket_id}"] = Of(player.record.u_g_ticket, item.g_ticket_id);
                ticket.g_ticket_id = item.g_ticket_id;
                Raise(ref ticket.g_ticket_num);
                break;
            case PresentItemType.Gem_Limited:
                var gem = Changes.u_jewel_limited[$"{item.id}"] = Of(player.record.u_jewel_limited, item.id);
                gem.jewel_limited_id = item.id;
                gem.total_num += Raise(ref gem.num);
                break;
            case PresentItemType.LotteryTicket:
                var lottery = Changes.u_lottery[$"{item.id}"] = Of(player.record.u_lottery, item.id);
                (lottery.lottery_id, lottery.count) = (item.id, (ushort)Math.Min(lottery.count + item.num, ushort.MaxValue));
                break;
            default:
                if (kind.purse != null) Raise(ref kind.purse(status));
                break;
        }
        player.NoteJewels((long)status.stone_free - jewels);
        var line = LineOf(item, place);
        line.new_flag = isNew;
        return line;

        uint Raise(ref uint total)
        {
            int most = kind.most(tables.Parameters);
            uint taken = (uint)Math.Clamp(most - (long)total, 0, item.num);
            total += taken;
            if (taken < item.num) player.PutAside(item, item.num - taken, most);
            return taken;
        }
    }

    /// <summary>Removes units: the player's own ones one by one, and those that are only counted from the stock.</summary>
    public void Spend(IEnumerable<(CharaData? own, uint id, uint num)> spent)
    {
        foreach (var (own, id, num) in spent)
        {
            if (own != null)
            {
                player.record.u_chara.Remove($"{own.chara_no}");
                Changes.delete_chara_no_list = [.. Changes.delete_chara_no_list ?? [], own.chara_no];
                continue;
            }
            var stock = Changes.u_chara_material[$"{id}"] = player.record.u_chara_material[$"{id}"];
            stock.num -= num;
        }
    }

    /// <summary>Adds battle units one by one, and counts all others. Returns 1 if the player has never owned the unit before.</summary>
    private byte AddUnits(BoxData item)
    {
        var record = player.record;
        bool isNew = player.EnterBook(item.chara_id);
        if (!tables.Unit(item.chara_id).IsBattleUnit())
        {
            var stock = Changes.u_chara_material[$"{item.chara_id}"] = Of(record.u_chara_material, item.chara_id);
            (stock.chara_id, stock.num) = (item.chara_id, stock.num + Math.Max(item.num, 1));
        }
        else
        {
            for (uint i = 0; i < Math.Max(item.num, 1); i++)
            {
                var unit = player.AddUnit(item);
                Changes.u_chara[$"{unit.chara_no}"] = unit;
            }
        }
        Changes.u_chara_book[$"{item.chara_id}"] = record.u_chara_book[$"{item.chara_id}"];
        return (byte)(isNew ? 1 : 0);
    }

    private static T Of<T>(OrderedDictionary<string, T> map, uint id) where T : new()
    {
        if (!map.TryGetValue($"{id}", out var entry)) map[$"{id}"] = entry = new T();
        return entry;
    }
}
