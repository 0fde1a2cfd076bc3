using SkiaSharp;

namespace Content;

/// <summary>Paints every member of the cast: the whole figure, icons, cut-ins, and the sheet of its puppet. <see cref="CardStep"/> paints the cards.</summary>
public sealed class CharacterStep : IPackStep
{
    private const string Icon = GameConfig.IMG_ICON_PREFIX, Thumbnail = GameConfig.IMG_THUMNAIL_PREFIX, Card = GameConfig.IMG_CARD_PREFIX,
        Backdrop = "img_gashabg_";

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        foreach (var member in new Cast(sources).Everybody)
        {
            if (!sources.Exists(member.Figure)) throw new PackException(member.Figure, 1, $"{member.Key} of {Cast.Source} has no description");
            string[] inputs = [member.Figure, FigureDescription.Finery, "content/packer/tables/CastMember.cs", "content/painter/characters", "content/painter/strokes", "content/painter/skin/kit"];
            yield return new PackJob($"characters/{member.Key} {member.Id} {member.Rarity}-{member.Highest}", inputs, output => Paint(sources, member, output));
        }
        foreach (var member in new Cast(sources).Characters)
            yield return new PackJob($"characters/shows of {member.Key}", [member.Figure, "content/packer/tables/CastMember.cs", "content/painter/characters", "content/painter/strokes", "content/painter/skin/kit"], output =>
            {
                var description = new FigureDescription(Node.Parse(member.Figure, sources.ReadText(member.Figure)));
                Add(output, $"gashabgdata/{Backdrop}{member.Id}.png", $"{Backdrop}{member.Id}.png", Portraits.Backdrop(description));
                Add(output, $"cutin/{member.Id}_cutin", $"{member.Id}_rarecutin", Portraits.RareCutIn(description));
                Add(output, $"cutin/{member.Id}_cutin", $"{member.Id}_sevencutin", Portraits.LimitedCutIn(description));
            });
        yield return new PackJob("characters/numbers", [Cast.Source, "content/packer/tables", "content/painter/characters/CharacterStep.cs"], output =>
        {
            var cast = new Cast(sources);
            var faces = cast.Everybody.SelectMany(static member => member.Forms).ToList();
            foreach (var (list, picture, ids) in new[] { ("iconimagelist", Icon, faces), ("thumbnailimagelist", Thumbnail, faces), ("cardimagelist", Card, faces) })
                output.AddNumbers(list, ids.Select(id => ((int)id, $"{picture}{id}.png")));
            output.AddNumbers("gashacharabgimagelist", new Cast(sources).Characters.Select(member => ((int)member.Id, $"{Backdrop}{member.Id}.png")));
        });
    }

    private static void Paint(SourceTree sources, CastMember member, PackOutput output)
    {
        var looks = member.Looks(sources).ToList();
        var (_, sheets) = PuppetSheet.Make([.. looks.Select(static look => look.Description.Paint())]);
        foreach (var ((form, look), sheet) in looks.Zip(sheets))
        {
            Add(output, $"unit/home/{form}", $"img_victory_{form}", Portraits.Victory(look));
            Add(output, $"sprite/unit/textures/{form}_unit", $"{form}_unit", sheet);
        }

        // Head and shoulders are the same in all forms. FormStep paints the icons of later forms.
        var (id, description) = looks[0];
        using var icon = Portraits.Icon(description);
        AddIcon(output, id, icon);
        Add(output, $"unit/home/{id}", $"img_home_{id}", Portraits.Home(description));
        Add(output, "thumbnaillist/thumbnaillist", Thumbnail + id, Portraits.Thumbnail(description));
        Add(output, $"cutin/{id}_cutin", $"{id}_cutin", Portraits.CutIn(description));
        Add(output, $"cutin/{id}_cutin", $"{id}_chain", Portraits.Chain(description));
    }

    /// <summary>Adds an icon, and a small version of it for lists of gifts.</summary>
    public static void AddIcon(PackOutput output, uint id, SKBitmap icon)
    {
        output.AddTexture("iconlist/iconlist", Icon + id, icon);
        using var small = new SKBitmap(new SKImageInfo(60, 60, SKColorType.Rgba8888, SKAlphaType.Premul));
        icon.ScalePixels(small, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        output.AddSprite("resources", "units", "sb_img_icon_" + id, small);
    }

    private static void Add(PackOutput output, string bundle, string name, SKBitmap picture)
    {
        output.AddTexture(bundle, name, picture);
        picture.Dispose();
    }
}
