namespace Arena;

/// <summary>A task of an arena: to win with units of a kind in the team.</summary>
public class SubjectMasterData
{
    public int m_SeqId;
    public string m_Name = "";
    /// <summary>A <see cref="Subject.DeckCondition"/> with its value, and a <see cref="Subject.Sign"/>.</summary>
    public int m_Condition, m_ConditionParam, m_ConditionSign;
    /// <summary>How many such units it takes; 0 for none of them.</summary>
    public int m_NeedNumber;
    /// <summary>Empty for the usual words.</summary>
    public string m_Explanation = "";
}
