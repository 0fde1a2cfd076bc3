namespace Engine;

/// <summary>The size of the game's picture in pixels: that of the window, unless a limit leaves it fewer.</summary>
public static class Screen
{
    public static int width { get; private set; } = 750;
    public static int height { get; private set; } = 1334;

    public static int windowWidth { get; private set; } = 750;
    public static int windowHeight { get; private set; } = 1334;

    /// <summary>The most pictures in a second. The game goes on as fast as ever.</summary>
    public static int frameRate { get; set; } = Time.FramesPerSecond;

    /// <summary>Changes with every new size.</summary>
    public static int version { get; private set; }

    /// <summary>
    /// The most pixels that the picture may have, for slow machines: it keeps the window's shape and is stretched over the window.
    /// Null lets it have them all.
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

    /// <summary>The program's window has a size.</summary>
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
