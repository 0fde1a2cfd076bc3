namespace Engine;

/// <summary>Pixels in memory: 8 bits each of red, green, blue and alpha (not premultiplied), the top row first.</summary>
public sealed record Picture(int width, int height, byte[] pixels);

/// <summary>The widths of the four edges of a sprite that keep their size when it is stretched, in pixels.</summary>
public readonly record struct SpriteBorder(int left, int top, int right, int bottom);
