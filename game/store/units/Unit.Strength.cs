using Net;

/// <summary>A unit's values with what it was fed and what it has learned, in the kind of battle that is looked at.</summary>
public partial class Unit
{
    private static ExternalData store => ExternalData.instance;

    public int GetHpWithPlusAndAbility(uint level, CharaData chara) =>
        store.GetUnit(id, store.paramMode).GetHp(level) + (int)chara.plus_s + store.GetAbilityHp(chara);

    public int GetAtkWithPlusAndAbility(uint level, CharaData chara) =>
        store.GetUnit(id, store.paramMode).GetAtk(level) + (int)chara.plus_a + store.GetAbilityAtk(chara);

    public int GetAgiWithPlusAndAbility(uint level, CharaData chara) =>
        store.GetAbilitySpd(chara, store.GetUnit(id, store.paramMode).GetSpeed(level) + (int)chara.plus_sp);
}

/// <summary>What learned abilities add: the battle's rules know it.</summary>
public partial class ExternalData
{
    public partial int GetAbilityHp(CharaData chara);
    public partial int GetAbilityAtk(CharaData chara);
    public partial int GetAbilitySpd(CharaData chara, int speed);
}
