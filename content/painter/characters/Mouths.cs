using SkiaSharp;

namespace Content;

/// <summary>Mouth, nose and blush.</summary>
public static class Mouths
{
    private enum Mouth { None, Smile, Calm, Smirk, Grin, Fang, Cat, Gruff, Small, Sing, Grit, Shout }

    private const string Laugh = "-3,-18! 13,-16 29,-20! 26,-9 14,-3 3,-7";

    private static readonly SKColor Red = new(0x7a, 0x24, 0x30), Tongue = new(0xe2, 0x78, 0x6a);

    public static void Draw(Figure figure, DescriptionLine line)
    {
        var usual = line.ChoiceValue<Mouth>();
        var hurt = line.Choice("hurt", Mouth.Grit);
        var shout = line.Choice("shout", Mouth.Shout);
        var at = line.Point("at", default);
        float size = line.Number("size", 1);
        bool nose = line.Flag("nose", true);
        float blush = line.Number("blush", .28f);
        var skin = figure.Colours["skin"];
        foreach (var expression in FigureTree.Faces)
        {
            var pen = figure.On(FigurePart.Face, expression);
            if (blush > 0)
            {
                pen.Mark(Curve.Oval(-38, -21, 11, 6), Palette.Mix(skin, Palette.Vermilion, blush));
                pen.Mark(Curve.Oval(50, -22, 7, 5), Palette.Mix(skin, Palette.Vermilion, blush));
            }
            if (nose) pen.Stroke("14,-29 17,-26 14,-24", Palette.Mix(skin, Red, .6f), 3.2f);
            One(pen.At(at.X, at.Y, 0, size), expression switch { Expression.Hurt => hurt, Expression.Shout => shout, _ => usual });
        }
    }

    private static void One(Pen pen, Mouth mouth)
    {
        switch (mouth)
        {
            case Mouth.Smile: pen.Stroke("0,-17 12,-11 26,-17", Palette.Ink, 3.2f); break;
            case Mouth.Calm: pen.Stroke("5,-14 13,-12 21,-14", Palette.Ink, 3); break;
            case Mouth.Smirk: pen.Stroke("-8,-15 10,-11 28,-16 40,-29", Palette.Ink, 4); break;
            case Mouth.Gruff: pen.Stroke("0,-10 14,-16 30,-11", Palette.Ink, 4); break;
            case Mouth.Cat: pen.Stroke("-4,-17 4,-11 13,-16! 22,-11 30,-18", Palette.Ink, 3.4f); break;
            case Mouth.Small: Open(pen, "8,-17 14,-19 21,-17 20,-11 14,-9 9,-11", null); break;
            case Mouth.Sing: Open(pen, "6,-20 14,-24 24,-20 25,-10 15,-4 6,-10", "8,-6 15,-11 23,-6 15,0"); break;
            case Mouth.Grin: Open(pen, Laugh, "2,-4 14,-10 26,-4 14,2", "-4,-22! 30,-24! 27,-15! 14,-12! 0,-13!"); break;
            case Mouth.Fang: Open(pen, Laugh, "2,-4 14,-10 26,-4 14,2", "17,-21! 27,-21! 22,-10!"); break;
            case Mouth.Shout:
                Open(pen, "-6,-21! 13,-24 32,-23! 29,-8 15,0 1,-5", "2,-3 15,-11 28,-4 14,5", "-8,-26! 34,-28! 29,-18! 14,-18! -3,-16!");
                break;
            case Mouth.Grit:
                pen.Piece(Curve.Closed("-4,-17! 5,-20 13,-18 22,-21 31,-18! 28,-8 14,-9 1,-6"), Palette.White, 0, within =>
                {
                    within.Stroke("-4,-12 13,-14 30,-13", Palette.Ink, 2);
                    foreach (int x in new[] { 5, 13, 21 }) within.Stroke([new(x, -22), new(x, -4)], Palette.Ink, 1.8f);
                }, null, false);
                break;
        }
    }

    private static void Open(Pen pen, string lips, string tongue, string teeth = null) => pen.Piece(Curve.Closed(lips), Red, 0, within =>
    {
        if (tongue != null) within.Mark(tongue, Tongue);
        if (teeth != null) within.Mark(teeth, Palette.White);
    }, null, false);
}
