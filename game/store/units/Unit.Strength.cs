using Net;
using static GameConfig;
using static SpecialAttackInputParam;

/// <summary>A unit's values including its plus points and abilities, in the given kind of battle, or in the displayed one.</summary>
public partial class Unit
{
    private static ExternalData store => ExternalData.instance;

    /// <param name="gains">The bonuses of a campaign, if there are any.</param>
    public int GetHpWithPlusAndAbility(uint level, CharaData chara, BattleMode? mode = null, SpecialAttackInputParam gains = null) =>
        Raise(In(mode).GetHp(level) + (int)chara.plus_s, gains?.hpRate ?? 0) + store.GetAbilityHp(chara, mode);

    public int GetAtkWithPlusAndAbility(uint level, CharaData chara, BattleMode? mode = null, SpecialAttackInputParam gains = null) =>
        Raise(In(mode).GetAtk(level) + (int)chara.plus_a, gains?.attackRate ?? 0) + store.GetAbilityAtk(chara, mode);

    public int GetAgiWithPlusAndAbility(uint level, CharaData chara, BattleMode? mode = null, SpecialAttackInputParam gains = null) =>
        store.GetAbilitySpd(chara, Raise(In(mode).GetSpeed(level) + (int)chara.plus_sp, gains?.speedRate ?? 0), mode);

    private Unit In(BattleMode? mode) => store.GetUnit(id, mode ?? store.paramMode);
}

/// <summary>What learned abilities add to the values. It is implemented with the rules of the battle.</summary>
public partial class ExternalData
{
    public partial int GetAbilityHp(CharaData chara, BattleMode? mode = null);
    public partial int GetAbilityAtk(CharaData chara, BattleMode? mode = null);
    public partial int GetAbilitySpd(CharaData chara, int speed, BattleMode? mode = null);
}
