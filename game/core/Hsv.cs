namespace Utility;

/// <summary>A colour by hue, saturation and value, each from 0 to 1.</summary>
public class Hsv(float h, float s, float v)
{
    public float H = h, S = s, V = v;

    public Hsv(Color color) : this(0, 0, 0)
    {
        float max = Max(color.r, color.g, color.b), min = Min(color.r, color.g, color.b);
        V = max;
        S = max == 0 ? 0 : (max - min) / max;
        if (max == min) return;
        float sixths = (max - min) * 6;
        if (color.g == max) H = (color.b - color.r) / sixths + 1 / 3f;
        else if (color.r == max) H = (color.g - color.b) / sixths + (color.g < color.b ? 1 : 0);
        else H = (color.r - color.g) / sixths + 2 / 3f;
    }

    public static Hsv FromColor(Color color) => new(color);

    public static Color ToColor(float h, float s, float v) => new Hsv(h, s, v).ToColor();

    /// <summary>Also clamps the three values.</summary>
    public Color ToColor()
    {
        (H, S, V) = (Math.Clamp(H, 0, 1), Math.Clamp(S, 0, 1), Math.Clamp(V, 0, 1));
        int sector = (int)(H * 6);
        float f = H * 6 - sector;
        float p = V * (1 - S), q = V * (1 - S * f), t = V * (1 - S * (1 - f));
        return sector switch
        {
            1 => new Color(q, V, p),
            2 => new Color(p, V, t),
            3 => new Color(p, q, V),
            4 => new Color(t, p, V),
            5 => new Color(V, p, q),
            _ => new Color(V, t, p),
        };
    }

    public Color ToAlphaColor(float alpha) => ToColor().WithAlpha(alpha);

    public static float Max(float a, float b, float c) => Math.Max(a, Math.Max(b, c));
    public static float Min(float a, float b, float c) => Math.Min(a, Math.Min(b, c));
}

public static class HsvExtensions
{
    public static Hsv ToHsv(this Color self) => new(self);
}
