namespace Arena;

public class SubjectMasterData
{
    public int m_SeqId;
    public string m_Name;
    public int m_Condition, m_ConditionParam, m_ConditionSign, m_NeedNumber;
    public string m_Explanation;
}
