public partial class Unit
{
    private Unit leagueUnit;
    private UnitLeagueData leagueData;

    /// <summary>
    /// Returns the same character for league battles, with the league's curves and the skills of the given record. Without a record, it keeps its own skills.
    /// </summary>
    public Unit GetLeagueUnit(UnitLeagueData data)
    {
        if (leagueUnit == null || leagueData != data) (leagueUnit, leagueData) = (MakeLeagueUnit(data), data);
        return leagueUnit;
    }

    private Unit MakeLeagueUnit(UnitLeagueData data)
    {
        var unit = Clone();
        unit.mode = GameConfig.BattleMode.League;
        if (data == null) return unit;
        unit.start_chakura = (int)data.l_start_chakura;
        unit.chakuraMax = (int)data.l_ChakuraMax;
        unit.chakuraGaugeMax = (int)data.l_ChakuraGaugeMax;
        unit.fieldSkillId = data.l_fieldSkillId;
        unit.buddySkillId = data.l_buddySkillId;
        unit.circleNormalId = data.l_circleNormalId;
        unit.skillId = data.l_skillId;
        unit.sSkillId = data.l_sSkillId;
        unit.sSkillId_2 = data.l_sSkillId_2;
        unit.abilityStartLevel = data.l_abilityStartLevel;
        unit.abilityID = data.l_ability;
        unit.boostSkillId = data.l_boostSkillId;
        unit.boostSSkillId = data.l_boostSSkillId;
        unit.boostFieldSkillId = data.l_boostFieldSkillId;
        unit.boostBuddySkillId = data.l_boostBuddySkillId;
        unit.connectSkills = data.l_connectSkills;
        return unit;
    }
}
