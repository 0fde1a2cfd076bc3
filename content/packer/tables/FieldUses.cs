using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json.Serialization;

namespace Content;

/// <summary>The fields of records, by names such as "Unit.sex": which of them the client reads, and which have a value in some row.</summary>
internal static class FieldUses
{
    private static readonly ConcurrentDictionary<Type, MemberInfo[]> Known = new();

    public static IEnumerable<string> FindRead()
    {
        var client = typeof(Unit).Assembly;
        var used = new CompiledCode(client.GetName().Name).FindUsed().ToHashSet();
        return client.GetExportedTypes().Where(static type => !type.IsAssignableTo(typeof(LiveObject))).SelectMany(FieldsOf)
            .Where(field => used.Contains(NameOf(field)) || used.Contains(NameOf(field, "get_") + "/0")).Select(static field => NameOf(field)).Distinct();
    }

    /// <summary>Reports for each field of a record, and of the records inside it, whether it has a value there.</summary>
    public static void Look(object value, Action<MemberInfo, bool> tell)
    {
        if (value is IDictionary map) value = map.Values;
        if (value is IEnumerable list and not string)
            foreach (object item in list) Look(item, tell);
        else if (value?.GetType().Assembly == typeof(Unit).Assembly)
            foreach (var field in FieldsOf(value.GetType()))
            {
                object inner = field is PropertyInfo property ? property.GetValue(value) : ((FieldInfo)field).GetValue(value);
                tell(field, !IsEmpty(inner));
                Look(inner, tell);
            }
    }

    public static string NameOf(MemberInfo field, string prefix = "")
    {
        var record = field.DeclaringType;
        if (record.IsGenericType) record = record.GetGenericTypeDefinition();
        return $"{record.FullName.Replace('+', '.')}.{prefix}{field.Name}";
    }

    /// <summary>The fields and properties that are packed and sent.</summary>
    private static MemberInfo[] FieldsOf(Type record) => Known.GetOrAdd(record, static record => record.IsEnum ? []
        : [.. record.GetMembers(BindingFlags.Instance | BindingFlags.Public).Where(static member => !member.IsDefined(typeof(JsonIgnoreAttribute))
            && (member is FieldInfo { IsInitOnly: false }
                || member is PropertyInfo { GetMethod.IsPublic: true, SetMethod.IsPublic: true } property && property.GetIndexParameters().Length == 0))]);

    private static bool IsEmpty(object value) => value switch
    {
        null or "" => true,
        ICollection list => list.Count == 0,
        ValueType number => number.Equals(Activator.CreateInstance(number.GetType())),
        _ => false,
    };
}
