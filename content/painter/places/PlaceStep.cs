using SkiaSharp;

namespace Content;

/// <summary>
/// Paints the landscapes. Battle grounds are map pictures, with the foreground in a second picture. The backgrounds of menus are built into the program.
/// </summary>
public sealed class PlaceStep : IPackStep
{
    private static readonly string[] Inputs = ["content/painter/places", "content/painter/skin/kit", "content/painter/strokes"];

    private const string Courier = "content/art/characters/ren.txt";

    private static readonly (string Name, Place Place)[] Backgrounds =
    [
        ("backgroundTitle", Daybreak.Place), ("backgroundHome", Homestead.Place), ("backgroundCommon", Valley.Place), ("backgroundUnitDetail", Spotlight.Place),
        ("backgroundArena", ArenaGround.Place), ("backgroundTower", WeatherTower.Place), ("backgroundLeague", LeagueNight.Place),
        ("backgroundBattleResult", LanternRoad.Evening), ("backgroundNight", QuietNight.Place), ("backgroundMarket", NightMarket.Shopping),
    ];

    /// <summary>Returns the name of the texture with a place's whole picture.</summary>
    internal static string TextureOf(Place place) =>
        Backgrounds.FirstOrDefault(background => background.Place == place).Name ?? $"mapobj/{place.Name}.png:{place.Name}.png";

    public IEnumerable<PackJob> Plan(SourceTree sources) =>
    [
        .. Backgrounds.Select(background => new PackJob($"places/{background.Place.Name}", Inputs, output =>
        {
            output.AddTexture("resources", background.Name, background.Place.Whole);
        })),
        .. BattleGround.All.Select(ground => new PackJob($"places/{ground.Place.Name}", Inputs, output =>
        {
            AddMapPicture(output, ground.Place.Name, ground.Place.Whole);
            using var near = ground.DrawNear();
            AddMapPicture(output, "near-" + ground.Name, near);
        })),
        new PackJob("places/courier", [.. Inputs, Courier, "content/painter/characters"], output =>
        {
            using var courier = Daybreak.DrawCourier(new FigureDescription(Node.Parse(Courier, sources.ReadText(Courier))));
            output.AddTexture("resources", "title_courier", courier);
        }),
        new PackJob("places/things", Inputs, output => AddMapPictures(output, "thing-", MapObjects.All())),
        new PackJob("places/weather", [.. Inputs, "content/painter/characters/Frames.cs"], output => AddMapPictures(output, "weather-", Weather.All())),
        new PackJob("places/studio", Inputs, output =>
        {
            using var mark = StudioMark.Draw();
            output.AddTexture("resources", "splashImage", mark);
        }),
        new PackJob("places/wings", Inputs, output =>
        {
            using var wings = Wings.Draw();
            output.AddTexture("resources", "backgroundWings", wings);
        }),
        new PackJob("places/white", Inputs, output =>
        {
            using var white = new SKBitmap(8, 8);
            white.Erase(SKColors.White);
            output.AddTexture("resources", "backgroundWhite", white);
        }),
    ];

    private static void AddMapPictures(PackOutput output, string kind, IEnumerable<(string Name, SKBitmap Picture)> pictures)
    {
        foreach (var (name, picture) in pictures)
        {
            AddMapPicture(output, kind + name, picture);
            picture.Dispose();
        }
    }

    private static void AddMapPicture(PackOutput output, string name, SKBitmap picture) =>
        output.AddTexture($"mapobj/{name}.png", name + ".png", picture);
}
