using static NetworkManager;

namespace Server;

/// <summary>Presents and achievements.</summary>
internal sealed partial class Api
{
    private void AddPresents()
    {
        On<BoxListRequestBodyData, ResBoxList>((_, visit) =>
            new ResBoxList { u_box = visit.player.presents, box_hash = BoxHash(visit.player), box_count = (uint)visit.player.presents.Count });
        On<AchievementListRequestBodyData, ResAchievementList>((_, visit) => new ResAchievementList { u_achievement = visit.player.achievements });
        On<GetRequestBodyData, ResGet>(Receive);
    }

    /// <summary>Changes with every change of the box.</summary>
    private static string BoxHash(Player player) => $"{player.lastPresent}-{player.presents.Count}";

    private ResGet Receive(GetRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        var received = new List<ulong>();
        var units = new OrderedDictionary<string, CharaData>();
        foreach (ulong number in request.box_no_list ?? [])
        {
            if (!player.presents.Remove($"{number}", out var present)) continue;
            received.Add(number);
            foreach (var unit in Give(player, present)) units[$"{unit.chara_no}"] = unit;
        }
        return new ResGet
        {
            get_box_no_list = [.. received], box_hash = BoxHash(player), box_count = (uint)player.presents.Count,
            item_save_info = new ItemSaveInfoData { u_status = player.status, u_chara = units, u_chara_book = player.record.u_chara_book },
        };
    }

    /// <summary>Puts an item where it belongs, and answers the scouts that came.</summary>
    private List<CharaData> Give(Player player, BoxData item)
    {
        var status = player.status;
        switch (item.ItemType)
        {
            case GameConfig.PresentItemType.Charactor:
                return Enumerable.Range(0, (int)Math.Max(1, item.num)).Select(_ => player.AddUnit(item.chara_id, Math.Max(1, item.chara_level))).ToList();
            case GameConfig.PresentItemType.Jewel: status.stone_free += item.num; break;
            case GameConfig.PresentItemType.Coin: status.coin = (uint)Math.Min(status.coin + (long)item.num, tables.Parameters.maxMoney); break;
            case GameConfig.PresentItemType.FriendPoint: status.friend_point = (uint)Math.Min(status.friend_point + (long)item.num, tables.Parameters.maxFriendPoint); break;
            case GameConfig.PresentItemType.Gem: status.jewel_normal += item.num; break;
            case GameConfig.PresentItemType.Gem_Rare: status.jewel_rare += item.num; break;
            case GameConfig.PresentItemType.Gem_Special: status.jewel_special += item.num; break;
            case GameConfig.PresentItemType.BattleSkipBill: status.battle_skip_bill += item.num; break;
        }
        return [];
    }
}
