using System.Text.Json;

namespace Content;

/// <summary>Paints every member of the cast: home portrait, icon, card, cut-in and the sheet of its puppet.</summary>
public sealed class CharacterStep : IPackStep
{
    private const string Cast = "content/tables/cast.json";

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        foreach (var member in ReadCast(sources))
        {
            if (!sources.Exists(member.Source)) throw new PackException(member.Source, 1, $"{member.Key} of {Cast} has no description");
            string[] inputs = [member.Source, "content/painter/characters", "content/painter/strokes"];
            yield return new PackJob($"characters/{member.Key} {member.Id}", inputs, output => Paint(sources, member.Source, member.Id, output));
        }
    }

    public static IReadOnlyList<CastMember> ReadCast(SourceTree sources)
    {
        var withComments = new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip };
        using var cast = JsonDocument.Parse(sources.ReadBytes(Cast), withComments);
        return new[] { "characters", "enemies" }
            .SelectMany(group => cast.RootElement.GetProperty(group).EnumerateArray())
            .Select(member => new CastMember(member.GetProperty("id").GetInt32(), Text(member, "key"), Text(member, "weapon"), Text(member, "temper")))
            .ToList();

        static string Text(JsonElement member, string field) => member.GetProperty(field).GetString();
    }

    private static void Paint(SourceTree sources, string source, int id, PackOutput output)
    {
        var description = new FigureDescription(Node.Parse(source, sources.ReadText(source)));
        using var home = Portraits.Home(description);
        using var icon = Portraits.Icon(description);
        using var card = Portraits.Card(description);
        using var cutIn = Portraits.CutIn(description);
        var (_, sheet) = PuppetSheet.Make(description.Paint());
        output.AddTexture($"unit/home/{id}", $"img_home_{id}", home);
        output.AddTexture("unit/icon", $"img_icon_{id}", icon);
        output.AddTexture($"unit/card/{id}", $"img_card_{id}", card);
        output.AddTexture($"cutin/{id}_cutin", $"{id}_cutin", cutIn);
        output.AddTexture($"sprite/unit/textures/{id}_unit", $"{id}_unit", sheet);
        sheet.Dispose();
    }
}

/// <summary>Who somebody is, as far as looks and movements depend on it.</summary>
public sealed record CastMember(int Id, string Key, string Weapon, string Temper)
{
    /// <summary>The description of the figure.</summary>
    public string Source => $"content/art/characters/{Key}.txt";
}
