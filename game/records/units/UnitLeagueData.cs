/// <summary>The values that replace a unit's own in league battles.</summary>
public class UnitLeagueData
{
    public uint id;
    public uint l_start_chakura, l_ChakuraMax, l_ChakuraGaugeMax;
    public ExponentParam l_hp = new(), l_atk = new(), l_def = new(), l_spe = new();
    public uint l_fieldSkillId, l_buddySkillId, l_circleNormalId, l_skillId, l_sSkillId, l_sSkillId_2;
    public uint l_abilityStartLevel;
    public uint[] l_ability = new uint[10];
    public uint l_boostSkillId, l_boostSSkillId, l_boostFieldSkillId, l_boostBuddySkillId, l_boostSSkillId_2;
    public uint[] l_connectSkills = new uint[5];

    public uint abilityCount => (uint)l_ability.TakeWhile(static id => id != 0).Count();

    public uint l_connectSkillCount => (uint)l_connectSkills.TakeWhile(static id => id != 0).Count();

    public UnitLeagueData Clone()
    {
        var clone = (UnitLeagueData)MemberwiseClone();
        (clone.l_hp, clone.l_atk, clone.l_def, clone.l_spe) = (l_hp.Clone(), l_atk.Clone(), l_def.Clone(), l_spe.Clone());
        (clone.l_ability, clone.l_connectSkills) = ([.. l_ability], [.. l_connectSkills]);
        return clone;
    }
}
