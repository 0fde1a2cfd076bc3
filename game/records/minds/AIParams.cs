namespace AIPattern;

public static class Params
{
    /// <summary>The first bits of attacks and of skills in <see cref="AIReactiveType.Flag"/>.</summary>
    public const int attackStartIndex = 0, skillStartIndex = 5;

    /// <summary>The cells of a map that an enemy can aim at.</summary>
    public static readonly IVector2 cMinMap = new(1, 1), cMaxMap = new(9, 9);
}

/// <summary>The preferred distance of a target.</summary>
public static class AIRange
{
    public enum Type { Random, Near, Center, Far, Max }
}

public static class AISelectEnum
{
    public enum Type { Percent }
}
