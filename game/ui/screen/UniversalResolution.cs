/// <summary>A canvas that grows in width with a window that is wider than it, so that nothing stays empty at the sides.</summary>
public class UniversalResolution : VirtualResolution
{
    [NotKept] public float universalWidth = SystemConfig.UNIVERSAL_SCREEN_WIDTH;

    protected override void OnCreated()
    {
        SetUniversalResolution();
        AdjustVirtualSetting();
    }

    protected override void OnFrame()
    {
        if (!IsUpdateAspect) return;
        if (CheckAdjustUniversal()) SetUniversalResolution();
        else SetDefaultResolution();
        AdjustVirtualSetting();
        UpdateView();
    }

    public void SetUniversalResolution() =>
        SetVirtualSetting(universalWidth, SystemConfig.UNIVERSAL_SCREEN_HEIGHT, SystemConfig.UNIVERSAL_SCREEN_HEADER);

    /// <summary>True if the window is wider than the canvas; then the width that fills it is known.</summary>
    public bool CheckAdjustUniversal()
    {
        float byWidth = SystemConfig.BASE_SCREEN_WIDTH / Screen.width, byHeight = SystemConfig.BASE_SCREEN_HEIGHT / Screen.height;
        if (byWidth >= byHeight) return false;
        universalWidth = Math.Min(SystemConfig.UNIVERSAL_SCREEN_WIDTH, MathF.Round(byHeight / byWidth * SystemConfig.BASE_SCREEN_WIDTH));
        return true;
    }
}
