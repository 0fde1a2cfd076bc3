using SkiaSharp;

namespace Content;

/// <summary>Whoever has evolved is known by his icon: the same face before another ground, with a wreath that grows from form to form.</summary>
public sealed class FormStep : IPackStep
{
    private const int Size = 128;
    private static readonly SKPoint Middle = new(64, 70);

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        foreach (var member in new Cast(sources).Characters)
            yield return new PackJob($"forms/{member.Key}", [member.Figure, Cast.Source, "content/painter/forms", "content/painter/characters", "content/painter/strokes", "content/painter/skin/kit", "content/packer/tables"], output =>
            {
                var description = new FigureDescription(Node.Parse(member.Figure, sources.ReadText(member.Figure)));
                foreach (var (form, id) in member.Forms.Index().Skip(1))
                {
                    using SKBitmap icon = Draw(description, form, 1), thumbnail = Draw(description, form, 1.12f);
                    output.AddTexture("iconlist/iconlist", GameConfig.IMG_ICON_PREFIX + id, icon);
                    output.AddTexture("thumbnaillist/thumbnaillist", GameConfig.IMG_THUMNAIL_PREFIX + id, thumbnail);
                }
            });
    }

    private static SKBitmap Draw(FigureDescription description, int form, float nearness)
    {
        var (figure, framing) = Portraits.Bust(description);
        var picture = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        canvas.Translate(Size / 2, Size / 2);
        canvas.Scale(nearness);
        canvas.Translate(-Size / 2, -Size / 2);
        DrawGround(canvas, description.Ground, form);
        Portraits.DrawFramed(canvas, figure, framing);
        return picture;
    }

    private static void DrawGround(SKCanvas canvas, Ground ground, int form)
    {
        var (paper, light, leaves) = form switch
        {
            1 => (Palette.Mix(ground.Main, Palette.White, .35f), Palette.White, Palette.Moss),
            2 => (Palette.Gold, Palette.Mix(Palette.Gold, Palette.White, .55f), Palette.Vermilion),
            _ => (Palette.Mix(Palette.Ink, Palette.Plum, .5f), Palette.Plum, Palette.Gold),
        };
        canvas.Clear(paper);
        for (int ray = 0; ray < 12; ray++)
        {
            using var wedge = Drawing.Shape(FormattableString.Invariant($"M{Middle.X} {Middle.Y}L{Around(ray * 30 - 7, 130)}L{Around(ray * 30 + 7, 130)}Z"));
            canvas.Fill(wedge, light.Alpha(.75f));
        }
        for (int side = -1; side <= 1; side += 2)
            for (int leaf = 0; leaf < 2 + form * 2; leaf++) DrawLeaf(canvas, -90 + side * (86 - leaf * 17), side, leaves);
    }

    /// <summary>The leaves of the wreath lie along a circle around the head.</summary>
    private static void DrawLeaf(SKCanvas canvas, float angle, int side, SKColor colour)
    {
        const float radius = 55;
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        canvas.At(Middle.X + radius * cos, Middle.Y + radius * sin, 1, () =>
        {
            canvas.RotateDegrees(angle + side * -62);
            using var leaf = Drawing.Shape("M-11 0Q0 -9 13 0Q0 9 -11 0Z");
            canvas.Contour(leaf, 4, Palette.Ink);
            canvas.Fill(leaf, colour);
            canvas.Line("M-8 0H8", Palette.Mix(colour, Palette.White, .5f), 1.6f);
        });
    }

    private static string Around(float angle, float radius)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        return FormattableString.Invariant($"{Middle.X + radius * cos} {Middle.Y + radius * sin}");
    }
}
