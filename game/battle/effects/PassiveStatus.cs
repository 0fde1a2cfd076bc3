using BattleCompute;
using static CharacterBase;

namespace BattleScript;

/// <summary>The sum of all passive effects on a unit: abilities, partners, field effects and auras. It is calculated again before each use.</summary>
public partial class PassiveStatus
{
    /// <summary>By <see cref="BuffType"/>.</summary>
    public readonly float[] resist = new float[BuffKind.All.Length];
    public float scapeGoat, attackCounterSensor, scapeGoatSensor;
    public bool protectSensor;
    public int atkRise;
    public float criticalRise = 1;
    public int turn, skill_turn, secret_turn;
    public float relief = 1;
    /// <summary>Indexed by the attacker's attribute, minus 1.</summary>
    public readonly float[] attrRelief = [1, 1, 1, 1, 1];
    public float speedRate = 1;
    public int speedFix;
    public float dmgBoost, skill_dmgboost, secret_dmgboost;
    public float healBoost, skill_healBoost, secret_healBoost;
    public float probBoost, skill_probBoost, secret_probBoost;
    public int bad_condition_rise;
    public float critical_damage = 1;
    /// <summary>The effects that change each attack, and those that change each joined attack.</summary>
    public readonly List<DetailScript> atkBuffs = [], chainBuffs = [];
    public float attrBoost = 1;
    public readonly GimmickParam gp = new();
    /// <summary>The units that may strike back when this unit attacks.</summary>
    public readonly Dictionary<CharacterUnit, CounterParam> attackCounter = [];

    public class CounterParam
    {
        public float rate, rnd;
    }

    /// <summary>The bonuses from field effects, unless another one invalidates them.</summary>
    public class GimmickParam
    {
        public bool valid = true;
        public float scapeGoat, attrBoost;
        public readonly List<Gimmick.IGimmick> gimmicks = [];

        public void Reset()
        {
            valid = true;
            scapeGoat = attrBoost = 0;
            gimmicks.Clear();
        }

        public void Refresh()
        {
            for (var i = gimmicks.Count - 1; i >= 0; i--) gimmicks[i].CheckGrant(valid);
            gimmicks.Clear();
        }
    }

    public void ResetBuffResult()
    {
        Array.Clear(resist);
        scapeGoat = attackCounterSensor = scapeGoatSensor = 0;
        protectSensor = false;
        atkRise = turn = skill_turn = secret_turn = speedFix = bad_condition_rise = 0;
        criticalRise = relief = speedRate = critical_damage = attrBoost = 1;
        Array.Fill(attrRelief, 1);
        dmgBoost = skill_dmgboost = secret_dmgboost = 0;
        healBoost = skill_healBoost = secret_healBoost = 0;
        probBoost = skill_probBoost = secret_probBoost = 0;
        atkBuffs.Clear();
        chainBuffs.Clear();
        gp.Reset();
        attackCounter.Clear();
    }

    public void SetBuffResult(BuffStatus buff)
    {
        scapeGoat += buff.GetBuff(BuffType.ScapeGoat).getFloat;
        foreach (var kind in BuffKind.Resistances) resist[(int)kind.resist] += buff.GetBuff(kind.type).getFloat;
    }

    public void FixGimmickResult()
    {
        if (!gp.valid) return;
        scapeGoat += gp.scapeGoat;
        attrBoost += gp.attrBoost;
    }

    // ---- boosts of techniques; a normal attack has none ---------------------------------------------------------

    public int GetTurnBoostValue(UseAttackType type) => Boost(type, turn, skill_turn, secret_turn);

    public float GetDmgBoostValue(UseAttackType type) => Boost(type, dmgBoost, skill_dmgboost, secret_dmgboost);

    public float GetHealBoostValue(UseAttackType type) => Boost(type, healBoost, skill_healBoost, secret_healBoost);

    public float GetProbBoostValue(UseAttackType type) => Boost(type, probBoost, skill_probBoost, secret_probBoost);

    private static T Boost<T>(UseAttackType type, T any, T skill, T secret) where T : System.Numerics.INumber<T> => type switch
    {
        UseAttackType.Skill => any + skill,
        UseAttackType.Secret or UseAttackType.Limited => any + secret,
        _ => T.Zero,
    };
}
