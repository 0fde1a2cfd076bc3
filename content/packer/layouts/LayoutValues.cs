using System.Globalization;

namespace Content;

/// <summary>Parses the values of settings for the types of their members. Every mistake is a <see cref="FormatException"/>.</summary>
internal sealed class LayoutValues(LayoutStyles styles)
{
    public object Read(Type type, string text)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner) return Read(inner, text);
        if (type == typeof(string)) return text;
        if (type == typeof(bool)) return ReadFlag(text);
        if (type.IsEnum) return ReadChoice(type, text);
        if (type == typeof(float)) return ReadNumber(text);
        if (type == typeof(double)) return (double)ReadNumber(text);
        if (type.IsPrimitive) return ReadWhole(type, text);
        if (type == typeof(Color)) return ReadColor(text);
        if (type == typeof(Engine.Curve)) return ReadCurve(text);
        if (type == typeof(Quaternion)) return Quaternion.Euler(new Vector3(0, 0, ReadNumber(text)));
        if (type == typeof(Vector2)) return ReadNumbers(text, 2) is var v ? new Vector2(v[0], v[1]) : default;
        if (type == typeof(Vector3)) return ReadPoint(text);
        if (type == typeof(Vector4)) return ReadNumbers(text, 4) is var v ? new Vector4(v[0], v[1], v[2], v[3]) : default;
        if (type == typeof(Rect)) return ReadNumbers(text, 4) is var v ? new Rect(v[0], v[1], v[2], v[3]) : default;
        if (type == typeof(SpriteBorder)) return ReadNumbers(text, 4) is var v ? new SpriteBorder((int)v[0], (int)v[1], (int)v[2], (int)v[3]) : default;
        throw new FormatException($"a {type.Name} can't be written as one value");
    }

    /// <summary>Splits a list at its spaces, or at its commas if it has no spaces.</summary>
    public static string[] Split(string text) => text.Split(text.Contains(' ') ? ' ' : ',', StringSplitOptions.RemoveEmptyEntries);

    public static bool ReadFlag(string text) => text switch { "yes" => true, "no" => false, _ => throw new FormatException($"{text} must be yes or no") };

    /// <summary>Reads a number, a measure, or a sum or difference of several.</summary>
    public float ReadNumber(string text)
    {
        float sum = 0;
        for (int at = 0; at < text.Length || at == 0;)
        {
            bool isLess = at < text.Length && text[at] == '-';
            if (isLess || (at > 0 && text[at] == '+')) at++;
            int end = at;
            while (end < text.Length && text[end] is not ('+' or '-')) end++;
            string term = text[at..end];
            if (!float.TryParse(styles.FindMeasure(term) ?? term, NumberStyles.Float, CultureInfo.InvariantCulture, out float number))
                throw new FormatException($"{(term == "" ? text : term)} is neither a number nor a measure");
            sum += isLess ? -number : number;
            at = end;
        }
        return sum;
    }

    public float[] ReadNumbers(string text, int count)
    {
        var numbers = text.Split(',').Select(ReadNumber).ToArray();
        return numbers.Length == count ? numbers : throw new FormatException($"{text} should be {count} numbers with commas between them");
    }

    /// <summary>Reads two or three numbers.</summary>
    public Vector3 ReadPoint(string text)
    {
        var v = ReadNumbers(text, text.Count(c => c == ',') == 2 ? 3 : 2);
        return new Vector3(v[0], v[1], v.Length == 3 ? v[2] : 0);
    }

    private object ReadWhole(Type type, string text)
    {
        float number = ReadNumber(text);
        if (number != MathF.Round(number)) throw new FormatException($"{text} isn't a whole number");
        return Convert.ChangeType(long.TryParse(text, out long exact) ? exact : (long)number, type);
    }

    private static object ReadChoice(Type type, string text) =>
        !char.IsAsciiDigit(text.FirstOrDefault()) && Enum.TryParse(type, text.Replace('|', ','), true, out object choice)
            ? choice
            : throw new FormatException($"{text} is none of {string.Join(", ", Enum.GetNames(type))}");

    /// <summary>Reads a colour's name or RRGGBB[AA], optionally with the opacity after a colon, as in ink:0.5.</summary>
    private Color ReadColor(string text)
    {
        string[] parts = text.Split(':');
        if (!Color.TryParse(styles.FindColor(parts[0]) ?? parts[0], out var color))
            throw new FormatException($"{parts[0]} is neither a colour's name nor RRGGBB");
        return parts.Length == 2 ? color.WithAlpha(ReadNumber(parts[1])) : color;
    }

    /// <summary>Reads points as time:value, separated by commas, as a smooth curve that is flat at both ends.</summary>
    private Engine.Curve ReadCurve(string text)
    {
        var points = text.Split(',').Select(point => point.Split(':') is [var time, var value]
            ? new CurveKey(ReadNumber(time), ReadNumber(value))
            : throw new FormatException($"{point} should be time:value")).ToArray();
        for (int i = 1; i < points.Length - 1; i++)
            points[i].inTangent = points[i].outTangent = (points[i + 1].value - points[i - 1].value) / (points[i + 1].time - points[i - 1].time);
        return new Engine.Curve(points);
    }
}
