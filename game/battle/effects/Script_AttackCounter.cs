namespace BattleScript;

/// <summary>Units near its owner that attack the owner may be struck back.</summary>
public class Script_AttackCounter : ScriptType_Damage
{
    private CharacterUnit owner;

    public Script_AttackCounter()
    {
        (passiveMask, icon) = (PassiveType.Field, "06_Icon_strikes_back");
        onPassive = (effect, passive) =>
        {
            if (!passive.attackCounter.TryGetValue(owner, out var counter)) passive.attackCounter.Add(owner, counter = new());
            counter.rnd += effect.Rate(0);
            counter.rate += effect.Rate(1);
        };
    }

    public override void FieldSetup(CharacterUnit owner, FieldBuff.Info field) => this.owner = owner;
}
