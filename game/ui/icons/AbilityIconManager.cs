/// <summary>A row of icons with the abilities that a unit has learned and can learn.</summary>
public abstract class AbilityIconManager : Component
{
    public List<AbilityIcon> m_AbilityIcons = [];

    /// <summary>The number of abilities of the unit that was shown last.</summary>
    public int AbilityCount { get; private set; }

    /// <summary>Returns false, and keeps the icons as they are, if the unit has more abilities than the row has icons.</summary>
    /// <param name="abilityLevel">The number of learned abilities.</param>
    public virtual bool SetMember(Unit unit, uint abilityLevel)
    {
        AbilityCount = unit.abilityCount;
        if (m_AbilityIcons.Count < AbilityCount) return false;
        ExternalData.instance.SetAbilityIconEnables(abilityLevel, unit, m_AbilityIcons);
        return true;
    }

    /// <summary>Also lets the abilities flash that the unit learns on its way to another level.</summary>
    public void SetMember(Unit unit, uint abilityLevel, uint afterLevel)
    {
        if (!SetMember(unit, abilityLevel)) return;
        for (int i = (int)abilityLevel; i < Math.Min((int)afterLevel, AbilityCount); i++) m_AbilityIcons[i].SetFlashAnimation();
    }
}
