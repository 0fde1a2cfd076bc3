using SkiaSharp;

namespace Content;

/// <summary>Where things of cut paper are drawn, in ink: for cards, and for what flies through the air in a battle.</summary>
internal partial class PaperStage(SKCanvas canvas)
{
    public SKCanvas Canvas => canvas;

    public static SKColor Hex(uint colour) => new(0xff000000 | colour);

    /// <summary>Draws with the origin moved, turned and larger or smaller.</summary>
    public void At(float x, float y, float size, float turn, Action draw)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(turn);
        canvas.Scale(size, MathF.Abs(size));
        draw();
        canvas.Restore();
    }

    /// <summary>A shape through knots, in ink.</summary>
    public void Cut(string knots, SKColor colour, float line = 5)
    {
        using var path = Curve.Closed(knots);
        if (line > 0) canvas.Inked(path, colour, line, Palette.Ink);
        else canvas.Fill(path, colour);
    }

    /// <summary>A line that swells and runs out: wind, a blade's way, a whip of light.</summary>
    public void Swish(string knots, float width, SKColor colour)
    {
        using var path = Ribbon.Stroke(knots, width);
        canvas.Fill(path, colour);
    }

    /// <summary>A stroke of a broad brush that runs dry.</summary>
    public void Sweep(SKColor colour, int seed, params Dab[] line)
    {
        using var stroke = new InkBrush { Rough = .028f, Step = 8, Dry = 12, ShortestStreak = .2f, LongestStreak = .6f }.Stroke(seed, line);
        canvas.Fill(stroke, colour);
    }
}
