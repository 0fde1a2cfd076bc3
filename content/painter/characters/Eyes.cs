using SkiaSharp;

namespace Content;

/// <summary>Eyes and brows, which show most of a figure's temper.</summary>
public static class Eyes
{
    private enum Which { Both, Near, Far }

    private enum Pupil { Round, Slit, Star }

    private sealed record Look(SKColor Iris, float Lid, float Tilt, float Lash, float Flick, Pupil Pupil, SKColor Shut);

    private static readonly SKColor LidShadow = new(0xcb, 0xbe, 0xcb);

    /// <summary>Draws both eyes, or with which=near or which=far only one of them.</summary>
    public static void Draw(Figure figure, DescriptionLine line)
    {
        var look = new Look(line.Colour("iris", Palette.Moss), line.Number("lid", 0), line.Number("tilt", 0), line.Number("lash", 6.5f),
            line.Number("flick", 1), line.Choice("pupil", Pupil.Round), line.Colour("shut", Palette.Ink));
        var size = line.Numbers("size", [36, 46]);
        var which = line.Choice("which", Which.Both);
        var near = line.Point("near", new SKPoint(-24, -48));
        var far = line.Point("far", new SKPoint(40, -48));
        float farWidth = line.Number("farwidth", .82f);
        foreach (var expression in FigureTree.Faces)
        {
            var pen = figure.On(FigurePart.Face, expression);
            if (which != Which.Far) One(pen, near, size[0], size[1], -1);
            if (which != Which.Near) One(pen, far, size[0] * farWidth, size[1] * .98f, 1);

            void One(Pen face, SKPoint at, float width, float height, int outer)
            {
                var stern = look with { Lid = MathF.Max(look.Lid, .08f), Tilt = look.Tilt - 5 };
                if (expression == Expression.Hurt) Squeezed(face.At(at.X, at.Y, 0, 1, outer), width, height, look);
                else Open(face, at, width, height, outer, expression == Expression.Shout ? stern : look);
            }
        }
    }

    /// <summary>Draws the brows, which are visible over the hair. A lowered inner end looks brave, a raised one gentle.</summary>
    public static void Brows(Figure figure, DescriptionLine line)
    {
        var colour = line.ColourValue(Palette.Mix(figure.Colours["hair"], Palette.Ink, .6f));
        float inner = line.Number("inner", 0), lift = line.Number("lift", 0), width = line.Number("width", 6.5f);
        bool bushy = line.Flag("bushy", false);
        var which = line.Choice("which", Which.Both);
        foreach (var expression in FigureTree.Faces)
        {
            var pen = figure.On(FigurePart.Brows, expression);
            var (low, high) = expression switch
            {
                Expression.Hurt => (-7f, 1f),
                Expression.Shout => (MathF.Max(inner, 0) + 9, lift - 1),
                _ => (inner, lift),
            };
            if (bushy) Pair(Palette.Ink, width + 4);
            Pair(colour, width);

            void Pair(SKColor ink, float thick)
            {
                float arch = -85 - high * .6f + low * .3f;
                if (which != Which.Far) pen.Stroke([new(-44, -78 - high), new(-28, arch), new(-8, -79 + low)], ink, thick);
                if (which != Which.Near) pen.Stroke([new(30, -79 + low), new(44, arch), new(56, -78 - high)], ink, thick);
            }
        }
    }

    /// <summary>Draws an open eye. The outer corner is on the left (-1) or on the right (1).</summary>
    private static void Open(Pen face, SKPoint at, float w, float h, int outer, Look look)
    {
        var pen = face.At(at.X, at.Y, look.Tilt * outer, 1, outer);
        float top = -h * (.54f - look.Lid), middle = .05f * w * outer;
        var iris = look.Iris;
        Knot[] ball =
        [
            new(-.46f * w, .05f * h), new(-.32f * w, top * .76f), new(.05f * w, top), new(.42f * w, top * .62f),
            new(.5f * w, .06f * h), new(.34f * w, .42f * h), new(-.04f * w, .5f * h), new(-.36f * w, .36f * h),
        ];
        // Highlights stay on the side of the light, even if the eye is mirrored.
        float left = pen.Frame.IsMirrored() ? 1 : -1, glint = look.Lid * h * .5f;
        pen.Piece(Curve.Closed(ball), Palette.White, 0, within =>
        {
            within.Mark([new(-w, -h), new(w, -h), new(w, top + .24f * h), new(0, top + .16f * h), new(-w, top + .3f * h)], LidShadow);
            within.Mark(Curve.Oval(middle, 0, .42f * w, .52f * h), Palette.Mix(iris, Palette.Ink, .78f));
            within.Mark(Curve.Oval(middle, .05f * h, .36f * w, .44f * h), Palette.Mix(iris, Palette.Ink, .42f));
            within.Mark(Curve.Oval(middle, .22f * h, .31f * w, .27f * h), iris);
            within.Mark(Curve.Oval(middle, .33f * h, .2f * w, .13f * h), Palette.Mix(iris, new SKColor(0xff, 0xf6, 0xc0), .5f));
            DrawPupil(within, look.Pupil, middle, w, h);
            within.Mark(Curve.Oval(middle + .15f * w * left, -.22f * h + glint, .15f * w, .14f * h), SKColors.White);
            within.Mark(Curve.Oval(middle - .17f * w * left, .2f * h, .075f * w, .065f * h), SKColors.White);
        }, [], false);
        pen.Stroke([new(-.56f * w, 0), new(-.36f * w, top * .84f), new(.05f * w, top * 1.06f), new(.44f * w, top * .74f),
            new((.54f + .06f * look.Flick) * w, 0), new((.56f + .16f * look.Flick) * w, -.06f * h)], Palette.Ink, look.Lash);
        pen.Stroke([new(.5f * w, .16f * h), new(.34f * w, .45f * h), new(0, .53f * h)], Palette.Ink, 2.2f);
    }

    private static void DrawPupil(Pen eye, Pupil kind, float x, float w, float h)
    {
        switch (kind)
        {
            case Pupil.Slit:
                eye.Mark([new(x, -.36f * h, true), new(x + .09f * w, 0), new(x, .32f * h, true), new(x - .09f * w, 0)], Palette.Ink);
                break;
            case Pupil.Star:
                eye.Mark([.. Enumerable.Range(0, 8).Select(i =>
                {
                    var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
                    float far = i % 2 == 0 ? 1 : .38f;
                    return new Knot(x + cos * far * .24f * w, sin * far * .26f * h, true);
                })], Palette.Ink);
                break;
            default: eye.Mark(Curve.Oval(x, -.02f * h, .17f * w, .2f * h), Palette.Ink); break;
        }
    }

    /// <summary>Draws an eye that is squeezed shut, with the point towards the nose.</summary>
    private static void Squeezed(Pen pen, float w, float h, Look look)
    {
        pen.Stroke([new(.5f * w, -.26f * h), new(-.4f * w, .04f * h, true), new(.46f * w, .3f * h)], look.Shut, look.Lash + 1);
    }
}
