using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Lists the fields that a packed template stores: the kept fields of a component or record, all fields of a struct.</summary>
internal static class KeptFields
{
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> Known = new();

    public static FieldInfo[] Of(Type type) => Known.GetOrAdd(type, static type =>
        type.IsValueType ? type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic) : Copier.KeptFields(type).ToArray());

    public static Type ElementOf(Type list) => list.IsArray ? list.GetElementType() : list.GetGenericArguments()[0];
}
