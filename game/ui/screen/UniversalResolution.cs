/// <summary>A canvas that gets wider in a wide window, so that there are no empty areas at the sides.</summary>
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

    /// <summary>Returns whether the window is wider than the canvas. If so, also calculates the width that fills it.</summary>
    public bool CheckAdjustUniversal()
    {
        float byWidth = SystemConfig.BASE_SCREEN_WIDTH / Screen.width, byHeight = SystemConfig.BASE_SCREEN_HEIGHT / Screen.height;
        if (byWidth >= byHeight) return false;
        universalWidth = Math.Min(SystemConfig.UNIVERSAL_SCREEN_WIDTH, MathF.Round(byHeight / byWidth * SystemConfig.BASE_SCREEN_WIDTH));
        return true;
    }
}
