using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using static System.Text.Json.Serialization.Metadata.JsonMetadataServices;

namespace Engine;

/// <summary>
/// Reads and writes records by the exact names of their public fields and read-write properties. Unknown keys are ignored, absent
/// ones keep what the record's constructor set; arrays and records are replaced whole. Give map members the type
/// <see cref="OrderedDictionary{TKey,TValue}"/>: their order has a meaning.
/// </summary>
public static class Json
{
    private static readonly JsonSerializerOptions Options = MakeOptions();

    /// <summary>Writes the members of the value's own type, also when the caller knows only its base.</summary>
    public static string Write(object value) => JsonSerializer.Serialize(value, value?.GetType() ?? typeof(object), Options);

    /// <summary>Throws <see cref="JsonException"/> for a text that doesn't hold a <typeparamref name="T"/>.</summary>
    public static T Read<T>(string json) => JsonSerializer.Deserialize<T>(json ?? "", Options);

    public static object Read(string json, Type type) => JsonSerializer.Deserialize(json ?? "", type, Options);

    /// <summary>The same for UTF-8 bytes: the quicker way for large tables.</summary>
    public static T Read<T>(ReadOnlySpan<byte> json) => JsonSerializer.Deserialize<T>(json, Options);

    /// <summary>Logs a text that can't be read and answers null (or the type's default).</summary>
    public static T ReadOrDefault<T>(string json)
    {
        try
        {
            return Read<T>(json);
        }
        catch (JsonException error)
        {
            // Neither the text nor the exception's message, which quotes it: both may hold a player's secrets.
            Log.Error($"JSON of {typeof(T)} can't be read: line {error.LineNumber + 1}, byte {error.BytePositionInLine + 1}");
            return default;
        }
    }

    private static JsonSerializerOptions MakeOptions()
    {
        var options = new JsonSerializerOptions
        {
            IncludeFields = true,
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
            NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
            TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepData } },
            Converters =
            {
                new FlagConverter(), new AnyValueConverter(),
                new IntegerConverter<byte>(ByteConverter), new IntegerConverter<sbyte>(SByteConverter),
                new IntegerConverter<short>(Int16Converter), new IntegerConverter<ushort>(UInt16Converter),
                new IntegerConverter<int>(Int32Converter), new IntegerConverter<uint>(UInt32Converter),
                new IntegerConverter<long>(Int64Converter), new IntegerConverter<ulong>(UInt64Converter),
            },
        };
        options.MakeReadOnly();
        return options;
    }

    /// <summary>Leaves the members that can be both written and read back, those of base records first.</summary>
    private static void KeepData(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object) return;
        var data = type.Properties.Where(IsData).OrderBy(member => Depth(((MemberInfo)member.AttributeProvider).DeclaringType)).ToList();
        type.Properties.Clear();
        foreach (var member in data) type.Properties.Add(member);
    }

    private static bool IsData(JsonPropertyInfo member)
    {
        if (member.PropertyType.IsAssignableTo(typeof(Delegate)) || member.PropertyType.IsAssignableTo(typeof(LiveObject))) return false;
        return member.AttributeProvider switch
        {
            FieldInfo field => !field.IsInitOnly,
            PropertyInfo property => property.GetMethod?.IsPublic == true && property.SetMethod?.IsPublic == true,
            _ => false,
        };
    }

    private static int Depth(Type type) => type.BaseType == null ? 0 : 1 + Depth(type.BaseType);
}
