using BattleScript;
using Net;

/// <summary>The bonuses from a unit's learned abilities.</summary>
public partial class ExternalData
{
    public partial int GetAbilityHp(CharaData chara, GameConfig.BattleMode? mode)
    {
        var rise = 0;
        GetPassiveAbility(chara, (ability, _) => rise = ability.info.hpRise, mode);
        return rise;
    }

    public partial int GetAbilityAtk(CharaData chara, GameConfig.BattleMode? mode)
    {
        var rise = 0;
        GetPassiveAbility(chara, (_, passive) => rise = passive.atkRise, mode);
        return rise;
    }

    public partial int GetAbilitySpd(CharaData chara, int speed, GameConfig.BattleMode? mode)
    {
        GetPassiveAbility(chara, (ability, _) => speed = (int)(ability.info.viewSpdRate * speed + ability.info.viewSpdFix), mode);
        return speed;
    }

    public void GetPassiveAbility(CharaData chara, Action<AbilityBuff, PassiveStatus> callback, GameConfig.BattleMode? mode = null)
    {
        if (chara == null || callback == null) return;
        var (ability, passive) = (GetAbilityBuff(GetUnit(chara.chara_id, mode ?? paramMode), chara), new PassiveStatus());
        passive.ResetBuffResult();
        ability.AddBuff(passive);
        callback(ability, passive);
    }

    /// <summary>Returns the abilities that the unit has learned so far.</summary>
    public static AbilityBuff GetAbilityBuff(Unit unit, CharaData chara) =>
        new(unit.abilityID.Take(Math.Min(unit.abilityCount, (int)chara.ability_count)).Select(id => instance.GetAbilitySkill(id).script).ToArray());
}
