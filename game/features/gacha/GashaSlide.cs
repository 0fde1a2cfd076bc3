/// <summary>A picture of a draw, or an arrow over it. Touches are forwarded to the list of pictures that contains it.</summary>
public class GashaSlide : LanguageUtil
{
    private GashaDetailRollListAdviser row => GetAbove<GashaDetailRollListAdviser>();

    public void OnPress(bool isDown) => row.OnPress(isDown);
    public void OnDrag() => row.OnDrag();
    public void OnScroll(float steps) => row.OnScroll(steps);
}

/// <summary>The large banner of a draw, sent by the server.</summary>
public sealed class BannerRareGashaBase : GashaSlide
{
    public UITexture uiTexture;

    /// <summary>The banner stays empty if its picture isn't downloaded.</summary>
    public void Initialize(ushort bannerId)
    {
        if (ed.banners.IsCache(bannerId)) uiTexture.mainTexture = ed.banners[bannerId];
    }
}
