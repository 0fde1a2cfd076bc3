using System.Text.Json;
using System.Text.Json.Serialization;

namespace Content;

/// <summary>All characters and enemies, by the short names that sources use. Their ids are those of the units' tables.</summary>
public sealed class Cast
{
    public const string Source = "content/tables/cast.json";

    private static readonly JsonSerializerOptions Reading = new()
    {
        ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true, PropertyNameCaseInsensitive = true,
        Converters = { new JsonStringEnumConverter() },
    };

    private readonly Dictionary<string, uint> ids = [];

    public Cast(SourceTree sources)
    {
        if (!sources.Exists(Source)) return;
        string source = sources.ReadText(Source);
        var groups = JsonSerializer.Deserialize<Dictionary<string, List<CastMember>>>(source, Reading);
        Characters = Placed("characters");
        Enemies = Placed("enemies");
        Natures = Placed("natures").Select(nature => Enemies.FirstOrDefault(enemy => enemy.Key == nature.Like) is { } like
            ? like with { Id = nature.Id, Key = nature.Key, Name = nature.Name ?? like.Name, Level = nature.Level, Line = nature.Line,
                Like = like.Key, LikeId = like.Id, FigureId = sources.Exists(nature.Figure) ? nature.Id : like.Id }
            : throw nature.Error($"{nature.Like} isn't an enemy of the cast")).ToList();
        foreach (var member in Everybody.Union(Natures)) ids.Add(member.Key, member.Id);
        foreach (var member in Characters)
            foreach (var (form, id) in member.Forms.Index().Skip(1)) ids.Add($"{member.Key}_{member.Rarity + form}", id);

        List<CastMember> Placed(string group) => groups.GetValueOrDefault(group, [])
            .Select(member => member with { Line = 1 + source.AsSpan(0, source.IndexOf($"\"{member.Key}\"", StringComparison.Ordinal)).Count('\n') }).ToList();
    }

    /// <summary>The characters that players can own.</summary>
    public IReadOnlyList<CastMember> Characters { get; } = [];

    public IReadOnlyList<CastMember> Enemies { get; } = [];

    /// <summary>Variants of enemies, with their own name, level or behaviour.</summary>
    public IReadOnlyList<CastMember> Natures { get; } = [];

    /// <summary>All members with a figure of their own.</summary>
    public IEnumerable<CastMember> Everybody => Characters.Concat(Enemies).Concat(Natures.Where(static nature => nature.FigureId == nature.Id));

    /// <summary>Returns the enemy that this one is a variant of, or the enemy itself.</summary>
    public uint KindOf(uint enemy) => Natures.FirstOrDefault(nature => nature.Id == enemy)?.LikeId ?? enemy;

    /// <summary>Returns the unit with the name, or null. The later forms of ren are ren_5, ren_6 and ren_7.</summary>
    public uint? Find(string name) => ids.TryGetValue(name, out uint id) ? id : null;

    /// <summary>Returns all forms of a character. Other units have only one.</summary>
    public IEnumerable<uint> FormsOf(uint unit) =>
        Characters.Select(static member => member.Forms).FirstOrDefault(forms => forms.Contains(unit)) ?? [unit];

    /// <summary>The same, but throws an error at the line if the name is unknown.</summary>
    public uint Find(string name, Node line) => Find(name) ?? throw line.Error($"{name} isn't in the cast");
}
