namespace Engine;

/// <summary>The size of the game's image in pixels: that of the window, unless <see cref="limit"/> makes it smaller.</summary>
public static class Screen
{
    public static int width { get; private set; } = 750;
    public static int height { get; private set; } = 1334;

    public static int windowWidth { get; private set; } = 750;
    public static int windowHeight { get; private set; } = 1334;

    /// <summary>The highest number of frames drawn per second. It doesn't change the game's speed.</summary>
    public static int frameRate { get; set; } = Time.FramesPerSecond;

    /// <summary>Grows with every change of the size.</summary>
    public static int version { get; private set; }

    /// <summary>
    /// The largest size of the image, for slow machines. It keeps the window's proportions and is stretched to the window. Null for no limit.
    /// </summary>
    public static (int width, int height)? limit
    {
        get;
        set
        {
            field = value;
            Fit();
        }
    }

    /// <summary>Called by the program when the window's size has changed.</summary>
    public static void Resize(int newWidth, int newHeight)
    {
        if (newWidth <= 0 || newHeight <= 0) return;
        (windowWidth, windowHeight) = (newWidth, newHeight);
        Fit();
    }

    private static void Fit()
    {
        float share = limit is { } most ? Math.Min(1, Math.Min((float)most.width / windowWidth, (float)most.height / windowHeight)) : 1;
        var fitted = (Math.Max(1, (int)MathF.Round(windowWidth * share)), Math.Max(1, (int)MathF.Round(windowHeight * share)));
        if (fitted == (width, height)) return;
        (width, height) = fitted;
        version++;
    }
}
