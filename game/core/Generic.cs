namespace Net;

/// <summary>Creates records of types that the caller chooses.</summary>
public static class Generic
{
    public static T Construct<T>() where T : new() => new();

    public static T Construct<T, T1>(T1 first) => Make<T>([typeof(T1)], first);

    public static T Construct<T, T1, T2>(T1 first, T2 second) => Make<T>([typeof(T1), typeof(T2)], first, second);

    public static T Construct<T, T1, T2, T3>(T1 first, T2 second, T3 third) =>
        Make<T>([typeof(T1), typeof(T2), typeof(T3)], first, second, third);

    /// <summary>Uses the constructor that takes an array.</summary>
    public static T Construct<T, TItem>(TItem[] items) => Make<T>([typeof(TItem[])], [items]);

    private static T Make<T>(Type[] types, params object[] arguments) => (T)typeof(T).GetConstructor(types)!.Invoke(arguments);
}
