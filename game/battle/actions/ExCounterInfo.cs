using static CharacterBase;

namespace GameBattle;

/// <summary>The technique with which a stance answers another one. It reaches the whole other side, wherever they stand.</summary>
public class ExCounterInfo_Skill : SkillInfo
{
    public override bool IsExCounterMode => true;
    protected override string getDefaultCutInLabel => "";

    protected override void SearchCheck() => targets = targetDeck.Where(target => target.isAlive).ToList();

    public override void Destroy()
    {
        if (unit != null)
        {
            if (targets.Count > 0) unit.buff.CurrentReset();
            unit.attackType = UseAttackType.Attack;
        }
        base.Destroy();
    }
}

public sealed class ExCounterInfo_Secret : ExCounterInfo_Skill
{
    public override UseAttackType atkType => UseAttackType.Secret;
}
