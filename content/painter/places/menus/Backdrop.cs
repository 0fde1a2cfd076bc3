using SkiaSharp;

namespace Content;

/// <summary>
/// The backgrounds of menus, in the coordinates of a phone's screen: 750 wide and 1334 high. Wide and tall windows show up to 125 more on each side, and 183
/// more above and below.
/// </summary>
public static class Backdrop
{
    public const int Left = -125, Top = -183, Right = 875, Foot = 1517, Width = Right - Left;

    public static Place[] All =>
        [Daybreak.Place, Homestead.Place, Valley.Place, Spotlight.Place, ArenaGround.Place, WeatherTower.Place, LeagueNight.Place, QuietNight.Place, LanternRoad.Evening, NightMarket.Shopping, FreshSheet.Place];

    public static Place Make(string name, Hour hour, Action<PaperTheatre> paint) => new(name, 750, () =>
    {
        using var picture = new PaperTheatre(new(Left, Top, Right, Foot), hour);
        paint(picture);
        return picture.ToBitmap();
    }) { Above = -Top };
}
