/// <summary>The part of the screen that nothing covers. Here, it is the whole screen.</summary>
public sealed class SetCanvasBounds : SingleObject<SetCanvasBounds>
{
    private Rect _safeArea;

    /// <summary>The area at the first access.</summary>
    public Rect SafeArea => _safeArea.width > 0 ? _safeArea : _safeArea = GetSafeArea();

    public static Rect GetSafeArea() => new(0, 0, Screen.width, Screen.height);

    public bool IsIpadPro3rd() => DeviceOptions.IsiOSTargetScreenSize(DeviceOptions.DeviceType.iPad_Pro_12_9_3rd) && SafeArea.y > 0;
}
