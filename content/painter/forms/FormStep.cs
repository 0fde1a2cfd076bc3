using SkiaSharp;

namespace Content;

/// <summary>Paints the icons of evolved characters: the same face on another background, with a wreath that grows with the rarity.</summary>
public sealed class FormStep : IPackStep
{
    private const int Size = 128;
    private static readonly SKPoint Middle = new(64, 70);

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        foreach (var member in new Cast(sources).Characters)
            yield return new PackJob($"forms/{member.Key} {member.Rarity}-{member.Highest}", [member.Figure, "content/painter/forms", "content/painter/characters", "content/painter/strokes", "content/painter/skin/kit", "content/packer/tables/CastMember.cs"], output =>
            {
                var description = new FigureDescription(Node.Parse(member.Figure, sources.ReadText(member.Figure)));
                foreach (var (form, id) in member.Forms.Index().Skip(1))
                {
                    using SKBitmap icon = Draw(description, member.Rarity + form, 1), thumbnail = Draw(description, member.Rarity + form, 1.12f);
                    CharacterStep.AddIcon(output, id, icon);
                    output.AddTexture("thumbnaillist/thumbnaillist", GameConfig.IMG_THUMNAIL_PREFIX + id, thumbnail);
                }
            });
    }

    private static SKBitmap Draw(FigureDescription description, int rarity, float nearness)
    {
        var (figure, framing) = Portraits.Bust(description);
        var picture = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        canvas.Translate(Size / 2, Size / 2);
        canvas.Scale(nearness);
        canvas.Translate(-Size / 2, -Size / 2);
        Wreath.DrawGround(canvas, Middle, 130, description.Ground, rarity);
        Wreath.Draw(canvas, Middle, 1, rarity);
        Portraits.DrawFramed(canvas, figure, framing);
        return picture;
    }
}
