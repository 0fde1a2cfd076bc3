/// <summary>Fewer pixels for slow machines. The window keeps its size and shape.</summary>
public static class ScreenUtility
{
    private const int CanvasWidth = 750, CanvasHeight = 1334;

    /// <summary>What the title's choice of few pixels asks for.</summary>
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

    /// <summary>As many pictures as were chosen.</summary>
    public static void WakeFrameRate() => Screen.frameRate = isLowQuality ? targetFrameRate : Time.FramesPerSecond;

    /// <summary>Half of the size as often as the canvas still fits in, else the size in which it just does.</summary>
    public static (int width, int height) GetLowSize(int width, int height)
    {
        var (w, h) = (width, height);
        while (h > CanvasHeight && w > CanvasWidth) (w, h) = (w / 2, h / 2);
        if (h >= CanvasHeight && w >= CanvasWidth) return (w, h);
        float byWidth = (float)CanvasWidth / width, byHeight = (float)CanvasHeight / height;
        return byWidth > byHeight ? (CanvasWidth, (int)(byWidth * height)) : ((int)(byHeight * width), CanvasHeight);
    }
}
