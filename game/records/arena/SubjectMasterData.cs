namespace Arena;

/// <summary>A task of an arena: to win with units of a kind in the team.</summary>
public class SubjectMasterData
{
    public int m_SeqId;
    public string m_Name = "";
    /// <summary>A <see cref="Subject.DeckCondition"/> with its value, and a <see cref="Subject.Sign"/>.</summary>
    public int m_Condition, m_ConditionParam, m_ConditionSign;
    /// <summary>The number of such units that the team needs; 0 means that it must have none.</summary>
    public int m_NeedNumber;
    /// <summary>If empty, the explanation is generated.</summary>
    public string m_Explanation = "";
}
