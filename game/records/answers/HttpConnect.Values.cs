using System.Reflection;

/// <summary>Reads single values from a decoded JSON object. Missing or invalid ones become the type's default value.</summary>
public partial class HttpConnect
{
    public static T ConvertToStringTypeObject<T>(string value) => (T)Convert.ChangeType(value, typeof(T));

    public static T DeserializeObjectToKeyword<T>(IDictionary<string, object> values, string key) => (T)ReadValue(values, key, typeof(T));

    /// <summary>Returns the values of the object under the key, up to the first that can't be read.</summary>
    public static List<T> DeserializeObjectToList<T>(IDictionary<string, object> values, string key)
    {
        var list = new List<T>();
        foreach (var value in Children(values, key))
        {
            if (!TryConvert(value, typeof(T), out var converted)) break;
            list.Add((T)converted);
        }
        return list;
    }

    public static Dictionary<string, T> DeserializeObjectToDictionary<T>(IDictionary<string, object> values, string key)
    {
        var map = new Dictionary<string, T>();
        if (!values.TryGetValue(key, out var value) || value is not IDictionary<string, object> members) return map;
        foreach (var (name, member) in members)
        {
            if (member == null) continue;
            if (!TryConvert(member, typeof(T), out var converted)) break;
            map[name] = (T)converted;
        }
        return map;
    }

    public static T[] DeserializeObjectToArray<T>(IDictionary<string, object> values, string key) =>
        [.. DeserializeObjectToList<T>(values, key)];

    /// <summary>Creates a record from the last value under the key. Stops at the first value that can't be converted.</summary>
    public static T DeserializeObjectToSingle<T>(IDictionary<string, object> values, string key) where T : class
    {
        T record = null;
        foreach (var child in Children(values, key))
        {
            try { record = (T)Activator.CreateInstance(typeof(T), child); }
            catch (Exception error) when (error is MissingMethodException or TargetInvocationException) { break; }
        }
        return record;
    }

    internal static object ReadValue(IDictionary<string, object> values, string key, Type type)
    {
        if (values.TryGetValue(key, out var value) && TryConvert(value, type, out var converted)) return converted;
        return type.IsValueType ? Activator.CreateInstance(type) : null;
    }

    private static IEnumerable<object> Children(IDictionary<string, object> values, string key) =>
        values.TryGetValue(key, out var value) && value is IDictionary<string, object> map ? map.Values.Where(child => child != null) : [];

    private static bool TryConvert(object value, Type type, out object converted)
    {
        converted = null;
        if (value == null) return false;
        try
        {
            converted = Convert.ChangeType(Convert.ToString(value), type);
            return true;
        }
        catch (Exception error) when (error is FormatException or OverflowException or InvalidCastException)
        {
            return false;
        }
    }
}
