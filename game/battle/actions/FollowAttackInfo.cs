using BattleCompute;
using static GameUtility;

namespace GameBattle;

/// <summary>A unit that pursues pushed units.</summary>
public sealed class FollowAttackInfo : AttackChainInfo
{
    /// <summary>The units that it reaches.</summary>
    public readonly List<CharacterUnit> targetResult = [];
    /// <summary>Whether at least one target doesn't absorb its hit.</summary>
    public readonly bool hit;

    public FollowAttackInfo(CharacterUnit unit, float wait, List<CharacterUnit> pushed) : base(unit, wait)
    {
        foreach (var target in SearchRange_Simple(atkInfo.circle, unit.mapPosition, pushed))
        {
            if (target.hp < 1 || !atkInfo.compute.FollowDamage(target)) continue;
            atkInfo.compute.FollowSelfCalculate();
            targetResult.Add(target);
            var blow = target.computeResult.followDamage[unit];
            hit |= blow != null;
            Add(target, blow);
        }
        unit.buffVisible = !hit; // without a hit, the unit doesn't take part
        CheckAll();
    }

    protected override Vector2 DirTo(ICalculateObject target) => target.mapPosition - unit.mapPosition;
}
