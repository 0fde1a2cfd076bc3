/// <summary>Reduces the number of pixels for slow machines. The window keeps its size and shape.</summary>
public static class ScreenUtility
{
    private const int CanvasWidth = 750, CanvasHeight = 1334;

    /// <summary>The frame rate in low quality. The player selects it on the title screen.</summary>
    public static int targetFrameRate = 60;

    public static bool isLowQuality { get; private set; }
    public static int originalScreenWidth { get; private set; } = CanvasWidth;
    public static int originalScreenHeight { get; private set; } = CanvasHeight;

    public static void SaveScreenSize() => (originalScreenWidth, originalScreenHeight) = (Screen.windowWidth, Screen.windowHeight);

    public static void SetLowQuality(int fps)
    {
        isLowQuality = true;
        Screen.frameRate = fps;
        Screen.limit = GetLowSize(originalScreenWidth, originalScreenHeight);
    }

    public static void SetHighQuality(int fps)
    {
        isLowQuality = false;
        Screen.frameRate = fps;
        Screen.limit = null;
    }

    /// <summary>Restores the frame rate of the selected quality.</summary>
    public static void WakeFrameRate() => Screen.frameRate = isLowQuality ? targetFrameRate : Time.FramesPerSecond;

    /// <summary>Halves the size while it is larger than the canvas. If the result is too small, returns the size that just contains the canvas.</summary>
    public static (int width, int height) GetLowSize(int width, int height)
    {
        var (w, h) = (width, height);
        while (h > CanvasHeight && w > CanvasWidth) (w, h) = (w / 2, h / 2);
        if (h >= CanvasHeight && w >= CanvasWidth) return (w, h);
        float byWidth = (float)CanvasWidth / width, byHeight = (float)CanvasHeight / height;
        return byWidth > byHeight ? (CanvasWidth, (int)(byWidth * height)) : ((int)(byHeight * width), CanvasHeight);
    }
}
