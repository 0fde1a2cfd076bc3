using System.Collections;
using System.Reflection;
using System.Text;

namespace Engine;

/// <summary>Reads templates that were packed by <see cref="TemplateWriter"/>.</summary>
internal sealed class TemplateReader
{
    private readonly BinaryReader reader;
    private readonly Bundle bundle;
    private readonly (Type type, FieldInfo[] fields)[] types;

    /// <summary>The objects and components in the order in which the writer has numbered them.</summary>
    private readonly List<LiveObject> places = [];

    private readonly List<(Component component, FieldInfo[] fields)> components = [];

    private TemplateReader(BinaryReader reader, Bundle bundle)
    {
        this.reader = reader;
        this.bundle = bundle;
        types = new (Type, FieldInfo[])[reader.Read7BitEncodedInt()];
        for (int i = 0; i < types.Length; i++) types[i] = ReadType();
    }

    public static SceneObject Read(ReadOnlyMemory<byte> data, Bundle bundle, Action<LiveObject> show)
    {
        using var reader = new BinaryReader(new MemoryStream(data.ToArray()), Encoding.UTF8);
        var self = new TemplateReader(reader, bundle);
        var root = self.ReadObject();
        show(root); // its references may lead back to the template itself
        foreach (var (component, fields) in self.components) self.ReadFields(component, fields);
        return root;
    }

    private (Type, FieldInfo[]) ReadType()
    {
        string name = reader.ReadString();
        var type = Type.GetType(name);
        var fields = new FieldInfo[reader.Read7BitEncodedInt()];
        for (int i = 0; i < fields.Length; i++)
        {
            string field = reader.ReadString();
            fields[i] = type == null ? null : KeptFields.Of(type).FirstOrDefault(known => known.Name == field);
        }
        if (type?.IsAssignableTo(typeof(Component)) != true || fields.Contains(null))
            throw new InvalidDataException($"{name} has changed since the content was packed: pack it again");
        return (type, fields);
    }

    private SceneObject ReadObject()
    {
        var made = new SceneObject(reader.ReadString(), isTemplate: true) { layer = reader.ReadByte() };
        made.SetActive(reader.ReadBoolean());
        places.Add(made);
        for (int left = reader.Read7BitEncodedInt(); left > 0; left--)
        {
            var (type, fields) = types[reader.Read7BitEncodedInt()];
            Component component = made.transform;
            if (type != typeof(Transform)) made.Attach(component = (Component)Activator.CreateInstance(type));
            places.Add(component);
            components.Add((component, fields));
        }
        for (int left = reader.Read7BitEncodedInt(); left > 0; left--) ReadObject().transform.SetParent(made.transform);
        return made;
    }

    private void ReadFields(Component component, FieldInfo[] fields)
    {
        for (int left = reader.Read7BitEncodedInt(); left > 0; left--)
        {
            var field = fields[reader.Read7BitEncodedInt()];
            field.SetValue(component, ReadValue(field.FieldType));
        }
    }

    private object ReadValue(Type type)
    {
        if (type.IsAssignableTo(typeof(LiveObject))) return ReadReference(type);
        if (type.IsEnum) return Enum.ToObject(type, reader.Read7BitEncodedInt64());
        if (type.IsPrimitive) return ReadNumber(type);
        if (!type.IsValueType) return reader.ReadBoolean() ? ReadPresent(type) : null;
        if (Nullable.GetUnderlyingType(type) is not { } inner) return ReadPresent(type);
        return reader.ReadBoolean() ? ReadPresent(inner) : null;
    }

    private object ReadPresent(Type type)
    {
        if (type == typeof(string)) return reader.ReadString();
        if (type.IsAssignableTo(typeof(IList))) return ReadList(type);
        if (type.IsPrimitive || type.IsEnum) return ReadValue(type);
        object record = Activator.CreateInstance(type, nonPublic: true);
        foreach (var field in KeptFields.Of(type)) field.SetValue(record, ReadValue(field.FieldType));
        return record;
    }

    private IList ReadList(Type type)
    {
        int count = reader.Read7BitEncodedInt();
        var element = KeptFields.ElementOf(type);
        var list = type.IsArray ? Array.CreateInstance(element, count) : (IList)Activator.CreateInstance(type);
        for (int i = 0; i < count; i++)
            if (type.IsArray) list[i] = ReadValue(element);
            else list.Add(ReadValue(element));
        return list;
    }

    private object ReadNumber(Type type)
    {
        if (type == typeof(bool)) return reader.ReadBoolean();
        if (type == typeof(float)) return reader.ReadSingle();
        if (type == typeof(double)) return reader.ReadDouble();
        long whole = reader.Read7BitEncodedInt64();
        return type == typeof(ulong) ? (ulong)whole : Convert.ChangeType(whole, type);
    }

    private LiveObject ReadReference(Type type)
    {
        switch ((ReferenceKind)reader.ReadByte())
        {
            case ReferenceKind.Inside: return places[reader.Read7BitEncodedInt()];
            case ReferenceKind.Asset:
                string name = reader.ReadString();
                if (!type.IsAssignableTo(typeof(Component))) return bundle.LoadReferred(name, type);
                var template = (SceneObject)bundle.LoadReferred(name, typeof(SceneObject));
                return template == null ? null : template.Get(type);
            default: return null;
        }
    }
}
