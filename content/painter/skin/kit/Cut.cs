using SkiaSharp;

namespace Content;

/// <summary>The outlines of windows, buttons and frames. Corners are cut off, never round.</summary>
public static class Cut
{
    /// <summary>Returns the outline of a card. Its upper right corner may be cut deeper than the others, for a fold.</summary>
    public static string Card(float x, float y, float width, float height, float corner = 12, float fold = 0)
    {
        float right = x + width, bottom = y + height, soft = corner * .35f, top = fold == 0 ? corner : fold;
        return $"M{x + corner} {y}H{right - top}L{right} {y + top}"
            + $"V{bottom - corner}Q{right - soft} {bottom - soft} {right - corner} {bottom}"
            + $"H{x + corner}Q{x + soft} {bottom - soft} {x} {bottom - corner}"
            + $"V{y + corner}Q{x + soft} {y + soft} {x + corner} {y}Z";
    }

    /// <summary>Returns the thin line inside a card. Its corners curve inwards, and it leaves space for the fold.</summary>
    public static string Inset(float x, float y, float width, float height, float corner, float fold, float gap)
    {
        float left = x + gap, top = y + gap, right = x + width - gap, bottom = y + height - gap;
        string Turn(float toX, float toY) => $"A{corner} {corner} 0 0 0 {toX} {toY}";
        return $"M{left + corner} {top}H{x + width - fold - 6}M{right} {y + fold + 8}V{bottom - corner}{Turn(right - corner, bottom)}"
            + $"H{left + corner}{Turn(left, bottom - corner)}V{top + corner}{Turn(left + corner, top)}";
    }

    /// <summary>Returns an octagonal seal. A lip makes it shorter at the bottom, to show how thick the seal below is.</summary>
    public static string Octagon(float size, float at = 0, float lip = 0)
    {
        float near = at + size * .29f, far = at + size * .71f, end = at + size, foot = end - lip;
        return $"M{near} {at}H{far}L{end} {near}V{far - lip}L{far} {foot}H{near}L{at} {far - lip}V{near}Z";
    }

    /// <summary>Returns a strip with slanted ends, for everything that fills up.</summary>
    public static string Slant(float x, float y, float width, float height)
    {
        float lean = height * .35f;
        return $"M{x + lean} {y}H{x + width}L{x + width - lean} {y + height}H{x}Z";
    }

    public static string Diamond(float x, float y, float width, float height) =>
        $"M{x} {y - height / 2}L{x + width / 2} {y}L{x} {y + height / 2}L{x - width / 2} {y}Z";

    /// <summary>Returns a curved roof whose eaves extend by half its width to both sides of x.</summary>
    public static string Roof(float x, float eaves, float half, float height) =>
        $"M{x - half} {eaves}Q{x - half * .66f} {eaves - height * .32f} {x - half * .54f} {eaves - height}H{x + half * .54f}"
        + $"Q{x + half * .66f} {eaves - height * .32f} {x + half} {eaves}Q{x} {eaves - height * .25f} {x - half} {eaves}Z";

    /// <summary>Draws the folded corner at the upper right of a card.</summary>
    public static void Fold(SKCanvas canvas, float x, float y, float width, float size, SKColor underside)
    {
        float left = x + width - size, right = x + width, foot = y + size;
        string crease = $"M{left} {y}V{foot - 3}Q{left} {foot} {left + 3} {foot}H{right}";
        canvas.At(-2, 3, 1, () => canvas.Fill($"M{left} {y}V{foot}H{right}Z", Tint.Ink.Alpha(.28f)));
        canvas.Fill(crease + "Z", underside);
        canvas.Line(crease, Tint.Ink, 2);
    }
}
