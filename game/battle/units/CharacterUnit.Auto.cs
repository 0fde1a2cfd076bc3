using BattleCompute;
using static Skill;

/// <summary>What a unit does in automatic play.</summary>
public partial class CharacterUnit
{
    /// <param name="mask">The techniques that it may use.</param>
    public virtual ActionManager.ActionInfo GetAutoActionInfo(AutoType mask)
    {
        var wanted = ChooseTechnique(mask);
        attackType = wanted;
        var point = PotionPoint ?? FindAutoPoint(wanted == UseAttackType.Attack ? null : (TargetType)GetTechnique(wanted).type);
        var action = GetAttackInfo();
        Prepare(action, paramInfo);
        action.selectPos = CalcCheckTargetPosition(point);
        action.searchPos = action.selectPos + paramInfo.circle.OffsetToVector2();
        return action;
    }

    /// <summary>The techniques that only help friends.</summary>
    public AutoType helpingTypes =>
        (skill.isForFriends ? AutoType.Skill : 0) | (secret.isForFriends ? AutoType.Secret : 0) | (limited.isForFriends ? AutoType.Limited : 0);

    private UseAttackType ChooseTechnique(AutoType mask)
    {
        if (buff.GetBuff(BuffType.SkillBind).isActive) return UseAttackType.Attack;
        if (mask.HasFlag(AutoType.Limited) && limited.id != 0) return UseAttackType.Limited;
        if (mask.HasFlag(AutoType.Secret) && secret.id != 0) return UseAttackType.Secret;
        return mask.HasFlag(AutoType.Skill) && skill.id != 0 ? UseAttackType.Skill : UseAttackType.Attack;
    }

    /// <param name="wanted">The targets of the technique that the unit wanted to use; null for a normal attack.</param>
    private Vector2 FindAutoPoint(TargetType? wanted)
    {
        var targets = select(this, paramInfo.targetType);
        var target = FindAutoTarget(targets);
        if (target == null) return mapPosition;
        var isSingle = paramInfo.isSingle;
        if (wanted == TargetType.Mine && FindGradedPoint(target, targets) == null)
        {
            attackType = UseAttackType.Attack;
            targets = select(this, paramInfo.targetType);
            target = FindAutoTarget(targets);
            if (target == null) return mapPosition;
        }
        if (isSingle)
        {
            var near = moveAreaCall(this, GetRandomPoint(target));
            if (Reaches(CalcCheckTargetPosition(near), targets)) return near;
        }
        var point = FindGradedPoint(target, targets);
        var isForFriends = wanted is TargetType.Mine or TargetType.MineAll or TargetType.Self;
        if (atkType != UseAttackType.Attack && !isForFriends && !(point != null && Reaches(point.Value, targets)))
        {
            attackType = UseAttackType.Attack;
            point = FindGradedPoint(target, select(this, paramInfo.targetType));
        }
        return moveAreaCall(this, point ?? GetRandomPoint(target));
    }

    /// <summary>Returns a boss or, if there is none, the nearest target.</summary>
    private CharacterUnit FindAutoTarget(IEnumerable<CharacterUnit> targets)
    {
        var boss = targets.FirstOrDefault(unit => unit.isBoss);
        return boss != null ? boss : GameUtility.GetNearTarget(mapPosition, targets, null);
    }

    private Vector2 GetRandomPoint(CharacterUnit target) => GameUtility.GetAutoRangeRandomPoint(paramInfo.circle, target.mapPosition, -1);

    private Vector2? FindGradedPoint(CharacterUnit target, IEnumerable<CharacterUnit> targets) =>
        GameUtility.LimitGradeSearchPoint(paramInfo.circle, target, point => CalcCheckTargetPosition(moveAreaCall(this, point)), targets);

    private bool Reaches(Vector2 point, IEnumerable<CharacterUnit> targets) =>
        GameUtility.SearchRange_Simple(paramInfo.circle, point, targets).Count > 0;

    // ---- aim and direction ---------------------------------------------------------------------------------------

    /// <summary>Returns the wanted point, moved into the area to which the unit is restricted.</summary>
    public Vector2 CalcCheckTargetPosition(Vector2 point)
    {
        var restriction = buff.GetBuff(BuffType.RestrictArea);
        return restriction.isActive && ResourceManager.instance.circleDatas.TryGetValue((uint)restriction.getInt, out var area)
            ? CalcCheckTargetPosition(point, area) : point;
    }

    public Vector2 CalcCheckTargetPosition(Vector2 point, CircleData area)
    {
        var way = point - viewPosition;
        return isEnemy || area == null || way.lengthSquared <= (float)area.width * area.width ? point : viewPosition + way.normalized * area.width;
    }

    /// <summary>Turns the unit to the nearest opponent. Bosses have priority.</summary>
    public void NearTargetDir()
    {
        var nearest = select(this, TargetType.Enemy).OrderByDescending(unit => unit.isBoss)
            .ThenBy(unit => (unit.mapPosition - mapPosition).lengthSquared).FirstOrDefault();
        if (nearest != null) dir = nearest.mapPosition - mapPosition;
    }

    /// <summary>Whether it pursues the pushed units.</summary>
    public bool IsPursuit(IEnumerable<CharacterUnit> blown) =>
        (isEnemy ? GameUtility.isFollowEnemy : GameUtility.isFollowPlayer) && !buff.isBind() &&
        blown.Any(unit => unit.isDefender != isDefender && unit.ability.info.follow);
}
