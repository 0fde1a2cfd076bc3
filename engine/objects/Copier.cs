using System.Collections;
using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;

namespace Engine;

/// <summary>Copies the kept fields of an object to another one of the same type. The code for each type is compiled once, for speed.</summary>
internal sealed class Copier
{
    private static readonly ConcurrentDictionary<Type, Copier> Known = new();
    private static readonly MethodInfo TwinMethod = typeof(Copier).GetMethod(nameof(Twin), BindingFlags.NonPublic | BindingFlags.Static);
    private static readonly MethodInfo DeepMethod = typeof(Copier).GetMethod(nameof(Deep), BindingFlags.NonPublic | BindingFlags.Static);

    private readonly Action<object, object, Dictionary<LiveObject, LiveObject>> copy;

    private Copier(Type type)
    {
        var source = Expression.Parameter(typeof(object));
        var target = Expression.Parameter(typeof(object));
        var twins = Expression.Parameter(typeof(Dictionary<LiveObject, LiveObject>));
        var steps = new List<Expression>();
        foreach (var field in KeptFields(type))
        {
            Expression value = Expression.Field(Expression.Convert(source, field.DeclaringType), field);
            if (typeof(LiveObject).IsAssignableFrom(field.FieldType)) value = Expression.Convert(Expression.Call(TwinMethod, value, twins), field.FieldType);
            else if (!IsPlain(field.FieldType)) value = Expression.Convert(Expression.Call(DeepMethod, value, twins), field.FieldType);
            steps.Add(Expression.Assign(Expression.Field(Expression.Convert(target, field.DeclaringType), field), value));
        }
        steps.Add(Expression.Empty());
        copy = Expression.Lambda<Action<object, object, Dictionary<LiveObject, LiveObject>>>(Expression.Block(steps), source, target, twins).Compile();
    }

    public static Copier Of(Type type) => Known.GetOrAdd(type, static type => new Copier(type));

    public void Copy(object source, object target, Dictionary<LiveObject, LiveObject> twins) => copy(source, target, twins);

    /// <summary>Returns the fields that layouts fill and copies take over.</summary>
    public static IEnumerable<FieldInfo> KeptFields(Type type)
    {
        for (; type != null && type != typeof(object) && type != typeof(LiveObject); type = type.BaseType)
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                bool isKept = field.IsPublic ? !field.IsDefined(typeof(NotKeptAttribute)) : field.IsDefined(typeof(KeptAttribute));
                if (isKept && !field.IsInitOnly && CanKeep(field.FieldType)) yield return field;
            }
    }

    private static bool CanKeep(Type type) =>
        IsPlain(type)
        || typeof(LiveObject).IsAssignableFrom(type)
        || (type.IsArray && CanKeep(type.GetElementType()))
        || (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) && CanKeep(type.GetGenericArguments()[0]))
        || (type.IsClass && type.IsDefined(typeof(SerializableAttribute), false) && !typeof(Delegate).IsAssignableFrom(type)
            && type.Assembly != typeof(object).Assembly);

    /// <summary>Whether a value can be copied without looking into it.</summary>
    private static bool IsPlain(Type type) => type.IsValueType || type == typeof(string);

    private static LiveObject Twin(LiveObject original, Dictionary<LiveObject, LiveObject> twins) =>
        original is not null && twins.TryGetValue(original, out var twin) ? twin : original;

    private static object Deep(object original, Dictionary<LiveObject, LiveObject> twins)
    {
        switch (original)
        {
            case null: return null;
            case LiveObject live: return Twin(live, twins);
            case string: return original;
            case IList list:
                bool isArray = original is Array;
                var copies = isArray
                    ? Array.CreateInstance(original.GetType().GetElementType(), list.Count)
                    : (IList)Activator.CreateInstance(original.GetType());
                for (int i = 0; i < list.Count; i++)
                {
                    object value = list[i] is ValueType plain ? plain : Deep(list[i], twins);
                    if (isArray) copies[i] = value;
                    else copies.Add(value);
                }
                return copies;
            default:
                object copy = Activator.CreateInstance(original.GetType(), true);
                Of(original.GetType()).Copy(original, copy, twins);
                return copy;
        }
    }
}
