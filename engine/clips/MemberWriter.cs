using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Sets a number inside an object by the name of its member, such as "alpha", "pos.x" or "enabled": compiled once for each.</summary>
internal static class MemberWriter
{
    private static readonly ConcurrentDictionary<(Type, string), Action<object, float>> Known = new();

    /// <summary>Null when the type has no such member.</summary>
    public static Action<object, float> Of(Type type, string member) => Known.GetOrAdd((type, member), static key => Make(key.Item1, key.Item2));

    private static Action<object, float> Make(Type type, string member)
    {
        var target = Expression.Parameter(typeof(object));
        var value = Expression.Parameter(typeof(float));
        string[] names = member.Split('.');
        var first = Find(type, names[0]);
        if (first == null || names.Length > 2) return null;

        // Whoever asks for a writer gives it objects of that type: checking it again would cost more than the writing.
        var owner = Expression.Call(typeof(Unsafe), nameof(Unsafe.As), [first.DeclaringType], target);
        Expression place = Expression.MakeMemberAccess(owner, first);
        if (names.Length == 1) return Compile(Assign(place, value), target, value);

        var second = Find(place.Type, names[1]);
        if (second == null) return null;
        if (first is FieldInfo) return Compile(Assign(Expression.MakeMemberAccess(place, second), value), target, value);

        // A property gives a copy: change that and set it back.
        var copy = Expression.Variable(place.Type);
        return Compile(
            Expression.Block([copy], Expression.Assign(copy, place), Assign(Expression.MakeMemberAccess(copy, second), value), Expression.Assign(place, copy)),
            target, value);
    }

    private static Expression Assign(Expression place, Expression value)
    {
        if (place.Type == typeof(bool)) value = Expression.GreaterThanOrEqual(value, Expression.Constant(0.5f));
        else if (place.Type != typeof(float)) value = Expression.Convert(value, place.Type);
        return Expression.Assign(place, value);
    }

    private static Action<object, float> Compile(Expression body, ParameterExpression target, ParameterExpression value) =>
        Expression.Lambda<Action<object, float>>(Expression.Block(body, Expression.Empty()), target, value).Compile();

    private static MemberInfo Find(Type type, string name)
    {
        const BindingFlags Anywhere = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        return type.GetField(name, Anywhere) ?? (type.GetProperty(name, Anywhere) is { CanWrite: true } property ? property : (MemberInfo)null);
    }
}
