using SkiaSharp;

namespace Content;

/// <summary>A figure: its skeleton and a layer for each part, or one for each expression where these differ.</summary>
public sealed class Figure(Skeleton skeleton, FigureColours colours, LineWeight weight)
{
    private readonly SortedDictionary<(FigurePart Part, Expression Expression), FigureLayer> layers = [];

    public Skeleton Skeleton => skeleton;

    public FigureColours Colours => colours;

    /// <summary>The outline of the face, set when the head is drawn. Shadows of the hair are limited to it.</summary>
    public SKPath Skull { get; set; }

    public Pen On(FigurePart part, Expression expression = Expression.Normal) => new(Layer(part, expression), skeleton.Frame(part), weight);

    /// <summary>Returns a pen that starts at the part's joint but isn't rotated with the part, for everything that hangs straight in any pose.</summary>
    public Pen UprightOn(FigurePart part)
    {
        var joint = skeleton.Joint(part);
        return new Pen(Layer(part, Expression.Normal), Frames.At(joint.X, joint.Y), weight);
    }

    /// <summary>The layers of one expression, from back to front.</summary>
    public IEnumerable<(FigurePart Part, FigureLayer Layer)> Layers(Expression expression) =>
        LayersOfBothShapes(expression).Where(static layer => layer.Part != FigurePart.Guise);

    public IEnumerable<(FigurePart Part, FigureLayer Layer)> LayersOfBothShapes(Expression expression) =>
        layers.Where(layer => layer.Key.Expression == (Differs(layer.Key.Part, expression) ? expression : Expression.Normal))
            .Select(layer => (layer.Key.Part, layer.Value));

    /// <summary>Whether the part has a picture of its own for the expression.</summary>
    public bool Differs(FigurePart part, Expression expression) => layers.ContainsKey((part, expression));

    public SKRect Bounds(Expression expression) =>
        Layers(expression).Select(part => part.Layer.InkBounds).Where(area => !area.IsEmpty).Aggregate(SKRect.Union);

    public void DrawInk(SKCanvas canvas, Expression expression)
    {
        foreach (var (_, layer) in Layers(expression)) layer.DrawInk(canvas);
    }

    public void Draw(SKCanvas canvas, Expression expression = Expression.Normal)
    {
        DrawInk(canvas, expression);
        foreach (var (_, layer) in Layers(expression)) layer.DrawPaint(canvas);
    }

    private FigureLayer Layer(FigurePart part, Expression expression)
    {
        if (!layers.TryGetValue((part, expression), out var layer)) layers[(part, expression)] = layer = new FigureLayer();
        return layer;
    }
}
