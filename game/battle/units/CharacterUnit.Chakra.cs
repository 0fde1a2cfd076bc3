/// <summary>The power for techniques. Nobody has or needs any until it is built.</summary>
public partial class CharacterUnit
{
    public virtual bool isUseChakra(UseAttackType type) => false;

    /// <param name="isCounter">The attack answers another one.</param>
    public virtual bool ChakraConsumption(AttackParamInfo attack, bool isCounter) => false;

    /// <summary>What a turn brings.</summary>
    public virtual void PileUpChakra() { }

    public void AddChakra(int value) { }

    /// <summary>Shows only once <see cref="EmitComboChakra"/> has sent it to the gauge.</summary>
    public bool AddHiddenChakra(int value) => false;

    public void EmitComboChakra(int value, Vector2 from) { }

    public void ChakraMax() { }

    public void UpdateChakraGauge() { }

    /// <summary>The strongest technique that it can afford.</summary>
    public UseAttackType currentMaxType => UseAttackType.Attack;

    /// <summary>A touch on the unit chooses the next attack; true when it has changed.</summary>
    public bool UseAtkChange() => false;
}
