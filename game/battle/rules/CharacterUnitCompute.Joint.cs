namespace BattleCompute;

/// <summary>Joined attacks, pursuits of pushed units, and counterattacks.</summary>
public partial class CharacterUnitCompute
{
    /// <summary>Returns false if this unit has already joined the attack on the target.</summary>
    public bool ChainDamage(ICalculateObject target) => JoinAgainst(target, target.computeResult.chainDamage, ChainCalculate);

    /// <summary>Calculates what joining an attack does to the unit itself.</summary>
    public bool ChainSelfCalculate() => JoinFor(owner.computeResult.chainDamage, ChainCalculate);

    public bool FollowDamage(ICalculateObject target) => JoinAgainst(target, target.computeResult.followDamage, FollowCalculate);

    public bool FollowSelfCalculate() => JoinFor(owner.computeResult.followDamage, FollowCalculate);

    public DamageResult ChainCalculate(ICalculateObject target) => RateCalculate(target, owner.chainRate);

    public DamageResult FollowCalculate(ICalculateObject target) => RateCalculate(target, owner.followRate);

    public DamageResult RateCalculate(ICalculateObject target, float rate)
    {
        buffTarget = target;
        ShareBindReset();
        var status = new DamageStatus { dmgRate = rate };
        AddChainPassiveStatus(target, status);
        var hit = DamageCalculate(target, status);
        ShareBindSet(null);
        return hit;
    }

    private bool JoinAgainst(
        ICalculateObject target, Dictionary<ICalculateObject, DamageResult> hits, Func<ICalculateObject, DamageResult> calculate)
    {
        if (!IsOpponent(target) || hits.ContainsKey(owner)) return false;
        type = ComputeType.Chain;
        hits[owner] = calculate(target);
        return true;
    }

    private bool JoinFor(Dictionary<ICalculateObject, DamageResult> hits, Func<ICalculateObject, DamageResult> calculate)
    {
        if (hits.ContainsKey(owner)) return false;
        type = ComputeType.Chain;
        var hit = calculate(owner);
        hit.mainS = hit.mainE = 0;
        hit.subS = hit.subE = null;
        hits[owner] = hit;
        return true;
    }

    // ---- counterattacks ---------------------------------------------------------------------------------------------

    public void CounterCheck(DamageResult damage, ICalculateObject target)
    {
        if (damage == null || !target.buff.isNormalAttack() || target is not CharacterUnit unit) return;
        if (!ownerPassive.attackCounter.TryGetValue(unit, out var counter)) return;
        if (gGm.RandomValue >= counter.rnd - ownerPassive.attackCounterSensor) return;
        unit.computeResult.counterList.Add(owner);
        unit.attackInfo.compute.counterRate = counter.rate;
    }

    public void CounterCompute(IEnumerable<ICalculateObject> units)
    {
        if (owner == null) return;
        Begin(ComputeType.Counter, units);
        var status = new DamageStatus();
        foreach (var target in targets)
        {
            target.computeResult.attacker = owner;
            status.dmgRate = counterRate;
            target.computeResult.damage = DamageCalculate(target, status);
        }
        ShareBindSet(null);
    }
}
