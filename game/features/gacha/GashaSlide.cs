/// <summary>A picture of a draw, or an arrow over it. What it is told about fingers goes to the row of pictures in which it stands.</summary>
public class GashaSlide : LanguageUtil
{
    private GashaDetailRollListAdviser row => GetAbove<GashaDetailRollListAdviser>();

    public void OnPress(bool isDown) => row.OnPress(isDown);
    public void OnDrag() => row.OnDrag();
    public void OnScroll(float steps) => row.OnScroll(steps);
}

/// <summary>The banner that the server has sent for a draw, large.</summary>
public sealed class BannerRareGashaBase : GashaSlide
{
    public UITexture uiTexture;

    /// <summary>A picture that hasn't come leaves the paper empty.</summary>
    public void Initialize(ushort bannerId)
    {
        if (ed.banners.IsCache(bannerId)) uiTexture.mainTexture = ed.banners[bannerId];
    }
}
