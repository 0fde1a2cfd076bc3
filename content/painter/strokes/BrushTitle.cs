using SkiaSharp;

namespace Content;

/// <summary>Titles in real brush letters, each a little off its line, with edges as rough as ink on paper.</summary>
public static class BrushTitle
{
    private static readonly Dictionary<string, Lazy<SKTypeface>> Faces = new()
    {
        ["en"] = new(static () => Print.Read("title-en")),
        ["ja"] = new(static () => Print.Read("title-ja")),
        ["ko"] = new(static () => Print.Read("title-ko")),
    };

    /// <summary>Draws a title as large as the space allows. "|" separates its lines. In Japanese these are columns, and the left one is lower.</summary>
    public static void Draw(SKCanvas canvas, PictureWords words, string text, SKRect room, SKColor colour)
    {
        bool isHigh = room.Height > 200, isDown = isHigh && words.Language == "ja";
        string[] lines = isHigh ? text.Split('|') : [text.Replace("|", words.Language == "ja" ? "" : " ")];
        const float Trial = 100;
        using var first = Write(words.Language, lines, Trial, isDown, text.Length);
        var size = first.TightBounds;
        float fitting = Trial * MathF.Min(room.Width / size.Width, room.Height / size.Height);
        using var title = Write(words.Language, lines, fitting, isDown, text.Length);
        var bounds = title.TightBounds;
        canvas.At(room.Left - bounds.Left, room.MidY - bounds.MidY, 1, () =>
        {
            canvas.Fill(title, colour);
            if (isHigh) Sign(canvas, bounds, isDown);
        });
    }

    /// <summary>Draws the end of a large title: a seal below its columns, or a stroke below its lines.</summary>
    private static void Sign(SKCanvas canvas, SKRect title, bool isDown)
    {
        if (isDown)
        {
            float size = title.Width * .17f, left = title.Left + size * .3f, top = title.Bottom + size * .1f;
            canvas.Fill(Scissors.Box(left, top, size, size), Palette.Vermilion);
            canvas.Line($"M{left + size * .24f} {top + size * .3f}L{left + size * .5f} {top + size * .56f}L{left + size * .76f} {top + size * .3f}M{left + size * .24f} {top + size * .74f}H{left + size * .76f}", Palette.White, size * .09f);
            return;
        }
        float y = title.Bottom + title.Height * .12f, rise = title.Width * .05f;
        using var stroke = Ribbon.Stroke(FormattableString.Invariant($"{title.Left},{y} {title.MidX},{y - rise * .7f} {title.Right},{y - rise}"), title.Height * .05f);
        canvas.Fill(stroke, Palette.Vermilion);
    }

    /// <summary>Returns the outline of the letters. Horizontal text has its baseline at 0, vertical text its top.</summary>
    public static SKPath Write(string language, string[] lines, float size, bool isDown, int seed)
    {
        var random = new Random(seed);
        using var path = new SKPathBuilder();
        for (int line = 0; line < lines.Length; line++)
        {
            float at = 0;
            foreach (char letter in lines[line])
            {
                bool isSmall = "のとをにへな".Contains(letter);
                float scale = size * (isSmall ? .76f : 1) * (.97f + .06f * random.NextSingle());
                using var font = new SKFont(Faces[language].Value, scale);
                using var glyph = font.GetTextPath(letter.ToString(), new SKPoint(0, 0));
                float wide = font.MeasureText(letter.ToString()), sway = size * .03f * (2 * random.NextSingle() - 1);
                float corner = "っゃゅょッャュョァィゥェォ".Contains(letter) ? scale * .16f : 0; // in columns, small letters are at the upper right
                // Horizontal titles rise a little.
                glyph.Transform(isDown
                    ? SKMatrix.CreateTranslation(-line * size * 1.08f + (size - wide) / 2 + sway + corner, line * size * .62f + at + scale * .88f - corner)
                    : SKMatrix.CreateTranslation(at - line * size * .1f, line * size * .98f + sway - .045f * at));
                path.AddPath(glyph);
                at += isDown ? scale * .95f : wide * .98f;
            }
        }
        using var clean = path.Detach();
        using var paper = SKPathEffect.CreateDiscrete(size * .05f, size * .006f, (uint)seed);
        using var paint = new SKPaint { PathEffect = paper, Style = SKPaintStyle.Stroke, StrokeWidth = size * .03f, StrokeJoin = SKStrokeJoin.Round };
        using var written = new SKPathBuilder();
        if (!paint.GetFillPath(clean, written)) return new SKPath(clean);
        using var edge = written.Detach();
        return clean.Op(edge, SKPathOp.Union);
    }
}
