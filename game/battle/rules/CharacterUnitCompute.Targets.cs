namespace BattleCompute;

/// <summary>Calculates an attack for all its targets. The results are stored with the targets until they are applied.</summary>
public partial class CharacterUnitCompute
{
    /// <summary>The target that is being calculated.</summary>
    private ICalculateObject buffTarget;

    /// <summary>Calculates the whole attack. Returns the number of targets that were hit.</summary>
    /// <param name="isExCounterMode">Whether a prepared counterattack is carried out now. Otherwise it is only prepared.</param>
    /// <param name="range">The area, which decides about pushes.</param>
    public int DamageComputes(
        IEnumerable<ICalculateObject> units, IEnumerable<ICalculateObject> gimmicks, bool isExCounterMode, CircleData range, Vector2 searchPos)
    {
        if (owner == null) return 0;
        Begin(ComputeType.Normal, units);
        if (chain && gimmicks != null) this.gimmicks = gimmicks.ToArray();
        DamageCompute(owner, isExCounterMode, true, null, searchPos);

        var hits = 0;
        ICalculateObject partner = null;
        foreach (var target in targets)
        {
            DamageCompute(target, isExCounterMode, false, range, searchPos);
            if (target.computeResult.damage is { isHit: true }) hits++;
            if (share && shareBind != 0) partner ??= target;
        }
        foreach (var gimmick in this.gimmicks)
        {
            DamageCompute(gimmick, isExCounterMode, false, null, searchPos);
            if (gimmick.computeResult.damage is { isHit: true }) hits++;
        }
        ShareBindSet(partner);
        return hits;
    }

    private void Begin(ComputeType type, IEnumerable<ICalculateObject> units)
    {
        this.type = type;
        targets = units.ToArray();
        gimmicks = [];
        ShareBindReset();
    }

    /// <param name="current">Whether to apply only what the user does to itself.</param>
    public void DamageCompute(ICalculateObject target, bool isExCounterMode, bool current, CircleData range, Vector2 searchPos)
    {
        var result = target.computeResult;
        result.attacker = owner;
        buffTarget = target;
        cacheTurn = ownerTurn;
        info.Init();
        if (!isExCounterMode && isExCounter())
        {
            if (detail.Any(effect => effect.getExCounter >= 1)) target.buff.SetCounter(owner.getCurrentExId);
            return;
        }

        foreach (var effect in detail)
        {
            if (effect.current != current || !effect.whenIsApply(owner) || !effect.CalculateInfo(target, info)) continue;
            CheckBuff(target, info, effect, result);
            if (skill != null) BattleWitness.Tell(effect.type);
        }
        Strike(target, result);
        if (range != null) Push(target, result, range, searchPos);
        if (target == owner) result.transTurn = cacheTurn;
        if (info.heal is { } heal) result.heal += HealCalculate(target, heal) + (int)ownerPassive.GetHealBoostValue(atkType);
        if (info.chakra is { } gained) result.chakra += ChakraCulculate(target, gained);
        React(target);
        CounterCheck(result.damage, target);
    }

    private void Strike(ICalculateObject target, ComputeResult result)
    {
        if (info.dmgRate is { } rate) StrikeByRate(target, result, rate);
        else if (info.dmgFix is { } fix) result.damage = FixDamageCalculate(target, fix, info.fixUnder, info.protectBreak);
        else if (info.dmgPercent is { } percent) result.damage = PercentDamageCalculate(target, percent, info.protectBreak);
        else if (info.life is { } life) result.damage = SetLifeCalculate(target, life, info.protectBreak);
    }

    /// <summary>All hits share one status, so a value that one of them raises stays raised for the next.</summary>
    private void StrikeByRate(ICalculateObject target, ComputeResult result, float rate)
    {
        var status = new DamageStatus
        {
            absRate = info.absRate, protectBreak = info.protectBreak, noAttribute = info.noAttribute, ignoreRelief = info.ignoreRelief,
        };
        var boost = ownerPassive.GetDmgBoostValue(atkType);
        if (info.dmgBox is { } rates)
        {
            result.dmgBox = new DamageResult[rates.Length];
            status.linkDamage = true;
            for (var i = 0; i < rates.Length; i++)
            {
                status.dmgRate = boost + rates[i];
                result.dmgBox[i] = DamageCalculate(target, status);
            }
        }
        status.linkDamage = false;
        status.dmgRate = boost + rate;
        result.damage = DamageCalculate(target, status);
    }

    private void Push(ICalculateObject target, ComputeResult result, CircleData range, Vector2 searchPos)
    {
        if (type != ComputeType.Normal || range.blowProbability <= 0) return;
        var isDrawn = gGm.RandomValue * 100 < range.blowProbability;
        if (!isDrawn || result.damage != null && !result.isBaseHit || !target.ability.info.blow) return;
        result.isPush = true;
        target.push = range.PointToBlowVector(searchPos, target.mapPosition);
    }

    /// <summary>Applies the results to all targets. Returns the units that strike back.</summary>
    public CharacterUnit[] ComputeCommit()
    {
        if (owner == null) return [];
        var counters = new List<CharacterUnit>();
        owner.ComputeCommit();
        foreach (var target in targets)
        {
            if (target.ComputeCommit() && target is CharacterUnit unit) counters.Add(unit);
        }
        owner.CheckAlive();
        foreach (var target in targets) target.CheckAlive();
        foreach (var gimmick in gimmicks) gimmick.ComputeCommit();
        targets = gimmicks = [];
        return counters.ToArray();
    }

    public int MaxDamage() => targets.Select(target => target.computeResult.maxDamage).DefaultIfEmpty().Max();
}
