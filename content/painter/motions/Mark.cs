using SkiaSharp;

namespace Content;

/// <summary>The marks that a movement leaves in the air. All figures share one texture with a cell for each mark.</summary>
public enum Mark { Slash, Thrust, Burst, Dust, Arrow, Ring, Gust, Glint }

/// <summary>When and where a motion shows a mark. The mark changes from one position, size and rotation to another and fades at the end.</summary>
public sealed record MarkMoment(Mark Mark, float Start, float End, float[] From, float[] To, float[] Size, float[] Turn)
{
    public static MarkMoment Read(Node line, Func<int, float> time)
    {
        if (line.Values.Count != 3 || !Enum.TryParse(line.Values[0], true, out Mark mark)) throw line.Error($"mark KIND START END, of {string.Join(", ", Enum.GetNames<Mark>())}");
        float[] from = Pair("at", [0, 0]), size = Pair("size", [1, 1]), turn = Pair("turn", [0, 0]);
        return new MarkMoment(mark, time(1), time(2), from, Pair("to", from), size, turn);

        float[] Pair(string key, float[] otherwise)
        {
            if (!line.Has(key)) return otherwise;
            float[] numbers = line.Numbers(key);
            return numbers.Length == 2 ? numbers : throw line.Error(key, $"{key} takes two numbers");
        }
    }
}

/// <summary>The texture of the marks.</summary>
public static class MarkSheet
{
    public const int Cell = 256, Columns = 4, Width = Cell * Columns, Height = Cell * 2;

    private static readonly SKColor Light = Palette.White;

    public static SKRectI AreaOf(Mark mark) => SKRectI.Create((int)mark % Columns * Cell, (int)mark / Columns * Cell, Cell, Cell);

    public static SKBitmap Paint()
    {
        var sheet = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(SKColors.Transparent);
        foreach (var mark in Enum.GetValues<Mark>())
        {
            var area = AreaOf(mark);
            canvas.Save();
            canvas.ClipRect(area);
            canvas.Translate(area.Left, area.Top);
            Paint(canvas, mark);
            canvas.Restore();
        }
        return sheet;
    }

    private static void Paint(SKCanvas canvas, Mark mark)
    {
        switch (mark)
        {
            case Mark.Slash:
                // A white core in ink, which gets broader with the speed of the blade.
                Inked(canvas, "M58 8C184 18 254 80 246 148C240 204 180 246 84 250C156 224 190 186 188 142C186 92 142 44 58 8Z", Palette.Ink, 0);
                Inked(canvas, "M96 22C182 38 236 88 230 146C225 192 178 226 118 238C170 214 203 182 202 142C200 96 162 54 96 22Z", SKColors.White, 0);
                break;
            case Mark.Thrust:
                Inked(canvas, "M8 118L120 104L248 128L120 152L8 138L70 128Z", Light, 8);
                Inked(canvas, "M90 122L214 128L90 134Z", Palette.Gold, 0);
                break;
            case Mark.Burst:
                Star(canvas, 118, Palette.Ink);
                Star(canvas, 106, Light);
                Star(canvas, 70, Palette.Gold);
                Star(canvas, 38, Light);
                break;
            case Mark.Dust:
                foreach (var (grow, colour) in new[] { (7, Palette.Ink), (0, Palette.Paper) })
                    foreach (var (x, y, radius) in new[] { (58, 186, 30), (104, 158, 42), (156, 164, 38), (200, 190, 28), (128, 194, 36) })
                        canvas.DrawCircle(x, y, radius + grow, new SKPaint { Color = colour, IsAntialias = true });
                break;
            case Mark.Arrow:
                Inked(canvas, "M30 123H188V133H30Z", Palette.Leather, 6);
                Inked(canvas, "M184 108L236 128L184 148L194 128Z", Palette.Steel, 6);
                Inked(canvas, "M14 104L60 122V134L14 152L28 128Z", Palette.Vermilion, 6);
                break;
            case Mark.Ring:
                using (var ring = SKPath.ParseSvgPathData("M128 92C194 92 244 108 244 128S194 164 128 164S12 148 12 128S62 92 128 92Z"))
                {
                    TwoTone.Line(canvas, ring, Palette.Ink, 18);
                    TwoTone.Line(canvas, ring, Light, 9);
                }
                break;
            case Mark.Gust:
                foreach (var (y, from, to) in new[] { (88, 60, 236), (128, 10, 200), (168, 76, 246) })
                {
                    using var line = Ribbon.Stroke([new(from, y), new((from + to) / 2, y - 4), new(to, y)], 13);
                    TwoTone.Flat(canvas, line, Light);
                }
                break;
            case Mark.Glint:
                Inked(canvas, "M128 10Q134 122 246 128Q134 134 128 246Q122 134 10 128Q122 122 128 10Z", Light, 6);
                break;
        }
    }

    private static void Inked(SKCanvas canvas, string outline, SKColor colour, float ink)
    {
        using var shape = SKPath.ParseSvgPathData(outline);
        if (ink > 0) TwoTone.Line(canvas, shape, Palette.Ink, ink);
        TwoTone.Flat(canvas, shape, colour);
    }

    private static void Star(SKCanvas canvas, float radius, SKColor colour)
    {
        const int points = 10;
        var outline = new Knot[2 * points];
        for (int i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / points + 0.2f);
            float reach = radius * (i % 2 == 1 ? 0.55f : i % 4 == 0 ? 1 : 0.82f);
            outline[i] = new Knot(128 + reach * cos, 128 + reach * sin, true);
        }
        using var star = Curve.Closed(outline);
        TwoTone.Flat(canvas, star, colour);
    }
}
