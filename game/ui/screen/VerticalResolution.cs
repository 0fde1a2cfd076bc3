/// <summary>
/// A canvas that grows in height or width until it fills the window. Objects on it keep their size, and their position relative to the middle.
/// </summary>
public class VerticalResolution : UniversalResolution
{
    [NotKept] public float verticalWidth = SystemConfig.VERTICAL_SCREEN_WIDTH, verticalHeight = SystemConfig.VERTICAL_SCREEN_HEIGHT;

    /// <summary>Half the height that the camera sees.</summary>
    [NotKept] public float verticalSize = 1;

    /// <summary>
    /// The visible part of the canvas, in its own units. A wider window shows more at the sides, up to the frame, and a taller one shows more above and below.
    /// </summary>
    public static float seenWidth =>
        Math.Clamp(SystemConfig.BASE_SCREEN_HEIGHT * Screen.width / Screen.height, SystemConfig.BASE_SCREEN_WIDTH, SystemConfig.HORIZONTAL_SCREEN_WIDTH);
    public static float seenHeight =>
        Math.Clamp(SystemConfig.BASE_SCREEN_WIDTH * Screen.height / Screen.width, SystemConfig.BASE_SCREEN_HEIGHT, SystemConfig.VERTICAL_SCREEN_HEIGHT);

    protected override void OnCreated()
    {
        SetVerticalResolution();
        AdjustVirtualSetting();
    }

    protected override void OnFrame()
    {
        if (!IsUpdateAspect) return;
        verticalSize = 1;
        switch (CheckAdjustVertical())
        {
            case 1:
                SetVerticalResolution();
                verticalSize = verticalHeight / SystemConfig.BASE_SCREEN_HEIGHT;
                break;
            case 2: SetHorizontalResolution(); break;
            default: SetDefaultResolution(); break;
        }
        AdjustVirtualSetting();
        UpdateView();
        Get<Camera>().orthographicSize = verticalSize;
    }

    public void SetVerticalResolution() =>
        SetVirtualSetting(SystemConfig.VERTICAL_SCREEN_WIDTH, verticalHeight, SystemConfig.VERTICAL_SCREEN_HEADER);

    public void SetHorizontalResolution() =>
        SetVirtualSetting(verticalWidth, SystemConfig.HORIZONTAL_SCREEN_HEIGHT, SystemConfig.HORIZONTAL_SCREEN_HEADER);

    /// <summary>Returns 1 if the window is taller than the canvas, 2 if it is wider, and 0 if both have the same shape.</summary>
    public int CheckAdjustVertical()
    {
        float byWidth = SystemConfig.BASE_SCREEN_WIDTH / Screen.width, byHeight = SystemConfig.BASE_SCREEN_HEIGHT / Screen.height;
        if (byWidth == byHeight) return 0;
        if (byWidth > byHeight)
        {
            verticalHeight = Math.Min(SystemConfig.VERTICAL_SCREEN_HEIGHT, MathF.Round(byWidth * SystemConfig.BASE_SCREEN_HEIGHT / byHeight));
            return 1;
        }
        verticalWidth = Math.Min(SystemConfig.HORIZONTAL_SCREEN_WIDTH, MathF.Round(byHeight * SystemConfig.BASE_SCREEN_WIDTH / byWidth));
        return 2;
    }
}
