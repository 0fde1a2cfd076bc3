namespace Content;

/// <summary>Paints the sprites of the interface, with an atlas for each area. They are built into the program, since its first screen needs them.</summary>
public sealed class SkinStep : IPackStep
{
    private const string Bundle = "resources", Code = "content/painter/skin/";

    /// <summary>Pieces that are painted by one job. Their code is in the folder with the atlas's name, unless another one is given.</summary>
    private sealed record Sheet(string Atlas, string Name, Func<Pictograms, IEnumerable<Piece>> Pieces, string Folder = null);

    private static readonly Sheet[] Sheets =
    [
        new("common", "Buttons", Buttons.All), new("common", "Tabs", Tabs.All), new("common", "Windows", Windows.All), new("common", "Bars", Bars.All),
        new("common", "Marks", Marks.All), new("common", "Greetings", Greetings.All), new("common", "UnitFrames", UnitFrames.All),
        new("common", "Folding", Folding.All), new("common", "Leagues", Leagues.All), new("common", "StoryFrames", StoryFrames.All),
        new("home", "HeaderAndFooter", HeaderAndFooter.All), new("home", "MissionRows", MissionRows.All),
        new("home", "HomeThings", HomeThings.All), new("home", "ModeButtons", ModeButtons.All), new("home", "SideModes", SideModes.All),
        new("icons", "Attributes", Attributes.All), new("icons", "ItemIcons", ItemIcons.All), new("icons", "ListIcons", ListIcons.All),
        new("icons", "Powers", Powers.All),
        new("icons", "Homes", Homes.All), new("icons", "ProfileFrames", ProfileFrames.All), new("home", "ProfileFrames", ProfileFrames.InRows, "icons"),
        new("battle", "BattleHud", BattleHud.All), new("battle", "FieldItems", FieldItems.All),
        new("battle", "Powers", Powers.InBattle, "icons"),
    ];

    public IEnumerable<PackJob> Plan(SourceTree sources) => Sheets.Select(sheet => new PackJob(
        $"skin/{sheet.Atlas}/{sheet.Name}",
        [Pictograms.Folder, Code + "SkinStep.cs", Code + "kit", Code + (sheet.Folder ?? sheet.Atlas), "content/painter/strokes"],
        output => output.AddPieces(Bundle, sheet.Atlas, sheet.Pieces(Pictograms.Read(sources))))).Append(FieldSigns(sources));

    /// <summary>Packs the signs of field effects, which the game finds through a list of its own.</summary>
    private static PackJob FieldSigns(SourceTree sources) =>
        new("skin/field signs", [Pictograms.Folder, Code + "SkinStep.cs", Code + "kit", Code + "icons", "content/painter/strokes", "game/battle/effects/GimmickKinds.cs"], output =>
    {
        var signs = Powers.OnFields(Pictograms.Read(sources)).ToList();
        var pictures = signs.Select(sign => sign.Piece.Draw()).ToList();
        foreach (var (sign, picture) in signs.Zip(pictures)) output.AddTexture("gimmicksymbollist/gimmicksymbollist", sign.Piece.Name, picture);
        output.AddSheets("gimmicksymbol/gimmicksymbol", 512, pictures);
        output.AddNumbers("gimmicksymbolimagelist", signs.Select(sign => (sign.Number, sign.Piece.Name + ".png")));
    });

    /// <summary>Returns every piece with the name of its atlas, for contact sheets and tests.</summary>
    public static IEnumerable<(string Atlas, Piece Piece)> Pieces(Pictograms pictograms) =>
        Sheets.SelectMany(sheet => sheet.Pieces(pictograms).Select(piece => (sheet.Atlas, piece)));
}
