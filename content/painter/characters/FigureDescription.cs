using SkiaSharp;

namespace Content;

/// <summary>The pictures for which a figure can have a separate pose.</summary>
public enum FigureView { Stand, Home, Icon, Card, CutIn, Title, Victory }

/// <summary>How a view shows the figure: the position of the head's centre, the size and rotation of the figure, and its face.</summary>
public sealed record Framing(SKPoint Head, float Size, float Turn, Expression Expression);

/// <summary>
/// The source of a figure. Its lines are drawn in their order, so later ones cover earlier ones of the same part. A line with the name of a view changes the
/// pose and the framing for this view. Lines below it replace lines with the same name.
/// </summary>
public sealed class FigureDescription
{
    private static readonly Dictionary<string, Action<Figure, DescriptionLine>> Words = new()
    {
        ["on"] = Shapes.On, ["arms"] = Limbs.Arms, ["legs"] = Limbs.Legs,
        ["coat"] = Garments.Coat, ["skirt"] = Garments.Skirt, ["sash"] = Garments.Sash, ["scarf"] = Garments.Scarf,
        ["head"] = Head.Skull, ["hair"] = Head.Hair, ["eyes"] = Eyes.Draw, ["brows"] = Eyes.Brows, ["mouth"] = Mouths.Draw,
    };

    /// <summary>The additional clothes of evolved characters.</summary>
    public const string Finery = "content/art/finery.txt";

    private readonly List<Node> drawn = [];
    private readonly Dictionary<FigureView, Node> views = [];
    private readonly Pose pose = new();

    public FigureColours Colours { get; }

    public Ground Ground { get; }

    /// <summary>The paper that the figure breaks through in its cut-in; null for a plain cut-in.</summary>
    public Strip Strip { get; }

    /// <summary>
    /// Reads a figure. Evolved characters also wear the finery of their rarity, which is drawn below their own things. Finery can change clothes that the
    /// figure has, such as the trim of a coat, but never adds them.
    /// </summary>
    public static FigureDescription Read(SourceTree sources, string file, int evolvedTo = 0)
    {
        var figure = Node.Parse(file, sources.ReadText(file));
        if (evolvedTo == 0) return new FigureDescription(figure);
        var finery = Node.Parse(Finery, sources.ReadText(Finery)).ByWord()[$"rarity{evolvedTo}"];
        for (int i = 0; i < figure.Children.Count; i++)
            if (finery.Children.Find(line => line.Word != "on" && line.Word == figure.Children[i].Word) is { } changes) figure.Children[i] = figure.Children[i].With(changes);
        figure.Children.InsertRange(0, finery.Children.Where(static line => line.Word == "on"));
        return new FigureDescription(figure) { EvolvedTo = evolvedTo };
    }

    /// <summary>The rarity that the character has evolved to, or 0.</summary>
    public int EvolvedTo { get; private init; }

    public FigureDescription(Node source)
    {
        Colours = new FigureColours(source.Children.Find(node => node.Word == "colours"));
        Ground = Ground.Plain;
        foreach (var node in source.Children)
        {
            var line = new DescriptionLine(node, Colours);
            if (Words.ContainsKey(node.Word)) drawn.Add(node);
            else if (Enum.TryParse(node.Word, true, out FigureView view)) views[view] = node;
            else if (node.Word == "body")
            {
                pose = pose.With(line);
                line.End();
            }
            else if (node.Word == "ground")
            {
                Ground = Ground.Read(line);
                line.End();
            }
            else if (node.Word == "strip")
            {
                Strip = Strip.Read(line);
                line.End();
            }
            else if (node.Word != "colours") throw node.Error($"{node.Word} is unknown in a figure");
        }
    }

    /// <summary>Draws the figure for a view. The given framing is used where the description has none.</summary>
    public (Figure Figure, Framing Framing) Paint(FigureView view, LineWeight weight, Framing framing) => Paint(views.GetValueOrDefault(view), weight, framing);

    /// <summary>The same with the settings of a view from another source. Lines for the face only need to contain the differences.</summary>
    public (Figure Figure, Framing Framing) Paint(Node settings, LineWeight weight, Framing framing)
    {
        var pose = this.pose;
        if (settings != null)
        {
            var line = new DescriptionLine(settings, Colours);
            pose = pose.With(line);
            framing = new Framing(line.Point("at", framing.Head), line.Number("size", framing.Size), line.Number("turn", framing.Turn),
                line.Choice("face", framing.Expression));
            line.End();
        }
        var figure = new Figure(new Skeleton(pose), Colours, weight);
        foreach (var node in drawn)
        {
            var line = new DescriptionLine(Change(node, settings), Colours);
            Words[node.Word](figure, line);
            line.End();
        }
        return (figure, framing);
    }

    private static Node Change(Node node, Node settings)
    {
        bool isFace = node.Word is "eyes" or "brows" or "mouth";
        var changed = settings?.Children.Find(child => child.Word == node.Word && (isFace || child.Values.SequenceEqual(node.Values)));
        return changed == null ? node : isFace ? node.With(changed) : changed;
    }

    public Figure Paint() => Paint(FigureView.Stand, LineWeight.Figure, null).Figure;
}
