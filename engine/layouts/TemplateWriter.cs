using System.Collections;
using System.Reflection;
using System.Text;

namespace Engine;

/// <summary>
/// Packs a template: its types with the names of their kept fields, its objects, and then the fields that differ from the defaults of their type. <see
/// cref="TemplateReader"/> reads it.
/// </summary>
public sealed class TemplateWriter
{
    private readonly List<Type> types = [];
    private readonly List<Component> components = [];
    private readonly Dictionary<LiveObject, int> places = new(ReferenceEqualityComparer.Instance);

    private TemplateWriter() { }

    /// <summary>
    /// Packs a template. References to objects outside it are stored as names of assets, so an asset that is packed elsewhere can be replaced by a placeholder
    /// of the same type and name.
    /// </summary>
    public static byte[] Write(SceneObject template)
    {
        var self = new TemplateWriter();
        self.Number(template);
        var output = new MemoryStream();
        using var writer = new BinaryWriter(output, Encoding.UTF8);
        self.WriteTypes(writer);
        self.WriteObject(writer, template);
        foreach (var component in self.components) self.WriteFields(writer, component);
        return output.ToArray();
    }

    private void Number(SceneObject at)
    {
        places.Add(at, places.Count);
        foreach (var component in at.allComponents)
        {
            places.Add(component, places.Count);
            components.Add(component);
            if (!types.Contains(component.GetType())) types.Add(component.GetType());
        }
        foreach (var child in at.transform) Number(child.sceneObject);
    }

    private void WriteTypes(BinaryWriter writer)
    {
        writer.Write7BitEncodedInt(types.Count);
        foreach (var type in types)
        {
            writer.Write($"{type.FullName}, {type.Assembly.GetName().Name}");
            var fields = KeptFields.Of(type);
            writer.Write7BitEncodedInt(fields.Length);
            foreach (var field in fields) writer.Write(field.Name);
        }
    }

    private void WriteObject(BinaryWriter writer, SceneObject at)
    {
        writer.Write(at.name);
        writer.Write((byte)at.layer);
        writer.Write(at.isActiveSelf);
        writer.Write7BitEncodedInt(at.allComponents.Count);
        foreach (var component in at.allComponents) writer.Write7BitEncodedInt(types.IndexOf(component.GetType()));
        writer.Write7BitEncodedInt(at.transform.childCount);
        foreach (var child in at.transform) WriteObject(writer, child.sceneObject);
    }

    private void WriteFields(BinaryWriter writer, Component component)
    {
        var fresh = (Component)Activator.CreateInstance(component.GetType());
        var fields = KeptFields.Of(component.GetType());
        var changed = new List<(int field, byte[] value)>();
        for (int i = 0; i < fields.Length; i++)
        {
            byte[] value = Pack(fields[i], component);
            if (!value.AsSpan().SequenceEqual(Pack(fields[i], fresh))) changed.Add((i, value));
        }
        writer.Write7BitEncodedInt(changed.Count);
        foreach (var (field, value) in changed)
        {
            writer.Write7BitEncodedInt(field);
            writer.Write(value);
        }
    }

    private byte[] Pack(FieldInfo field, object owner)
    {
        var output = new MemoryStream();
        using var writer = new BinaryWriter(output, Encoding.UTF8);
        WriteValue(writer, field.FieldType, field.GetValue(owner));
        return output.ToArray();
    }

    private void WriteValue(BinaryWriter writer, Type type, object value)
    {
        if (type.IsAssignableTo(typeof(LiveObject))) WriteReference(writer, (LiveObject)value);
        else if (type.IsEnum) writer.Write7BitEncodedInt64(Convert.ToInt64(value));
        else if (type.IsPrimitive) WriteNumber(writer, value);
        else if (!type.IsValueType || Nullable.GetUnderlyingType(type) != null)
        {
            writer.Write(value != null);
            if (value != null) WritePresent(writer, Nullable.GetUnderlyingType(type) ?? type, value);
        }
        else WritePresent(writer, type, value);
    }

    private void WritePresent(BinaryWriter writer, Type type, object value)
    {
        if (value is string text) writer.Write(text);
        else if (value is IList list)
        {
            var element = KeptFields.ElementOf(type);
            writer.Write7BitEncodedInt(list.Count);
            foreach (object item in list) WriteValue(writer, element, item);
        }
        else if (type.IsPrimitive || type.IsEnum) WriteValue(writer, type, value);
        else
            foreach (var field in KeptFields.Of(type)) WriteValue(writer, field.FieldType, field.GetValue(value));
    }

    private static void WriteNumber(BinaryWriter writer, object value)
    {
        switch (value)
        {
            case bool flag: writer.Write(flag); break;
            case float number: writer.Write(number); break;
            case double number: writer.Write(number); break;
            case ulong number: writer.Write7BitEncodedInt64((long)number); break;
            default: writer.Write7BitEncodedInt64(Convert.ToInt64(value)); break;
        }
    }

    private void WriteReference(BinaryWriter writer, LiveObject target)
    {
        if (target is null) writer.Write((byte)ReferenceKind.Nothing);
        else if (places.TryGetValue(target, out int place))
        {
            writer.Write((byte)ReferenceKind.Inside);
            writer.Write7BitEncodedInt(place);
        }
        else
        {
            writer.Write((byte)ReferenceKind.Asset);
            writer.Write(target is Component component ? component.sceneObject.name : target.name);
        }
    }
}

internal enum ReferenceKind : byte { Nothing, Inside, Asset }
