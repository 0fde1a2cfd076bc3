using SkiaSharp;

namespace Content;

/// <summary>A unit's card while it is made: its figure and the pieces of its life, cut out together, on transparent ground.</summary>
internal sealed class CardStage(SKCanvas canvas, FigureDescription description)
{
    public const int Size = 1331;

    private static readonly Framing Usual = new(new SKPoint(665, 490), 2.6f, 0, Expression.Normal);

    public SKCanvas Canvas => canvas;

    public Ground Ground => description.Ground;

    public Actor Actor(float wind = 0, float grow = 1, SKPoint lens = default)
    {
        var (figure, framing) = description.Paint(FigureView.Card, LineWeight.Portrait, Usual);
        return new Actor(figure, framing, lens) { Wind = wind, Grow = grow };
    }

    /// <summary>The figure with the evening's light on the edge that faces it.</summary>
    public void Stand(Actor actor, SKColor light, int rim = 0)
    {
        var cut = actor.Cut(Size, Size);
        if (rim > 0) cut.Rim(canvas, Palette.Mix(light, Palette.White, .5f), rim);
        cut.Draw(canvas).Shine(canvas, light.Alpha(.8f), -6, -5);
    }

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

    /// <summary>A piece of ground, thick as card, on which somebody stands.</summary>
    public void Island(SKColor top, float y = 1240, float half = 470)
    {
        string edge = $"{665 - half},{y} {665 - half * .55f},{y - 44} 665,{y - 56} {665 + half * .6f},{y - 40} {665 + half},{y + 4} {665 + half * .5f},{y + 44} 665,{y + 52} {665 - half * .6f},{y + 40}";
        canvas.At(0, 26, 1, () => Cut(edge, Palette.Dark(top)));
        Cut(edge, top);
    }

    public void Letter(float x, float y, float size, float turn) => At(x, y, size, turn, () =>
    {
        canvas.Inked("M-46 -30L44 -34L48 28L-44 32Z", Palette.White, 3.4f, Palette.Ink);
        canvas.Fill("M-44 32L-4 -2L48 28Z", Hex(0xecd9b4));
        canvas.Line("M-46 -30L-2 6L44 -34", Palette.Ink, 2.8f);
        canvas.Inked("M-12 0L-2 -9L9 -1L8 11L-3 17L-12 10Z", Palette.Vermilion, 2, Palette.Ink);
    });

    public void Kite(float x, float y, float size, float turn, SKColor colour, SKColor bows) => At(x, y, size, turn, () =>
    {
        Swish("0,100 -34,180 26,260 -18,350 14,420", 9, Palette.Ink);
        foreach (var (at, down) in new[] { (-26f, 176f), (20, 252), (-14, 340) })
            canvas.Inked($"M{at} {down}l-30 -16v32l60 -32v32Z", bows, 2.6f, Palette.Ink);
        canvas.Inked("M0 -122L84 -20L0 112L-84 -20Z", colour, 5, Palette.Ink);
        canvas.Fill("M0 -122L84 -20H0Z", Palette.Mix(colour, Palette.White, .28f));
        canvas.Fill("M0 112L-84 -20H0Z", Palette.Dark(colour));
        canvas.Line("M0 -122V112M-84 -20H84", Palette.Ink, 3);
    });

    /// <summary>The star on a blade's tip.</summary>
    public void Glint(float x, float y, float size) => At(x, y, size, 14, () =>
    {
        canvas.Fill("M0 -1Q.07 -.07 .7 0Q.07 .07 0 1Q-.07 .07 -.7 0Q-.07 -.07 0 -1Z", SKColors.White);
    });
}
