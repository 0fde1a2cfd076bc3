namespace AIPattern;

/// <summary>What an enemy aims at. The cell is only used by the type Floor.</summary>
public class AIType : AIPatternBase
{
    public enum Type { Target, Current, Floor, LowHP, LowMaxHP, Attr1, Attr2, Attr3, Attr4, Attr5, MinRange, MaxRange, FarTarget }

    public int m_AIType = (int)AIEnum.Type.Default;
    public sbyte m_mapX = 1, m_mapY = 1;
}

public static class AIEnum
{
    /// <summary>Default stands for the unit's own type, and Keep for the type that it currently has.</summary>
    public enum Type { Default = -1, Keep = -2 }
}

public class AITurnType : AIPatternBase
{
    public enum Type { Normal, Danger, Heal, Buff, Debuff, Escape, Change, Ressurect, Summon, Divide, Continue, First, Secret }

    public int m_AITurnType;
}
