using SkiaSharp;

namespace Content;

/// <summary>
/// Divides a figure into its parts and arranges them on a sheet. Evolved characters keep their body, so each form has a sheet of its own with the same
/// arrangement.
/// </summary>
public static class PuppetSheet
{
    private const int Gap = 2, WidestSheet = 2048;

    /// <summary>The picture of a part: its layer in each form, and its area in the figure.</summary>
    private sealed record Cutting(FigurePart Part, Expression Expression, bool IsInk, SKRectI Source, IReadOnlyDictionary<Figure, FigureLayer> Layers);

    /// <summary>Returns the parts with their areas on the sheets, without painting them.</summary>
    public static FigureParts Measure(IReadOnlyList<Figure> forms)
    {
        var (places, width, height) = Arrange(Cut(forms));
        return new FigureParts(width, height, Describe(forms[0].Skeleton, places));
    }

    public static (FigureParts Parts, IReadOnlyList<SKBitmap> Sheets) Make(IReadOnlyList<Figure> forms)
    {
        var cuttings = Cut(forms);
        var (places, width, height) = Arrange(cuttings);
        return (new FigureParts(width, height, Describe(forms[0].Skeleton, places)), [.. forms.Select(form =>
        {
            var sheet = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
            using var canvas = new SKCanvas(sheet);
            canvas.Clear(SKColors.Transparent);
            foreach (var cutting in cuttings)
                if (cutting.Layers.TryGetValue(form, out var layer)) Draw(canvas, layer, cutting, places[cutting]);
            return sheet;
        })]);
    }

    private static List<Cutting> Cut(IReadOnlyList<Figure> forms) =>
        (from form in forms
            from expression in Enum.GetValues<Expression>()
            from part in form.LayersOfBothShapes(expression)
            where expression == Expression.Normal || form.Differs(part.Part, expression)
            from isInk in (bool[])[true, false]
            let bounds = isInk ? part.Layer.InkBounds : part.Layer.PaintBounds
            where !bounds.IsEmpty
            group (form, part.Layer, Area: SKRectI.Ceiling(bounds, true)) by (part.Part, expression, isInk) into cell
            select new Cutting(cell.Key.Part, cell.Key.expression, cell.Key.isInk, cell.Select(piece => piece.Area).Aggregate(SKRectI.Union), cell.ToDictionary(piece => piece.form, piece => piece.Layer))).ToList();

    private static void Draw(SKCanvas canvas, FigureLayer layer, Cutting cutting, SKRectI area)
    {
        canvas.Save();
        canvas.ClipRect(area);
        canvas.Translate(area.Left - cutting.Source.Left, area.Top - cutting.Source.Top);
        if (cutting.IsInk) layer.DrawInk(canvas);
        else layer.DrawPaint(canvas);
        canvas.Restore();
    }

    /// <summary>Arranges the pictures in rows of decreasing height, with the sheet width that wastes the least space.</summary>
    private static (Dictionary<Cutting, SKRectI> Places, int Width, int Height) Arrange(List<Cutting> cuttings)
    {
        var sorted = cuttings.OrderByDescending(cutting => (cutting.Source.Height, cutting.Source.Width)).ToList();
        int widest = cuttings.Max(cutting => cutting.Source.Width) + 2 * Gap;
        return Enumerable.Range(1, WidestSheet / 64).Select(step => step * 64).Where(width => width >= widest)
            .Select(width => Rows(sorted, width))
            .MinBy(sheet => (sheet.Height > WidestSheet, sheet.Width * sheet.Height + Math.Abs(sheet.Width - sheet.Height) * 64));
    }

    private static (Dictionary<Cutting, SKRectI> Places, int Width, int Height) Rows(List<Cutting> sorted, int width)
    {
        var places = new Dictionary<Cutting, SKRectI>();
        int x = Gap, y = Gap, row = 0;
        foreach (var cutting in sorted)
        {
            if (x + cutting.Source.Width + Gap > width)
            {
                x = Gap;
                y += row + Gap;
                row = 0;
            }
            places[cutting] = SKRectI.Create(x, y, cutting.Source.Width, cutting.Source.Height);
            x += cutting.Source.Width + Gap;
            row = Math.Max(row, cutting.Source.Height);
        }
        return (places, width, (y + row + Gap + 3) / 4 * 4);
    }

    private static List<PuppetPart> Describe(Skeleton skeleton, Dictionary<Cutting, SKRectI> places)
    {
        var cells = places.ToLookup(place => place.Key.Part, place => Cell(skeleton, place.Key, place.Value));
        var needed = new HashSet<FigurePart> { FigurePart.Hips };
        foreach (var group in cells)
            for (FigurePart? part = group.Key; part != null; part = part.Value.Parent()) needed.Add(part.Value);

        return needed.OrderBy(Depth).ThenBy(part => part).Select(part =>
        {
            var joint = skeleton.Joint(part);
            var from = part.Parent() is { } parent ? skeleton.Joint(parent) : default;
            var position = new SKPoint(joint.X - from.X, from.Y - joint.Y);
            var ordered = cells[part].OrderBy(cell => (cell.Order, cell.Expression)).ToList();
            return new PuppetPart(part, part.Parent(), position, -skeleton.Frame(part).Turn(), ordered);
        }).ToList();
    }

    private static int Depth(FigurePart part) => part.Parent() is { } parent ? Depth(parent) + 1 : 0;

    private static PuppetCell Cell(Skeleton skeleton, Cutting cutting, SKRectI area)
    {
        var joint = skeleton.Joint(cutting.Part);
        var pivot = new SKPoint((joint.X - cutting.Source.Left) / area.Width - .5f, .5f - (joint.Y - cutting.Source.Top) / area.Height);
        int order = (int)cutting.Part + (cutting.IsInk ? 0 : FigureTree.Parts.Length);
        return new PuppetCell(cutting.Expression, cutting.IsInk, order, area, pivot);
    }
}
