using static GameUtility;

namespace BattleCompute;

/// <summary>
/// A single hit on a single target. The order of the factors and of the random draws is part of the rules: if it changes, the same battle ends differently than
/// on other devices.
/// </summary>
public partial class CharacterUnitCompute
{
    /// <summary>Calculates a hit from the attacker's strength. Returns null if the target absorbs it.</summary>
    public DamageResult DamageCalculate(ICalculateObject target, DamageStatus status)
    {
        var hit = new DamageResult();
        buffTarget = target;
        if (CheckInvalidate(target)) return Invalidated(hit, target, status.protectBreak, status.absRate);
        var defence = target.attribute;
        hit.isLink = status.linkDamage;
        AddPassiveStatus(target, status);

        status.criticalRate *= ownerPassive.criticalRise * Rate(owner, BuffType.CriticalRise);
        hit.critical = gGm.RandomValue < status.criticalRate * cCriticalBase && !owner.isEnemy;
        var boost = ownerPassive.attrBoost * Rate(owner, BuffType.AdvantageUp) * Rate(target, BuffType.DisadvantageUp);
        var main = AttributeConflict(owner.attribute, defence, boost, status.noAttribute);
        var sub = AttributeConflict(owner.attribute2, defence, boost, status.noAttribute);

        var raised = Rate(owner, BuffType.AtkUp) + owner.getOtherAttackRate;
        if (owner.IsExAtkUp())
        {
            hit.exAtkUp = true;
            raised *= owner.GetExAtkUp();
        }
        var strength = owner.riseRate * (float)(owner.atkRise + owner.power) * owner.atkRate * status.dmgRate;
        var damage = (hit.critical ? owner.criticalDamage : 1) * (Rate(owner, BuffType.AtkDown) * (raised * strength));
        var def = (int)(target.def * target.defRate);

        if (main is { } factor)
        {
            hit.mainS = Against(def, damage);
            hit.mainE = Against(def, factor * (damage * Relief(target, owner.attribute, status)));
            hit.attr = factor.CompareTo(1);
        }
        if (sub is { } subFactor)
        {
            var subDamage = damage * cSubAttributeMulti;
            hit.subS = Against(def, subDamage);
            hit.subE = Against(def, subDamage * Relief(target, owner.attribute2, status) * subFactor);
        }
        if (target == owner) return hit;

        StrikeBack(hit, target);
        if (IsAbsorbed(hit, target)) return null;
        DamageResultAfterCheck(hit, target, status.protectBreak, status.absRate);
        return hit;
    }

    /// <summary>Calculates a hit with a fixed damage. It leaves the target at least the given HP.</summary>
    public DamageResult FixDamageCalculate(ICalculateObject target, int fix, int under, bool protectBreak) =>
        ExactHit(target, protectBreak, status =>
        {
            var amount = Math.Max(0, (int)MathF.Ceiling(status.dmgRate * fix));
            var left = target.hp - target.computeResult.totalDamage;
            return under > 0 && left - amount < under ? Math.Max(0, left - under) : amount;
        });

    /// <summary>Calculates a hit that takes a part of the target's HP, but never all.</summary>
    public DamageResult PercentDamageCalculate(ICalculateObject target, float percent, bool protectBreak) =>
        ExactHit(target, protectBreak, _ => Math.Max(0, Math.Min((int)MathF.Round(target.hp * percent), target.hp - 1)));

    public DamageResult SetLifeCalculate(ICalculateObject target, int life, bool protectBreak) =>
        ExactHit(target, protectBreak, _ => Math.Max(0, target.hp - life), canInvalidate: false);

    public int HealCalculate(ICalculateObject target, int heal) => heal;

    public int ChakraCulculate(ICalculateObject target, int chakra) => chakra;

    private DamageResult ExactHit(ICalculateObject target, bool protectBreak, Func<DamageStatus, int> amount, bool canInvalidate = true)
    {
        var hit = new DamageResult();
        var status = new DamageStatus();
        if (canInvalidate && CheckInvalidate(target)) return Invalidated(hit, target, false, status.absRate);
        AddPassiveStatus(target, status);
        hit.mainS = hit.mainE = amount(status);
        hit.isLink = status.linkDamage;
        DamageResultAfterCheck(hit, target, protectBreak, status.absRate);
        return hit;
    }

    private DamageResult Invalidated(DamageResult hit, ICalculateObject target, bool protectBreak, float absRate)
    {
        hit.calculate = false;
        DamageResultAfterCheck(hit, target, protectBreak, absRate);
        return hit;
    }

    private static float Rate(ICalculateObject unit, BuffType type) => unit.buff.GetBuff(type).getFloat;

    private static int Against(int def, float damage) => Math.Max(1, (int)MathF.Ceiling(damage) - def);

    private static float Relief(ICalculateObject target, int attribute, DamageStatus status) => status.ignoreRelief
        ? 1
        : (1 - Rate(target, BuffType.Relief)) * (target.passive.attrRelief[attribute - 1] * target.passive.relief);

    // ---- reactions of the target ------------------------------------------------------------------------------------

    public bool CheckInvalidate(ICalculateObject target)
    {
        var guard = atkType == CharacterBase.UseAttackType.Attack ? BuffType.InvalidateAtk : BuffType.InvalidateSklScrt;
        return IsOpponent(target) && target.buff.GetBuff(guard).isActive;
    }

    private bool IsOpponent(ICalculateObject target) => target.isDefender != owner.isDefender;

    /// <summary>Some targets reflect the damage of certain attributes.</summary>
    private void StrikeBack(DamageResult hit, ICalculateObject target)
    {
        if (ForAttribute(target.ability.info.attrCounter, owner.attribute) is > 0 and var rate)
        {
            Raise(owner.computeResult.counterDmg, target, (int)MathF.Floor(rate * hit.mainE));
            hit.mainS = hit.mainE = 0;
        }
        if (ForAttribute(target.ability.info.attrCounter, owner.attribute2) is > 0 and var subRate)
        {
            Raise(owner.computeResult.counterDmg, target, (int)MathF.Floor(subRate * hit.subE.Value));
        }
    }

    private bool IsAbsorbed(DamageResult hit, ICalculateObject target)
    {
        var rate = ForAttribute(target.ability.info.attrAbs, owner.attribute);
        if (rate <= 0) return false;
        Raise(target.computeResult.absDmg, owner, (int)MathF.Ceiling(rate * (hit.mainE + (hit.subE ?? 0))));
        return true;
    }

    private static float ForAttribute(float[] rates, int attribute) => attribute is >= 1 and <= 5 ? rates[attribute - 1] : 0;

    private static void Raise(Dictionary<ICalculateObject, int> amounts, ICalculateObject unit, int amount) =>
        amounts[unit] = amounts.GetValueOrDefault(unit) + amount;

    /// <summary>Applies what follows each hit, however it was calculated.</summary>
    public void DamageResultAfterCheck(DamageResult result, ICalculateObject target, bool protectBreak, float absRate)
    {
        if (result == null || target == owner) return;
        GainChakra(target, target.ability.info.damagedChakraHeal);
        GainChakra(owner, owner.ability.info.attackedChakraHeal);
        if (type != ComputeType.Counter && result.calculate)
        {
            var dodge = target.passive.scapeGoat - (ownerPassive.scapeGoatSensor + info.scapeGoatIgnore);
            result.calculate = gGm.RandomValue >= dodge;
        }
        if (result.calculate)
        {
            if (!protectBreak) Protect(result, target.buff.GetBuff(BuffType.Protect));
            if (!owner.ability.info.barrierPass) Shield(result, target.buff.GetBuff(BuffType.Barrier));
            if (absRate > 0) owner.computeResult.heal += (int)MathF.Ceiling((result.mainE + (result.subE ?? 0)) * absRate);
        }
        React(target);
    }

    private static void GainChakra(ICalculateObject unit, List<BattleScript.ValuePer> chances)
    {
        for (var i = chances.Count - 1; i >= 0; i--)
        {
            if (chances[i].percent > gGm.RandomValue) unit.computeResult.abilityChakraHeal += chances[i].value;
        }
    }

    private bool seesThroughProtect => ownerPassive.protectSensor || pSensor;

    /// <summary>A protection is used up even if the attacker ignores it.</summary>
    private void Protect(DamageResult hit, IBuff protect)
    {
        if (!protect.isActive) return;
        protect.SubValue(1);
        if (seesThroughProtect) return;
        hit.mainE = 0;
        if (hit.subE != null) hit.subE = 0;
        hit.isProtect = true;
    }

    private void Shield(DamageResult hit, IBuff barrier)
    {
        if (owner.ability.info.barrierBreak) barrier.Reset();
        if (!barrier.isActive || hit.mainE == 0) return;
        hit.mainE = Absorb(barrier, hit.mainE);
        if (barrier.isActive && hit.subE is { } sub) hit.subE = Absorb(barrier, sub);
        hit.isBarrier = true;
    }

    private static int Absorb(IBuff barrier, int damage)
    {
        var amount = barrier.getInt;
        barrier.SubValue(damage);
        return Math.Max(damage - amount, 0);
    }

    /// <summary>Enemies remember the attributes of the attacks that hit them.</summary>
    private void React(ICalculateObject target)
    {
        const int SkillShift = 5;
        target.AddReactiveType((AIPattern.AIReactiveType.Flag)((Bit(owner.attribute) | Bit(owner.attribute2)) << (skill == null ? 0 : SkillShift)));

        static int Bit(int attribute) => attribute is >= 1 and <= 5 ? 1 << attribute - 1 : 0;
    }

    // ---- the attacker's passive effects -------------------------------------------------------------------------------

    public void AddPassiveStatus(ICalculateObject target, DamageStatus status)
    {
        ApplyPassive(target, status, ownerPassive.atkBuffs, effect => effect.CalculateStatus(target, skill, status));
        if (owner.buff.GetAttrKiller(target.attribute) is { } killer) status.otherRate += Math.Max(0, killer.getFloat - 1);
        status.dmgRate = status.otherRate * status.dmgRate;
    }

    public void AddChainPassiveStatus(ICalculateObject target, DamageStatus status)
    {
        ApplyPassive(target, status, ownerPassive.chainBuffs, effect => effect.CalculateChainStatus(target, skill, status));
        if (status.heal > 0) owner.computeResult.heal += status.heal;
        if (status.chakra > 0) owner.computeResult.chakra += status.chakra;
    }

    /// <summary>Debuffs from passive effects don't mark the hit as an attack that weakens.</summary>
    private void ApplyPassive(ICalculateObject target, DamageStatus status, List<BattleScript.DetailScript> effects,
        Action<BattleScript.DetailScript> calculate)
    {
        var result = target.computeResult;
        var before = (result.isDeBuffAtk, result.isMiss);
        foreach (var effect in effects)
        {
            if (effect.current != (target == owner) || !effect.whenIsApply(owner)) continue;
            calculate(effect);
            CheckBuff(target, status, effect, result);
        }
        (result.isDeBuffAtk, result.isMiss) = before;
    }
}
