using SkiaSharp;

namespace Content;

/// <summary>Draws objects of cut paper with ink outlines, for cards and for everything that flies through the air in a battle.</summary>
internal partial class PaperStage(SKCanvas canvas)
{
    public SKCanvas Canvas => canvas;

    public static SKColor Hex(uint colour) => new(0xff000000 | colour);

    /// <summary>Draws with another origin, rotation and scale.</summary>
    public void At(float x, float y, float size, float turn, Action draw)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(turn);
        canvas.Scale(size, MathF.Abs(size));
        draw();
        canvas.Restore();
    }

    /// <summary>Draws a shape through knots, with an ink outline.</summary>
    public void Cut(string knots, SKColor colour, float line = 5)
    {
        using var path = Curve.Closed(knots);
        if (line > 0) canvas.Inked(path, colour, line, Palette.Ink);
        else canvas.Fill(path, colour);
    }

    /// <summary>Draws a line that gets broader and then runs out, such as wind, the path of a blade, or a whip of light.</summary>
    public void Swish(string knots, float width, SKColor colour)
    {
        using var path = Ribbon.Stroke(knots, width);
        canvas.Fill(path, colour);
    }

    /// <summary>Draws a stroke of a broad brush that runs dry.</summary>
    public void Sweep(SKColor colour, int seed, params Dab[] line)
    {
        using var stroke = new InkBrush { Rough = .028f, Step = 8, Dry = 12, ShortestStreak = .2f, LongestStreak = .6f }.Stroke(seed, line);
        canvas.Fill(stroke, colour);
    }
}
