using GameBattle;

/// <summary>Chooses which of its attacks a unit uses.</summary>
public partial class CharacterUnit
{
    public virtual AttackParamInfo paramInfo =>
        atkType is UseAttackType.Attack || _skillsInfo.Count < (int)atkType ? _attackInfo : _skillsInfo[(int)atkType - 1];

    /// <summary>If the unit can't afford the technique, the normal attack is set instead.</summary>
    public UseAttackType attackType
    {
        get => atkType;
        set
        {
            var affordable = isUseChakra(value) ? value : UseAttackType.Attack;
            changeAtkType |= affordable != atkType;
            atkType = affordable;
            if (atkType != UseAttackType.Attack && controller != null) controller.SetExIndex((int)atkType - 1, paramInfo.compute.isExCounter());
            if (battleGaugeFrame != null) battleGaugeFrame.SetChakuraGateText(atkType);
        }
    }

    /// <summary>Whether it can carry out the chosen attack.</summary>
    public bool isAttackMove => atkType != UseAttackType.Attack || buff.isNormalAttack();

    /// <summary>Returns a new action for the chosen attack.</summary>
    public virtual AttackInfo GetAttackInfo() => atkType switch
    {
        UseAttackType.Skill => new SkillInfo(),
        UseAttackType.Secret => new SecretInfo(),
        UseAttackType.Limited => new LimitedInfo(),
        _ => new AttackInfo(),
    };

    /// <summary>The attack with which it answers a technique.</summary>
    public AttackParamInfo getExCounterParamInfo => buff.isCounterWait ? _skillsInfo[buff.ExCounterId] : _attackInfo;

    public int NormalAttackCount() => status.GetAttackCount();

    public void UpdateAttackRange() => _attackInfo.UpdateChangeCircle(buff);
}
