using SkiaSharp;

namespace Content;

/// <summary>Paints every member of the cast: home portrait, icon, card, cut-in and the sheet of its puppet.</summary>
public sealed class CharacterStep : IPackStep
{
    private const string Icon = GameConfig.IMG_ICON_PREFIX, Thumbnail = GameConfig.IMG_THUMNAIL_PREFIX, Card = GameConfig.IMG_CARD_PREFIX,
        Backdrop = "img_gashabg_";

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        foreach (var member in new Cast(sources).Everybody)
        {
            if (!sources.Exists(member.Figure)) throw new PackException(member.Figure, 1, $"{member.Key} of {Cast.Source} has no description");
            string[] inputs = [member.Figure, "content/painter/characters", "content/painter/strokes", "content/painter/skin/kit"];
            yield return new PackJob($"characters/{member.Key} {member.Id}", inputs, output => Paint(sources, member.Figure, member.Id, output));
        }
        foreach (var member in new Cast(sources).Characters)
            yield return new PackJob($"characters/shows of {member.Key}", [member.Figure, "content/painter/characters", "content/painter/strokes", "content/painter/skin/kit"], output =>
            {
                var description = new FigureDescription(Node.Parse(member.Figure, sources.ReadText(member.Figure)));
                Add($"gashabgdata/{Backdrop}{member.Id}.png", $"{Backdrop}{member.Id}.png", Portraits.Backdrop(description));
                Add($"cutin/{member.Id}_cutin", $"{member.Id}_rarecutin", Portraits.RareCutIn(description));
                Add($"cutin/{member.Id}_cutin", $"{member.Id}_sevencutin", Portraits.LimitedCutIn(description));

                void Add(string bundle, string name, SKBitmap picture)
                {
                    output.AddTexture(bundle, name, picture);
                    picture.Dispose();
                }
            });
        yield return new PackJob("characters/numbers", [Cast.Source, "content/painter/characters/CharacterStep.cs"], output =>
        {
            var cast = new Cast(sources);
            var faces = cast.Characters.SelectMany(static member => member.Forms).Concat(cast.Enemies.Select(static member => member.Id)).ToList();
            foreach (var (list, picture, ids) in new[] { ("iconimagelist", Icon, faces), ("thumbnailimagelist", Thumbnail, faces), ("cardimagelist", Card, [.. cast.Everybody.Select(static member => member.Id)]) })
                output.AddNumbers(list, ids.Select(id => ((int)id, $"{picture}{id}.png")));
            output.AddNumbers("gashacharabgimagelist", new Cast(sources).Characters.Select(member => ((int)member.Id, $"{Backdrop}{member.Id}.png")));
        });
    }

    private static void Paint(SourceTree sources, string source, uint id, PackOutput output)
    {
        var description = new FigureDescription(Node.Parse(source, sources.ReadText(source)));
        using var home = Portraits.Home(description);
        using var icon = Portraits.Icon(description);
        using var thumbnail = Portraits.Thumbnail(description);
        using var cutIn = Portraits.CutIn(description);
        var (_, sheet) = PuppetSheet.Make(description.Paint());
        output.AddTexture($"unit/home/{id}", $"img_home_{id}", home);
        using var victory = Portraits.Victory(description);
        output.AddTexture($"unit/home/{id}", $"img_victory_{id}", victory);
        output.AddTexture("iconlist/iconlist", Icon + id, icon);
        using var small = new SKBitmap(new SKImageInfo(60, 60, SKColorType.Rgba8888, SKAlphaType.Premul));
        icon.ScalePixels(small, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        output.AddSprite("resources", "units", "sb_img_icon_" + id, small);
        output.AddTexture("thumbnaillist/thumbnaillist", Thumbnail + id, thumbnail);
        using var chain = Portraits.Chain(description);
        output.AddTexture($"cutin/{id}_cutin", $"{id}_cutin", cutIn);
        output.AddTexture($"cutin/{id}_cutin", $"{id}_chain", chain);
        output.AddTexture($"sprite/unit/textures/{id}_unit", $"{id}_unit", sheet);
        sheet.Dispose();
    }
}
