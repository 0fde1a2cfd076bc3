using SkiaSharp;

namespace Content;

/// <summary>Draws the shapes that a description defines itself, written as points.</summary>
public static class Shapes
{
    private enum End { Fork, Round, Point, Cut }

    private static readonly Skeleton Slim = new(new Pose());

    /// <summary>
    /// "on PART" draws its children into this part, in the part's coordinates or from a point in them. With upright=yes they aren't rotated with the part. With
    /// fitted=yes they are scaled for the figure that wears them: they are drawn for a slim scout, and keep their length and about their width relative to the
    /// body. With when=… they belong to one expression.
    /// </summary>
    public static void On(Figure figure, DescriptionLine line)
    {
        var part = line.ChoiceValue<FigurePart>();
        var at = line.Point("at", default);
        float turn = line.Number("turn", 0), size = line.Number("size", 1), flip = line.Number("flip", 1);
        if (line.Flag("fitted", false))
        {
            size *= figure.Skeleton.TorsoLength / Slim.TorsoLength;
            flip *= (2 + figure.Skeleton.Pose.Shoulders / Slim.Pose.Shoulders) / 3 * Slim.TorsoLength / figure.Skeleton.TorsoLength;
        }
        bool upright = line.Flag("upright", false);
        if (line.Has("when") && !part.HasExpressions() && part != FigurePart.FarWeapon) throw line.Error($"{part} looks the same in every expression");

        if (upright) Draw(figure.UprightOn(part));
        else if (line.Has("when") || !part.HasExpressions()) Draw(figure.On(part, line.Choice("when", Expression.Normal)));
        else
            foreach (var expression in FigureTree.Faces) Draw(figure.On(part, expression));

        void Draw(Pen pen)
        {
            pen = pen.At(at.X, at.Y, turn, size, flip);
            foreach (var child in line.Children) Shapes.Draw(pen, child);
        }
    }

    /// <summary>Returns an action that draws the children of a line within the piece that the line describes.</summary>
    public static Action<Pen> Marks(DescriptionLine line) => pen =>
    {
        foreach (var child in line.Children) Draw(pen, child);
    };

    /// <summary>Draws one shape of a description: a piece with its ink, or a mark on a piece.</summary>
    public static void Draw(Pen pen, DescriptionLine line)
    {
        switch (line.Word)
        {
            case "piece": Piece(pen, line); break;
            case "strip": Strip(pen, line); break;
            case "mark": pen.Mark(line.Shape(), line.ColourValue(Palette.Ink)); break;
            case "stroke": pen.Stroke(line.Shape(), line.ColourValue(Palette.Ink), line.Number("width", 3)); break;
            case "band": pen.Mark(Ribbon.Band(line.Shape(), line.Number("width", 6)), line.ColourValue(Palette.Ink)); break;
            case "ring": pen.Ring(line.Shape(), line.ColourValue(Palette.Ink), line.Number("width", 3)); break;
            case "pattern": Patterns.Draw(pen, line); break;
            case "weapon": Weapons.Draw(pen, line); break;
            default: throw line.Error($"{line.Word} isn't a shape: use piece, strip, mark, stroke, band, ring, pattern or weapon");
        }
        line.End();
    }

    private static void Piece(Pen pen, DescriptionLine line)
    {
        var shape = Curve.Closed(line.Shape());
        var colour = line.ColourValue(Palette.Paper);
        float depth = line.Number("depth", 5);
        // A piece without ink is soft, such as fog or a glow.
        bool ink = line.Flag("ink", true);
        pen.Piece(shape, colour, depth, Marks(line), ink ? null : [], ink);
    }

    /// <summary>Draws cloth, rope or a branch along a line. The width is given for the start and the end.</summary>
    private static void Strip(Pen pen, DescriptionLine line)
    {
        var knots = line.Shape();
        var colour = line.ColourValue(Palette.Vermilion);
        var width = line.Numbers("width", [8, 8]);
        float fold = line.Number("fold", 5);
        var end = line.Choice("end", End.Fork);
        float Half(float t) => width[0] + (width[1] - width[0]) * t;
        var shape = end switch
        {
            End.Fork => Ribbon.Tail(knots, width[0], width[1]),
            End.Round => Ribbon.Along(knots, t => Half(t) * MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(t, 8)))),
            End.Point => Ribbon.Along(knots, t => Half(t) * MathF.Pow(MathF.Max(0, 1 - t), .6f)),
            _ => Ribbon.Along(knots, Half),
        };
        var marks = Marks(line);
        pen.Piece(shape, colour, line.Number("depth", 5), within =>
        {
            if (fold > 0) within.Stroke(knots, Palette.Dark(colour), fold);
            marks(within);
        });
    }
}
