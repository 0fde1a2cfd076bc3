using BattleScript;

/// <summary>Reports what happens in battles to developer tools that count it. In the game, there is no listener.</summary>
public static class BattleWitness
{
    /// <summary>Called with what has happened, such as AIAction.Type.Escape. For effects, also with the kind of passive skill, or None.</summary>
    public static Action<Enum, PassiveType> heard { private get; set; }

    public static void Tell<TKind>(TKind kind, PassiveType holder = PassiveType.None) where TKind : struct, Enum => heard?.Invoke(kind, holder);
}
