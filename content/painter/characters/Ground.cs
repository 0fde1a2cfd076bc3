using SkiaSharp;

namespace Content;

/// <summary>The background of a figure on its card, its icon and its cut-in: cut paper in the figure's own colours.</summary>
public sealed record Ground(SKColor Main, SKColor Sheet, SKColor Brush, SKColor Accent, Motif Motif)
{
    public static readonly Ground Plain = new(Palette.Gold, Palette.Paper, Palette.Ink, Palette.Vermilion, Motif.Mist);

    public static Ground Read(DescriptionLine line) => new(
        line.ColourValue(Plain.Main), line.Colour("sheet", Plain.Sheet), line.Colour("brush", Plain.Brush),
        line.Colour("accent", Plain.Accent), line.Choice("motif", Plain.Motif));

    public void DrawCard(SKCanvas canvas)
    {
        canvas.Clear(Sheet);
        Motifs.Behind(canvas, this);
        DryBrush.Sweep(canvas, Knot.Parse("-140,1190 300,1040 800,960 1470,600"), 430, Brush, 4);
        DryBrush.Sweep(canvas, Knot.Parse("-80,840 240,760 520,740 760,660"), 70, Brush, 7);
        DryBrush.Drops(canvas, new SKPoint(1110, 640), 90, Brush, 24, 2);
        DryBrush.Drops(canvas, new SKPoint(190, 900), 110, Brush, 16, 5);
    }

    public void DrawIcon(SKCanvas canvas, float size)
    {
        canvas.Clear(Main);
        canvas.Save();
        canvas.Scale(size / 128);
        DryBrush.Sweep(canvas, Knot.Parse("-10,105 40,75 85,58 140,15"), 48, Palette.Mix(Main, Palette.White, .4f), 3);
        canvas.Restore();
    }

    public void DrawCutIn(SKCanvas canvas, float width, float height)
    {
        canvas.Clear(Main);
        var pale = Palette.Mix(Main, Palette.White, .45f);
        for (int i = 0; i < 7; i++)
        {
            float y = height * (i + .5f) / 7;
            Knot[] line = [new(-160 + i % 3 * 90, y + 40), new(width * .4f, y + 6), new(width + 200, y - 46)];
            DryBrush.Sweep(canvas, line, 22 + i % 3 * 16, i % 2 == 0 ? pale : Accent, 11 + i);
        }
        DryBrush.Sweep(canvas, [new(-200, height * .86f), new(width * .5f, height * .72f), new(width + 240, height * .5f)], 210, Brush, 4);
        DryBrush.Sweep(canvas, [new(-100, -6), new(width * .5f, -14), new(width + 100, -8)], 44, Palette.Ink, 21);
        DryBrush.Sweep(canvas, [new(-100, height + 8), new(width * .5f, height + 14), new(width + 100, height + 6)], 44, Palette.Ink, 22);
    }
}
