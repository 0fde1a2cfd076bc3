namespace AIPattern;

/// <summary>What an enemy aims at. A cell counts only for the type that asks for one.</summary>
public class AIType : AIPatternBase
{
    public enum Type { Target, Current, Floor, LowHP, LowMaxHP, Attr1, Attr2, Attr3, Attr4, Attr5, MinRange, MaxRange, FarTarget }

    public int m_AIType = (int)AIEnum.Type.Default;
    public sbyte m_mapX = 1, m_mapY = 1;
}

public static class AIEnum
{
    /// <summary>The unit's own type, and the type that it has at the moment.</summary>
    public enum Type { Default = -1, Keep = -2 }
}

public class AITurnType : AIPatternBase
{
    public enum Type { Normal, Danger, Heal, Buff, Debuff, Escape, Change, Ressurect, Summon, Divide, Continue, First, Secret }

    public int m_AITurnType;
}
