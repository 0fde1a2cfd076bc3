using System.Reflection;

namespace Content;

/// <summary>A field or property that a layout may set. It must keep its value when a template is packed and copied.</summary>
internal sealed class LayoutMember
{
    private readonly FieldInfo plain;
    private readonly PropertyInfo property;

    private LayoutMember(FieldInfo plain, PropertyInfo property) => (this.plain, this.property) = (plain, property);

    public Type Type => plain?.FieldType ?? property.PropertyType;

    /// <summary>Returns null if the type has no such member. <see cref="Of"/> throws with the reason instead.</summary>
    public static LayoutMember Find(Type type, string name)
    {
        if (KeptFields.Of(type).FirstOrDefault(kept => kept.Name == name) is { } kept) return new LayoutMember(kept, null);
        return type.GetProperty(name) is { SetMethod.IsPublic: true } property ? new LayoutMember(null, property) : null;
    }

    public static LayoutMember Of(Type type, string name) => Find(type, name) ?? throw new FormatException(
        type.GetField(name) is { IsStatic: false } field && IsUnmarkedRecord(field)
            ? $"{type.Name}.{name} can't be set: {field.FieldType.Name} needs [Serializable]"
            : $"{type.Name} has no {name} that a layout can set");

    private static bool IsUnmarkedRecord(FieldInfo field) =>
        LayoutReferences.IsRecord(field.FieldType) && !field.IsDefined(typeof(NotKeptAttribute))
            && !field.FieldType.IsDefined(typeof(SerializableAttribute), false);

    public void Set(object owner, object value)
    {
        if (plain != null) plain.SetValue(owner, value);
        else property.SetValue(owner, value);
    }
}
