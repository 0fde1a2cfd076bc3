using BattleCompute;
using static GameUtility;

namespace GameBattle;

/// <summary>A unit that goes after those whom another one has pushed.</summary>
public sealed class FollowAttackInfo : AttackChainInfo
{
    /// <summary>Whom it reaches.</summary>
    public readonly List<CharacterUnit> targetResult = [];
    /// <summary>Its blow counts for somebody.</summary>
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
        CheckAll();
    }

    protected override Vector2 DirTo(ICalculateObject target) => target.mapPosition - unit.mapPosition;
}
