using SkiaSharp;

namespace Content;

/// <summary>Woven and printed patterns, drawn within the piece that carries them.</summary>
public static class Patterns
{
    private enum Pattern { Dots, Stripes, Waves, Scales, Checks, Crescents, Triangles, Crosses }

    public static void Draw(Pen pen, DescriptionLine line)
    {
        var pattern = line.ChoiceValue<Pattern>();
        var colour = line.ColourValue(Palette.Paper);
        float step = line.Number("step", 18), turn = line.Number("turn", 0), width = line.Number("width", 2.2f);
        var area = line.Numbers("area", [-90, -10, 90, 170]);
        pen = pen.At(0, 0, turn);
        int row = 0;
        for (float y = area[1]; y <= area[3]; y += pattern is Pattern.Waves or Pattern.Scales ? step * .5f : step, row++)
        {
            if (pattern == Pattern.Stripes)
            {
                pen.Mark(Ribbon.Band([new(area[0], y), new(area[2], y)], width), colour);
                continue;
            }
            for (float x = area[0] + row % 2 * step / 2; x <= area[2]; x += step) One(pen, pattern, x, y, step, colour, width, row);
        }
    }

    private static void One(Pen pen, Pattern pattern, float x, float y, float step, SKColor colour, float width, int row)
    {
        switch (pattern)
        {
            case Pattern.Dots: pen.Mark(Curve.Oval(x, y, width), colour); break;
            case Pattern.Checks: pen.Mark([new(x, y, true), new(x + step / 2, y, true), new(x + step / 2, y + step, true), new(x, y + step, true)], colour); break;
            case Pattern.Triangles: pen.Mark([new(x, y, true), new(x + step / 2, y + step, true), new(x - step / 2, y + step, true)], colour); break;
            case Pattern.Crosses:
                pen.Stroke([new(x - step * .22f, y), new(x + step * .22f, y)], colour, width);
                pen.Stroke([new(x, y - step * .22f), new(x, y + step * .22f)], colour, width);
                break;
            case Pattern.Crescents:
                pen.Mark([new(x - step * .2f, y - step * .2f, true), new(x - step * .25f, y + step * .12f), new(x + step * .05f, y + step * .26f),
                    new(x + step * .24f, y + step * .06f, true), new(x, y + step * .08f)], colour);
                break;
            case Pattern.Waves or Pattern.Scales:
                foreach (float radius in pattern == Pattern.Waves ? new[] { .48f, .28f } : [.48f])
                    pen.Mark(Ribbon.Band([new(x - step * radius, y), new(x - step * radius * .7f, y - step * radius * .7f), new(x, y - step * radius),
                        new(x + step * radius * .7f, y - step * radius * .7f), new(x + step * radius, y)], width), colour);
                break;
        }
    }
}
