using SkiaSharp;

namespace Content;

/// <summary>
/// Draws the figure that a description tells of. Its lines are drawn in their order: whatever stands later lies further up
/// within the same part.
/// </summary>
public static class FigurePainter
{
    private static readonly Dictionary<string, Action<Figure, DescriptionLine>> Words = new()
    {
        ["on"] = Shapes.On, ["arms"] = Limbs.Arms, ["legs"] = Limbs.Legs, ["coat"] = Garments.Coat, ["skirt"] = Garments.Skirt, ["sash"] = Garments.Sash,
        ["scarf"] = Garments.Scarf, ["head"] = Head.Skull, ["hair"] = Head.Hair, ["eyes"] = Eyes.Draw, ["brows"] = Eyes.Brows, ["mouth"] = Mouths.Draw,
    };

    /// <summary>The figure in its rest pose, or in that of a view: a line whose word is the view's name changes the pose.</summary>
    public static Figure Paint(Node description, LineWeight weight, string view = null)
    {
        var colours = new FigureColours(description.Children.Find(line => line.Word == "colours"));
        var lines = description.Children.Where(line => line.Word != "colours").Select(line => new DescriptionLine(line, colours)).ToList();
        var pose = new Pose();
        foreach (var line in lines.Where(line => line.Word == "body"))
        {
            pose = pose.With(line);
            line.End();
        }
        var figure = new Figure(new Skeleton(pose), colours, weight);
        foreach (var line in lines.Where(line => line.Word != "body"))
        {
            if (!Words.TryGetValue(line.Word, out var draw)) throw line.Error($"{line.Word} is nothing that a figure can have");
            draw(figure, line);
            line.End();
        }
        return figure;
    }
}
