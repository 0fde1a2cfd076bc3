using System.Text.Json;

namespace Content;

/// <summary>Paints every member of the cast: home portrait, icon, card, cut-in and the sheet of its puppet.</summary>
public sealed class CharacterStep : IPackStep
{
    private const string Cast = "content/tables/cast.json", Folder = "content/art/characters";

    private const string Icon = GameConfig.IMG_ICON_PREFIX, Thumbnail = GameConfig.IMG_THUMNAIL_PREFIX, Card = GameConfig.IMG_CARD_PREFIX;

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        foreach (var (id, key) in ReadCast(sources))
        {
            string source = $"{Folder}/{key}.txt";
            if (!sources.Exists(source)) throw new PackException(source, 1, $"{key} of {Cast} has no description");
            string[] inputs = [source, "content/painter/characters", "content/painter/strokes"];
            yield return new PackJob($"characters/{key} {id}", inputs, output => Paint(sources, source, id, output));
        }
        yield return new PackJob("characters/numbers", [Cast, "content/painter/characters/CharacterStep.cs"], output =>
        {
            foreach (var (list, picture) in new[] { ("iconimagelist", Icon), ("thumbnailimagelist", Thumbnail), ("cardimagelist", Card) })
                output.AddNumbers(list, ReadCast(sources).Select(member => (member.Id, $"{picture}{member.Id}.png")));
        });
    }

    public static IEnumerable<(int Id, string Key)> ReadCast(SourceTree sources)
    {
        var withComments = new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip };
        using var cast = JsonDocument.Parse(sources.ReadBytes(Cast), withComments);
        return new[] { "characters", "enemies" }
            .SelectMany(group => cast.RootElement.GetProperty(group).EnumerateArray())
            .Select(member => (member.GetProperty("id").GetInt32(), member.GetProperty("key").GetString()))
            .ToList();
    }

    private static void Paint(SourceTree sources, string source, int id, PackOutput output)
    {
        var description = new FigureDescription(Node.Parse(source, sources.ReadText(source)));
        using var home = Portraits.Home(description);
        using var icon = Portraits.Icon(description);
        using var thumbnail = Portraits.Thumbnail(description);
        using var card = Portraits.Card(description);
        using var cutIn = Portraits.CutIn(description);
        var (_, sheet) = PuppetSheet.Make(description.Paint());
        output.AddTexture($"unit/home/{id}", $"img_home_{id}", home);
        output.AddTexture("iconlist/iconlist", Icon + id, icon);
        output.AddTexture("thumbnaillist/thumbnaillist", Thumbnail + id, thumbnail);
        output.AddTexture($"card/{Card}{id}.png", $"{Card}{id}.png", card);
        output.AddTexture($"cutin/{id}", $"{id}_cutin", cutIn);
        output.AddTexture($"unit/sprite/{id}", $"{id}_unit", sheet);
        sheet.Dispose();
    }
}
