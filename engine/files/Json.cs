using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using static System.Text.Json.Serialization.Metadata.JsonMetadataServices;

namespace Engine;

/// <summary>
/// Reads and writes records by the exact names of their public fields and read-write properties. Unknown keys are ignored, and missing keys keep the value of
/// the record's constructor; arrays and records are replaced as a whole. Members that are maps should have the type <see
/// cref="OrderedDictionary{TKey,TValue}"/>, because the order matters.
/// </summary>
public static class Json
{
    private static readonly JsonSerializerOptions Options = MakeOptions();

    /// <summary>Writes the members of the value's actual type, even if the caller only knows a base type.</summary>
    public static string Write(object value) => JsonSerializer.Serialize(value, value?.GetType() ?? typeof(object), Options);

    /// <summary>Throws <see cref="JsonException"/> if the text isn't a valid <typeparamref name="T"/>.</summary>
    public static T Read<T>(string json) => JsonSerializer.Deserialize<T>(json ?? "", Options);

    public static object Read(string json, Type type) => JsonSerializer.Deserialize(json ?? "", type, Options);

    /// <summary>Reads UTF-8 bytes, which is faster for large tables.</summary>
    public static T Read<T>(ReadOnlySpan<byte> json) => JsonSerializer.Deserialize<T>(json, Options);

    /// <summary>Logs a text that can't be read, and returns the type's default value.</summary>
    public static T ReadOrDefault<T>(string json)
    {
        try
        {
            return Read<T>(json);
        }
        catch (JsonException error)
        {
            // Don't log the text, nor the exception's message, which quotes it: both may contain a player's secrets.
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

    /// <summary>Keeps only the members that can be both written and read, those of base types first.</summary>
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
