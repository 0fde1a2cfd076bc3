namespace Engine;

/// <summary>The window's size in pixels.</summary>
public static class Screen
{
    public static int width { get; private set; } = 750;
    public static int height { get; private set; } = 1334;

    /// <summary>Changes with every new size.</summary>
    public static int version { get; private set; }

    public static void Resize(int newWidth, int newHeight)
    {
        if (newWidth <= 0 || newHeight <= 0 || (newWidth == width && newHeight == height)) return;
        (width, height) = (newWidth, newHeight);
        version++;
    }
}
