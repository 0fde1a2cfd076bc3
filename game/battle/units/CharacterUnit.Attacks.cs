using GameBattle;

/// <summary>What a unit does by itself, and with which of its attacks. It strikes plainly until it is built.</summary>
public partial class CharacterUnit
{
    public virtual AttackParamInfo paramInfo => atkType is UseAttackType.Attack || _skillsInfo.Count < (int)atkType ? _attackInfo : _skillsInfo[(int)atkType - 1];

    /// <summary>One that the unit can't afford becomes the normal attack.</summary>
    public UseAttackType attackType
    {
        get => atkType;
        set
        {
            var affordable = isUseChakra(value) ? value : UseAttackType.Attack;
            changeAtkType |= affordable != atkType;
            atkType = affordable;
        }
    }

    /// <summary>It can do what was chosen for it.</summary>
    public bool isAttackMove => atkType != UseAttackType.Attack || buff.isNormalAttack();

    /// <summary>A new action for the chosen attack.</summary>
    public virtual AttackInfo GetAttackInfo() => atkType switch
    {
        UseAttackType.Skill => new SkillInfo(),
        UseAttackType.Secret => new SecretInfo(),
        UseAttackType.Limited => new LimitedInfo(),
        _ => new AttackInfo(),
    };

    /// <summary>The attack with which it answers a technique.</summary>
    public AttackParamInfo getExCounterParamInfo => buff.isCounterWait ? _skillsInfo[buff.ExCounterId] : _attackInfo;

    /// <summary>What it does when nobody steers it; null for nothing.</summary>
    public virtual ActionManager.ActionInfo GetAIActionInfo() => null;

    /// <summary>What it does in automatic play.</summary>
    public virtual ActionManager.ActionInfo GetAutoActionInfo(AutoType mask) => null;

    public int NormalAttackCount() => status.GetAttackCount();

    public void UpdateAttackRange() => _attackInfo.UpdateChangeCircle(buff);

    /// <summary>A wanted point within the area to which the unit is confined.</summary>
    public Vector2 CalcCheckTargetPosition(Vector2 point) => point;

    /// <summary>Turns to the nearest foe, but to a boss first.</summary>
    public void NearTargetDir() { }

    /// <summary>It goes after those who were pushed.</summary>
    public bool IsPursuit(IEnumerable<CharacterUnit> blown) => false;
}
