using static CharacterBase;

namespace GameBattle;

/// <summary>A technique.</summary>
public partial class SkillInfo : AttackInfo
{
    public override UseAttackType atkType => UseAttackType.Skill;
}

public class SecretInfo : SkillInfo
{
    public override UseAttackType atkType => UseAttackType.Secret;
}

public class LimitedInfo : SkillInfo
{
    public override UseAttackType atkType => UseAttackType.Limited;
}
