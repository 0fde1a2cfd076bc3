using System.Reflection;

namespace Net;

/// <summary>A record of the game's API. Its public fields are named like the keys of the server's JSON object.</summary>
public abstract class ServerRecord
{
    /// <summary>Resets all fields to the values of a new record.</summary>
    public void Initialize() => Copy(Activator.CreateInstance(GetType()), GetType());

    /// <summary>Copies the fields that <typeparamref name="T"/> and its base classes declare.</summary>
    protected void CopyFields<T>(T source) where T : ServerRecord => Copy(source, typeof(T));

    /// <summary>Sets the named fields, or all fields, from a decoded JSON object. Missing or invalid values become 0 or null.</summary>
    protected void Read(IDictionary<string, object> values, params string[] names)
    {
        foreach (var field in GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
        {
            if (names.Length > 0 && !names.Contains(field.Name)) continue;
            field.SetValue(this, HttpConnect.ReadValue(values, field.Name, field.FieldType));
        }
    }

    private void Copy(object source, Type type)
    {
        foreach (var field in type.GetFields(BindingFlags.Public | BindingFlags.Instance)) field.SetValue(this, field.GetValue(source));
    }
}
