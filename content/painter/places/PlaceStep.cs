using SkiaSharp;

namespace Content;

/// <summary>
/// Paints the landscapes: every layer as a texture of bundle "bg/NAME". Battle fields are also the map pictures that the game looks
/// for, and the menus' backgrounds are built into the program in one piece.
/// </summary>
public sealed class PlaceStep : IPackStep
{
    private static readonly string[] Inputs = ["content/painter/places", "content/painter/skin/kit", "content/painter/strokes"];

    private static readonly (string Name, Place Place)[] Backgrounds =
    [
        ("backgroundTitle", TitlePlace.Place), ("backgroundCommon", MenuPlaces.Common), ("backgroundUnitDetail", MenuPlaces.UnitDetail),
        ("backgroundArena", MenuPlaces.Arena),
        ("backgroundBattleResult", MenuPlaces.Result), ("backgroundTower", MenuPlaces.Tower), ("backgroundLeague", MenuPlaces.League),
        ("backgroundHome", HomePlace.Place),
    ];

    public IEnumerable<PackJob> Plan(SourceTree sources) =>
    [
        .. Backgrounds.Select(background => new PackJob($"places/{background.Place.Name}", Inputs, output =>
        {
            AddLayers(output, background.Place);
            using var whole = background.Place.DrawWhole();
            output.AddTexture("resources", background.Name, whole);
        })),
        .. BattleFields.All.Select(field => new PackJob($"places/{field.Name}", Inputs, output =>
        {
            AddLayers(output, field);
            using var whole = field.DrawWhole();
            AddMapPicture(output, field.Name, whole);
        })),
        new PackJob("places/things", Inputs, output => AddMapPictures(output, "thing-", MapObjects.All())),
        new PackJob("places/weather", Inputs, output => AddMapPictures(output, "weather-", Weather.All())),
        new PackJob("places/studio", Inputs, output =>
        {
            using var mark = StudioMark.Draw();
            output.AddTexture("resources", "splashImage", mark);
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

    private static void AddLayers(PackOutput output, Place place)
    {
        foreach (var layer in place.Layers)
        {
            using var picture = place.Draw(layer);
            output.AddTexture("bg/" + place.Name, layer.Name, picture);
        }
    }
}
