using SkiaSharp;

namespace Content;

/// <summary>
/// A figure's puppet, as the game plays it: an object for each part below the one that carries it, with a second object for the ink behind it. Figures are
/// painted looking to the right, but look to the left here, and the game mirrors those that look to the right.
/// </summary>
public sealed class Body
{
    /// <summary>The size of a figure on the field, relative to its painted size.</summary>
    public const float Size = 0.46f;

    public const string Whole = "body", Ink = "ink";

    /// <summary>The place for a rider, and the point that the camera looks at. The battle finds them by these names.</summary>
    public const string Seat = "C_attach", Camera = "C_camera";

    /// <summary>The marks in the air in front of the figure.</summary>
    public static readonly string[] Marks = ["mark1", "mark2"];

    private const int BeforeAll = 1000;

    /// <summary>The puppet's first texture contains the marks, which all figures share. The second one is its own.</summary>
    private const int SharedTexture = 0, OwnTexture = 1;

    private readonly FigureParts figure;
    private readonly SSController controller;
    private readonly Dictionary<FigurePart, SSPart> parts = [];

    private Body(string name, FigureParts figure)
    {
        this.figure = figure;
        controller = AnimationTree.Begin(name, out var player);
        controller.cellTextures = new Texture[2];
        var whole = controller.AddPart(player.transform, Whole, null, PartType.Null, 0);
        foreach (var part in figure.Parts) Add(part, part.Parent is { } parent ? parts[parent] : whole);
        foreach (var mark in Enum.GetValues<Mark>()) AddCell(SharedTexture, MarkSheet.AreaOf(mark), default, MarkSheet.Width, MarkSheet.Height);
        foreach (string mark in Marks) controller.AddPart(whole.transform, mark, whole, PartType.Normal, BeforeAll);
        controller.AddPart(player.transform, Camera, null, PartType.Null, 0);
    }

    public static SceneObject Make(string name, FigureParts figure) => new Body(name, figure).controller.sceneObject;

    /// <summary>Returns the name of a part's object. The battle finds the waist and the head by these names.</summary>
    public static string NameOf(FigurePart part) => part switch
    {
        FigurePart.Hips => "C_waist",
        FigurePart.Guise => "C_waist_change", // shown instead of the waist and everything that it carries
        FigurePart.Head => "C_head",
        _ => part.ToString(),
    };

    private void Add(PuppetPart from, SSPart parent)
    {
        var colour = from.Cells.Where(cell => !cell.IsInk).ToList();
        var ink = from.Cells.Where(cell => cell.IsInk).ToList();
        var part = controller.AddPart(parent.transform, NameOf(from.Part), parent, colour.Count > 0 ? PartType.Normal : PartType.Null, colour.FirstOrDefault()?.Order ?? 0);
        parts.Add(from.Part, part);
        part.sceneObject.SetActive(from.Part != FigurePart.Guise);
        foreach (var cell in colour) AddCell(cell);
        if (ink.Count > 0) controller.AddPart(part.transform, Ink, part, PartType.Normal, ink[0].Order);
        foreach (var cell in ink) AddCell(cell);

        if (from.Part == FigurePart.Torso) controller.AddPart(part.transform, Seat, part, PartType.Null, 0);
    }

    private void AddCell(PuppetCell cell) => AddCell(OwnTexture, cell.Area, cell.Pivot, figure.SheetWidth, figure.SheetHeight);

    private void AddCell(int texture, SKRectI area, SKPoint pivot, int width, int height)
    {
        var added = new SSCell
        {
            mapId = texture,
            cellId = controller.cellList.Count,
            name = $"cell{controller.cellList.Count}",
            size = new Vector2(area.Width, area.Height),
            pos = new Vector2(area.Left, area.Top),
            pivot = new Vector2(-pivot.X, pivot.Y),
            pixelSize = new Vector2(width, height),
        };
        added.Calculate();
        (added.uvL, added.uvR) = (added.uvR, added.uvL);
        controller.cellList.Add(added);
    }

    /// <summary>
    /// Returns the numbers of the cells that a part shows with each expression, either for its colours or for its ink. Empty if there are none.
    /// </summary>
    public static Dictionary<Expression, int> CellsOf(FigureParts figure, FigurePart part, bool ink)
    {
        var found = new Dictionary<Expression, int>();
        int number = 0;
        foreach (var each in figure.Parts)
            foreach (var cell in each.Cells.Where(cell => !cell.IsInk).Concat(each.Cells.Where(cell => cell.IsInk)))
            {
                if (each.Part == part && cell.IsInk == ink) found.Add(cell.Expression, number);
                number++;
            }
        return found;
    }
}
