namespace AIPattern;

/// <summary>A state of an enemy's AI.</summary>
public class AIPatternDataList
{
    public int m_SeqId;
    public List<AIPatternData> m_AIPattenData = [];
    public AIRepeat m_Repeat = new();
    public int m_StateType;
    public AIPatternTransit m_Transit = new();

    public int GetSeqId() => m_SeqId;

    public AIPatternTransit GetTransit() => m_Transit;

    public StateType.Type GetStateType() => (StateType.Type)m_StateType;

    public bool IsStateType(StateType.Type type) => GetStateType() == type;
}

/// <summary>The number of actions after which a state ends.</summary>
public partial class AIRepeat : AIPatternBase
{
    public int m_RepeatStart = 1, m_RepeatEnd = 1;
}

public static class StateType
{
    public const int INVALID_STATEID = -1;

    /// <summary>Init is the first state, and also follows a state that leads to no other. Switch only leads to other states.</summary>
    public enum Type { None, Init, Switch, Max }
}
