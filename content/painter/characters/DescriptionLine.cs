using SkiaSharp;

namespace Content;

/// <summary>
/// A line of a figure's description, which is read with the figure's colours. It records which values and settings were read, so that all others can be
/// reported as mistakes.
/// </summary>
public sealed class DescriptionLine(Node node, FigureColours colours)
{
    private readonly HashSet<string> read = [];
    private int valuesRead;

    public string Word => node.Word;

    public IEnumerable<DescriptionLine> Children => node.Children.Select(child => new DescriptionLine(child, colours));

    public PackException Error(string reason) => node.Error(reason);

    public bool Has(string key) => Take(key) != null;

    public string Text(string key, string otherwise) => Take(key) ?? otherwise;

    public float Number(string key, float otherwise) => Has(key) ? node.Number(key) : otherwise;

    public float[] Numbers(string key, float[] otherwise)
    {
        if (!Has(key)) return otherwise;
        var numbers = node.Numbers(key);
        return numbers.Length == otherwise.Length ? numbers : throw node.Error(key, $"{key} takes {otherwise.Length} numbers");
    }

    public SKPoint Point(string key, SKPoint otherwise)
    {
        var numbers = Numbers(key, [otherwise.X, otherwise.Y]);
        return new SKPoint(numbers[0], numbers[1]);
    }

    public T Choice<T>(string key, T otherwise) where T : struct, Enum => Has(key) ? node.Choice<T>(key) : otherwise;

    /// <summary>A setting that is yes or no.</summary>
    public bool Flag(string key, bool otherwise) => Take(key) switch
    {
        null => otherwise,
        "yes" => true,
        "no" => false,
        _ => throw node.Error(key, $"{key} is yes or no"),
    };

    public SKColor Colour(string key, SKColor otherwise) =>
        Has(key) ? ReadColour(node.Text(key), reason => node.Error(key, reason)) : otherwise;

    /// <summary>Returns the next value that has no key.</summary>
    public string Value(string what) => NextValue() ?? throw node.Error($"{Word} needs {what}");

    public SKColor ColourValue(SKColor otherwise)
    {
        string value = NextValue();
        return value == null ? otherwise : ReadColour(value, node.Error);
    }

    public T ChoiceValue<T>() where T : struct, Enum
    {
        string value = Value($"one of {string.Join(", ", Enum.GetNames<T>())}");
        return Enum.TryParse(value, true, out T choice) && Enum.IsDefined(choice)
            ? choice
            : throw node.Error($"{value} is none of {string.Join(", ", Enum.GetNames<T>())}");
    }

    public Knot[] Knots(string key, string otherwise) => ParseKnots(Take(key) ?? otherwise, key);

    /// <summary>Returns the line's points: its next value, or an oval=x,y,width,height.</summary>
    public Knot[] Shape()
    {
        if (!Has("oval")) return ParseKnots(Value("points"), null);
        var oval = node.Numbers("oval");
        if (oval.Length is not (3 or 4)) throw node.Error("oval", "oval takes x,y,width,height");
        return Curve.Oval(oval[0], oval[1], oval[2], oval.Length == 4 ? oval[3] : 0);
    }

    /// <summary>Throws if the line contains a value or setting that wasn't read.</summary>
    public void End()
    {
        foreach (var (key, _) in node.Settings)
            if (!read.Contains(key)) throw node.Error(key, $"{Word} has no setting {key}");
        if (valuesRead < node.Values.Count) throw node.Error($"{Word} takes no value {node.Values[valuesRead]}");
    }

    private string Take(string key)
    {
        read.Add(key);
        return node.Text(key, null);
    }

    private string NextValue() => valuesRead < node.Values.Count ? node.Values[valuesRead++] : null;

    private SKColor ReadColour(string name, Func<string, PackException> error) =>
        colours.TryFind(name, out var colour) ? colour : throw error($"{name} isn't a colour of this figure or of the palette");

    private Knot[] ParseKnots(string text, string key)
    {
        try { return Knot.Parse(text); }
        catch (FormatException mistake) { throw key == null ? node.Error(mistake.Message) : node.Error(key, mistake.Message); }
    }
}
