using System.Reflection;

namespace Content;

/// <summary>A field or property that a layout may set: one that stays when a template is packed and copied.</summary>
internal sealed class LayoutMember
{
    private readonly FieldInfo plain;
    private readonly PropertyInfo property;

    private LayoutMember(FieldInfo plain, PropertyInfo property) => (this.plain, this.property) = (plain, property);

    public Type Type => plain?.FieldType ?? property.PropertyType;

    /// <summary>Null when the type has no such member.</summary>
    public static LayoutMember Find(Type type, string name)
    {
        if (KeptFields.Of(type).FirstOrDefault(kept => kept.Name == name) is { } kept) return new LayoutMember(kept, null);
        return type.GetProperty(name) is { SetMethod.IsPublic: true } property ? new LayoutMember(null, property) : null;
    }

    public void Set(object owner, object value)
    {
        if (plain != null) plain.SetValue(owner, value);
        else property.SetValue(owner, value);
    }
}
