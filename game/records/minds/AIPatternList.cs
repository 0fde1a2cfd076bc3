namespace AIPattern;

/// <summary>An enemy's AI: states with possible actions, and with transitions to other states.</summary>
public class AIPatternList
{
    public int m_id = -1;
    public List<AIPatternDataList> m_AIPatternList = [];

    /// <summary>Returns the skills that the enemy can use, in the order of the list.</summary>
    public List<uint> FindSkillIds() =>
        Actions.Where(data => data.GetAction() == AIAction.Type.Skill).Select(data => data.m_ComParam.skillId).Distinct().ToList();

    /// <summary>Returns the characters that the enemy can bring into the battle.</summary>
    public List<uint> FindCharacterIds() =>
        Actions.Where(data => data.GetAction() is AIAction.Type.Change or AIAction.Type.Create or AIAction.Type.Split)
            .SelectMany(data => new[] { data.m_ComParam.characterId0, data.m_ComParam.characterId1, data.m_ComParam.characterId2 })
            .Where(id => id != 0).Distinct().ToList();

    private IEnumerable<AIData> Actions => m_AIPatternList.SelectMany(state => state.m_AIPattenData).Select(data => data.m_Data);
}
