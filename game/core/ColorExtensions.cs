public static class Color32Extensions
{
    public static Color ToColor(this Color32 self) => new(self.r / 255f, self.g / 255f, self.b / 255f, self.a / 255f);
}

/// <summary>Converts colours to text. Components are cut, not rounded, to 8 bits.</summary>
public static class ColorExtension
{
    public static string ToARGBString(this Color self) => $"{Byte(self.a):X2}{self.ToRGBString()}";
    public static string ToLabelString(this Color self) => self.ToARGBString();
    public static string ToRGBString(this Color self) => $"{Byte(self.r):X2}{Byte(self.g):X2}{Byte(self.b):X2}";
    public static string ToRichTextString(this Color self) => $"#{Byte(self.r):x2}{Byte(self.g):x2}{Byte(self.b):x2}{Byte(self.a):x2}";

    /// <summary>Returns another colour with this one's alpha.</summary>
    public static Color SetRGB(this Color self, Color rgb) => rgb.WithAlpha(self.a);

    private static byte Byte(float component) => (byte)(component * 255);
}
