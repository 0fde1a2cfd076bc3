using SkiaSharp;

namespace Content;

/// <summary>Draws the bare head, and the hair with its shadow on the face.</summary>
public static class Head
{
    private enum Form { Soft, Lean, Wide, Round }

    /// <summary>The highlight on the hair: a jagged band.</summary>
    private const string Gleam =
        "-70,-95! -62,-114 -40,-130 -8,-137 16,-134! 2,-129 -6,-116! -14,-126 -24,-122 -34,-106! -38,-118 -50,-111 -58,-95! -60,-103";

    public static void Skull(Figure figure, DescriptionLine line)
    {
        var skin = figure.Colours["skin"];
        string outline = line.Choice("form", Form.Soft) switch
        {
            Form.Lean => "-60,-84 -58,-50 -44,-22 -16,-2 14,8 38,-6 54,-28 62,-52 58,-74 62,-97 40,-127 0,-137 -46,-124",
            Form.Wide => "-66,-84 -68,-50 -56,-18 -26,-2 10,3 42,-4 63,-22 71,-50 65,-74 66,-97 42,-127 0,-137 -48,-124",
            Form.Round => "-64,-84 -66,-50 -54,-20 -26,-3 8,2 38,-4 60,-22 69,-48 65,-74 66,-97 42,-127 0,-137 -48,-124",
            _ => "-62,-84 -62,-52 -50,-24 -24,-6 8,1 36,-6 57,-25 65,-50 61,-74 64,-97 40,-127 0,-137 -46,-124",
        };
        bool ear = line.Flag("ear", true);
        var marks = Shapes.Marks(line);
        figure.Skull = Curve.Closed(outline);
        var pen = figure.On(FigurePart.Head);
        pen.Piece(figure.Skull, skin, 5, marks);
        if (!ear) return;
        var rim = Curve.Open("-44,-64 -56,-74 -68,-66 -64,-46 -50,-38");
        pen.Piece(Curve.Closed("-44,-62! -56,-74 -68,-66 -64,-46 -50,-38!"), skin, 3,
            within => within.Stroke("-50,-52 -58,-60 -60,-64", Palette.Ink, 2.2f), [rim]);
    }

    public static void Hair(Figure figure, DescriptionLine line)
    {
        var colour = line.ColourValue(figure.Colours["hair"]);
        var gleam = line.Colour("gleam", Palette.Mix(colour, new SKColor(0xff, 0xb8, 0x70), .45f));
        float depth = line.Number("depth", 13);
        foreach (var child in line.Children)
        {
            switch (child.Word)
            {
                case "back":
                    var shape = Curve.Closed(child.Shape());
                    var shaded = child.ColourValue(Palette.Mix(colour, Palette.Ink, .25f));
                    figure.On(FigurePart.HairBack).Piece(shape, shaded, 10, Shapes.Marks(child));
                    break;
                case "front": Front(figure, child, colour, gleam, depth); break;
                default: throw child.Error($"{child.Word} isn't a kind of hair: use back or front");
            }
            child.End();
        }
    }

    private static void Front(Figure figure, DescriptionLine line, SKColor colour, SKColor gleam, float depth)
    {
        var shape = line.Shape();
        var shine = line.Knots("gleam", Gleam);
        if (figure.Skull != null && line.Flag("shadow", true)) CastShadow(figure, shape);
        figure.On(FigurePart.HairFront).Piece(Curve.Closed(shape), colour, depth, pen =>
        {
            pen.Mark(shine, gleam);
            foreach (var child in line.Children)
                if (child.Word == "strand") Strand(pen, child, colour);
                else Shapes.Draw(pen, child);
        });
    }

    /// <summary>Draws the gap between two locks of hair. Without its dark wedge it would look like a crack.</summary>
    private static void Strand(Pen pen, DescriptionLine line, SKColor colour)
    {
        var parting = line.Shape();
        pen.Stroke([.. parting.Select(knot => new Knot(knot.X + 5, knot.Y + 1))], Palette.Dark(colour), line.Number("wedge", 9));
        pen.Stroke(parting, Palette.Ink, 2.8f);
        line.End();
    }

    private static void CastShadow(Figure figure, Knot[] hair)
    {
        using var shadow = Curve.Closed([.. hair.Select(knot => new Knot(knot.X + 3, knot.Y + 8, knot.Sharp))]);
        using var onFace = shadow.Op(figure.Skull, SKPathOp.Intersect);
        figure.On(FigurePart.Head).Mark(onFace, Palette.Dark(figure.Colours["skin"]));
    }
}
