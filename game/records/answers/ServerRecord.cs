using System.Reflection;

namespace Net;

/// <summary>A record of the game API. Its public fields are named as the keys of the JSON object that the server sends.</summary>
public abstract class ServerRecord
{
    /// <summary>Puts every field back to what a new record holds.</summary>
    public void Initialize() => Copy(Activator.CreateInstance(GetType()), GetType());

    /// <summary>Takes over the fields that <typeparamref name="T"/> and its bases declare.</summary>
    protected void CopyFields<T>(T source) where T : ServerRecord => Copy(source, typeof(T));

    /// <summary>
    /// Fills the named fields, or all, from an object that is decoded already; what is missing or unreadable becomes 0 or absent.
    /// </summary>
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
