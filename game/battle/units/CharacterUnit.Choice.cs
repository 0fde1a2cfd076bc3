using BattleCompute;
using GameBattle;

/// <summary>The actions of a unit that a computer controls.</summary>
public partial class CharacterUnit
{
    /// <summary>Below this fraction of its HP, a unit looks for a potion.</summary>
    private const float Weak = 0.4f;

    private Vector2? PotionPoint => isPlayer && _HpRatio < Weak && gm != null ? gm.GetFrontPotionPoint() : null;

    /// <summary>Returns the action that a computer chooses; null for none.</summary>
    public virtual ActionManager.ActionInfo GetAIActionInfo()
    {
        attackType = buff.GetBuff(BuffType.SkillBind).isActive ? UseAttackType.Attack : ChooseAttack();
        if (atkType != UseAttackType.Attack) AnimEx_Idle();
        var (attack, action) = (paramInfo, GetAttackInfo());
        Prepare(action, attack);
        var point = PotionPoint ?? GetAreaPointTarget(GameUtility.GetNearTarget(mapPosition, action.targetDeck, this), attack, -1, action.targetDeck);
        action.selectPos = CalcCheckTargetPosition(moveAreaCall(this, point));
        action.searchPos = (isPlayer && !isExAI ? action.selectPos : point) + attack.circle.OffsetToVector2();
        return action;
    }

    private UseAttackType ChooseAttack()
    {
        if (isDefender) return UseAttackType.Attack;
        if (!isExAI)
        {
            return Dice.value switch
            {
                < 0.5f => UseAttackType.Skill,
                > 0.75f => UseAttackType.Secret,
                _ => UseAttackType.Attack,
            };
        }
        if (isUseChakra(UseAttackType.Secret)) return limited.id != 0 && gm.RandomRange(0, 2) == 0 ? UseAttackType.Limited : UseAttackType.Secret;
        return UseAttackType.Skill;
    }

    protected void Prepare(AttackInfo action, AttackParamInfo attack)
    {
        action.paramInfo = attack;
        action.targetDeck = select(this, attack.targetType);
        action.searchRot = attack.circle.circleAngle;
    }

    /// <summary>Returns a point from which an attack reaches a target, and others with it if possible.</summary>
    /// <param name="distance">From 0 to 1; if negative, it is random.</param>
    protected Vector2 GetAreaPointTarget(CharacterUnit target, AttackParamInfo attack, float distance, IEnumerable<CharacterUnit> targets)
    {
        if (target == null) return mapPosition;
        return (attack.isSingle ? null : GameUtility.GradeSearchPoint(attack.circle, target, targets)) ??
            GameUtility.GetAutoRangeRandomPoint(attack.circle, target.mapPosition, distance);
    }
}
