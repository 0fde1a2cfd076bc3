using static GameConfig;

namespace Net;

/// <summary>One entry of the present box.</summary>
public class BoxData : CharaUnitData, IPresentItemData
{
    public ulong box_no;
    public DateTime in_date;
    public string message_title = "", message_detail = "";
    public uint num;
    /// <summary>A <see cref="PresentItemType"/>.</summary>
    public uint type;
    /// <summary>1 marks the featured entry of a package.</summary>
    public byte pflag;
    public uint g_ticket_id;
    /// <summary>The limited gem or lottery ticket.</summary>
    public uint id;
    public ushort sort_no;

    public BoxData() { }

    public BoxData(CharaUnitData unit) : base(unit) { }

    public BoxData(EventInfoData item) : base(item)
    {
        num = item.num;
        type = item.type;
        g_ticket_id = item.g_ticket_id;
        id = item.id;
    }

    private BoxData(PresentItemType type, long num)
    {
        this.type = (uint)type;
        this.num = (uint)num;
    }

    public BoxData(RewardCommon.Unit reward) : base(reward)
    {
        type = (uint)PresentItemType.Charactor;
        num = (uint)reward.unitNum;
    }

    public PresentItemType ItemType => (PresentItemType)type;

    public uint Num => num;

    /// <summary>The id that goes with the type, or 0.</summary>
    public uint SeqId => ItemType switch
    {
        PresentItemType.Charactor => chara_id,
        PresentItemType.GashaTicket => g_ticket_id,
        PresentItemType.Gem_Limited or PresentItemType.LotteryTicket => id,
        _ => 0,
    };

    /// <summary>The entries that a package gives: one for each unit, or one for its items.</summary>
    public static List<BoxData> GetConvertItemPackageDataToBoxData(ItemPackageData package)
    {
        if (package.chara_id.Length > 0) return package.chara_id.Select((_, index) => UnitOf(package, index)).ToList();
        return [new(package.ItemType, package.num)
        {
            pflag = package.pflag, g_ticket_id = package.g_ticket_id, id = package.id, sort_no = package.sort_no,
        }];
    }

    /// <summary>The part of an achievement's reward that lists show; null without any.</summary>
    public static BoxData FindPickUp(DadododAchievementsData achievement)
    {
        var rewards = GetConvertRewardDataToBoxData(achievement.rewardData);
        return rewards.Find(reward => reward.type == achievement.pickUpType) ?? rewards.FirstOrDefault();
    }

    /// <summary>The entries that a reward gives, in the order in which screens list them.</summary>
    public static List<BoxData> GetConvertRewardDataToBoxData(RewardCommon reward)
    {
        var boxes = reward.units.Where(unit => unit.unitId != 0 && unit.unitNum > 0).Select(unit => new BoxData(unit)).ToList();
        Add(PresentItemType.Jewel, reward.jewel);
        Add(PresentItemType.Coin, reward.coin);
        Add(PresentItemType.FriendPoint, reward.fp);
        Add(PresentItemType.Gem, reward.gemNormal);
        Add(PresentItemType.Gem_Rare, reward.gemRare);
        Add(PresentItemType.Gem_Special, reward.gemSpecial);
        if (reward.g_ticket_id != 0 && reward.g_ticket_num != 0)
        {
            boxes.Add(new(PresentItemType.GashaTicket, reward.g_ticket_num) { g_ticket_id = reward.g_ticket_id });
        }
        if (reward.gem_limited_id != 0 && reward.gem_limited_num != 0)
        {
            boxes.Add(new(PresentItemType.Gem_Limited, reward.gem_limited_num) { id = reward.gem_limited_id });
        }
        if (reward.lottery_id != 0 && reward.lottery_num != 0)
        {
            boxes.Add(new(PresentItemType.LotteryTicket, reward.lottery_num) { id = reward.lottery_id });
        }
        Add(PresentItemType.BattleSkipBill, reward.battleSkipBill);
        return boxes;

        void Add(PresentItemType type, int amount)
        {
            if (amount > 0) boxes.Add(new(type, amount));
        }
    }

    private static BoxData UnitOf(ItemPackageData package, int index) => new(package.ItemType, package.num)
    {
        chara_id = package.chara_id[index],
        chara_level = package.chara_level.ElementAtOrDefault(index),
        skill_level = package.skill_level.ElementAtOrDefault(index),
        ability_count = package.ability_count.ElementAtOrDefault(index),
        luck = package.luck.ElementAtOrDefault(index),
        plus_s = package.plus_s.ElementAtOrDefault(index),
        plus_a = package.plus_a.ElementAtOrDefault(index),
        plus_d = package.plus_d.ElementAtOrDefault(index),
        plus_sp = package.plus_sp.ElementAtOrDefault(index),
        exlimit_count = package.exlimit_count.ElementAtOrDefault(index),
        grade = index < package.grade.Length ? package.grade[index] : (ushort)1,
        pflag = package.pflag,
        sort_no = package.sort_no,
    };
}
