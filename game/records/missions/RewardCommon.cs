using Net;

/// <summary>A reward: up to four units, currencies, and one sort each of draw tickets, event tokens and lottery tickets.</summary>
public partial class RewardCommon
{
    public string name = "_", langId = "_", title = "_", langId2 = "_";
    public int jewel, coin, fp;
    public int gemNormal, gemRare, gemSpecial;
    public Unit[] units = NewUnits(4);
    public uint g_ticket_id, g_ticket_num;
    public uint gem_limited_id, gem_limited_num;
    public uint lottery_id, lottery_num;
    public int battleSkipBill;

    public RewardCommon() { }

    public RewardCommon(EventInfoData line) => AddInfoData(line);

    public RewardCommon(RewardCommon source)
    {
        name = source.name;
        langId = source.langId;
        title = source.title;
        langId2 = source.langId2;
        units = CopyUnits(source.units);
        foreach (var kind in ItemKind.All) kind.Copy(source, this);
    }

    public RewardCommon(string name, string title, int jewel, int coin, int fp, int gemNormal)
    {
        this.name = name;
        this.title = title;
        this.jewel = jewel;
        this.coin = coin;
        this.fp = fp;
        this.gemNormal = gemNormal;
    }

    protected static Unit[] NewUnits(int count) => Enumerable.Range(0, count).Select(_ => new Unit()).ToArray();

    protected static Unit[] CopyUnits(Unit[] units) => units.Select(unit => unit.Clone()).ToArray();

    /// <summary>Returns a copy of the same type with its own units.</summary>
    protected T CloneAs<T>() where T : RewardCommon
    {
        var clone = (T)MemberwiseClone();
        clone.units = CopyUnits(units);
        return clone;
    }

    public class Unit
    {
        /// <summary>0 means an empty place.</summary>
        public uint unitId;
        public uint unitLv;
        public int unitNum;
        public int ability;
        public int plus_s, plus_a, plus_d, plus_sp;
        public int luck;
        public int grade = 1;

        public Unit() { }

        public Unit(EventInfoData line)
        {
            unitId = line.chara_id;
            unitLv = line.chara_level;
            unitNum = (int)line.num;
            ability = (int)line.ability_count;
            plus_s = (int)line.plus_s;
            plus_a = (int)line.plus_a;
            plus_d = (int)line.plus_d;
            plus_sp = (int)line.plus_sp;
            luck = (int)line.luck;
            grade = line.grade;
        }

        public Unit Clone() => (Unit)MemberwiseClone();
    }

    /// <summary>One line in the list of a reward's content. The value is the item's id, or else its amount.</summary>
    public class RewardItemType(uint itemType, uint value, uint num)
    {
        public uint itemType = itemType, value = value, num = num;

        public RewardItemType() : this(0, 0, 0) { }

        public RewardItemType(uint itemType, uint value) : this(itemType, value, value) { }
    }
}
