/// <summary>The game's model: the master tables, the player's record and the answers to what screens and battles ask about them.</summary>
public partial class ExternalData : SingleObject<ExternalData>
{
    private static readonly Unit DummyUnit = new();

    public OrderedDictionary<uint, Unit> units = new();
    public List<UnitLeagueData> unitLeagueDataList = [];
    public List<UnitTypeData> unitTypeDataList = [];
    public OrderedDictionary<uint, AbilitySkill> abilitySkills = new();
    public PlayerParamInfo playerParamInfo = new();
    public UserInfo userInfo = new();

    public bool IsExistUnit(uint unitId) => units.ContainsKey(unitId);

    public UnitLeagueData GetUnitLeagueUnit(uint unitId) => unitLeagueDataList.Find(unit => unit.id == unitId);

    /// <summary>The unit as a kind of battle plays it. An unknown one is a placeholder with the id 0.</summary>
    public Unit GetUnit(uint unitId, GameConfig.BattleMode mode)
    {
        if (!units.TryGetValue(unitId, out var unit)) return DummyUnit;
        return mode == GameConfig.BattleMode.League ? unit.GetLeagueUnit(GetUnitLeagueUnit(unitId)) : unit;
    }

    /// <summary>An unknown ability is one without effects.</summary>
    public AbilitySkill GetAbilitySkill(uint id) => abilitySkills.TryGetValue(id, out var skill) ? skill : new();

    /// <summary>An unknown area is one without size.</summary>
    public CircleData GetCircleData(uint id) => ResourceManager.instance.circleDatas.TryGetValue(id, out var circle) ? circle : new();

    public UnitTypeData GetUnitTypeDataList(uint typeId) => unitTypeDataList.Find(type => type.id == typeId);
}
