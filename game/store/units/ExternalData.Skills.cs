using static ResourceManager;

/// <summary>The master records of skills. Who asks for an unknown one gets one without effects.</summary>
public partial class ExternalData
{
    public static readonly Skill DummySkill = new() { nameJP = "???" };

    public static PassiveSkill DummyPassiveSkill => new();
    public static PassiveSkill DummyBuddySkill => new();
    public static PassiveSkill DummyFieldSkill => new();
    public static AbilitySkill DummyAbilitySkill => new();

    [SurvivesReset] public OrderedDictionary<uint, Skill> skills = new();
    /// <summary>Ascending.</summary>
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

    /// <summary>An unknown area is one without size.</summary>
    public CircleData GetCircleData(uint id) => rm.circleDatas.GetValueOrDefault(id) ?? new();

    private void FileSkills(List<Skill> loaded)
    {
        skills = Index(loaded, skill => skill.id);
        skillIds = skills.Keys.Order().ToList();
    }

    /// <summary>The skills by id. Those that nobody has explained explain themselves, in the words of the game's parameters.</summary>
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

    /// <summary>The skill's place among all, or -1.</summary>
    public int GetSkillIdsIndex(uint id) => Math.Max(-1, skillIds.BinarySearch(id));
}
