using System.Globalization;
using SkiaSharp;

namespace Content;

/// <summary>
/// The small pictures on buttons, lists and marks. Each is described in content/art/pictograms on a field of 48 by 48, layer by layer:
/// <code>
/// lens
///   line main 5 "M20 6A14 14 0 1 1 19.9 6Z"   // a line of this width along an SVG path
///   fill accent "M3 3H9V9Z"                   // a shape
///   brush dark "6,12,6 24,11,8"               // a brush stroke through x,y,width
/// </code>
/// The colours are main, dark and accent, which are chosen for each use, or those of the interface by name.
/// </summary>
public sealed class Pictograms
{
    public const string Folder = "content/art/pictograms";

    private const float Grid = 48;

    private readonly Dictionary<string, Layer[]> pictograms = [];

    private sealed record Layer(SKPath Shape, float LineWidth, string Colour);

    public readonly record struct Colours(SKColor Main, SKColor Dark, SKColor Accent);

    public static readonly Colours OnLacquer = new(Tint.Paper, Tint.Lacquer, Tint.Gold), OnPaper = new(Tint.Indigo, Tint.Paper, Tint.Gold);

    public static Pictograms Read(SourceTree sources)
    {
        var book = new Pictograms();
        foreach (string file in sources.Find(Folder, "*.txt"))
            foreach (var node in Node.Parse(file, sources.ReadText(file)).Children)
                if (!book.pictograms.TryAdd(node.Word,
                    node.Children.Select(ReadLayer).ToArray())) throw node.Error($"there is already a line {node.Word}");
        return book;
    }

    public void Draw(SKCanvas canvas, string name, float x, float y, float size, Colours colours) => canvas.At(x, y, size / Grid, () =>
    {
        foreach (var layer in Find(name))
        {
            var colour = layer.Colour switch
            {
                "main" => colours.Main,
                "dark" => colours.Dark,
                "accent" => colours.Accent,
                _ => Tint.TryFind(layer.Colour, out var tint) ? tint : throw new KeyNotFoundException(layer.Colour),
            };
            if (layer.LineWidth == 0) canvas.Fill(layer.Shape, colour);
            else TwoTone.Line(canvas, layer.Shape, colour, layer.LineWidth);
        }
    });

    /// <summary>Draws a pictogram as an object, with the same ink contour as figures.</summary>
    public void DrawThing(SKCanvas canvas, string name, float x, float y, float size, Colours colours, float contour = 2.5f)
    {
        canvas.At(x + contour * .3f, y + contour * .4f, size / Grid, () =>
        {
            using var ink = new SKPaint { Color = Tint.Ink, IsAntialias = true, StrokeJoin = SKStrokeJoin.Round,
                StrokeCap = SKStrokeCap.Round };
            foreach (var layer in Find(name))
            {
                ink.Style = layer.LineWidth == 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Stroke;
                ink.StrokeWidth = layer.LineWidth + contour * 2 * Grid / size;
                canvas.DrawPath(layer.Shape, ink);
            }
        });
        Draw(canvas, name, x, y, size, colours);
    }

    /// <summary>Draws a small pictogram on a seal of its own, to add it to another sign.</summary>
    public void DrawSeal(SKCanvas canvas, string name, float x, float y, float size, SKColor colour) => canvas.At(x, y, 1, () =>
    {
        canvas.Inked(Cut.Octagon(size), colour, 2);
        Draw(canvas, name, size * .2f, size * .2f, size * .6f, new(Tint.Paper, colour, Tint.Paper));
    });

    private Layer[] Find(string name) => pictograms.TryGetValue(name,
        out var layers) ? layers : throw new KeyNotFoundException($"no pictogram {name} in {Folder}");

    private static Layer ReadLayer(Node node)
    {
        int expected = node.Word == "line" ? 3 : 2;
        if (node.Values.Count != expected) throw node.Error($"{node.Word} takes {expected} values");
        string colour = node.Values[0], shape = node.Values[^1];
        if (colour is not ("main" or "dark" or "accent") && !Tint.TryFind(colour, out _)) throw node.Error($"{colour} isn't a colour");
        return node.Word switch
        {
            "fill" => new Layer(Path(node, shape), 0, colour),
            "line" => new Layer(Path(node, shape), float.Parse(node.Values[1], CultureInfo.InvariantCulture), colour),
            "brush" => new Layer(new InkBrush { Rough = .04f }.Stroke(3, Dabs(shape)), 0, colour),
            _ => throw node.Error($"{node.Word} is none of fill, line, brush"),
        };
    }

    private static SKPath Path(Node node, string shape) => SKPath.ParseSvgPathData(shape) ?? throw node.Error($"\"{shape}\" isn't a path");

    private static Dab[] Dabs(string stroke) => stroke.Split(' ').Select(dab =>
    {
        var numbers = dab.Split(',').Select(number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray();
        return new Dab(numbers[0], numbers[1], numbers[2]);
    }).ToArray();
}
