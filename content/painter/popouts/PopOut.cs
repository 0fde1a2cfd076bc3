using SkiaSharp;

namespace Content;

/// <summary>Draws a piece of coloured card with a figure that leans over its upper edge, and optionally a bubble with a sign.</summary>
public sealed class PopOut(SourceTree sources, Pictograms pictograms)
{
    /// <summary>The size of the field that all measures in this class refer to.</summary>
    private const float Field = 128;

    /// <param name="Figure">The name of a description in content/art/characters.</param>
    /// <param name="Face">Null for the face that the figure's icon shows.</param>
    /// <param name="Sign">The pictogram in the bubble; null for no bubble.</param>
    public sealed record Look(string Figure, SKColor Card, Expression? Face = null, string Sign = null, SKColor SignColour = default);

    public SKBitmap Draw(Look look, int size)
    {
        using var drawn = Empty(size);
        using (var canvas = new SKCanvas(drawn))
        {
            canvas.Scale(size / Field);
            DrawCard(canvas, look.Card);
            DrawFigure(canvas, look);
            if (look.Sign != null) DrawBubble(canvas, look.Sign, look.SignColour);
        }

        // A rim of paper, which looks cut by hand, separates the picture from any background.
        var picture = Empty(size);
        using var whole = SKImage.FromBitmap(drawn);
        using (var canvas = new SKCanvas(picture))
        {
            foreach (var (reach, colour) in new[] { (3.4f, Tint.Ink.Alpha(.55f)), (2.4f, Tint.Paper) })
                Silhouette.Draw(canvas, whole, colour, (int)MathF.Round(reach * size / Field));
            canvas.DrawImage(whole, 0, 0, SKSamplingOptions.Default);
        }
        return picture;
    }

    private static SKBitmap Empty(int size) => new(size, size, SKColorType.Rgba8888, SKAlphaType.Premul);

    private static void DrawCard(SKCanvas canvas, SKColor colour)
    {
        using var card = Drawing.Shape(Cut.Card(8, 38, 112, 82, 10));
        canvas.Inked(card, colour, 2.2f);
        canvas.Within(card, () =>
        {
            for (int i = 0; i < 12; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12 + .1f);
                var (nextSin, nextCos) = MathF.SinCos((i + .5f) * MathF.Tau / 12 + .1f);
                canvas.Fill($"M60 84L{60 + 120 * cos} {84 + 120 * sin}L{60 + 120 * nextCos} {84 + 120 * nextSin}Z", Palette.Mix(colour, Tint.White, .22f));
            }
        });
    }

    private void DrawFigure(SKCanvas canvas, Look look)
    {
        string file = $"content/art/characters/{look.Figure}.txt";
        var (figure, framing) = Portraits.Bust(new FigureDescription(Node.Parse(file, sources.ReadText(file))));
        using var room = Drawing.Shape("M4 -4H124V80H120V110L110 120H18L8 110V80H4Z");
        canvas.Within(room, () =>
        {
            canvas.Translate(look.Sign == null ? 10 : 5, 14);
            canvas.Scale(.84f);
            Portraits.DrawFramed(canvas, figure, framing with { Expression = look.Face ?? framing.Expression });
        });
    }

    private void DrawBubble(SKCanvas canvas, string sign, SKColor colour)
    {
        canvas.Inked("M84 14L94 4H115L125 14V35L115 45H102L90 55L92 44L84 35Z", Tint.Paper, 2.4f);
        pictograms.Draw(canvas, sign, 90, 10, 29, new(colour, Tint.Paper, Palette.Mix(colour, Tint.Gold, .8f)));
    }
}
