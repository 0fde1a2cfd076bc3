using System.Text.Json.Serialization;

namespace AIPattern;

/// <summary>A sub-state: an action with its target, or a transition to other states.</summary>
public class AIPatternData
{
    public bool m_IsEnable = true;

    /// <summary>Not read from the tables, whose weights have never been used: the enemies are balanced for equal chances.</summary>
    [JsonIgnore] public AISelectType m_SelectType = new();

    public AIData m_Data = new();
    public AIType m_Type = new();
    public AITurnType m_TurnType = new();
    public AISubStateType m_SubStateType = new();
    public AIPatternTransit m_Transit = new();

    /// <summary>Reserved for further settings.</summary>
    [JsonIgnore] public List<AIParameter> m_ParamList = [];

    public bool IsEnable() => m_IsEnable;

    public AIData GetData() => m_Data;
}

/// <summary>The base class for the parts of an enemy's AI.</summary>
public abstract class AIPatternBase;

public class AIParameter : AIPatternBase;

public class AISelectType : AIPatternBase
{
    public byte m_Select = 1;
}

public class AIData : AIPatternBase
{
    /// <summary>An <see cref="AIAction.Type"/>.</summary>
    public int m_Action;
    /// <summary>The number of turns until the action.</summary>
    public sbyte m_Turn = 1;
    public ActionData m_ComParam;

    public AIAction.Type GetAction() => (AIAction.Type)m_Action;

    public ActionData GetComParam() => m_ComParam;
}

public static class AIAction
{
    public enum Type { Attack, Skill, Escape, Change, Resurrect, Create, Split, Buff, Stop, Max }
}

public class AISubStateType : AIPatternBase
{
    public enum Type { Action, Transit }

    public int m_AISubStateType;
    /// <summary>Transitions with lower values are checked first.</summary>
    public int m_Priority;
}
