using static GameConfig;

namespace Net;

/// <summary>An entry of the gift box.</summary>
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
    /// <summary>The id of the event token or lottery ticket.</summary>
    public uint id;
    public ushort sort_no;

    public BoxData() { }

    public BoxData(CharaUnitData unit) : base(unit) { }

    public BoxData(Unit master) : base(master) { }

    public BoxData(uint chara) : base(chara) { }

    public BoxData(ItemPackageData package) : base(package) { }

    public BoxData(EventInfoData item) : base(item)
    {
        num = item.num;
        type = item.type;
        g_ticket_id = item.g_ticket_id;
        id = item.id;
    }

    public BoxData(PresentItemType type, long num, uint seqId = 0)
    {
        this.type = (uint)type;
        this.num = (uint)num;
        if (type == PresentItemType.GashaTicket) g_ticket_id = seqId;
        else id = seqId;
    }

    public BoxData(RewardCommon.Unit reward) : base(reward)
    {
        type = (uint)PresentItemType.Charactor;
        num = (uint)reward.unitNum;
    }

    public BoxData Clone() => (BoxData)MemberwiseClone();

    public PresentItemType ItemType => (PresentItemType)type;

    public uint Num => num;

    /// <summary>The id for the item's type, or 0 if the type has none.</summary>
    public uint SeqId => ItemType switch
    {
        PresentItemType.Charactor => chara_id,
        PresentItemType.GashaTicket => g_ticket_id,
        _ => ItemKind.Of(ItemType).sort != null ? id : 0,
    };

    /// <summary>Converts a package to entries: one for each unit, or one for its items.</summary>
    public static List<BoxData> GetConvertItemPackageDataToBoxData(ItemPackageData package)
    {
        if (package.chara_id.Length > 0) return package.chara_id.Select((_, index) => UnitOf(package, index)).ToList();
        return [new(package.ItemType, package.num)
        {
            pflag = package.pflag, g_ticket_id = package.g_ticket_id, id = package.id, sort_no = package.sort_no,
        }];
    }

    /// <summary>Returns the part of a task's reward that lists show. Null if the reward doesn't contain it.</summary>
    public static BoxData FindPickUp(DadododAchievementsData achievement) => GetConvertRewardDataToBoxData(achievement.rewardData)
        .Find(reward => reward.type == achievement.pickUpType && (achievement.pickUpUnitId == 0 || reward.chara_id == achievement.pickUpUnitId));

    /// <summary>Converts a reward to entries. Everything that lists a reward uses this method.</summary>
    public static List<BoxData> GetConvertRewardDataToBoxData(RewardCommon reward) =>
    [
        .. reward.units.Where(static unit => unit.unitId != 0 && unit.unitNum > 0).Select(static unit => new BoxData(unit)),
        .. ItemKind.All.Where(kind => kind.type != PresentItemType.Charactor && kind.IsIn(reward))
            .Select(kind => new BoxData(kind.type, kind.CountIn(reward), kind.sort?.Invoke(reward) ?? 0)),
    ];

    private static BoxData UnitOf(ItemPackageData package, int index) => new(package.ItemType, package.num)
    {
        chara_id = package.chara_id[index],
        chara_level = Math.Max(package.chara_level.ElementAtOrDefault(index), 1),
        skill_level = Math.Max(package.skill_level.ElementAtOrDefault(index), 1),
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
