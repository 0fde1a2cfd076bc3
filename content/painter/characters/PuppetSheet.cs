using SkiaSharp;

namespace Content;

/// <summary>Takes a figure apart and lays its parts on one sheet.</summary>
public static class PuppetSheet
{
    private const int Gap = 2, WidestSheet = 2048;

    /// <summary>A part's picture where it lies in the figure.</summary>
    private sealed record Cutting(FigurePart Part, Expression Expression, bool IsInk, FigureLayer Layer, SKRectI Source);

    /// <summary>The parts as they will lie on the sheet, without painting it.</summary>
    public static FigureParts Measure(Figure figure)
    {
        var (places, width, height) = Arrange(Cut(figure));
        return new FigureParts(width, height, Describe(figure.Skeleton, places));
    }

    public static (FigureParts Parts, SKBitmap Sheet) Make(Figure figure)
    {
        var cuttings = Cut(figure);
        var (places, width, height) = Arrange(cuttings);
        var sheet = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(sheet))
        {
            canvas.Clear(SKColors.Transparent);
            foreach (var cutting in cuttings) Draw(canvas, cutting, places[cutting]);
        }
        return (new FigureParts(width, height, Describe(figure.Skeleton, places)), sheet);
    }

    private static List<Cutting> Cut(Figure figure)
    {
        var cuttings = new List<Cutting>();
        foreach (var expression in Enum.GetValues<Expression>())
            foreach (var (part, layer) in figure.Layers(expression))
            {
                if (expression != Expression.Normal && !figure.Differs(part, expression)) continue;
                Add(true, layer.InkBounds);
                Add(false, layer.PaintBounds);

                void Add(bool isInk, SKRect bounds)
                {
                    if (!bounds.IsEmpty) cuttings.Add(new Cutting(part, expression, isInk, layer, SKRectI.Ceiling(bounds, true)));
                }
            }
        return cuttings;
    }

    private static void Draw(SKCanvas canvas, Cutting cutting, SKRectI area)
    {
        canvas.Save();
        canvas.ClipRect(area);
        canvas.Translate(area.Left - cutting.Source.Left, area.Top - cutting.Source.Top);
        if (cutting.IsInk) cutting.Layer.DrawInk(canvas);
        else cutting.Layer.DrawPaint(canvas);
        canvas.Restore();
    }

    /// <summary>Rows of falling height, on the sheet width that wastes least.</summary>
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
