using BattleCompute;
using Gimmick;
using static GameUtility;

namespace GameBattle;

/// <summary>A unit that joins another unit's attack. It hits each target once the attacker has reached it.</summary>
public class AttackChainInfo
{
    private const float StrikeDistance = 20;

    public readonly CharacterUnit unit;
    protected readonly CharacterUnit.AttackParamInfo atkInfo;
    /// <summary>The targets, and whether the unit may hit each of them yet. Targets that it has hit are null.</summary>
    private readonly List<ICalculateObject> targets = [];
    private readonly List<bool> atks = [];
    private readonly Vector2 startDir;
    private int hitCount;
    /// <summary>The delay of its first hit, in seconds.</summary>
    private float wait;
    private ICalculateObject dirTarget;
    /// <summary>Whether the unit itself is among the targets, within its own area.</summary>
    private bool isCurrentSelect;
    private CharacterUnit.TeleportUnitData move;

    protected AttackChainInfo(CharacterUnit unit, float wait)
    {
        (this.unit, this.wait, atkInfo, startDir) = (unit, wait, unit.attackInfo, unit.dir);
        unit.computeResult.Reset();
        unit.UpdatePassiveStatus();
        unit.buffVisible = false;
        unit.SetChainHitEffect(true);
    }

    public AttackChainInfo(CharacterUnit unit, float wait, List<CharacterUnit> units, List<IGimmick> gimmicks) : this(unit, wait)
    {
        isCurrentSelect = units.Contains(unit) && IsRange(atkInfo.circle, unit.mapPosition, unit.mapPosition);
        foreach (var target in SearchRange_Simple(atkInfo.circle, unit.mapPosition, units.Concat<ICalculateObject>(gimmicks)))
        {
            if (!atkInfo.compute.ChainDamage(target)) continue;
            atkInfo.compute.ChainSelfCalculate();
            Add(target, target.computeResult.chainDamage[unit]);
        }
    }

    /// <param name="hit">Null if the target absorbs it.</param>
    protected void Add(ICalculateObject target, DamageResult hit)
    {
        targets.Add(target);
        atks.Add(false);
        if (hit is { isHit: true }) hitCount++;
    }

    public int comboCount => hitCount * unit.GetChainAttackHitCount();

    /// <summary>Whether all its hits have begun.</summary>
    public bool isLastAction => targets.TrueForAll(target => target == null);

    /// <summary>Called when the attacker has reached a target.</summary>
    public void Check(ICalculateObject target)
    {
        if (targets.IndexOf(target) is >= 0 and var i) atks[i] = true;
    }

    /// <summary>Allows all hits without waiting for the attacker.</summary>
    public void CheckAll()
    {
        for (var i = 0; i < atks.Count; i++) atks[i] = true;
    }

    public void AddSpeed(float speed) => unit.SetMotionSpeed(speed);

    /// <summary>Called every frame. Returns true when the unit is back at its place.</summary>
    public bool Update()
    {
        unit.BlindClear();
        if (move != null && !move.Update()) return false;
        move = null;
        if (dirTarget != null && unit.isPlay && !unit.isPlayLoop) return false;
        dirTarget = null;
        for (var i = 0; i < targets.Count; i++)
        {
            if (!atks[i] || targets[i] == null) continue;
            GoTo(targets[i]);
            targets[i] = null;
            return false;
        }
        if (atks.Contains(false)) return false;
        if (unit.viewPosition != unit.mapPosition)
        {
            move = new(unit, unit.mapPosition, Idle);
            return false;
        }
        if (isCurrentSelect) return true;
        unit.buffVisible = true;
        unit.BlindRestart();
        return true;
    }

    private void GoTo(ICalculateObject target)
    {
        dirTarget = target;
        unit.SetUserTargets([target]);
        var angle = Dice.Range(0f, MathF.PI) * (target.dir.x < 0 ? -1 : 1);
        move = new(unit, wait, Attack) { exitPoint = target.viewPosition + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * StrikeDistance };
        wait = 0;
    }

    private bool Attack()
    {
        unit.dir = DirTo(dirTarget);
        unit.AnimAttackChain();
        return false;
    }

    /// <summary>The unit attacks every target from the front.</summary>
    protected virtual Vector2 DirTo(ICalculateObject target) => -target.dir;

    private bool Idle()
    {
        unit.dir = startDir;
        unit.AnimIdle();
        return false;
    }
}
