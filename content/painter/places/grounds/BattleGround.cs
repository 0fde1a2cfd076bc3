using SkiaSharp;

namespace Content;

/// <summary>
/// A battle ground, described as a phone shows it at rest: 750 wide, with y counted from the screen's top. Bars cover the upper 115 and all
/// from 1046 on, and a boss's life what lies between 125 and 185. Units stand on y 420 to 945, in front of them only what <see cref="Near"/>
/// shows. Wide windows see more at both sides, and the camera looks higher when it follows somebody.
/// </summary>
public abstract class BattleGround(string name, Hour hour)
{
    /// <summary>The camera comes closer, too.</summary>
    private const float Density = 1.25f;

    protected const int Left = -281, Top = -167, Right = 1031, Foot = 1145;

    public static readonly SKRectI Seen = new(Left, Top, Right, Foot);

    /// <summary>How much of the picture's lower edge is painted once more for <see cref="Near"/>.</summary>
    public const int NearHeight = 360;

    public static readonly BattleGround[] All = [new LanternRoad(), new FogPass(), new NightMarket(), new MapleShrine(), new FrozenFerry()];

    private Place place;

    public string Name => name;

    public Place Place => place ??= new("field-" + name, (int)(750 * Density), () =>
    {
        using var picture = new PaperTheatre(Seen, hour, Density);
        Paint(picture);
        return picture.ToBitmap();
    });

    /// <summary>The lower corners alone, on transparent ground.</summary>
    public SKBitmap DrawNear()
    {
        using var picture = new PaperTheatre(new(Left, Foot - NearHeight, Right, Foot), hour, Density);
        Near(picture);
        return picture.ToBitmap();
    }

    protected abstract void Paint(PaperTheatre picture);

    /// <summary>
    /// What stands between us and the fight: beside x 90 and 665 and hardly above y 860, or it hides somebody. Wide windows see that it goes on.
    /// </summary>
    protected abstract void Near(PaperTheatre picture);
}
