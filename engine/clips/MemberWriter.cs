using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Sets members of an object to the numbers of a list, starting at an index.</summary>
internal delegate void MemberWriting(object target, float[] values, int first);

/// <summary>Creates functions that set members of an object by name, as "alpha", "pos.x" or "enabled". Each is compiled once.</summary>
internal static class MemberWriter
{
    private static readonly ConcurrentDictionary<(Type, string), MemberWriting> Known = new();
    private static readonly ConcurrentDictionary<(Type, string), bool> Members = new();

    public static bool Has(Type type, string member) =>
        Members.GetOrAdd((type, member), static key => Assign(key.Item1, key.Item2, Expression.Parameter(typeof(object)), Expression.Constant(0f)) != null);

    public static MemberWriting Of(Type type, IReadOnlyList<string> members) =>
        Known.GetOrAdd((type, string.Join(' ', members)), static key => Make(key.Item1, key.Item2.Split(' ')));

    private static MemberWriting Make(Type type, string[] members)
    {
        var target = Expression.Parameter(typeof(object));
        var values = Expression.Parameter(typeof(float[]));
        var first = Expression.Parameter(typeof(int));
        var assignments = members.Select((member, i) => Assign(type, member, target,
            Expression.ArrayIndex(values, Expression.Add(first, Expression.Constant(i)))));
        return Expression.Lambda<MemberWriting>(Expression.Block([.. assignments, Expression.Empty()]), target, values, first).Compile();
    }

    /// <summary>Returns null if the type has no such member.</summary>
    private static Expression Assign(Type type, string member, Expression target, Expression value)
    {
        string[] names = member.Split('.');
        var outer = Find(type, names[0]);
        if (outer == null || names.Length > 2) return null;

        // The caller guarantees the object's type: a checked cast would take longer than the assignment.
        var owner = Expression.Call(typeof(Unsafe), nameof(Unsafe.As), [outer.DeclaringType], target);
        Expression place = Expression.MakeMemberAccess(owner, outer);
        if (names.Length == 1) return Assign(place, value);

        var inner = Find(place.Type, names[1]);
        if (inner == null) return null;
        if (outer is FieldInfo) return Assign(Expression.MakeMemberAccess(place, inner), value);

        // A property returns a copy: change the copy and assign it.
        var copy = Expression.Variable(place.Type);
        return Expression.Block([copy], Expression.Assign(copy, place), Assign(Expression.MakeMemberAccess(copy, inner), value),
            Expression.Assign(place, copy));
    }

    private static Expression Assign(Expression place, Expression value)
    {
        if (place.Type == typeof(bool)) value = Expression.GreaterThanOrEqual(value, Expression.Constant(0.5f));
        else if (place.Type != typeof(float)) value = Expression.Convert(value, place.Type);
        return Expression.Assign(place, value);
    }

    private static MemberInfo Find(Type type, string name)
    {
        const BindingFlags Anywhere = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        return type.GetField(name, Anywhere) ?? (type.GetProperty(name, Anywhere) is { CanWrite: true } property ? property : (MemberInfo)null);
    }
}
