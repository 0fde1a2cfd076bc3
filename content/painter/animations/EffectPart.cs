namespace Content;

/// <summary>
/// A picture that moves through an effect. Its values are written as "0.2>1.1>1.2": they change from the start to the end of the part, with equal times between
/// them.
/// </summary>
public sealed class EffectPart
{
    private static readonly string[] Known = ["in", "at", "size", "wide", "tall", "turn", "alpha", "colour", "mode", "name"];

    private readonly Node line;
    private readonly Func<string, string> fill;

    public string Piece { get; }
    public float Start { get; }
    public float End { get; }
    public PartAlphaBlendType Mode { get; }

    /// <summary>The name by which the game finds the part; null for most parts.</summary>
    public string Name { get; }

    /// <summary>Replaces the picture's own colours. White pictures are made for this.</summary>
    public Color? Colour { get; }

    /// <param name="fill">Replaces words that start with $ by their values.</param>
    /// <param name="time">The start and the end of the time in which the part is shown.</param>
    public EffectPart(Node line, Func<string, string> fill, (float Start, float End) time)
    {
        (this.line, this.fill) = (line, fill);
        if (line.Values.Count == 0) throw line.Error($"{line.Word} needs a picture");
        Piece = fill(line.Values[0]);
        (Start, End) = time;
        Name = Setting("name");
        Mode = Setting("mode") switch
        {
            null or "mix" => PartAlphaBlendType.Mix,
            "add" => PartAlphaBlendType.Add,
            var other => throw line.Error("mode", $"{other} is neither mix nor add"),
        };
        if (Setting("colour") is not { } colour) return;
        if (!Tint.TryFind(colour, out var tint) && !SkiaSharp.SKColor.TryParse(colour, out tint)) throw line.Error("colour", $"{colour} isn't a colour");
        Colour = new Color(tint.Red / 255f, tint.Green / 255f, tint.Blue / 255f);
    }

    /// <summary>Reads a share of a time, as in in=0.2,0.8.</summary>
    public static (float Start, float End) Window(Node line, Func<string, string> fill, (float Start, float End) time)
    {
        if (line.Text("in", null) is not { } text) return time;
        float[] share = Numbers(line, "in", fill(text), 2);
        float length = time.End - time.Start;
        return (time.Start + share[0] * length, time.Start + share[1] * length);
    }

    /// <summary>Returns a curve for each number of a setting.</summary>
    public SmoothTrack[] Track(string key, params float[] otherwise)
    {
        string[] stops = (Setting(key) ?? string.Join(',', otherwise)).Split('>');
        var values = stops.Select(stop => Numbers(line, key, stop, otherwise.Length)).ToList();
        if (values.Count == 1) values.Add(values[0]);
        return [.. Enumerable.Range(0, otherwise.Length).Select(axis =>
            new SmoothTrack([.. values.Select((value, i) => (Start + (End - Start) * i / (values.Count - 1), value[axis]))], loops: false))];
    }

    public void CheckSettings(params string[] more)
    {
        foreach (string key in line.Settings.Keys)
            if (!Known.Contains(key) && !more.Contains(key)) throw line.Error(key, $"{line.Word} has no {key}");
    }

    public PackException Error(string reason) => line.Error(reason);

    private string Setting(string key) => line.Text(key, null) is { } text ? fill(text) : null;

    private static float[] Numbers(Node line, string key, string text, int count)
    {
        float[] numbers = [.. text.Split(',').Select(part => float.TryParse(part, out float number) ? number : throw line.Error(key, $"{part} isn't a number"))];
        return numbers.Length == count ? numbers : throw line.Error(key, $"{key} takes {count} numbers");
    }
}
