using static ResourceManager;

/// <summary>The master records of skills. If the id is unknown, the result is a skill without effects.</summary>
public partial class ExternalData
{
    public static readonly Skill DummySkill = new() { nameJP = "???" };

    public static PassiveSkill DummyPassiveSkill => new();
    public static PassiveSkill DummyBuddySkill => new();
    public static PassiveSkill DummyFieldSkill => new();
    public static AbilitySkill DummyAbilitySkill => new();

    [SurvivesReset] public OrderedDictionary<uint, Skill> skills = new();
    /// <summary>In ascending order.</summary>
    [SurvivesReset] public List<uint> skillIds = [];
    [SurvivesReset] public OrderedDictionary<uint, PassiveSkill> passiveSkills = new(), buddySkills = new(), fieldSkills = new();
    [SurvivesReset] public OrderedDictionary<uint, AbilitySkill> abilitySkills = new();
    [SurvivesReset] public List<ConnectSkill> connectSkillDataList = [];

    public void SetSkillList(DataAsset asset, Action<bool> finished = null) => Load(asset, LoadSkillList, FileSkills, finished);

    public void SetPassiveSkillList(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadPassiveSkillList, loaded => passiveSkills = Explained(loaded), finished);

    public void SetBuddySkillList(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadPassiveSkillList, loaded => buddySkills = Explained(loaded), finished);

    public void SetFieldSkillList(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadPassiveSkillList, loaded => fieldSkills = Explained(loaded), finished);

    public void SetAbilityList(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadAbilitySkillList, loaded => abilitySkills = Explained(loaded), finished);

    public void SetConnectSkillList(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadConnectSkillDataList, loaded => connectSkillDataList = loaded, finished);

    public void SetCircleData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadCircleData, circles => rm.circleDatas = Index(circles, circle => circle.id), finished);

    public void SetAIData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadAIData, patterns => rm.aiDatas = Index(patterns, pattern => pattern.m_id), finished);

    public Skill GetSkill(uint skillId) => skills.GetValueOrDefault(skillId, DummySkill);

    public PassiveSkill GetPassiveSkill(uint id) => passiveSkills.GetValueOrDefault(id) ?? DummyPassiveSkill;

    public PassiveSkill GetBuddySkill(uint id) => buddySkills.GetValueOrDefault(id) ?? DummyBuddySkill;

    public PassiveSkill GetFieldSkills(uint id) => fieldSkills.GetValueOrDefault(id) ?? DummyFieldSkill;

    public AbilitySkill GetAbilitySkill(uint id) => abilitySkills.GetValueOrDefault(id) ?? DummyAbilitySkill;

    /// <summary>Returns an area without a size if the id is unknown.</summary>
    public CircleData GetCircleData(uint id) => rm.circleDatas.GetValueOrDefault(id) ?? new();

    private void FileSkills(List<Skill> loaded)
    {
        skills = Index(loaded, skill => skill.id);
        skillIds = skills.Keys.Order().ToList();
    }

    /// <summary>Returns the skills by id. If a skill has no written explanation, one is created with the texts of the game's parameters.</summary>
    private OrderedDictionary<uint, PassiveSkill> Explained(List<PassiveSkill> loaded)
    {
        foreach (var skill in loaded.Where(skill => skill.explanation == ""))
            skill.explanation = skill.GetPassiveSkillDefaultExplanation(playerParamInfo);
        return Index(loaded, skill => skill.id);
    }

    private OrderedDictionary<uint, AbilitySkill> Explained(List<AbilitySkill> loaded)
    {
        foreach (var skill in loaded.Where(skill => skill.explanation == ""))
            skill.explanation = skill.GetAbilitySkillDefaultExplanation(playerParamInfo);
        return Index(loaded, skill => skill.id);
    }
}

[Offered]
public partial class ExternalData
{
    public bool IsExistSkill(uint skillId) => skills.ContainsKey(skillId);

    /// <summary>Returns the skill's index among all skills, or -1.</summary>
    public int GetSkillIdsIndex(uint id) => Math.Max(-1, skillIds.BinarySearch(id));
}
