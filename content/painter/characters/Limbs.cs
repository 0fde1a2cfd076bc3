using SkiaSharp;

namespace Content;

/// <summary>Draws arms and legs with their clothes.</summary>
public static class Limbs
{
    private enum Shoe { Boot, Sandal, Clog, Paw }

    private enum Side { Both, Near, Far }

    public static void Arms(Figure figure, DescriptionLine line)
    {
        var skin = figure.Colours["skin"];
        var sleeve = line.Colour("sleeve", skin);
        var lower = line.Colour("forearm", sleeve);
        var glove = line.Colour("glove", skin);
        float cuff = line.Number("cuff", 0), drop = line.Number("drop", 0);
        var hem = line.Colour("hem", sleeve);
        var side = line.Choice("side", Side.Both);
        var marks = Shapes.Marks(line);
        if (side != Side.Near) Arm(FigureTree.FarArm);
        if (side != Side.Far) Arm(FigureTree.NearArm);

        void Arm(ArmParts arm)
        {
            float root = figure.Skeleton.Pose.Arm[2], elbow = figure.Skeleton.Pose.Arm[3];
            Hand(figure.On(arm.Hand), glove);
            if (drop > 0) HangingSleeve(figure, arm.Lower, drop, sleeve, hem, marks);
            Limb(figure, arm.Lower, elbow, cuff == 0 ? elbow : cuff, lower, lower != skin, marks);
            Limb(figure, arm.Upper, root + 2, elbow + 2, sleeve, lower != sleeve, null);
        }
    }

    public static void Legs(Figure figure, DescriptionLine line)
    {
        var skin = figure.Colours["skin"];
        var trousers = line.Colour("trousers", skin);
        var shin = line.Colour("shin", skin);
        var shoe = line.Colour("shoe", skin);
        var strap = line.Colour("strap", Palette.Vermilion);
        var kind = line.Choice("kind", Shoe.Boot);
        var side = line.Choice("side", Side.Both);
        var marks = Shapes.Marks(line);
        if (side != Side.Near) Leg(FigureTree.FarLeg);
        if (side != Side.Far) Leg(FigureTree.NearLeg);

        void Leg(LegParts leg)
        {
            float root = figure.Skeleton.Pose.Leg[2], knee = figure.Skeleton.Pose.Leg[3];
            Limb(figure, leg.Shin, knee, knee * .9f, shin, false, marks);
            Foot(figure.On(leg.Foot), kind, shoe, strap, skin);
            Limb(figure, leg.Thigh, root, knee + 3, trousers, true, null);
        }
    }

    /// <summary>Draws a tapered piece from joint to joint. Its round ends have no line, except for a hem where cloth ends.</summary>
    private static void Limb(Figure figure, FigurePart part, float root, float end, SKColor colour, bool hem, Action<Pen> marks)
    {
        float length = figure.Skeleton.Length(part), middle = (root + end) / 2 + 1;
        Knot[] left = [new(-root, 0, true), new(-middle, length / 2), new(-end, length, true)];
        Knot[] right = [new(end, length, true), new(middle, length / 2), new(root, 0, true)];
        Knot[] low = [new(-end * .75f, length + end * .5f), new(0, length + end * .7f), new(end * .75f, length + end * .5f)];
        Knot[] high = [new(root * .7f, -root * .7f), new(0, -root), new(-root * .7f, -root * .7f)];
        var seams = hem ? new[] { Curve.Open([.. left, .. low, .. right]) } : [Curve.Open(left), Curve.Open(right)];
        figure.On(part).Piece(Curve.Closed([.. left, .. low, .. right, .. high]), colour, 6, pen =>
        {
            marks?.Invoke(pen);
            if (!hem) return;
            var fold = Palette.Dark(Palette.Dark(colour));
            pen.Stroke([new(-end * .9f, length * .74f), new(-end * .2f, length * .82f), new(end * .5f, length * .76f)], fold, 2.6f);
            pen.Stroke([new(end * .95f, length * .5f), new(end * .3f, length * .6f), new(-end * .1f, length * .57f)], fold, 2.2f);
        }, seams);
    }

    /// <summary>Draws the wide sleeve of a robe, which hangs straight down from the forearm.</summary>
    private static void HangingSleeve(Figure figure, FigurePart fore, float drop, SKColor colour, SKColor hem, Action<Pen> marks)
    {
        var wrist = figure.Skeleton.Frame(fore).MapVector(0, figure.Skeleton.Length(fore) + 4);
        float side = MathF.Sign(wrist.X), open = wrist.X + side * 7, low = wrist.Y + drop;
        Knot[] mouth = [new(open, wrist.Y - 15, true), new(open + side * 7, wrist.Y + drop * .5f), new(open + side * 4, low, true)];
        Knot[] shape = [new(0, -14, true), .. mouth, new(wrist.X - side * 12, low + 3), new(-side * 4, drop * .62f), new(-side * 12, 8)];
        figure.UprightOn(fore).Piece(Curve.Closed(shape), colour, 7, pen =>
        {
            marks?.Invoke(pen);
            pen.Mark(Ribbon.Band(mouth, 15), hem);
            Knot[] fold = [new(wrist.X, wrist.Y + 4), new(wrist.X - side * 6, wrist.Y + drop * .5f), new(wrist.X - side * 4, low - 9)];
            pen.Stroke(fold, Palette.Dark(Palette.Dark(colour)), 3);
        });
    }

    /// <summary>Draws a closed hand below its wrist, with the thumb over the fingers.</summary>
    private static void Hand(Pen pen, SKColor skin)
    {
        pen.Piece(Curve.Closed("-10,-13 0,-15 10,-13 14,-3 14,7 8,15 -3,16 -12,11 -14,-1"), skin, 5, within =>
        {
            within.Stroke("-6,7 -5,12 -6,18", Palette.Ink, 2);
            within.Stroke("1,7 2,12 2,18", Palette.Ink, 2);
        });
        pen.Piece(Curve.Closed("6,-11 14,-7 17,2 13,10 7,9 6,1"), skin, 3, null, [Curve.Open("12,-9 17,-1 16,7 11,11 7,8 6,0")]);
    }

    private static void Foot(Pen pen, Shoe kind, SKColor colour, SKColor strap, SKColor skin)
    {
        switch (kind)
        {
            case Shoe.Boot:
                pen.Piece(Curve.Closed("-17,-26 -19,-6 -17,0! 30,0! 33,-10 23,-20 13,-27"), colour, 4, within =>
                {
                    within.Mark("-22,-5! 38,-5! 38,3! -22,3!", Palette.Dark(Palette.Dark(colour)));
                    within.Stroke("-20,-21 0,-18 20,-22", Palette.Mix(colour, Palette.Paper, .35f), 5);
                    within.Stroke("10,-16 18,-15 25,-11", Palette.Mix(colour, Palette.Paper, .3f), 3);
                });
                break;
            case Shoe.Paw:
                pen.Piece(Curve.Closed("-17,-26 -20,-8 -16,0! 30,0! 36,-9 28,-20 13,-27"), colour, 4, within =>
                {
                    within.Stroke("18,2 17,-6 20,-12", Palette.Ink, 2.4f);
                    within.Stroke("27,2 27,-5 29,-10", Palette.Ink, 2.4f);
                });
                break;
            default:
                pen.Piece(Curve.Closed("-15,-28 -17,-15 -15,-5! 27,-5! 30,-13 20,-21 12,-29"), skin, 4, within =>
                {
                    within.Stroke("-2,-26 8,-16 22,-17", strap, 5);
                    within.Stroke("8,-16 4,-10 2,-4", strap, 5);
                });
                if (kind == Shoe.Clog)
                {
                    pen.Piece(Curve.Closed("-12,-8! -2,-8! -3,0! -11,0!"), Palette.Dark(colour), 0);
                    pen.Piece(Curve.Closed("14,-8! 24,-8! 23,0! 15,0!"), Palette.Dark(colour), 0);
                }
                pen.At(0, kind == Shoe.Clog ? -6 : 0).Piece(Curve.Closed("-20,-7! 34,-7! 33,0! -19,0!"), colour, 3);
                break;
        }
    }
}
