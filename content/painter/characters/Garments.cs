using SkiaSharp;

namespace Content;

/// <summary>Draws the clothes of the torso.</summary>
public static class Garments
{
    private enum Collar { Crossed, Round, None }

    public static void Coat(Figure figure, DescriptionLine line)
    {
        var pose = figure.Skeleton.Pose;
        float shoulders = pose.Shoulders, waist = pose.Waist, hips = pose.Hips, length = figure.Skeleton.TorsoLength;
        var colour = line.ColourValue(Palette.Indigo);
        var trim = line.Colour("trim", Palette.Paper);
        var shirt = line.Colour("shirt", Palette.White);
        var collar = line.Choice("collar", Collar.Crossed);
        var marks = Shapes.Marks(line);
        Knot[] shape =
        [
            new(-shoulders * .5f, -4), new(-shoulders, 8), new(-waist, length * .6f), new(-hips, length),
            new(hips, length), new(waist, length * .6f), new(shoulders * .94f, 8), new(shoulders * .5f, -4),
        ];
        figure.On(FigurePart.Torso).Piece(Curve.Closed(shape), colour, 7, pen =>
        {
            if (collar == Collar.Crossed)
            {
                pen.Mark([new(-14, -10, true), new(26, -10, true), new(10, length * .5f, true)], shirt);
                Lapel([new(32, -14), new(22, 14), new(4, 44)]);
                Lapel([new(-26, -14), new(-8, 20), new(waist * .36f, length * .64f)]);
            }
            else if (collar == Collar.Round) Lapel([new(-shoulders * .7f, -8), new(2, 16), new(shoulders * .7f, -8)]);
            marks(pen);
            // The shadow of the head on the chest.
            pen.Mark(Curve.Oval(4, -10, shoulders * .82f, 17), Palette.Ink.WithAlpha(70));

            void Lapel(Knot[] edge)
            {
                pen.Mark(Ribbon.Band(edge, 13), Palette.Ink);
                pen.Mark(Ribbon.Band(edge, 8.5f), trim);
            }
        });
    }

    public static void Skirt(Figure figure, DescriptionLine line)
    {
        float waist = figure.Skeleton.Pose.Waist, hips = figure.Skeleton.Pose.Hips;
        var colour = line.ColourValue(Palette.Indigo);
        float length = line.Number("length", 34), flare = line.Number("flare", 10), hemWidth = line.Number("hemwidth", 7);
        var hem = line.Colour("hem", Palette.Paper);
        var marks = Shapes.Marks(line);
        float edge = hips + flare, side = hips + flare * .6f;
        Knot[] low = [new(-edge, length, true), new(-hips * .3f, length + 7), new(hips * .3f, length + 6), new(edge, length, true)];
        Knot[] shape = [new(-waist - 1, 0), new(-side, length * .55f), .. low, new(side, length * .55f), new(waist + 1, 0)];
        figure.On(FigurePart.Hips).Piece(Curve.Closed(shape), colour, 8, pen =>
        {
            marks(pen);
            if (hemWidth > 0)
                pen.Mark([.. low.Select(knot => new Knot(knot.X * 1.1f, knot.Y + 3, knot.Sharp)),
                    .. low.Reverse().Select(knot => new Knot(knot.X * 1.1f, knot.Y - hemWidth, knot.Sharp))], hem);
            pen.Stroke([new(waist * .2f, 4), new(hips * .34f, length * .5f), new(hips * .36f, length + 6)], Palette.Ink, 3);
            pen.Stroke([new(-waist * .5f, 10), new(-hips * .7f, length * .5f), new(-hips * .8f, length * .8f)], Palette.Ink, 2.6f);
        });
    }

    public static void Sash(Figure figure, DescriptionLine line)
    {
        float waist = figure.Skeleton.Pose.Waist;
        var colour = line.ColourValue(Palette.Paper);
        float height = line.Number("height", 11);
        var marks = Shapes.Marks(line);
        Knot[] shape =
        [
            new(-waist - 4, -height), new(-waist - 5, height - 2), new(0, height + 3),
            new(waist + 5, height - 2), new(waist + 4, -height), new(0, 4 - height),
        ];
        figure.On(FigurePart.Hips).Piece(Curve.Closed(shape), colour, 5, pen =>
        {
            pen.Stroke([new(-waist, 2), new(0, 6), new(waist, 1)], Palette.Dark(colour), 3);
            marks(pen);
        });
    }

    public static void Scarf(Figure figure, DescriptionLine line)
    {
        var colour = line.ColourValue(Palette.Vermilion);
        var marks = Shapes.Marks(line);
        float size = figure.Skeleton.Pose.Shoulders / 36;
        var shape = Curve.Closed("-44,-14 -50,4 -36,20 -4,28 30,22 48,6 46,-12 0,-20");
        figure.On(FigurePart.Scarf).At(0, 0, 0, size).Piece(shape, colour, 8, pen =>
        {
            pen.Stroke("-46,0 -16,14 20,12", Palette.Ink, 3);
            pen.Stroke("44,-4 30,8 8,16", Palette.Ink, 2.6f);
            marks(pen);
        });
    }
}
