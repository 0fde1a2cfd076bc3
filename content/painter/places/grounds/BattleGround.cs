using SkiaSharp;

namespace Content;

/// <summary>
/// A battle ground, in the coordinates of a phone's screen at rest: 750 wide, with y counted from the top. Bars cover the upper 115 and everything from 1046
/// on, and a boss's life gauge covers y 125 to 185. Units stand on y 420 to 945.
/// Only <see cref="Near"/> paints in front of them. Wide windows show more on both sides, and the camera shows more at the top when it follows a unit.
/// </summary>
public abstract class BattleGround(string name, Hour hour, float saturation, float contrast)
{
    /// <summary>Pixels per unit. There is more than one, since the camera also comes closer.</summary>
    private const float Density = 1.25f;

    protected const int Left = -281, Top = -167, Right = 1031, Foot = 1145;

    public static readonly SKRectI Seen = new(Left, Top, Right, Foot);

    /// <summary>The height of the lower part of the picture that is painted again for <see cref="Near"/>.</summary>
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

    /// <summary>Draws only the foreground in the lower corners, on a transparent background.</summary>
    public SKBitmap DrawNear()
    {
        using var picture = new PaperTheatre(new(Left, Foot - NearHeight, Right, Foot), hour, Density);
        Near(picture);
        picture.Finish(saturation, contrast);
        return picture.ToBitmap();
    }

    protected abstract void Paint(PaperTheatre picture);

    /// <summary>Returns one edge of a path. The inset grows towards the viewer.</summary>
    protected static SKPoint[] EdgeOf(Dab[] way, int side, float inset = 0) =>
        [.. Scissors.Widths(12, way).Select(dab => new SKPoint(dab.X + side * (dab.Width / 2 - inset * dab.Width / 500), dab.Y))];

    /// <summary>Returns the land on one side of a path. It starts at a distant crest, whose last point is at the path, and ends below the screen.</summary>
    protected static SKPoint[] LandBeside(Dab[] way, int side, float inset, SKPoint[] crest)
    {
        var edge = EdgeOf(way, side, inset).Where(point => point.Y > crest[^1].Y + 8).ToArray();
        return [.. Scissors.Ragged(crest, 1.5f, 5, 20), .. Scissors.Ragged(edge, 3, (int)(3 + side + inset), 20), new(375 + side * 700, 1400), new(375 + side * 700, 285)];
    }

    /// <summary>Draws long flat shapes that hardly differ from their background, such as combed grass or swept ice.</summary>
    protected static void Patches(SKCanvas canvas, SKColor colour, params (float X, float Y, float Width, float Height)[] patches)
    {
        foreach (var (x, y, width, height) in patches)
        {
            var patch = Scissors.Around((x - width, y), (x - width * .3f, y - height), (x + width * .7f, y - height * .6f),
                (x + width, y + height * .3f), (x + width * .2f, y + height), (x - width * .6f, y + height * .7f));
            canvas.Fill(Scissors.Ragged(patch, 1, (int)x, 12), colour);
        }
    }

    /// <summary>Draws groups of grass that lean over both edges of a path.</summary>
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

    /// <summary>Darkens the lower part and both sides with the shade of the hour. The middle stays calm.</summary>
    protected static void DarkenCorners(PaperTheatre picture, SKColor shade, float strength, float middle = .5f) =>
        picture.Darken(shade, (x, y) => strength * Math.Clamp((y + 50) / 1334 * 1.5f - .75f + MathF.Abs(x / 750 - middle) * .5f, 0, 1));

    /// <summary>
    /// Paints the foreground, in front of the units. On a phone it must stay beside x 90 and 665 and hardly reach above y 860, or it would hide units. Wide
    /// windows show how it continues.
    /// </summary>
    protected abstract void Near(PaperTheatre picture);
}
