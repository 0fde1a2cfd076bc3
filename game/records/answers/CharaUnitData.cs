namespace Net;

/// <summary>The values that describe a unit, independent of its owner.</summary>
public abstract class CharaUnitData : ServerRecord
{
    public uint chara_id;
    public uint chara_level = 1, skill_level = 1;
    public uint ability_count;
    public uint luck = 1;
    /// <summary>Plus points on hit points, attack, defence and speed.</summary>
    public uint plus_s, plus_a, plus_d, plus_sp;
    public ushort exlimit_count;
    public ushort grade = 1;

    protected CharaUnitData() { }

    protected CharaUnitData(CharaUnitData source) => SetUnit(source);

    protected CharaUnitData(RewardCommon.Unit reward)
    {
        chara_id = reward.unitId;
        chara_level = reward.unitLv;
        ability_count = (uint)reward.ability;
        luck = (uint)reward.luck;
        plus_s = (uint)reward.plus_s;
        plus_a = (uint)reward.plus_a;
        plus_d = (uint)reward.plus_d;
        plus_sp = (uint)reward.plus_sp;
        grade = (ushort)reward.grade;
    }

    protected CharaUnitData(Unit master) : this(master.id) { }

    /// <summary>Creates an untrained unit from the master data, with a luck of 0.</summary>
    protected CharaUnitData(uint id)
    {
        chara_id = id;
        luck = 0;
    }

    /// <summary>Creates the first unit of a package, which must have at least one.</summary>
    protected CharaUnitData(ItemPackageData package)
    {
        chara_id = package.chara_id[0];
        chara_level = package.chara_level[0];
        skill_level = package.skill_level[0];
        ability_count = package.ability_count[0];
        luck = package.luck[0];
        plus_s = package.plus_s[0];
        plus_a = package.plus_a[0];
        plus_d = package.plus_d[0];
        plus_sp = package.plus_sp.FirstOrDefault();
        exlimit_count = package.exlimit_count.FirstOrDefault();
        grade = package.grade.FirstOrDefault((ushort)1);
    }

    protected void SetUnit(CharaUnitData source)
    {
        chara_id = source.chara_id;
        chara_level = source.chara_level;
        skill_level = source.skill_level;
        ability_count = source.ability_count;
        luck = source.luck;
        plus_s = source.plus_s;
        plus_a = source.plus_a;
        plus_d = source.plus_d;
        plus_sp = source.plus_sp;
        exlimit_count = source.exlimit_count;
        grade = source.grade;
    }
}
