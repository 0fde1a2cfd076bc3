using SkiaSharp;

namespace Content;

/// <summary>
/// A battle ground, described as a phone shows it at rest: 750 wide, with y counted from the screen's top. Bars cover the upper 115 and all
/// from 1046 on, and a boss's life what lies between 125 and 185. Units stand on y 420 to 945, in front of them only what <see cref="Near"/>
/// shows. Wide windows see more at both sides, and the camera looks higher when it follows somebody.
/// </summary>
public abstract class BattleGround(string name, Hour hour, float saturation, float contrast)
{
    /// <summary>The camera comes closer, too.</summary>
    private const float Density = 1.25f;

    protected const int Left = -281, Top = -167, Right = 1031, Foot = 1145;

    public static readonly SKRectI Seen = new(Left, Top, Right, Foot);

    /// <summary>How much of the picture's lower edge is painted once more for <see cref="Near"/>.</summary>
    public const int NearHeight = 360;

    public static readonly BattleGround[] All = [new LanternRoad(), new FogPass(), new NightMarket(), new MapleShrine(), new FrozenFerry(), new ThawedFerry(), new TowerTop()];

    private Place place;

    public string Name => name;

    public Place Place => place ??= new("field-" + name, (int)(750 * Density), () =>
    {
        using var picture = new PaperTheatre(Seen, hour, Density);
        Paint(picture);
        picture.Finish(saturation, contrast);
        return picture.ToBitmap();
    });

    /// <summary>The lower corners alone, on transparent ground.</summary>
    public SKBitmap DrawNear()
    {
        using var picture = new PaperTheatre(new(Left, Foot - NearHeight, Right, Foot), hour, Density);
        Near(picture);
        picture.Finish(saturation, contrast);
        return picture.ToBitmap();
    }

    protected abstract void Paint(PaperTheatre picture);

    /// <summary>One edge of a way; further in, the nearer it is to us.</summary>
    protected static SKPoint[] EdgeOf(Dab[] way, int side, float inset = 0) =>
        [.. Scissors.Widths(12, way).Select(dab => new SKPoint(dab.X + side * (dab.Width / 2 - inset * dab.Width / 500), dab.Y))];

    /// <summary>The land on one side of a way: from its crest far away, whose last point is at the way, to below our feet.</summary>
    protected static SKPoint[] LandBeside(Dab[] way, int side, float inset, SKPoint[] crest)
    {
        var edge = EdgeOf(way, side, inset).Where(point => point.Y > crest[^1].Y + 8).ToArray();
        return [.. Scissors.Ragged(crest, 1.5f, 5, 20), .. Scissors.Ragged(edge, 3, (int)(3 + side + inset), 20), new(375 + side * 700, 1400), new(375 + side * 700, 285)];
    }

    /// <summary>Long flat shapes, hardly unlike what they lie on: combed grass, swept ice.</summary>
    protected static void Patches(SKCanvas canvas, SKColor colour, params (float X, float Y, float Width, float Height)[] patches)
    {
        foreach (var (x, y, width, height) in patches)
        {
            var patch = Scissors.Around((x - width, y), (x - width * .3f, y - height), (x + width * .7f, y - height * .6f),
                (x + width, y + height * .3f), (x + width * .2f, y + height), (x - width * .6f, y + height * .7f));
            canvas.Fill(Scissors.Ragged(patch, 1, (int)x, 12), colour);
        }
    }

    /// <summary>Grass that leans over both edges of a way, in groups.</summary>
    protected static void Fringe(SKCanvas canvas, Dab[] way, SKColor blade, float from, Func<int, int, bool> grows)
    {
        var random = new Random(8);
        foreach (int side in (int[])[-1, 1])
        {
            var edge = EdgeOf(way, side);
            for (int k = 0; k < edge.Length; k++)
                if (edge[k].Y > from && grows(k, side))
                    Greenery.Tuft(canvas, edge[k].X + side * random.Between(4, 16), edge[k].Y + 5, (9 + 20 * (edge[k].Y - 280) / 1000) * random.Between(.7f, 1.2f), blade, (int)edge[k].Y, 5);
        }
    }

    /// <summary>The hour's shade gathers below and at both sides; the middle stays calm.</summary>
    protected static void DarkenCorners(PaperTheatre picture, SKColor shade, float strength, float middle = .5f) =>
        picture.Darken(shade, (x, y) => strength * Math.Clamp((y + 50) / 1334 * 1.5f - .75f + MathF.Abs(x / 750 - middle) * .5f, 0, 1));

    /// <summary>
    /// What stands between us and the fight: beside x 90 and 665 and hardly above y 860, or it hides somebody. Wide windows see that it goes on.
    /// </summary>
    protected abstract void Near(PaperTheatre picture);
}
