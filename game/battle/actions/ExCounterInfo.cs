using static CharacterBase;

namespace GameBattle;

/// <summary>The technique of a prepared counterattack. It hits the whole other side, wherever its units are.</summary>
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
