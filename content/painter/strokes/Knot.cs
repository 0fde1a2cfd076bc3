using System.Globalization;
using SkiaSharp;

namespace Content;

/// <summary>A point that a curve runs through. At a sharp point, the curve may have a corner.</summary>
public readonly record struct Knot(float X, float Y, bool Sharp = false)
{
    public static implicit operator Knot((float X, float Y) at) => new(at.X, at.Y);

    public static implicit operator SKPoint(Knot knot) => new(knot.X, knot.Y);

    /// <summary>Returns sharp points, for a shape with straight sides.</summary>
    public static Knot[] Corners(params ReadOnlySpan<(float X, float Y)> corners)
    {
        var knots = new Knot[corners.Length];
        for (int i = 0; i < knots.Length; i++) knots[i] = new Knot(corners[i].X, corners[i].Y, true);
        return knots;
    }

    /// <summary>Reads "x,y x,y! …", where "!" marks a sharp point.</summary>
    public static Knot[] Parse(string text)
    {
        var words = text.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries);
        if (words.Length < 2) throw new FormatException($"\"{text}\" needs at least two points");
        return Array.ConvertAll(words, ParseOne);
    }

    private static Knot ParseOne(string word)
    {
        bool sharp = word.EndsWith('!');
        var numbers = word.TrimEnd('!').Split(',');
        if (numbers.Length == 2 && Read(numbers[0], out float x) && Read(numbers[1], out float y)) return new Knot(x, y, sharp);
        throw new FormatException($"{word} isn't a point: write x,y or x,y!");
    }

    private static bool Read(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
}
