using BattleScript;

/// <summary>Hears what comes about in battles, for developers who count it. Nobody listens to those of players.</summary>
public static class BattleWitness
{
    /// <summary>The kind of thing, and what held it if it is an effect: none for a skill.</summary>
    public static Action<Enum, PassiveType> heard { private get; set; }

    public static void Tell<TKind>(TKind kind, PassiveType holder = PassiveType.None) where TKind : struct, Enum => heard?.Invoke(kind, holder);
}
