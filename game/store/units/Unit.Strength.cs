using Net;
using static GameConfig;

/// <summary>A unit's values with what it was fed and what it has learned, in that kind of battle, or in the one that is looked at.</summary>
public partial class Unit
{
    private static ExternalData store => ExternalData.instance;

    public int GetHpWithPlusAndAbility(uint level, CharaData chara, BattleMode? mode = null) =>
        In(mode).GetHp(level) + (int)chara.plus_s + store.GetAbilityHp(chara, mode);

    public int GetAtkWithPlusAndAbility(uint level, CharaData chara, BattleMode? mode = null) =>
        In(mode).GetAtk(level) + (int)chara.plus_a + store.GetAbilityAtk(chara, mode);

    public int GetAgiWithPlusAndAbility(uint level, CharaData chara, BattleMode? mode = null) =>
        store.GetAbilitySpd(chara, In(mode).GetSpeed(level) + (int)chara.plus_sp, mode);

    private Unit In(BattleMode? mode) => store.GetUnit(id, mode ?? store.paramMode);
}

/// <summary>What learned abilities add: the battle's rules know it.</summary>
public partial class ExternalData
{
    public partial int GetAbilityHp(CharaData chara, BattleMode? mode = null);
    public partial int GetAbilityAtk(CharaData chara, BattleMode? mode = null);
    public partial int GetAbilitySpd(CharaData chara, int speed, BattleMode? mode = null);
}
