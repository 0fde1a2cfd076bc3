/// <summary>The game's model: the master tables, the player's record and the answers to what screens and battles ask about them.</summary>
public partial class ExternalData : SingleObject<ExternalData>
{
    public OrderedDictionary<uint, Unit> units = new();
    public OrderedDictionary<uint, AbilitySkill> abilitySkills = new();
    public PlayerParamInfo playerParamInfo = new();

    public bool IsExistUnit(uint unitId) => units?.ContainsKey(unitId) == true;

    /// <summary>An unknown ability is one without effects.</summary>
    public AbilitySkill GetAbilitySkill(uint id) => abilitySkills.TryGetValue(id, out var skill) ? skill : new();
}
