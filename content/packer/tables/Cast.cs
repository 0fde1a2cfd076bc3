using System.Text.Json;

namespace Content;

/// <summary>Who lives in this world, by the short names that sources use. The numbers are those of the units' tables.</summary>
public sealed class Cast
{
    public const string Source = "content/tables/cast.json";

    private static readonly JsonDocumentOptions Reading = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private readonly Dictionary<string, uint> ids = [];

    public Cast(SourceTree sources)
    {
        using var cast = JsonDocument.Parse(sources.ReadBytes(Source), Reading);
        foreach (var member in cast.RootElement.EnumerateObject().SelectMany(group => group.Value.EnumerateArray()))
            ids.Add(member.GetProperty("key").GetString(), member.GetProperty("id").GetUInt32());
    }

    /// <summary>The unit of that name, or null.</summary>
    public uint? Find(string name) => ids.TryGetValue(name, out uint id) ? id : null;

    /// <summary>The same; the line that names it is blamed for an unknown one.</summary>
    public uint Find(string name, Node line) => Find(name) ?? throw line.Error($"{name} isn't in the cast");
}
