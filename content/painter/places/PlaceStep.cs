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
            string file = field.Name + ".png";
            output.AddTexture("mapobj/" + file, file, whole);
        })),
        new PackJob("places/white", Inputs, output =>
        {
            using var white = new SkiaSharp.SKBitmap(8, 8);
            white.Erase(SkiaSharp.SKColors.White);
            output.AddTexture("resources", "backgroundWhite", white);
        }),
    ];

    private static void AddLayers(PackOutput output, Place place)
    {
        foreach (var layer in place.Layers)
        {
            using var picture = place.Draw(layer);
            output.AddTexture("bg/" + place.Name, layer.Name, picture);
        }
    }
}
