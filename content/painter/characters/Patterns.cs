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
            for (float x = area[0] + row % 2 * step / 2; x <= area[2]; x += step) One(pen.At(x, y, 0, step), pattern, colour, width / step);
        }
    }

    /// <summary>Draws one element of the pattern in a cell with the size 1.</summary>
    private static void One(Pen pen, Pattern pattern, SKColor colour, float width)
    {
        switch (pattern)
        {
            case Pattern.Dots: pen.Mark(Curve.Oval(0, 0, width), colour); break;
            case Pattern.Checks: pen.Mark("0,0! .5,0! .5,1! 0,1!", colour); break;
            case Pattern.Triangles: pen.Mark("0,0! .5,1! -.5,1!", colour); break;
            case Pattern.Crescents: pen.Mark("-.2,-.2! -.25,.12 .05,.26 .24,.06! 0,.08", colour); break;
            case Pattern.Crosses:
                pen.Stroke("-.22,0 .22,0", colour, width);
                pen.Stroke("0,-.22 0,.22", colour, width);
                break;
            case Pattern.Scales: Arc(.48f); break;
            case Pattern.Waves:
                Arc(.48f);
                Arc(.28f);
                break;
        }

        void Arc(float radius)
        {
            float slant = radius * .7f;
            pen.Mark(Ribbon.Band([new(-radius, 0), new(-slant, -slant), new(0, -radius), new(slant, -slant), new(radius, 0)], width), colour);
        }
    }
}
